import { useEffect, useState } from 'react';
import { Animated, Platform, type ViewProps } from 'react-native';

const DURATION = 160;

/** A box that fades in when it appears. */
export function Fade({ style, ...rest }: ViewProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: DURATION, useNativeDriver: Platform.OS !== 'web' }).start();
  }, [opacity]);
  return <Animated.View {...rest} style={[style, { opacity }]} />;
}
