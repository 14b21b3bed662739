/*
 * Shows a dialog with optional picture, title and content over a row of buttons, and can confirm
 * by itself after a countdown. `isShown` holds the visibility: it starts from `type`, follows
 * `visible` when new props arrive, and is also changed by `confirm` and `cancel`. Buttons, mask
 * and countdown all end in one of those two, which stop the timer before they call the owner.
 * `KivModal.show` mounts the same component through `TopView` and keeps its key for
 * `KivModal.hide`.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ImageStyle, type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { VexaDialog } from '#/kit/VexaDialog';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { closeIcon as closePicture } from '../images/icons';
import { Picture, type PictureSource } from '../images/Picture';
import { TopView } from '../page/TopView';
import { makeStyles } from '../styles';
import { KivButton } from './KivButton';

interface ButtonRowProps {
  /** Only the button that confirms. */
  singleButton?: boolean;
  /**
   * An empty text counts as missing here and in `confirmText`; the translated default is shown
   * then.
   */
  offText?: string;
  confirmText?: string;
  offBtnStyle?: StyleProp<ViewStyle>;
  offTextStyle?: StyleProp<TextStyle>;
  confirmBtnStyle?: StyleProp<ViewStyle>;
  confirmTextStyle?: StyleProp<TextStyle>;
  buttonViewStyle?: StyleProp<ViewStyle>;
  /** Of the line between the two buttons. */
  lineStyle?: StyleProp<ViewStyle>;
}

export interface KivModalProps extends ButtonRowProps {
  /** "alert" and "complex" show from the start. */
  type?: string;
  visible?: boolean;
  onOk?: () => void;
  /** Called on cancel, and when a press on the mask closes the modal. */
  onClose?: () => void;
  onPressMaskClose?: boolean;
  /**
   * Without it the modal stays up after `onOk` and its owner has to hide it.
   */
  onPressOkClose?: boolean;
  /** Confirms by itself after two seconds. */
  shareButton?: boolean;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  Icon?: PictureSource;
  IconStyle?: StyleProp<ImageStyle>;
  /** A button below the box, which cancels too. */
  closeIcon?: boolean;
  closeImage?: PictureSource;
  closeImageStyle?: StyleProp<ImageStyle>;
  userView?: ReactNode;
  userContainerStyle?: StyleProp<ViewStyle>;
  userStyle?: StyleProp<ViewStyle>;
}

const SHARE_SECONDS = 2;

/** The dialog of older screens: an element driven by `visible`, or one that `show` puts above all screens. */
export function KivModal(props: KivModalProps) {
  const { type, shareButton = false, onPressMaskClose = false } = props;
  const s = useStyles();
  const [isShown, setShown] = useState(type === 'alert' || type === 'complex');
  // The props object last taken over. It is compared by identity: the modal's own state changes
  // keep the same object, so a close from inside lasts until the owner renders again.
  const [taken, setTaken] = useState(props);
  if (taken !== props) {
    // Setting state while rendering makes React run the component again before it goes on to the
    // children, so no frame shows the old visibility. Storing the new props first is what ends the
    // repetition.
    setTaken(props);
    // An owner that leaves `visible` out leaves the modal as it is.
    if (props.visible !== undefined) setShown(props.visible);
  }

  const [seconds, setSeconds] = useState(SHARE_SECONDS);
  // A ref, because the handlers have to reach the interval that the effect started, and changing
  // it needs no render.
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const stop = () => clearInterval(timer.current);
  const confirm = () => {
    // Comes before `onOk`, so that a press during the countdown isn't followed by a second
    // confirmation from the timer. Without a running timer this does nothing.
    stop();
    if (props.onPressOkClose) setShown(false);
    props.onOk?.();
  };
  // Serves the cancel button, the mask and the button below the box. It hides the modal itself,
  // whatever the owner does in `onClose`.
  const cancel = () => {
    stop();
    props.onClose?.();
    setShown(false);
  };
  // An effect event sees the `seconds` and props of the latest render, though the interval is set
  // up only once. A plain closure would read 2 at each tick.
  const tick = useEffectEvent(() => {
    setSeconds(seconds - 1);
    // With a start of 2, the first tick sets 1; the second finds 1, sets 0 and confirms, which
    // also stops the interval.
    if (seconds <= 1) confirm();
  });
  useEffect(() => {
    if (!shareButton) return;
    timer.current = setInterval(() => tick(), 1000);
    // Unmounting clears the timer as well, and that is how `KivModal.hide` ends a countdown
    // without calling `onOk`.
    return () => clearInterval(timer.current);
  }, [shareButton]);

  // Reads "(2)", then "(1)"; at 0 the number is dropped, as the modal may stay up after it has
  // confirmed.
  const shareText = seconds > 0 ? `${t('goShare')}(${seconds})` : t('goShare');
  return (
    <VexaDialog
      show={isShown}
      overlayClickable={onPressMaskClose}
      onClose={cancel}
      accessibilityLabel={props.title}
      dialogStyle={[s.frame, props.userContainerStyle]}
    >
      <View style={[s.box, props.userStyle]}>
        {props.Icon && <Picture source={props.Icon} size={48} style={[s.icon, props.IconStyle]} />}
        {props.title && (
          <Text role="heading" style={[s.title, props.titleStyle]}>
            {props.title}
          </Text>
        )}
        {props.userView}
        <ButtonRow
          {...props}
          confirmText={shareButton ? shareText : props.confirmText}
          onConfirm={confirm}
          onCancel={cancel}
        />
      </View>
      {props.closeIcon && (
        <KivTouchableOpacity aria-label={t('close')} style={s.close} onPress={cancel}>
          <Picture source={props.closeImage ?? closePicture} size={20} style={props.closeImageStyle} />
        </KivTouchableOpacity>
      )}
    </VexaDialog>
  );
}

/**
 * Gets all props of the modal, with `confirmText` already replaced by the countdown text where
 * there is one. Both handlers come from the modal, so the row keeps no state.
 */
function ButtonRow(props: ButtonRowProps & { onConfirm: () => void; onCancel: () => void }) {
  const s = useStyles();
  return (
    <View style={[s.buttons, props.buttonViewStyle]}>
      {!props.singleButton && (
        <>
          <KivButton
            title={props.offText || t('cancel')}
            btnStyle={[s.button, props.offBtnStyle]}
            txtStyle={[s.off, props.offTextStyle]}
            onPress={props.onCancel}
          />
          <View style={[s.line, props.lineStyle]} />
        </>
      )}
      <KivButton
        title={props.confirmText || t('confirmation')}
        btnStyle={[s.button, props.confirmBtnStyle]}
        txtStyle={[s.confirm, props.confirmTextStyle]}
        onPress={props.onConfirm}
      />
    </View>
  );
}

/**
 * The key of the modal that `show` put up last. All callers share it, so they have one such modal
 * between them.
 */
let viewKey = '';

// Removes the view directly: neither `onOk` nor `onClose` is called. Elements that a screen
// renders itself aren't affected.
KivModal.hide = (): void => {
  TopView.remove(viewKey);
  viewKey = '';
};

/** Puts a modal above all screens, in place of the one that is up. */
KivModal.show = (props: KivModalProps): void => {
  // Has to come before the new key is stored, or the key of the earlier modal would be lost and
  // nothing could remove it.
  KivModal.hide();
  viewKey = TopView.addForPage(<KivModal {...props} />);
};

const useStyles = makeStyles((c) => ({
  frame: { width: 300, borderRadius: 5, backgroundColor: 'transparent' },
  box: { width: 300, borderRadius: 5, overflow: 'hidden', backgroundColor: c.card },
  icon: { alignSelf: 'center', marginTop: 20 },
  title: {
    padding: 20,
    textAlign: 'center',
    fontSize: 16,
    lineHeight: 24,
    fontWeight: '500',
    color: c.text,
  },
  buttons: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: c.line },
  button: { flex: 1, height: 44, borderRadius: 0, backgroundColor: c.card },
  off: { fontSize: 16, lineHeight: 24, color: c.text },
  confirm: { fontSize: 16, lineHeight: 24, color: c.action },
  line: { width: 1, height: 44, zIndex: 1, backgroundColor: c.line },
  close: {
    position: 'absolute',
    bottom: -96,
    left: 130,
    width: 42,
    height: 42,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.card,
  },
}));
