/*
 * Moves a line from the top of the window to its foot in three seconds, then starts again at the
 * top.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';
import { isMotionReduced } from '#/components/motion';
import { makeStyles } from '#/components/styles';

/**
 * Only a transform is animated, which the native driver can do; the web has none.
 */
const sweep = { toValue: 1, duration: 3000, easing: Easing.linear, useNativeDriver: Platform.OS !== 'web' };

/** The line that sweeps a scan window of this height, over and over. */
export function ScanLine({ height }: { height: number }) {
  const s = useStyles();
  const [way] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // With reduced motion the line rests in the middle and no loop is started.
    if (isMotionReduced()) {
      way.setValue(0.5);
      return;
    }
    const run = Animated.loop(Animated.timing(way, sweep));
    run.start();
    return () => run.stop();
  }, [way]);
  // The line's own height is taken off so that it stops inside the window: for a height of 240 it
  // travels 236. A window lower than the line gives 0, not a negative way.
  const room = Math.max(0, height - (s.line.height as number));
  const translateY = way.interpolate({ inputRange: [0, 1], outputRange: [0, room] });
  return <Animated.View style={[s.line, { transform: [{ translateY }] }]} />;
}

const useStyles = makeStyles((c) => ({
  line: { width: '100%', height: 4, borderRadius: 2, backgroundColor: c.mark },
}));
