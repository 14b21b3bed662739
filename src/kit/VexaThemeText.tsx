import { Platform, StyleSheet, Text, type TextProps } from 'react-native';
import { CT_DARK_1 } from './palette';
import { mergeStyle, type ThemedProps, withColorTheme } from './theme';

interface VexaThemeTextProps extends TextProps {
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

const isWeb = Platform.OS === 'web';

/** The kit's own typeface, which the host registers. A browser's host leaves it to the default one in that weight. */
const family = (fontFamily: string, fontWeight: '400' | '600') =>
  isWeb ? { fontFamily: `${fontFamily}, System`, fontWeight } : { fontFamily };

const styles = StyleSheet.create({
  // The platform's default font, which a browser knows by another name.
  normal: { fontFamily: isWeb ? 'System' : 'sans-serif' },
  normalDark: { color: CT_DARK_1 },
  regular: family('VexaZhengHT-Regular', '400'),
  regularDark: { color: CT_DARK_1 },
  bold: family('VexaZhengHT-Bold', '600'),
  boldDark: { color: CT_DARK_1 },
  light: family('VexaZhengHT-Light', '400'),
  lightDark: { color: CT_DARK_1 },
});
