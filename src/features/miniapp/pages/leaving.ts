import type { CloseReason } from '#/components/webView/pageMessages';
import { KivLog } from '#/shell/log';
import { dispatch } from '#/shell/store';

const LOGIN_LOST = 1;
/** Signs out when a page closes because it has lost the login. Answers whether it did. */
export function signsOut(tag: string, reason?: CloseReason): boolean {
  if (Number(reason?.type) !== LOGIN_LOST) return false;
  KivLog.i(tag, '登录态失效，退出登录');
  void dispatch({ type: 'login/logout' });
  return true;
}
