import { useEffect, useState } from 'react';
import { Animated, useWindowDimensions, type ViewProps } from 'react-native';
import { curve, isMotionReduced } from '../motion';

/** A box that slides in from the foot of the screen, or from its top. */
export function SlideIn({ fromTop = false, style, ...rest }: ViewProps & { fromTop?: boolean }) {
  const { height } = useWindowDimensions();
  const [way] = useState(() => new Animated.Value(isMotionReduced() ? 0 : 1));
  useEffect(() => {
    const slide = { toValue: 0, duration: 240, easing: curve, useNativeDriver: true };
    Animated.timing(way, slide).start();
  }, [way]);
  const translateY = way.interpolate({ inputRange: [0, 1], outputRange: [0, fromTop ? -height : height] });
  return <Animated.View {...rest} style={[style, { transform: [{ translateY }] }]} />;
}
