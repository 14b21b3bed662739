/*
 * Shows a common dialog for the current client type; confirming hides it before `drop` runs, which
 * may close the page.
 */
import { getDialog } from '#/components/dialog/getDialog';
import { Global } from '#/shell/Global';

/** Asks before a recording is thrown away. */
export function askToDrop(title: string, content: string, confirm: string, drop: () => void): void {
  const dialog = getDialog(Global.clientType);
  const onConfirm = () => {
    dialog.hide();
    drop();
  };
  dialog.showCommon({ title, content, confirm, onConfirm });
}
