import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import type { ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import { pageWaiter } from '#/shell/pageWaiter';
import type { Effects } from '#/shell/store';
import { isSamePhone } from '../phone/phoneRules';
import { getBindCusList } from './authService';
import { applyCaptcha, verifyCaptcha } from './captchaService';
import type { CaptchaProof, CaptchaRequest, CustomerPage } from './customerRecords';
import { endVisit, sameVisit } from './visit';

const NO_ACCOUNT = 'X20602';

/** Says why a phone number or its code was refused. */
export const refuse = ({ success, message, resCodeToMessage, error }: ServiceResult): void =>
  sayFailure({ success, resCodeToMessage: (!error && message) || resCodeToMessage }, 'requestFailed');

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

/**
 * Gives the pin of the customer whose phone received the code. It is good only once: where the answer gets lost, the
 * list of those who have agreed tells.
 */
export const proveCode = (payload: CaptchaProof, { select }: Effects): Promise<ServiceResult<string>> =>
  writeOnce<string, CustomerPage>({
    place: `consent ${payload.areaCode} ${payload.mobile}`,
    content: payload,
    write: () => verifyCaptcha(payload),
    look: () =>
      getBindCusList({
        customerPhone: payload.mobile,
        customerPhoneLastThree: payload.mobile.slice(-3),
        shopId: select((s) => s.Common.userInfo.shopId) ?? undefined,
        interfaceVersion: 1,
        page: 0,
        size: 10,
      }),
    isDone({ data }) {
      const fitting = data?.content?.filter((one) => isSamePhone(one.customerMobilePhone, payload.mobile)) ?? [];
      // Several numbers look alike with "*" in their middle, also on the pages to come.
      return fitting.length === 1 && Number(data?.totalPages ?? 1) <= 1 && fitting[0]?.customerPin;
    },
  });

/** Serves the customer whose phone received the code. */
export async function verifyPhoneCaptchaAndAuth(
  { payload }: { payload: CaptchaProof },
  tools: Effects,
): Promise<string | null> {
  const { put } = tools;
  const whenOnTop = pageWaiter();
  const isSameVisit = sameVisit();
  const result = await KivLoading.during(() => proveCode(payload, tools));
  const { success, data: pin } = result;
  if (!success || !pin) {
    refuse(result);
    return null;
  }
  // The code is used up: whoever has opened a notice meanwhile serves the customer once they are back.
  await new Promise<void>(whenOnTop);
  if (!isSameVisit()) return null;
  if (!(await put({ type: 'CustomerAuth/setPinAndFetchUserInfo', num: 3, pin }))) return null;
  endVisit();
  await put({ type: 'CustomerAuth/deleteCustomerAuthRoutes' });
  return pin;
}
