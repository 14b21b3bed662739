/*
 * Draws a still picture of a phone as vector shapes: a yuan sign in a card, two text strokes below
 * it, and a clock badge at the lower right that overlaps the phone's edge.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { px2dp, useColors } from '#/components/styles';

interface Props {
  /**
   * Both sizes go through px2dp, while the shapes keep to the 150 by 180 units of the viewBox. A
   * size with another ratio is fitted and centred, not stretched.
   */
  width: number;
  height: number;
}

/** The customer's phone, on which the payment still has to be confirmed. */
export function WaitingPhone({ width, height }: Props) {
  const c = useColors();
  return (
    <Svg aria-hidden width={px2dp(width)} height={px2dp(height)} viewBox="0 0 150 180">
      <Rect x={38} y={14} width={74} height={150} rx={10} fill={c.field} stroke={c.outline} strokeWidth={3} />
      <Path d="M68 24h14" stroke={c.outline} strokeWidth={3} strokeLinecap="round" />
      <Rect x={50} y={44} width={50} height={44} rx={4} fill={c.card} stroke={c.line} strokeWidth={1.5} />
      <Path
        d="M67 54l8 11 8-11M75 65v14M67 67h16M67 73h16"
        stroke={c.text3}
        strokeWidth={2.5}
        strokeLinecap="round"
        fill="none"
      />
      <Path d="M52 102h46M52 114h30" stroke={c.outline} strokeWidth={4} strokeLinecap="round" />
      <Circle cx={108} cy={140} r={22} fill={c.card} stroke={c.mark} strokeWidth={3} />
      <Path
        d="M108 128v12l8 6"
        stroke={c.mark}
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
    </Svg>
  );
}
