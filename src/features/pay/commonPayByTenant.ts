import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { getCurrentTenant, tenantEnumFunc } from '#/i18n/tenant';
import { pageCloser } from '#/shell/closePage';
import { kiv_pay_uuid, ma_from_page_enum } from '#/shell/miniApps';

/** Hong Kong pays in a mini-app of its own, all others at the cashier. `closeHandle` runs when the mini-app closes. */
export function commonPayByTenant(payRecord: object, closeHandle?: (() => void) | null): { needToSDK: boolean } {
  if (getCurrentTenant() !== tenantEnumFunc().T4.code) return { needToSDK: true };
  let closePage = () => {};
  const customCloseHandle = () => {
    // What comes next begins on the page that asked for the money.
    closePage();
    closeHandle?.();
  };
  const fromPage = ma_from_page_enum.OtherPage;
  jumpToMiniAppFunc(
    { path: '/VERirUzored', customCloseHandle, uuid: kiv_pay_uuid, fromPage, uriParams: { ...payRecord } },
    null,
    false,
  );
  closePage = pageCloser();
  return { needToSDK: false };
}
