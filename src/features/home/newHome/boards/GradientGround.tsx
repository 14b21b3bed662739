import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { useColorTheme } from '#/kit/theme';

interface Props {
  colors: readonly [string, string];
  /** Where the second colour is reached, from the top left corner (0, 0). */
  end: { x: number; y: number };
}

/** Fills what it stands in, behind everything else there. These are pale tones: the dark theme goes without. */
export function GradientGround({ colors: [from, to], end }: Props) {
  const id = useId();
  if (useColorTheme() === 'dark') return null;
  return (
    <Svg width="100%" height="100%" style={[StyleSheet.absoluteFill, { zIndex: -1 }]}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2={end.x} y2={end.y}>
          <Stop offset="0" stopColor={from} />
          <Stop offset="1" stopColor={to} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}
