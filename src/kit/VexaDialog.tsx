import {
  type ReactNode,
  type Ref,
  use,
  useEffect,
  useEffectEvent,
  useId,
  useImperativeHandle,
  useLayoutEffect,
  useReducer,
  useRef,
} from 'react';
import {
  BackHandler,
  KeyboardAvoidingView,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useAsDialog } from './dialogsUp';
import { Fade } from './Fade';
import { Portal } from './Portal';
import { PageOnTop } from './pageOnTop';
import { BG_DARK_2 } from './palette';
import { px2dp } from './scale';
import { mergeStyle, type ThemedProps, withColorTheme } from './theme';
import { useFocusTrap } from './useFocusTrap';

export interface VexaDialogHandle {
  /** Lays the dialog out anew, after a change of the window. */
  refreshLayout: () => void;
}

export interface VexaDialogProps {
  show?: boolean;
  /** Called when the user dismisses the dialog; it goes when `show` turns false. */
  onClose?: () => void;
  /** Whether a press beside the box dismisses the dialog. */
  overlayClickable?: boolean;
  /** Whether the system's back dismisses the dialog; as a press beside the box does, unless said otherwise. */
  dismiss?: boolean;
  /** Takes the system's back press itself. */
  onRequestClose?: () => void;
  /** Called once the dialog has gone, whoever closed it. */
  onDismiss?: () => void;
  /** Whether the box moves up when the keyboard would cover it. */
  onFocusUp?: boolean;
  overlayStyle?: StyleProp<ViewStyle>;
  overlayPressedStyle?: StyleProp<ViewStyle>;
  /** How the dialog appears. */
  animationType?: 'fade' | 'none';
  /** Style of the box. */
  dialogStyle?: StyleProp<ViewStyle>;
  /** What a screen reader calls the dialog, as a rule its title; without it, the dialog's words. */
  accessibilityLabel?: string;
  children?: ReactNode;
  ref?: Ref<VexaDialogHandle>;
}

/** A box with the caller's content above the dimmed screen. */
function Dialog({ show = false, onDismiss, ref, ...frame }: VexaDialogProps & ThemedProps) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useImperativeHandle(ref, () => ({ refreshLayout: redraw }), []);
  const isWanted = useRef(false);
  useLayoutEffect(() => {
    isWanted.current = show;
    return () => {
      isWanted.current = false;
    };
  }, [show]);
  if (!use(PageOnTop) || !show) return null;
  return (
    <Portal>
      {/* One that steps back with its page comes again. */}
      <Frame {...frame} onDismiss={() => isWanted.current || onDismiss?.()} />
    </Portal>
  );
}

function Frame({
  onClose,
  overlayClickable = false,
  dismiss = overlayClickable,
  onRequestClose,
  onDismiss,
  onFocusUp = false,
  overlayStyle,
  overlayPressedStyle,
  animationType = 'fade',
  dialogStyle,
  accessibilityLabel,
  children,
  colorTheme,
}: Omit<VexaDialogProps, 'show' | 'ref'> & ThemedProps) {
  const box = useRef<View>(null);
  const id = useId();
  const { width } = useWindowDimensions();
  useFocusTrap(box);
  useAsDialog();
  const goBack = useEffectEvent(() => (onRequestClose ?? (dismiss ? onClose : undefined))?.());
  const tellDismissal = useEffectEvent(() => onDismiss?.());
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      goBack();
      return true;
    });
    return () => {
      subscription.remove();
      tellDismissal();
    };
  }, []);
  const Layer = animationType === 'fade' ? Fade : View;
  return (
    <Layer style={styles.layer}>
      <Pressable
        style={({ pressed }) => [
          StyleSheet.absoluteFill,
          mergeStyle(styles, 'overlay', colorTheme),
          overlayStyle,
          pressed && overlayPressedStyle,
        ]}
        onPress={overlayClickable ? onClose : undefined}
        tabIndex={-1}
        aria-hidden
        testID="dialogOverlay"
      />
      <KeyboardAvoidingView behavior="padding" enabled={onFocusUp} style={styles.middle} pointerEvents="box-none">
        <View
          ref={box}
          id={id}
          role="dialog"
          aria-modal
          aria-label={accessibilityLabel}
          aria-labelledby={accessibilityLabel ? undefined : id}
          tabIndex={-1}
          style={[
            mergeStyle(styles, 'box', colorTheme),
            { width: Math.min(px2dp(318), width - px2dp(24)), borderRadius: px2dp(8) },
            dialogStyle,
          ]}
        >
          {children}
        </View>
      </KeyboardAvoidingView>
    </Layer>
  );
}

export const VexaDialog = withColorTheme({ forwardRef: true })(Dialog);

const styles = StyleSheet.create({
  layer: StyleSheet.absoluteFill,
  overlay: { backgroundColor: 'rgba(0,0,0,0.5)' },
  overlayDark: { backgroundColor: 'rgba(0,0,0,0.6)' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { backgroundColor: '#FFF', maxHeight: '90%', outlineWidth: 0 },
  boxDark: { backgroundColor: BG_DARK_2 },
});
