import { Platform, StyleSheet, Text, type TextProps } from 'react-native';
import { CT_DARK_1 } from './palette';
import { mergeStyle, type ThemedProps, withColorTheme } from './theme';

export interface VexaThemeTextProps extends TextProps {
  /** "Normal", "Regular", "Bold" or "Light", in any case. */
  type?: string;
}

/** Text that follows the dark theme and keeps its size when the system's font is enlarged. */
function ThemeText({ type = 'Normal', colorTheme, style, ...rest }: VexaThemeTextProps & ThemedProps) {
  return (
    <Text allowFontScaling={false} {...rest} style={[mergeStyle(styles, type.toLowerCase(), colorTheme), style]} />
  );
}

export const VexaThemeText = withColorTheme()(ThemeText);

const styles = StyleSheet.create({
  // The platform's default font, which a browser knows by another name.
  normal: { fontFamily: Platform.OS === 'web' ? 'System' : 'sans-serif' },
  normalDark: { color: CT_DARK_1 },
  regular: { fontFamily: 'VexaZhengHT-Regular' },
  regularDark: { color: CT_DARK_1 },
  bold: { fontFamily: 'VexaZhengHT-Bold' },
  boldDark: { color: CT_DARK_1 },
  light: { fontFamily: 'VexaZhengHT-Light' },
  lightDark: { color: CT_DARK_1 },
});
