import { getDialog } from '#/components/dialog/getDialog';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';

interface Notice {
  /** Why it has ended. */
  reason: string;
  title?: string;
  confirmText?: string;
  onClose?: () => void;
}

/** Says that a practice or an exam has ended by itself. */
export function showAutoEndSimulationDialog({ reason, title, confirmText, onClose }: Notice): void {
  const dialog = getDialog(Global.clientType);
  const close = () => {
    dialog.hide();
    onClose?.();
  };
  dialog.showCommonOnlyConfirm({
    title: title || t('autoEndSimulationTitle'),
    content: reason,
    confirm: confirmText || t('konwnDes'),
    onConfirm: close,
    onClose: close,
  });
}
