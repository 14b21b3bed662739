/*
 * Lays a box on a frame 2 wide and, while isOn is true, turns a large gradient behind it, of which
 * only the rim is seen. The box is drawn after the gradient and covers the middle with its own
 * background. Turning is mounted and unmounted with isOn, so its effect starts the animation and
 * the cleanup stops it.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, Platform, View } from 'react-native';
import { isMotionReduced } from '#/components/motion';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles } from '#/components/styles';

/**
 * The even speed keeps the loop from slowing at the point where 360deg passes into 0deg.
 */
const turn = { toValue: 1, duration: 3000, easing: Easing.linear, useNativeDriver: Platform.OS !== 'web' };

/** A box whose frame turns in the colours of the AI while that is at work. */
export function RotatingBorderBox({ isOn, children }: { isOn: boolean; children: ReactNode }) {
  const s = useStyles();
  return (
    <View style={s.frame}>
      {isOn && <Turning />}
      <View style={s.box}>{children}</View>
    </View>
  );
}

function Turning() {
  const s = useStyles();
  // Kept in state so that each render goes on with the same value; a new one would start the turn
  // over.
  const [angle] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // With reduced motion the gradient still shows, but stands at 0deg.
    if (isMotionReduced()) return;
    const run = Animated.loop(Animated.timing(angle, turn));
    run.start();
    return () => run.stop();
  }, [angle]);
  const rotate = angle.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <View aria-hidden pointerEvents="none" style={s.middle}>
      <Animated.View style={[s.light, { transform: [{ rotate }] }]}>
        <GradientGround to="corner" colors={['#4965f2', '#ff00d9']} />
      </Animated.View>
    </View>
  );
}

/**
 * The margin of -2 cancels the padding of 2, so the frame takes no extra room, and its hidden
 * overflow cuts the light down to the rim. The light covers a frame at every angle while the
 * frame's diagonal is at most 640: one of 600 by 100 has about 608.
 */
const useStyles = makeStyles((c) => ({
  frame: { margin: -2, padding: 2, borderRadius: 6, overflow: 'hidden' },
  middle: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // Reaches beyond the corners however it stands.
  light: { width: 640, height: 640 },
  box: { borderRadius: 4, backgroundColor: c.field },
}));
