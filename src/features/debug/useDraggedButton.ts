/*
 * Moves a floating button with the finger and decides on release whether it was a drag or a press.
 * `place` holds the last settled position, while the animated `view` is what is drawn; a drag
 * reaches `place` only when it ends.
 */
import { useEffect, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState, useWindowDimensions } from 'react-native';
import { useSteady } from '#/shell/useSteady';
import { useSizes } from './sizes';

export const BUTTON = 56;
/** From every edge. */
const EDGE = 20;
/** A finger that moves less than this presses. */
const SLOP = 10;

/** Where the button floats: dropped, it stays inside the window; not moved, it is pressed. */
export function useDraggedButton(onPress: () => void) {
  const { width, height } = useWindowDimensions();
  // The farthest left and top offsets allowed: a window 400 wide gives 400 - 56 - 20 = 324.
  const [right, bottom] = [width - BUTTON - EDGE, height - BUTTON - EDGE];
  // One object for the hook's whole life, changed in place without a render.
  const [place] = useState({ x: right, y: height - 200 });
  const [view] = useState(() => new Animated.ValueXY(place));

  // `dx` and `dy` count from the start of the touch, so they are added to `place`, not to the
  // position drawn last.
  const follow = useSteady((_: unknown, { dx, dy }: PanResponderGestureState) =>
    view.setValue({ x: place.x + dx, y: place.y + dy }),
  );
  const drop = useSteady(({ dx, dy }: PanResponderGestureState, isTaken: boolean) => {
    // A move of (6, 6) is about 8.5 long and still a press; (6, 8) is exactly 10 and a drag.
    if (Math.hypot(dx, dy) < SLOP) {
      view.setValue(place);
      if (!isTaken) onPress();
      return;
    }
    place.x = Math.max(EDGE, Math.min(place.x + dx, right));
    place.y = Math.max(EDGE, Math.min(place.y + dy, bottom));
    Animated.spring(view, { toValue: { ...place }, friction: 7, useNativeDriver: false }).start();
  });
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: () => true,
      // A spring still running would pull against the finger.
      onPanResponderGrant: () => view.stopAnimation(),
      onPanResponderMove: follow,
      onPanResponderRelease: (_, gesture) => drop(gesture, false),
      // The system has taken the touch away: nobody has pressed.
      onPanResponderTerminate: (_, gesture) => drop(gesture, true),
    }),
  );

  // After a rotation or resize, a button beyond the new right or bottom limit is brought back in.
  useEffect(() => {
    place.x = Math.min(place.x, right);
    place.y = Math.min(place.y, bottom);
    view.setValue(place);
  }, [place, view, right, bottom]);

  return {
    panHandlers,
    style: { transform: view.getTranslateTransform() },
    labelSize: useSizes().buttonLabel.fontSize,
  };
}
