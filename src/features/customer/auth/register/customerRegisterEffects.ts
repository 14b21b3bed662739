/*
 * Runs the two requests behind the registration form: one has a code sent to a phone, the other
 * proves that code and yields a pin. Failures go to `refuse`, so the caller gets a plain false or
 * null.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { wait } from '#/shell/clock';
import type { Effects } from '#/shell/store';
import { applyCaptcha } from '../captchaService';
import { type CaptchaProof, type CaptchaRequest, captchaSceneTypeEnum } from '../customerRecords';
import { proveCode, refuse } from '../phoneEffects';
import { hideRegisterToast, showRegisteringToast, showRegisterSuccessToast } from './RegisterStatusToast';

const sceneType = captchaSceneTypeEnum.REGISTER;
/**
 * In milliseconds. The pin is held back for this long, so that the success can be read before the
 * page moves on.
 */
const SUCCESS_TIME = 1500;

/** Answers whether a code is on its way to the phone. */
export async function sendRegisterCaptcha({
  payload: { areaCode, mobile },
}: {
  payload: Omit<CaptchaRequest, 'sceneType'>;
}): Promise<boolean> {
  const result = await KivLoading.during(() => applyCaptcha({ sceneType, areaCode, mobile }));
  if (result.success) toast(t('keyCaptchaSent'));
  else refuse(result);
  return result.success;
}

/** Answers the new customer's pin. */
export async function submitRegister(
  { payload: { areaCode, mobile, captcha } }: { payload: Omit<CaptchaProof, 'sceneType'> },
  tools: Effects,
): Promise<string | null> {
  const { put } = tools;
  put({ type: 'CustomerRegister/updateState', payload: { registering: true } });
  showRegisteringToast();
  try {
    const result = await proveCode({ sceneType, areaCode, mobile, captcha }, tools);
    // Success without a pin counts as a refusal, too: an answer of '' ends as null.
    if (result.success && result.data) {
      showRegisterSuccessToast();
      await wait(SUCCESS_TIME);
      return result.data;
    }
    refuse(result);
    return null;
  } finally {
    // Runs after a pin, a refusal and a thrown error alike; otherwise the square and the flag
    // would outlive a failure and block the next try.
    hideRegisterToast();
    put({ type: 'CustomerRegister/updateState', payload: { registering: false } });
  }
}
