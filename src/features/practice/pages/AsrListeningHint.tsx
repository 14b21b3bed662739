/*
 * Shows a short tip in a slot of fixed height, with a beating dot beside it while somebody
 * listens. The dot is a component of its own, so its animation starts when it appears and is
 * stopped when it goes.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Text, View } from 'react-native';
import { isMotionReduced } from '#/components/motion';
import { makeStyles } from '#/components/styles';
import { Fade } from '#/kit/Fade';

interface Props {
  visible: boolean;
  label: string;
  /** A beating dot says that somebody listens. */
  isListening: boolean;
}

/** Tells what to do next. Its room stays reserved, so that nothing moves when it comes and goes. */
export function AsrListeningHint({ visible, label, isListening }: Props) {
  const s = useStyles();
  return (
    <View role="status" style={s.slot}>
      {visible && (
        <Fade style={s.badge}>
          {isListening && <PulsingDot />}
          <Text style={s.label}>{label}</Text>
        </Fade>
      )}
    </View>
  );
}

function PulsingDot() {
  const s = useStyles();
  // Kept in state so that later renders go on with the same animated value instead of starting
  // again at 1.
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    // With reduced motion the dot stays at full opacity, and there is nothing to clean up.
    if (isMotionReduced()) return;
    const beat = { duration: 700, easing: Easing.inOut(Easing.ease), useNativeDriver: true };
    const down = Animated.timing(opacity, { toValue: 0.35, ...beat });
    // One beat fades from 1 to 0.35 and back, 700 ms each way, so it repeats every 1.4 s.
    const pulse = Animated.loop(Animated.sequence([down, Animated.timing(opacity, { toValue: 1, ...beat })]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);
  return <Animated.View style={[s.dot, { opacity }]} />;
}

const useStyles = makeStyles(() => ({
  slot: { height: 26, marginBottom: 4, alignItems: 'center', pointerEvents: 'none' },
  badge: {
    height: 26,
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderRadius: 6,
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: '#21D99B' },
  label: { fontSize: 12, lineHeight: 18, color: 'rgba(255, 255, 255, 0.92)' },
}));
