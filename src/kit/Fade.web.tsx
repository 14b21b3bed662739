import { useRef } from 'react';
import { View, type ViewProps } from 'react-native';
import { useMotion } from './useMotion.web';

/** A box that fades in when it appears, and out when it goes. */
export function Fade(props: ViewProps) {
  const box = useRef<View>(null);
  useMotion(box, 'fade');
  return <View ref={box} {...props} />;
}
