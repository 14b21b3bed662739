import { useRef } from 'react';
import { View, type ViewProps } from 'react-native';
import { useMotion } from '#/kit/useMotion.web';

/** A box that slides in from the foot of the screen, or from its top, and back there when it goes. */
export function SlideIn({ fromTop = false, ...rest }: ViewProps & { fromTop?: boolean }) {
  const box = useRef<View>(null);
  useMotion(box, fromTop ? 'top' : 'foot');
  return <View ref={box} {...rest} />;
}
