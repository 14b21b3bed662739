import type { ReactElement } from 'react';
import { getDialog } from '#/components/common/getDialog';
import { KivDialog } from '#/components/common/KivDialog';
import { KivDialog2 } from '#/components/common/KivDialog2';
import { KivToast } from '#/components/common/KivToast';
import { TopView } from '#/components/common/TopView';
import { Global } from '#/shell/Global';
import { OstraColdDownloadProgressHost } from './OstraColdDownloadProgressHost';
import type { OstraDialogOptions, OstraToastOptions } from './updateEngine';

type DialogClass = typeof KivDialog | typeof KivDialog2;

export function ostraShowKivToast({
  message,
  durationMs,
  position = 'center',
  positionValue,
}: OstraToastOptions): void {
  if (message) KivToast.showString(message, durationMs ?? 2000, position, positionValue);
}

/** Puts an element in the place of the device's one dialog: its `hide` takes it away, its next `show` replaces it. */
function showAs(dialog: DialogClass, element: ReactElement): void {
  dialog.hide();
  dialog.viewKey = TopView.add(element);
}

export function showOstraColdDownloadProgressDialog(
  dialog: DialogClass,
  options: OstraDialogOptions,
  customLayout: boolean,
): void {
  options.hide = dialog.hide;
  showAs(
    dialog,
    <OstraColdDownloadProgressHost options={options} customLayout={customLayout} hide={() => dialog.hide()} />,
  );
}

/** Asks what the update engine wants to know, with the dialog of this kind of device. */
export function ostraShowKivDialog(options: OstraDialogOptions): void {
  const dialog = getDialog(Global.clientType);
  const { title, message, confirmText, cancelText, onConfirm, onCancel, customRenderContent } = options;
  if (options.progressMode) {
    showOstraColdDownloadProgressDialog(dialog, options, dialog !== KivDialog2);
    return;
  }
  options.hide = dialog.hide;
  if (customRenderContent) {
    showAs(
      dialog,
      <KivDialog show useVexaDialog={false} customRenderContent={customRenderContent} onClose={onCancel} />,
    );
    return;
  }
  const canCancel = Boolean(onCancel && cancelText);
  dialog.show({
    titleText: title,
    contentText: message,
    confirmText,
    onConfirm,
    ...(canCancel ? { cancelText, onClose: onCancel } : { onlyConfirm: true }),
  });
}
