import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { toast } from '../dialog/KivToast';

/** Tells whoever started something that it isn't there yet. */
export function notBuilt(name: string): void {
  KivLog.w('notBuilt', name);
  toast(t('stayTuned'));
}
