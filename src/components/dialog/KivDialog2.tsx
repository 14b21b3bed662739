/*
 * Draws a box with a title, a message and one or two buttons, and lets code outside the component
 * tree put it up. `show` takes away the dialog under the shared key, then stores the key of the
 * new one, by which `hide` finds it. The ready-made variants fill texts and handlers through
 * `commonProps` and end in `show`. Confirming closes nothing here, so the handler that takes the
 * answer has to call `hide`.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { VexaDialog } from '#/kit/VexaDialog';
import { KivButton } from '../button/KivButton';
import { TopView } from '../page/TopView';
import {
  type CommonOptions,
  type ConfirmOptions,
  commonProps,
  type DialogContentProps,
  DialogMessage,
  DialogTitle,
  useKivDialogStyles,
} from './dialogParts';

interface KivDialog2Props extends DialogContentProps {
  show?: boolean;
  /** A press beside the box calls `onClose`. */
  overlayClickable?: boolean;
  overlayStyle?: StyleProp<ViewStyle>;
  /** Style of the box. */
  dialogStyle?: StyleProp<ViewStyle>;
}

/** The dialog of tablets and large screens: a larger box with its buttons along the foot. */
export function KivDialog2({ show, overlayClickable, overlayStyle, dialogStyle, ...props }: KivDialog2Props) {
  // The back press calls `onClose` unless `onlyConfirm` is set without `overlayClickable`. Both
  // `onClose` and `onlyConfirm` stay in `props`, because `Buttons` needs them too.
  const { onClose, onlyConfirm, showTitleArea = true, titleText } = props;
  const s = useKivDialogStyles();
  return (
    <VexaDialog
      show={show}
      onClose={onClose}
      onRequestClose={overlayClickable || !onlyConfirm ? onClose : undefined}
      overlayClickable={overlayClickable}
      overlayStyle={overlayStyle}
      dialogStyle={[s.borderRadius12, s.bgColorWhite, s.width480, { maxWidth: '92%' }, dialogStyle]}
      accessibilityLabel={titleText}
    >
      {showTitleArea && (
        <DialogTitle
          text={titleText}
          element={props.titleElement}
          style={[s.mt32, s.mh32, s.rowJustifyCenter]}
          textStyle={[s.fontTitle24, s.fontMedium, s.textCenter, props.titleTextStyle]}
        />
      )}
      <DialogMessage
        text={props.contentText}
        element={props.contentElement}
        style={[s.rowJustifyCenter, s.mv32, s.mh32, props.contentBoxStyle]}
        textStyle={[s.fontTitle22, s.textCenter, props.contentTextStyle]}
      />
      <Buttons {...props} />
    </VexaDialog>
  );
}

/**
 * Default texts are looked up at each render, not once at load. A missing handler leaves its
 * button without effect.
 */
function Buttons({
  cancelText = t('cancel'),
  confirmText = t('confirm'),
  onClose,
  onConfirm,
  ...props
}: DialogContentProps) {
  const s = useKivDialogStyles();
  const box = [s.rowJustifyCenter, s.height64];
  return (
    <View style={[s.rowJustifyLeftCenter, s.borderT_lightGray, props.bottomBoxStyle]}>
      {!props.onlyConfirm && (
        <View style={[s.flex1, s.borderR_lightGray]}>
          <KivButton
            title={cancelText}
            contentContainerStyle={[box, props.cancelBoxStyle]}
            textStyle={[s.fontSubtitle22, s.fontBold, props.cancelTextStyle]}
            onPress={() => onClose?.()}
          />
        </View>
      )}
      <View style={s.flex1}>
        <KivButton
          title={confirmText}
          contentContainerStyle={[box, props.confirmBoxStyle]}
          textStyle={[s.fontRed22, s.fontBold, props.confirmTextStyle]}
          onPress={() => onConfirm?.()}
        />
      </View>
    </View>
  );
}

/** Key of the dialog that is up. Other overlays may stand under it, so that `hide` takes them away. */
KivDialog2.viewKey = '';

KivDialog2.hide = (): void => TopView.remove(KivDialog2.viewKey);

/** Puts a dialog above all screens, in place of the one that is up. It stays until `hide`. */
KivDialog2.show = (props: KivDialog2Props): void => {
  // Has to come before the new key is stored: afterwards the old dialog could no longer be removed
  // by key.
  KivDialog2.hide();
  KivDialog2.viewKey = TopView.add(<KivDialog2 show {...props} />);
};

// An `onCancel` of the caller replaces the default that hides, so it must call `hide` itself.
KivDialog2.showCommon = (options: CommonOptions): void => KivDialog2.show(commonProps(options, KivDialog2.hide));

// The overrides stand after the spread, since `commonProps` always fills in `onClose`. Without it
// neither the back press nor a press beside the box closes this dialog.
KivDialog2.showCommonOnlyConfirm = (options: ConfirmOptions): void =>
  KivDialog2.show({ ...commonProps(options, KivDialog2.hide), onlyConfirm: true, onClose: undefined });
