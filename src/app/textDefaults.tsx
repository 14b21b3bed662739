import { type ComponentType, useContext } from 'react';
import { StyleSheet, type TextProps, unstable_TextAncestorContext as WithinText } from 'react-native';
import { usePlainTextStyle } from '#/kit/themeContext';
import { isANDROID } from '#/shell/platform';

/** With larger letters than this, rows and buttons no longer hold their words. */
const LARGEST_FONT_SCALE = 1.3;

// Only the module's own record can be changed: an import is a copy of it.
const platform = require('react-native') as { Text: ComponentType<TextProps> };
const { Text } = platform;

function TextWithDefaults(props: TextProps) {
  const plain = usePlainTextStyle(useContext(WithinText));
  // Fonts that some makers put in place of Android's own cut off the last letter.
  const font = isANDROID ? { fontFamily: 'System' } : undefined;
  const style = plain || font ? { ...font, ...plain, ...StyleSheet.flatten(props.style) } : props.style;
  return <Text maxFontSizeMultiplier={LARGEST_FONT_SCALE} {...props} style={style} />;
}

/** Replaces the platform's text element for the whole process; call it before the first text is drawn. */
export function setTextDefaults(): void {
  Object.defineProperty(platform, 'Text', { get: () => TextWithDefaults, configurable: true, enumerable: true });
}
