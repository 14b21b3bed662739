import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { TopView } from '../page/TopView';
import { KivDialog } from './KivDialog';

let isAnswered = false;
let viewKey = '';

export const isLoginExpiredShown = (): boolean => TopView.has(viewKey);

/**
 * Tells that the login is over and leads to the login page. One dialog serves all requests that find it out; pushed
 * aside by another one it returns with the next request, until it is answered.
 */
export function showLoginExpiredDialog(message = t('loginExpiredReloginError')): void {
  if (isAnswered || isLoginExpiredShown()) return;
  KivDialog.showCommonOnlyConfirm({
    content: message,
    confirm: t('confirm'),
    onConfirm() {
      isAnswered = true;
      void Global.dispatch?.({ type: 'login/logout' });
      KivDialog.hide();
    },
  });
  viewKey = KivDialog.viewKey;
}

/** After a login the next expiry shows again. */
export function unlockLoginExpiredLock(): void {
  isAnswered = false;
}
