import type { ReactNode } from 'react';
import {
  type DimensionValue,
  Keyboard,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useIsDialogUp } from '#/kit/dialogsUp';
import { Fade } from '#/kit/Fade';
import { useColorTheme } from '#/kit/theme';
import { TopView } from '../page/TopView';
import { useColumns } from '../useColumns';
import { isLoginExpiredShown } from './loginExpiredDialog';

export type ToastPosition = 'top' | 'center' | 'bottom';

interface Placement {
  position?: ToastPosition;
  /** Distance from the top edge for "top", from the bottom edge for "bottom". */
  positionValue?: number;
}

interface ToastProps extends Placement {
  style?: StyleProp<ViewStyle>;
  maskStyle?: StyleProp<ViewStyle>;
  /** With it, a press anywhere closes the toast. */
  onPressMask?: () => void;
  children: ReactNode;
}

interface ToastElementOptions extends Placement {
  element: ReactNode;
  /** How long it shows, in ms. */
  delay?: number;
  contentStyle?: StyleProp<ViewStyle>;
  maskStyle?: StyleProp<ViewStyle>;
  /** A press anywhere closes the toast. */
  maskHide?: boolean;
  /** Runs once the time is over, unless another toast came first. */
  delayAfterFunc?: () => void;
}

/** Where the box begins. In parts of the layer, so that it stays in place when the device turns. */
function offset({ position = 'bottom', positionValue = 120 }: Placement): { top?: DimensionValue; marginTop?: number } {
  if (position === 'top') return { top: positionValue };
  if (position === 'center') return { top: '50%' };
  if (position === 'bottom') return { top: '100%', marginTop: -positionValue };
  return {};
}

function Toast({ position, positionValue, style, maskStyle, onPressMask, children }: ToastProps) {
  const isDark = useColorTheme() === 'dark';
  // The keyboard of a dialog's field would cover what stands below it.
  const besideDialog = Keyboard.isVisible() ? styles.aboveDialog : styles.belowDialog;
  const place = useIsDialogUp() ? besideDialog : offset({ position, positionValue });
  return (
    <View style={styles.layer} pointerEvents="box-none">
      {onPressMask && (
        <Pressable
          tabIndex={-1}
          aria-hidden
          testID="toastMask"
          style={[StyleSheet.absoluteFill, maskStyle]}
          onPress={onPressMask}
        />
      )}
      <Fade role="alert" pointerEvents="none" style={styles.container}>
        <View style={[styles.box, isDark && styles.boxDark, style, place]}>{children}</View>
      </Fade>
    </View>
  );
}

/** Larger where people stand further away. */
function Words({ text, style }: { text: string; style: StyleProp<TextStyle> }) {
  return <Text style={[styles.text, style, useColumns() > 1 && styles.large]}>{text}</Text>;
}

let viewKey = '';
let timer: ReturnType<typeof setTimeout> | undefined;

function put(toast: ToastProps, duration: number, after?: () => void): void {
  TopView.remove(viewKey);
  clearTimeout(timer);
  // Where the login is over, the failures that follow from it would only cover the dialog that says so.
  viewKey = isLoginExpiredShown() ? '' : TopView.add(<Toast {...toast} />);
  timer = setTimeout(() => {
    TopView.remove(viewKey);
    after?.();
  }, duration);
}

/** Short news above the current screen, one at a time; it goes away by itself. */
export const KivToast = {
  showString(
    text: string,
    duration = 2000,
    position?: ToastPosition,
    positionValue?: number,
    after?: () => void,
    contentStyle?: StyleProp<ViewStyle>,
    textStyle?: StyleProp<TextStyle>,
  ): void {
    const children = <Words text={text} style={textStyle} />;
    put({ position, positionValue, style: contentStyle, children }, duration, after);
  },

  show(
    text: string,
    duration = 2000,
    position: ToastPosition = 'center',
    contentStyle: StyleProp<ViewStyle> = styles.soft,
    textStyle?: StyleProp<TextStyle>,
  ): void {
    const children = <Words text={text} style={[styles.dense, textStyle]} />;
    put({ position, style: contentStyle, children }, duration);
  },

  showElement({ element, delay = 2000, contentStyle, maskHide, delayAfterFunc, ...rest }: ToastElementOptions): void {
    const onPressMask = maskHide ? () => TopView.remove(viewKey) : undefined;
    put({ ...rest, style: contentStyle, onPressMask, children: element }, delay, delayAfterFunc);
  },
};

/** What nearly every screen and model says: a sentence in the middle of the screen. */
export const toast = (text: string, duration = 2000): void => KivToast.showString(text, duration, 'center');

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 1 },
  container: { ...StyleSheet.absoluteFill, alignItems: 'center' },
  box: { position: 'absolute', maxWidth: '67%', padding: 10, borderRadius: 5, backgroundColor: 'black' },
  /** What a dialog says and asks stays readable. */
  belowDialog: { bottom: 20 },
  aboveDialog: { top: 60 },
  // A black box needs an edge on a black page.
  boxDark: { borderWidth: 1, borderColor: '#555353' },
  text: { fontSize: 14, lineHeight: 20, color: 'white' },
  dense: { lineHeight: 18 },
  large: { margin: 6, fontSize: 20, lineHeight: 28 },
  soft: { padding: 10, backgroundColor: 'rgba(0, 0, 0, 0.8)' },
});
