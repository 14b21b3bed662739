/*
 * Moves a glowing line over a picture and back, without end, by driving one strip with two
 * animated values: `way` for its position and `direction` for the side its glow is on. The effect
 * starts the loop and stops it on unmount or when `duration` changes.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { scanLineGlow as Glow } from '#/components/images/employeePoint';
import { isMotionReduced } from '#/components/motion';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles, useColors } from '#/components/styles';

const easing = Easing.inOut(Easing.ease);

/** A line that goes to and fro over a picture while it is looked at. `duration` is that of one way, in ms. */
export function ImageScanLine({ duration = 2000 }: { duration?: number }) {
  const s = useStyles();
  const { tint, mark } = useColors();
  const [way] = useState(() => new Animated.Value(0));
  /** 1 to the right, -1 back: the light follows the line. */
  const [direction] = useState(() => new Animated.Value(1));
  useEffect(() => {
    // With reduced motion the line rests halfway, at -20 + 0.5 × 104 = 32, and no loop is started.
    if (isMotionReduced()) {
      way.setValue(0.5);
      return;
    }
    const to = (value: Animated.Value, toValue: number, time: number) =>
      Animated.timing(value, { toValue, duration: time, easing, useNativeDriver: Platform.OS !== 'web' });
    way.setValue(0);
    // The steps of 0 ms flip the glow at each end before the strip turns round. One round takes
    // twice `duration`, 4000 ms by default.
    const run = Animated.loop(
      Animated.sequence([to(direction, 1, 0), to(way, 1, duration), to(direction, -1, 0), to(way, 0, duration)]),
    );
    run.start();
    return () => run.stop();
  }, [way, direction, duration]);
  // At -20 the strip, 16 wide, ends at -4 and is clipped by the picture's hidden overflow, so the
  // line enters from outside.
  const translateX = way.interpolate({ inputRange: [0, 1], outputRange: [-20, 84] });
  return (
    <View aria-hidden pointerEvents="none" style={[StyleSheet.absoluteFill, s.picture]}>
      <Animated.View style={[s.strip, { transform: [{ translateX }, { scaleX: direction }] }]}>
        <Glow />
        <View style={s.line}>
          <GradientGround to="bottom" colors={[tint, mark]} />
        </View>
      </Animated.View>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  picture: { borderRadius: 4, overflow: 'hidden' },
  strip: { width: 16, height: '100%' },
  line: { position: 'absolute', left: 15, width: 1, height: '100%' },
}));
