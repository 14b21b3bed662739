import { type Insets, Platform, View } from 'react-native';

/**
 * Widens the touch area of the pressable it stands in. The platforms do that themselves from `hitSlop`;
 * a browser needs something there to be touched.
 */
export function TouchMargin({ hitSlop }: { hitSlop?: Insets | number | null }) {
  if (Platform.OS !== 'web' || !hitSlop) return null;
  const {
    top = 0,
    left = 0,
    right = 0,
    bottom = 0,
  } = typeof hitSlop === 'number' ? { top: hitSlop, left: hitSlop, right: hitSlop, bottom: hitSlop } : hitSlop;
  return <View style={{ position: 'absolute', top: -top, left: -left, right: -right, bottom: -bottom }} />;
}
