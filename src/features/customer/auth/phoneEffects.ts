import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import { applyCaptcha, verifyCaptcha } from './captchaService';
import type { CaptchaProof, CaptchaRequest } from './records';
import { endVisit, sameVisit } from './visit';

const NO_ACCOUNT = 'X20602';

/** Says why a phone number or its code was refused. */
export const refuse = ({ message, resCodeToMessage }: ServiceResult): void =>
  toast(message || resCodeToMessage || t('requestFailed'));

export async function sendPhoneCaptcha({
  payload,
}: {
  payload: CaptchaRequest;
}): Promise<'SUCCESS' | 'NO_ACCOUNT' | 'FAIL'> {
  const result = await KivLoading.during(() => applyCaptcha(payload));
  if (result.success) return 'SUCCESS';
  if (result.resCode === NO_ACCOUNT) return 'NO_ACCOUNT';
  refuse(result);
  return 'FAIL';
}

/** Serves the customer whose phone received the code. */
export async function verifyPhoneCaptchaAndAuth(
  { payload }: { payload: CaptchaProof },
  { put }: Effects,
): Promise<string | null> {
  const isSameVisit = sameVisit();
  const result = await KivLoading.during(() => verifyCaptcha(payload));
  const { success, data: pin } = result;
  if (!success || !pin) {
    refuse(result);
    return null;
  }
  if (!isSameVisit()) return null;
  if (!(await put({ type: 'CustomerAuth/setPinAndFetchUserInfo', num: 3, pin }))) return null;
  endVisit();
  await put({ type: 'CustomerAuth/deleteCustomerAuthRoutes' });
  return pin;
}
