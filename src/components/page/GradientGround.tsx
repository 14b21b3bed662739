import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { useColorTheme } from '#/kit/theme';

const ends = { right: { x2: 1, y2: 0 }, bottom: { x2: 0, y2: 1 }, corner: { x2: 1, y2: 1 } };

interface Props {
  /** They follow one another at equal distances. */
  colors: readonly string[];
  /** Where the last colour is: at the right edge, at the bottom, or in the corner between them. */
  to?: keyof typeof ends;
  /** Pale tones, which the dark theme goes without. */
  isPale?: boolean;
}

/** Fills the box that it stands in. Put it before everything else there. */
export function GradientGround({ colors, to = 'right', isPale = false }: Props) {
  const id = useId();
  const theme = useColorTheme();
  if (isPale && theme === 'dark') return null;
  return (
    <Svg aria-hidden width="100%" height="100%" style={StyleSheet.absoluteFill} pointerEvents="none">
      <Defs>
        <LinearGradient id={id} x1={0} y1={0} {...ends[to]}>
          {colors.map((color, at) => (
            <Stop key={color} offset={at / Math.max(1, colors.length - 1)} stopColor={color} />
          ))}
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}
