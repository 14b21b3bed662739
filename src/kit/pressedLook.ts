import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

const LIGHT_GROUND = 200;

/** One step darker: a light ground a little, a coloured one visibly. */
function darker(color: string): string | undefined {
  const [, digits] = /^#([0-9a-f]{3}|[0-9a-f]{6})$/i.exec(color) ?? [];
  if (!digits) return undefined;
  const parts = digits.length === 3 ? [...digits].map((digit) => digit + digit) : (digits.match(/../g) ?? []);
  const levels = parts.map((part) => Number.parseInt(part, 16));
  const factor = Math.min(...levels) > LIGHT_GROUND ? 0.95 : 0.85;
  return `rgb(${levels.map((level) => Math.round(level * factor)).join(',')})`;
}

/** What a box looks like under the finger: a filled one darkens, an outlined one fills, anything else fades. */
export function pressedLook(style: StyleProp<ViewStyle>): ViewStyle {
  const { backgroundColor, borderWidth } = StyleSheet.flatten(style) ?? {};
  const ground = typeof backgroundColor === 'string' ? darker(backgroundColor) : undefined;
  if (ground) return { backgroundColor: ground };
  return borderWidth ? { backgroundColor: 'rgba(128,128,128,0.12)' } : { opacity: 0.6 };
}
