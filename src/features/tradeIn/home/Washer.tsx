/*
 * Draws a washing machine as SVG, in the colours of an old or a new one. The shapes are the same
 * for both looks, except for the scratches, which only the old one gets.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import type { DrawingProps } from '#/components/images/Picture';
import { px2dp } from '#/components/styles';

/**
 * Both looks need the same five keys, since the drawing reads them without asking which look it
 * has.
 */
const looks = {
  old: { body: '#E6D6B4', trim: '#C4AE82', screen: '#7A6A4C', door: '#8B7B5C', water: '#A8976F' },
  new: { body: '#FFFFFF', trim: '#DAD8D4', screen: '#302E2E', door: '#47505A', water: '#7C8A95' },
} as const;

/** A washing machine; an old one, yellowed and scratched, stands for whatever is traded in. */
export function Washer({ size = 64, look }: DrawingProps & { look: keyof typeof looks }) {
  // The shapes lie on a field of 72 by 72 and scale with this side, so their coordinates don't
  // change with the size.
  const side = px2dp(Number(size));
  const c = looks[look];
  return (
    <Svg width={side} height={side} viewBox="0 0 72 72">
      <Rect x={12} y={7} width={48} height={59} rx={3} fill={c.body} />
      <Rect x={17} y={12} width={17} height={6} rx={1.5} fill={c.trim} />
      <Rect x={44} y={12} width={11} height={6} rx={1.5} fill={c.screen} />
      <Circle cx={36} cy={42} r={18} fill={c.trim} />
      <Circle cx={36} cy={42} r={14} fill={c.door} />
      <Path d="M22 45a14 14 0 0 0 28 0c-6-4-9 3-15 1s-8-4-13-1z" fill={c.water} />
      {look === 'old' && <Path d="M16 27l5 3-2 4M52 61l3-4 3 1" stroke={c.trim} strokeWidth={1.5} fill="none" />}
    </Svg>
  );
}
