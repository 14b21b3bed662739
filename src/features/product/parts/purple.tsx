import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { useColorTheme } from '#/kit/theme';

const colors = {
  light: { word: '#7446D1', tint: ['#F6F1FF', '#E9E2FF'], fill: ['#8A5CE6', '#6A3CC8'] },
  dark: { word: '#B79CF5', tint: ['#2A2236', '#322845'], fill: ['#7446D1', '#5A34A8'] },
} as const;

/** The colour of hints by the AI and of goods on hold. */
export const usePurple = () => colors[useColorTheme()];

/** Fills the box that it stands in, from left to right. */
export function PurpleGround({ kind }: { kind: 'tint' | 'fill' }) {
  const [left, right] = usePurple()[kind];
  const id = useId();
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill} pointerEvents="none">
      <Defs>
        <LinearGradient id={id}>
          <Stop offset="0" stopColor={left} />
          <Stop offset="1" stopColor={right} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}
