/*
 * Draws a phone with a tick over its edge, in the colours of the current theme. Coordinates belong
 * to a square of 180 units that scales to `size`. Later shapes cover earlier ones: the disc
 * reaches from 96 to 140, past the phone's right edge at 122, and its outline in the card colour
 * sets it off.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { useColors } from '../styles';
import type { DrawingProps } from './Picture';

/** A phone on which a sign-in is being allowed. */
export function AppAuthorization({ size = 180 }: DrawingProps) {
  const c = useColors();
  return (
    <Svg width={size} height={size} viewBox="0 0 180 180">
      <Rect x={58} y={26} width={64} height={124} rx={10} fill={c.field} stroke={c.outline} strokeWidth={2} />
      <Path d="M82 34h16" stroke={c.outline} strokeWidth={3} strokeLinecap="round" />
      <Rect x={68} y={48} width={44} height={5} rx={2.5} fill={c.outline} />
      <Rect x={68} y={60} width={28} height={5} rx={2.5} fill={c.outline} fillOpacity={0.6} />
      <Rect x={68} y={128} width={44} height={12} rx={3} fill={c.outline} fillOpacity={0.6} />
      <Circle cx={118} cy={98} r={22} fill={c.action} stroke={c.card} strokeWidth={4} />
      <Path
        d="M108 98l7 7 13-13"
        stroke={c.onAction}
        strokeWidth={4}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
    </Svg>
  );
}
