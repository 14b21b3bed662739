import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { VexaDialog } from '#/kit/VexaDialog';
import { TopView } from '../page/TopView';
import { type BodyProps, DialogBody, DialogContent } from './DialogContent';
import { type CommonOptions, type ConfirmOptions, commonProps } from './dialogParts';

export interface KivDialogProps extends BodyProps {
  show?: boolean;
  /** A press beside the box calls `onClose`. */
  overlayClickable?: boolean;
  /** Style of the box. */
  dialogStyle?: StyleProp<ViewStyle>;
  /** With false, `onFocusUp` has no effect. */
  useVexaDialog?: boolean;
  /** The box moves up when the keyboard would cover it. */
  onFocusUp?: boolean;
  /** Draws the whole content of the box: all other content is left out. */
  customRenderContent?: () => ReactNode;
}

/** The dialog of phones and terminals: an element that a screen shows, or one that `show` puts above all screens. */
export function KivDialog({
  show,
  overlayClickable,
  dialogStyle,
  useVexaDialog = true,
  onFocusUp = false,
  customRenderContent,
  ...body
}: KivDialogProps) {
  const { onClose, showCloseIcon, onlyConfirm, titleText } = body;
  const canCancel = overlayClickable || (!customRenderContent && (showCloseIcon || !onlyConfirm));
  return (
    <VexaDialog
      show={show}
      onClose={onClose}
      onRequestClose={canCancel ? onClose : undefined}
      overlayClickable={overlayClickable}
      dialogStyle={dialogStyle}
      onFocusUp={useVexaDialog && onFocusUp}
      accessibilityLabel={customRenderContent ? undefined : titleText}
    >
      {customRenderContent ? customRenderContent() : <DialogBody {...body} />}
    </VexaDialog>
  );
}

interface OnlyConfirmOptions extends ConfirmOptions {
  useVexaDialog?: boolean;
  onClose?: () => void;
  showTitleArea?: boolean;
  showCloseIcon?: boolean;
}

/** Key of the dialog that is up. Other overlays may stand under it, so that `hide` takes them away. */
KivDialog.viewKey = '';

KivDialog.hide = (): void => TopView.remove(KivDialog.viewKey);

/** Puts a dialog above all screens, in place of the one that is up. It stays until `hide`. */
KivDialog.show = (props: KivDialogProps): void => {
  KivDialog.hide();
  KivDialog.viewKey = TopView.add(<KivDialog show {...props} />);
};

KivDialog.showCommon = ({ useVexaDialog, ...options }: CommonOptions & { useVexaDialog?: boolean }): void =>
  KivDialog.show({ ...commonProps(options, KivDialog.hide), useVexaDialog });

KivDialog.showCommonOnlyConfirm = ({
  onClose = KivDialog.hide,
  useVexaDialog,
  showTitleArea,
  showCloseIcon,
  ...options
}: OnlyConfirmOptions): void =>
  KivDialog.show({
    ...commonProps(options, KivDialog.hide),
    onlyConfirm: true,
    onClose,
    useVexaDialog,
    showTitleArea,
    showCloseIcon,
  });

/** The dialog's content alone, for a box of the caller's own. */
KivDialog.Content = DialogContent;
