import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, type StyleProp, type ViewStyle } from 'react-native';
import { makeStyles } from '#/components/styles';

/** Turns once a second for as long as it is shown. */
export function CircularActivityIndicator({
  color = '#FA2C19',
  style,
}: {
  color?: string;
  style?: StyleProp<ViewStyle>;
}) {
  const s = useStyles();
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const once = { toValue: 1, duration: 1000, easing: Easing.linear, useNativeDriver: Platform.OS !== 'web' };
    const turning = Animated.loop(Animated.timing(turn, once));
    turning.start();
    return () => turning.stop();
  }, [turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View
      aria-hidden
      style={[s.ring, { borderColor: color, borderTopColor: `${color}33`, transform: [{ rotate }] }, style]}
    />
  );
}

const useStyles = makeStyles(() => ({ ring: { width: 14, height: 14, borderWidth: 2, borderRadius: 7 } }));
