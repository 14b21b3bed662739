import { type ReactNode, useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { VexaTouchable } from '#/kit/VexaTouchable';

interface Props {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** So long further presses do nothing, in ms. */
  delay?: number;
  /** Acts at the press; otherwise when the delay is over. */
  immediately?: boolean;
}

/** Takes one press in a while. */
export function ThrottleTouchableOpacity({ onPress, style, children, delay = 1000, immediately = true }: Props) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  function press(): void {
    if (timer.current !== undefined) return;
    timer.current = setTimeout(() => {
      timer.current = undefined;
      if (!immediately) onPress?.();
    }, delay);
    if (immediately) onPress?.();
  }
  return (
    <VexaTouchable style={style} onPress={press}>
      {children}
    </VexaTouchable>
  );
}
