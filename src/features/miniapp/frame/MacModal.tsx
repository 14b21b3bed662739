/*
 * Fades its children in and out as a layer over its parent's area. The children stay mounted while
 * hidden; `shown` keeps the layer raised until the fade-out has ended.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

interface Props {
  visible: boolean;
  children?: ReactNode;
}

const FADE = 500;

/** Lies above everything else, on systems that have no modal of their own. */
export function MacModal({ visible, children }: Props) {
  const [shown, setShown] = useState(visible);
  const [opacity] = useState(() => new Animated.Value(visible ? 1 : 0));
  useEffect(() => {
    if (visible) setShown(true);
    const fade = Animated.timing(opacity, { toValue: visible ? 1 : 0, duration: FADE, useNativeDriver: true });
    // Stopping a fade also calls this, with `finished` false, so reopening halfway doesn't lower
    // the layer.
    fade.start(({ finished }) => finished && !visible && setShown(false));
    return () => fade.stop();
  }, [visible, opacity]);
  return (
    <Animated.View
      pointerEvents={visible ? 'auto' : 'none'}
      aria-hidden={!visible}
      style={[StyleSheet.absoluteFill, { opacity, zIndex: shown ? 1_000_000 : undefined }]}
    >
      {children}
    </Animated.View>
  );
}
