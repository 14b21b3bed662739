import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { KivVexaLogin } from '#/host/KivVexaLogin';
import { clearPageCookies, setFromResponse } from '#/host/network';
import { i18n, t } from '#/i18n/i18n';
import { loginCookies } from '#/net/headers';
import { transformToTarnInternationalContextParams } from '#/net/signedForm';
import { wait } from '#/shell/clock';
import { pageCloser } from '#/shell/closePage';
import { getHost, loginAppId, version } from '#/shell/config';
import { getRequestProductAppCode } from '#/shell/edition';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { timeFormat } from '#/shell/time';
import type { JumpTokenRequest } from './Global';

/** The cookies of a mini-app's gateway call: the login's, then those of the risk control. All go into the host's jar. */
export async function handleCookie(riskCookies: string): Promise<string> {
  const login = await loginCookies(getHost());
  for (const cookie of riskCookies.split(';').filter(Boolean)) {
    // The jar would end the value at the comma.
    setFromResponse(getHost(), `${cookie.replace(',', '%2C')};`).catch(() => {});
  }
  return login + riskCookies;
}

/** Leaves the page that can't open signed in, once its staff member has read why. */
async function leavePage(closePage: () => void): Promise<void> {
  await wait(1000);
  await clearPageCookies('Ostra');
  closePage();
}

/** What opens one of the maker's web pages signed in, or nothing. */
export async function reqVexaLoginJumpToken(request: JumpTokenRequest): Promise<{ url: string; token: string } | null> {
  const closePage = pageCloser();
  await KivVexaLogin.initSDK(loginAppId, i18n.language);
  const { code, data, message } = await KivVexaLogin.requestJumpToken(JSON.stringify(request));
  console.log('打通登录h5', code, message);
  if (Number(code) === 0 && data) return data;
  KivLoading.hide();
  toast(t('loginStateFailed'));
  const time = timeFormat(Date.now(), 'YYYY-MM-DD HH:mm:ss.SSS');
  AppLog.i('Ostra', `登录态获取失败，操作人:${Global.pin}，操作时间：${time}`);
  void leavePage(closePage);
  return null;
}

/** Completes a page's form with what every call of the application carries; the page's own fields win. */
export async function handleTarnRequestParams(form: Record<string, unknown>): Promise<Record<string, unknown>> {
  const body = JSON.parse(String(form.body || '{}')) ?? {};
  return {
    scval: Global.identityInfo.currTenant,
    ...transformToTarnInternationalContextParams(Global.internationalContext),
    ...form,
    body: JSON.stringify({
      ...body,
      version: `v${version}`,
      productAppCode: getRequestProductAppCode(),
      homeTemplateCode: Global.homeTemplateCode,
    }),
  };
}
