import { useRef } from 'react';
import type { GestureResponderEvent, View, ViewStyle } from 'react-native';

/** Where the finger is, seen from the first label: so many labels below its top, and so far from the left edge. */
export interface SlidePlace {
  index: number;
  x: number;
}

/**
 * Follows a finger that slides along a column of labels of one height. Give what it returns to the view around the
 * labels. A press on a label that can be pressed stays that label's, until the finger moves.
 */
export function useSlide(
  labelHeight: number,
  onMove: (place: SlidePlace) => void,
  onLift?: (place: SlidePlace) => void,
) {
  const column = useRef<View>(null);
  const corner = useRef<{ x: number; y: number }>(undefined);
  const measure = () => {
    column.current?.measure((_x, _y, _width, _height, x, y) => {
      corner.current = { x, y };
    });
  };
  const tell = (hear?: (place: SlidePlace) => void) => (event: GestureResponderEvent) => {
    const { pageX, pageY } = event.nativeEvent;
    if (!corner.current) return;
    hear?.({ index: Math.floor((pageY - corner.current.y) / labelHeight), x: pageX - corner.current.x });
  };
  return {
    ref: column,
    onLayout: measure,
    onStartShouldSetResponder: () => true,
    onMoveShouldSetResponder: () => true,
    // The page may have scrolled since the labels were laid out.
    onResponderGrant: measure,
    onResponderMove: tell(onMove),
    onResponderRelease: tell(onLift),
    onResponderTerminate: tell(onLift),
  };
}

/** Keeps a browser from scrolling the page below the finger. */
export const slideStyle = { touchAction: 'none', userSelect: 'none' } as ViewStyle;
