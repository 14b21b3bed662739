import type { StyleProp, ViewStyle } from 'react-native';
import { Tip } from '#/features/order/quote/Tip';

/** A notice in orange; without a text there is none. */
export const TipStrip = ({ text, style }: { text?: string | null; style?: StyleProp<ViewStyle> }) =>
  text ? <Tip textContent={text} contentStyles={style} /> : null;
