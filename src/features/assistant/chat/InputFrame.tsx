import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { isMotionReduced } from '#/components/motion';
import { GradientGround } from '#/components/page/GradientGround';

const LOOP = 4000;

/** The colours run round the bar: each picture takes over from the one before. */
const frames = [
  { colors: ['#4965F2', '#B14BF4', '#F500D3'], inputRange: [0, 1], outputRange: [1, 1] },
  { colors: ['#F500D3', '#4965F2', '#B14BF4'], inputRange: [0, 0.25, 0.5, 0.501, 1], outputRange: [0, 1, 1, 0, 0] },
  {
    colors: ['#B14BF4', '#F500D3', '#4965F2'],
    inputRange: [0, 0.25, 0.5, 0.75, 0.751, 1],
    outputRange: [0, 0, 1, 1, 0, 0],
  },
  { colors: ['#4965F2', '#F500D3', '#B14BF4'], inputRange: [0, 0.5, 0.75, 1], outputRange: [0, 0, 1, 0] },
];

/** Fills the box that it stands in; what lies on it leaves its edge free. */
export function InputFrame() {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isMotionReduced()) return;
    const loop = Animated.loop(
      Animated.timing(turn, { toValue: 1, duration: LOOP, easing: (time) => time, useNativeDriver: true }),
    );
    loop.start();
    return () => loop.stop();
  }, [turn]);
  return (
    <View aria-hidden style={StyleSheet.absoluteFill} pointerEvents="none">
      {frames.map(({ colors, ...range }) => (
        <Animated.View key={colors.join()} style={[StyleSheet.absoluteFill, { opacity: turn.interpolate(range) }]}>
          <GradientGround colors={colors} />
        </Animated.View>
      ))}
    </View>
  );
}
