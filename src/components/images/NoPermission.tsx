/*
 * Draws a closed shop front with a padlock, in theme colours on a square of 180 units that scales
 * to `size`.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { useColors } from '../styles';
import type { DrawingProps } from './Picture';

/** A shop whose shutter is down: there is nothing here for this account. */
export function NoPermission({ size = 180 }: DrawingProps) {
  const c = useColors();
  // The order of the shapes matters: the disc in the card colour comes after the shutter's lines
  // and blanks them out around the middle, from 90 to 130 in height, so that the padlock on top of
  // it stands on plain ground.
  return (
    <Svg width={size} height={size} viewBox="0 0 180 180">
      <Rect x={40} y={70} width={100} height={72} rx={3} fill={c.field} stroke={c.outline} strokeWidth={2} />
      <Path
        d="M34 46h112l8 22a10 10 0 0 1-20 0 10 10 0 0 1-22 0 10 10 0 0 1-22 0 10 10 0 0 1-22 0 10 10 0 0 1-22 0 10 10 0 0 1-20 0z"
        fill={c.card}
        stroke={c.outline}
        strokeWidth={2}
        strokeLinejoin="round"
      />
      <Path d="M54 88h72M54 98h72M54 108h72M54 118h72M54 128h72" stroke={c.outline} strokeWidth={2} />
      <Circle cx={90} cy={110} r={20} fill={c.card} />
      <Rect x={79} y={107} width={22} height={16} rx={3} fill={c.text3} />
      <Path d="M83.5 107v-5a6.5 6.5 0 0 1 13 0v5" stroke={c.text3} strokeWidth={3} fill="none" />
      <Path d="M26 142h128" stroke={c.outline} strokeWidth={3} strokeLinecap="round" />
    </Svg>
  );
}
