import { type ReactNode, useContext } from 'react';
import type { TextProps } from 'react-native';
import { Text as Browser } from 'react-native-web';
import WithinText from 'react-native-web/dist/exports/Text/TextAncestorContext.js';
import { usePlainTextStyle } from '#/kit/themeContext';

/** Called, not drawn: pages hold thousands of texts. */
const draw = Browser as unknown as (props: TextProps) => ReactNode;

/** The platform's text in a browser. */
export function Text(props: TextProps) {
  const plain = usePlainTextStyle(useContext(WithinText));
  return draw(plain ? { ...props, style: [plain, props.style] } : props);
}
