/*
 * Builds the inside of a dialog box: title, message, an optional close icon and the buttons.
 * `DialogBody` and `DialogContent` hand their props on to the same text and button pieces and
 * differ in the button row, which the second stretches over the width and can leave out. No state
 * is kept here; presses only call `onClose` and `onConfirm`, so the caller decides when the dialog
 * goes away.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { KivButton } from '../button/KivButton';
import {
  DialogCloseIcon,
  type DialogContentProps,
  DialogMessage,
  DialogTitle,
  useKivDialogStyles,
} from './dialogParts';

export interface BodyProps extends DialogContentProps {
  showCloseIcon?: boolean;
}

interface Props extends BodyProps {
  showBottomArea?: boolean;
  /** Style of the gap between the buttons. */
  bottomBtnSplitStyle?: StyleProp<ViewStyle>;
}

/**
 * The title area shows unless it is switched off, the close icon only on request. The caller's
 * styles come last in each list and so override the common ones.
 */
function Texts({ showTitleArea = true, showCloseIcon, ...props }: BodyProps) {
  const s = useKivDialogStyles();
  return (
    <>
      {showTitleArea && (
        <DialogTitle
          text={props.titleText}
          element={props.titleElement}
          style={[s.mt24, s.mh24, s.rowJustifyCenter]}
          textStyle={[s.fontTitle22, s.fontMedium, s.textCenter, props.titleTextStyle]}
        />
      )}
      <DialogMessage
        text={props.contentText}
        element={props.contentElement}
        style={[s.rowJustifyCenter, s.mv24, s.mh24, props.contentBoxStyle]}
        textStyle={[s.fontSubtitle14, s.textCenter, props.contentTextStyle]}
      />
      {showCloseIcon && <DialogCloseIcon onPress={props.onClose} />}
    </>
  );
}

/**
 * Calls the same `onClose` as the close icon, so a caller can't tell the two apart. The wrapping
 * arrow keeps the press event from the handler.
 */
function CancelButton({ cancelText = t('cancel'), cancelBoxStyle, cancelTextStyle, onClose, style }: ButtonProps) {
  const s = useKivDialogStyles();
  return (
    <KivButton
      title={cancelText}
      style={style}
      contentContainerStyle={[s.btnSizeCommon, s.borderAllRed, s.borderRadius4, s.rowJustifyCenter, cancelBoxStyle]}
      textStyle={[s.fontRed16, s.fontMedium, cancelTextStyle]}
      onPress={() => onClose?.()}
    />
  );
}

/**
 * Calls `onConfirm` alone; a dialog that should close on confirm has to do so in that handler.
 */
function ConfirmButton({
  confirmText = t('confirm'),
  confirmBoxStyle,
  confirmTextStyle,
  onConfirm,
  style,
}: ButtonProps) {
  const s = useKivDialogStyles();
  return (
    <KivButton
      title={confirmText}
      style={style}
      contentContainerStyle={[s.btnSizeCommon, s.borderRadius4, s.rowJustifyCenter, s.bgColorRed, confirmBoxStyle]}
      textStyle={[s.fontWhite16, s.fontMedium, confirmTextStyle]}
      onPress={() => onConfirm?.()}
    />
  );
}

/**
 * `style` goes to the button itself, `cancelBoxStyle` and `confirmBoxStyle` to the container
 * inside it.
 */
type ButtonProps = DialogContentProps & { style?: StyleProp<ViewStyle> };

/** The content of a `KivDialog`. */
export function DialogBody(props: BodyProps) {
  const s = useKivDialogStyles();
  return (
    <View>
      <Texts {...props} />
      <View style={[s.rowJustifyCenter, s.mb24, props.bottomBoxStyle]}>
        {!props.onlyConfirm && <CancelButton {...props} style={s.mr24} />}
        <ConfirmButton {...props} />
      </View>
    </View>
  );
}

/** The dialog's content for a box of the caller's own; its buttons share the row. */
export function DialogContent({ showBottomArea = true, bottomBtnSplitStyle, ...props }: Props) {
  const s = useKivDialogStyles();
  // Comes after `btnSizeCommon` to replace a width set there, yet before the caller's box style,
  // which can still set its own.
  const share = { width: 'auto' } as const;
  return (
    <View style={s.columnStretchTop}>
      <Texts {...props} />
      {showBottomArea && (
        <View style={[s.rowJustifyCenter, s.mb24, s.height40, s.mh27, props.bottomBoxStyle]}>
          {!props.onlyConfirm && (
            <>
              <CancelButton {...props} style={s.flex1} cancelBoxStyle={[share, props.cancelBoxStyle]} />
              <View style={[s.width24, bottomBtnSplitStyle]} />
            </>
          )}
          <ConfirmButton {...props} style={s.flex1} confirmBoxStyle={[share, props.confirmBoxStyle]} />
        </View>
      )}
    </View>
  );
}
