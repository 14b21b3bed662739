import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, PanResponder, type PanResponderGestureState } from 'react-native';
import { useSelect } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import { type Place, restingPlace } from './restingPlace';

/** A finger that moves less than this presses. */
const SLOP = 8;
/** So near, nobody sees it slide. */
const NEAR = 3;

/** Lets a floating button be dragged; released, it slides to the side. */
export function useDragging() {
  const screen = useSelect((state) => state.commonModelStyles);
  const [place] = useState(() => restingPlace({ x: screen.width, y: screen.height * 0.68 }, screen));
  const [view] = useState(() => new Animated.ValueXY(place));
  const [isRight, setRight] = useState(true);
  /** A browser takes the end of a drag for a press on what lies under it. */
  const [isDragged, setDragged] = useState(false);

  const settle = useSteady((from: Place) => {
    setDragged(false);
    const toValue = restingPlace(from, screen);
    Object.assign(place, toValue);
    setRight(toValue.x > 0);
    if (Math.hypot(toValue.x - from.x, toValue.y - from.y) <= NEAR) return view.setValue(toValue);
    const easing = Easing.out(Easing.cubic);
    Animated.timing(view, { toValue, duration: 260, easing, useNativeDriver: false }).start();
  });
  const moved = ({ dx = 0, dy = 0 }: PanResponderGestureState) => ({ x: place.x + dx, y: place.y + dy });
  const [{ panHandlers }] = useState(() => {
    const isDrag = (_: unknown, { dx, dy }: PanResponderGestureState) => Math.abs(dx) > SLOP || Math.abs(dy) > SLOP;
    return PanResponder.create({
      onMoveShouldSetPanResponder: isDrag,
      onMoveShouldSetPanResponderCapture: isDrag,
      onPanResponderGrant() {
        setDragged(true);
        view.stopAnimation((now) => void Object.assign(place, now));
      },
      onPanResponderMove: (_, gesture) => view.setValue(moved(gesture)),
      onPanResponderRelease: (_, gesture) => settle(moved(gesture)),
      onPanResponderTerminate: (_, gesture) => settle(moved(gesture)),
    });
  });

  // A turned screen has its sides elsewhere.
  const { width, height } = screen;
  const followScreen = useEffectEvent(() => settle({ x: isRight ? width : 0, y: place.y }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever its size changes
  useEffect(() => followScreen(), [width, height]);

  return { panHandlers, isRight, isDragged, style: { transform: view.getTranslateTransform() } };
}
