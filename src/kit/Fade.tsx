import { useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';

/** A box that fades in when it appears. */
export function Fade({ style, ...rest }: ViewProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 160, useNativeDriver: true }).start();
  }, [opacity]);
  return <Animated.View {...rest} style={[style, { opacity }]} />;
}
