import { askInQuiet } from '#/components/dialog/askInQuiet';
import { getDialog } from '#/components/dialog/getDialog';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivDialog2 } from '#/components/dialog/KivDialog2';
import { KivToast } from '#/components/dialog/KivToast';
import { Global } from '#/shell/Global';
import { OstraColdDownloadProgressHost } from './OstraColdDownloadProgressHost';
import type { OstraDialogOptions, OstraToastOptions } from './updateEngine';

export function ostraShowKivToast({
  message,
  durationMs,
  position = 'center',
  positionValue,
}: OstraToastOptions): void {
  if (message) KivToast.showString(message, durationMs ?? 2000, position, positionValue);
}

/** Shows how far a download is, until it ends or the user lets it go on behind the application. */
function showOstraColdDownloadProgressDialog(options: OstraDialogOptions, customLayout: boolean): void {
  const hide = askInQuiet(
    <OstraColdDownloadProgressHost options={options} customLayout={customLayout} hide={() => hide()} />,
  );
  options.hide = hide;
}

/** Asks what the update engine wants to know, with the dialog of this kind of device. */
export function ostraShowKivDialog(options: OstraDialogOptions): void {
  const Dialog = getDialog(Global.clientType);
  const { title, message, confirmText, cancelText, onConfirm, onCancel, customRenderContent } = options;
  if (options.progressMode) {
    showOstraColdDownloadProgressDialog(options, Dialog !== KivDialog2);
    return;
  }
  if (customRenderContent) {
    options.hide = askInQuiet(
      <KivDialog show useVexaDialog={false} customRenderContent={customRenderContent} onClose={onCancel} />,
    );
    return;
  }
  const buttons = onCancel && cancelText ? { cancelText, onClose: onCancel } : { onlyConfirm: true };
  options.hide = askInQuiet(
    <Dialog
      show
      titleText={title}
      contentText={message}
      // A list of what is new.
      contentTextStyle={message?.includes('\n') && { textAlign: 'left' }}
      confirmText={confirmText}
      onConfirm={onConfirm}
      {...buttons}
    />,
  );
}
