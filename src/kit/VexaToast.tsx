/*
 * Shows a box above the page through a portal while `show` is true, and calls `onHide` when its
 * time is up. It doesn't hide itself: the box stays until the caller turns `show` off. Renders and
 * timer are tied together, as each render drops the running timer and may start a new one.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { Fade } from './Fade';
import { Portal } from './Portal';
import { CT_DARK_1 } from './palette';
import { px2dp } from './scale';
import { mergeStyle, type ThemedProps, withColorTheme } from './theme';
import { VexaThemeText } from './VexaThemeText';

const MODE = { TOAST: 0, MODAL: 1 } as const;

interface VexaToastProps {
  show?: boolean;
  /** How long after an update that shows it `onHide` is called, in ms. */
  during?: number;
  mode?: (typeof MODE)[keyof typeof MODE];
  location?: 'top' | 'center' | 'bottom';
  /** The time is up: the caller turns `show` off. */
  onHide?: () => void;
  /** Of the box. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Short news in a box that its caller shows and hides. */
function Toast(props: VexaToastProps & ThemedProps) {
  const { show = false, during = 2000, mode = MODE.TOAST, location = 'bottom', children, colorTheme } = props;
  const { width, height } = useWindowDimensions();
  const isCreated = useRef(false);
  // Looks up `onHide` when the timer fires, so the effect needn't capture it.
  const end = useEffectEvent(() => props.onHide?.());
  // Each update begins the time anew; the creation is none.
  useEffect(() => {
    // Noted even while `show` is false, so a toast created hidden starts its time when it is first
    // shown.
    const isUpdate = isCreated.current;
    isCreated.current = true;
    if (!isUpdate || !show) return;
    const timer = setTimeout(end, during);
    // Runs before the next effect and on unmount, so at most one timer is pending and none
    // outlives the toast.
    return () => clearTimeout(timer);
  });
  // Has to follow the hooks, which React needs in the same order on each render.
  if (!show) return null;
  const isModal = mode === MODE.MODAL;
  if (!isModal) {
    console.warn('VexaToast may have bug with prop mode of MODE.TOAST, use VexaNativeToast instead if possible');
  }
  // Applied after the mode's style and so overrides it. At a window height of 800, "center" sets
  // the top to 350; "bottom" adds nothing, which in toast mode leaves the box 100 above the lower
  // edge.
  const places = { top: { top: 100, bottom: 0 }, center: { top: height / 2 - 50 }, bottom: null };
  return (
    <Portal>
      <View
        pointerEvents={isModal ? 'auto' : 'box-none'}
        style={[
          styles.wrapper,
          isModal ? styles.modalMode : [styles.toastMode, { paddingHorizontal: width / 10 }],
          places[location],
        ]}
      >
        <Fade role="alert" style={[mergeStyle(styles, 'toast', colorTheme), props.style]}>
          {typeof children === 'string' ? (
            <VexaThemeText style={mergeStyle(words, 'defaultText', colorTheme)}>{children}</VexaThemeText>
          ) : (
            children
          )}
        </Fade>
      </View>
    </Portal>
  );
}

/**
 * `SHORT` and `LONG` are values for `during`; `SHORT` equals its default.
 */
export const VexaToast = Object.assign(withColorTheme({ forwardRef: true })(Toast), { SHORT: 2000, LONG: 5000, MODE });

const styles = StyleSheet.create({
  wrapper: { position: 'absolute', left: 0, right: 0, alignItems: 'center', zIndex: 999 },
  toastMode: { bottom: 100 },
  modalMode: { top: 0, bottom: 0, justifyContent: 'center' },
  toast: {
    paddingHorizontal: 20,
    paddingVertical: 10,
    borderRadius: px2dp(4),
    backgroundColor: 'rgba(0, 0, 0, 0.9)',
  },
  toastDark: { backgroundColor: '#555353' },
});

const words = StyleSheet.create({
  defaultText: { color: '#FFF' },
  defaultTextDark: { color: CT_DARK_1 },
});
