import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { VexaDevice } from './device';
import { CT_DARK_1, CT_DARK_3, RED_DARK } from './palette';
import { mergeStyle, setFirstCharUppercase, type ThemedProps, withColorTheme } from './theme';
import { VexaLoadingView } from './VexaLoadingView';
import { VexaThemeText } from './VexaThemeText';
import { VexaTouchable, type VexaTouchableProps } from './VexaTouchable';

export interface VexaButtonProps extends VexaTouchableProps {
  /** Replaces the look of a label that the button draws itself. */
  textStyle?: StyleProp<TextStyle>;
  /** The press is being worked on: a turning ring stands in for the label, and presses are ignored. */
  busy?: boolean;
}

const TOUCH_HEIGHT = 44;

/** The kit's solid button. A caller's own body or text style replaces the red look, not the size. */
function Button({ children, disabled, busy, textStyle, contentContainerStyle, colorTheme, ...rest }: Props) {
  const body = contentContainerStyle ?? styles[`iButton${setFirstCharUppercase(colorTheme) as 'Light' | 'Dark'}`];
  const label = textStyle ?? mergeStyle<TextStyle>(styles, disabled ? 'iButtonDisText' : 'iButtonText', colorTheme);
  const { color } = StyleSheet.flatten(label) ?? {};
  const { height } = StyleSheet.flatten<ViewStyle>([styles.btn, body]);
  const margin = typeof height === 'number' ? Math.max(0, (TOUCH_HEIGHT - height) / 2) : 0;
  return (
    <VexaTouchable
      hitSlop={{ top: margin, bottom: margin }}
      {...rest}
      disabled={disabled || busy}
      aria-busy={busy}
      contentContainerStyle={[styles.btn, body]}
    >
      {typeof children === 'string' ? (
        <VexaThemeText style={[label, busy && styles.hidden]}>{children}</VexaThemeText>
      ) : (
        children
      )}
      {busy && <VexaLoadingView aria-hidden color={color} style={StyleSheet.absoluteFill} />}
    </VexaTouchable>
  );
}

type Props = VexaButtonProps & ThemedProps;

export const VexaButton = withColorTheme({ forwardRef: true })(Button);

const { getRpx, getDpx } = VexaDevice;

const styles = StyleSheet.create({
  btn: {
    height: getRpx(80),
    borderRadius: getDpx(4),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  iButtonLight: { backgroundColor: '#F23030' },
  iButtonDark: { backgroundColor: RED_DARK },
  iButtonText: { flex: 1, textAlign: 'center', color: '#FFF' },
  iButtonTextDark: { color: CT_DARK_1 },
  iButtonDisText: { flex: 1, textAlign: 'center', color: '#F68484' },
  iButtonDisTextDark: { color: CT_DARK_3 },
  hidden: { opacity: 0 },
});
