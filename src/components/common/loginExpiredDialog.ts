import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { KivDialog } from './KivDialog';
import { TopView } from './TopView';

let isLocked = false;
let viewKey = '';

/** Tells that the login is over and leads to the login page. Once, however many requests find it out. */
export function showLoginExpiredDialog(message = t('loginExpiredReloginError')): void {
  if (isLocked) return;
  isLocked = true;
  KivDialog.showCommonOnlyConfirm({
    content: message,
    confirm: t('confirm'),
    onConfirm() {
      void Global.dispatch?.({ type: 'login/logout' });
      KivDialog.hide();
    },
  });
  viewKey = KivDialog.viewKey;
}

export const isLoginExpiredShown = (): boolean => TopView.has(viewKey);

/** After a login the next expiry shows again. */
export function unlockLoginExpiredLock(): void {
  isLocked = false;
}
