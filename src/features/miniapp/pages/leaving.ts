import type { CloseReason } from '#/components/webView/KivWebView';
import { clearCookies } from '#/host/network';
import { Actions } from '#/shell/Actions';
import { KivLog } from '#/shell/log';
import { openHome } from '#/shell/openHome';
import { isANDROID } from '#/shell/platform';
import { dispatch } from '#/shell/store';
import { within } from '#/shell/time';

const LOGIN_LOST = 1;
/** A host that clears its cookies for longer, in ms, holds nobody up. */
const CLEARING = 2000;

/** Takes the login away that a page has left on the device. */
export async function clearPageCookies(tag: string): Promise<void> {
  if (!isANDROID) return;
  try {
    await within(CLEARING, clearCookies());
  } catch (error) {
    KivLog.w(tag, `清除 cookie 失败：${error}`);
  }
}

/** Signs out when a page closes because it has lost the login. Answers whether it did. */
export function signsOut(tag: string, reason?: CloseReason): boolean {
  if (Number(reason?.type) !== LOGIN_LOST) return false;
  KivLog.i(tag, '登录态失效，退出登录');
  void dispatch({ type: 'login/logout' });
  return true;
}

/** Back to the home below, or to one in this screen's place. */
export function leaveForHome(): void {
  const home = openHome();
  if (Actions.has(home)) Actions.popTo(home);
  else Actions.replace({ routeName: home });
}
