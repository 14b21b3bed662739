import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState } from 'react-native';
import { KivLog } from '#/shell/log';
import { useSelect } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';

/** A finger that moves less than this presses. */
const SLOP = 10;
/** From the left edge, where the icon is docked there. */
const LEFT = 10;

export interface FloatingOptions {
  width: number;
  height: number;
  /** Begins tucked away; a later change hides or shows the icon. */
  defaultHidden: boolean;
  /** Tucks itself away after a time without touches. */
  isNeedHidden: boolean;
  /** That time, in seconds. */
  hiddenDealy: number;
  onClick?: () => void;
}

/** Where an icon floats: dragged to either side, or half behind the right edge while nobody needs it. */
export function useFloating({ defaultHidden, isNeedHidden, hiddenDealy, onClick, ...given }: FloatingOptions) {
  const { width, height, statusBarHeight } = useSelect((state) => state.commonModelStyles);
  const [size] = useState({ width: given.width, height: given.height });
  const shownX = width - size.width;
  const hiddenX = width - size.width / 2;
  const [isHidden, setHidden] = useState(defaultHidden);
  const [place] = useState(() => ({ x: defaultHidden ? hiddenX : shownX, y: 0.53 * height }));
  const [view] = useState(() => new Animated.ValueXY(place));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const inScreen = (y: number) => Math.max(statusBarHeight, Math.min(y, height - size.height - statusBarHeight));

  const stopHideIconTimer = () => clearTimeout(timer.current);
  function startHideIconTimer(): void {
    stopHideIconTimer();
    if (isNeedHidden) timer.current = setTimeout(() => updateIconHideOrExpand(true), hiddenDealy * 1000);
  }
  const updateIconHideOrExpand = useSteady((hide: boolean) => {
    stopHideIconTimer();
    place.x = hide ? hiddenX : shownX;
    const slide = { toValue: { ...place }, duration: 300, easing: (time: number) => time, useNativeDriver: false };
    Animated.timing(view, slide).start(({ finished }) => {
      if (!finished) return;
      setHidden(hide);
      if (!hide) startHideIconTimer();
    });
  });
  const handleIconPress = useSteady(() => {
    if (isHidden) return updateIconHideOrExpand(false);
    startHideIconTimer();
    onClick?.();
  });

  const handlePanResponderGrant = useSteady(() => {
    stopHideIconTimer();
    view.stopAnimation();
  });
  const handlePanResponderRelease = useSteady(({ dx, dy, moveX }: PanResponderGestureState, isTaken = false) => {
    const isStill = Math.abs(dx) < SLOP && Math.abs(dy) < SLOP;
    place.y = inScreen(place.y + dy);
    if (moveX > 0) place.x = moveX > width / 2 ? shownX : LEFT;
    Animated.spring(view, { toValue: { ...place }, useNativeDriver: false }).start();
    if (isStill && !isTaken) return handleIconPress();
    const staysHidden = isStill && isHidden;
    setHidden(staysHidden);
    if (!staysHidden) startHideIconTimer();
  });
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: () => true,
      onPanResponderGrant: handlePanResponderGrant,
      onPanResponderMove: (_, { dx, dy }) => view.setValue({ x: place.x + dx, y: place.y + dy }),
      onPanResponderRelease: (_, gesture) => handlePanResponderRelease(gesture),
      // The system has taken the touch away: nobody has pressed.
      onPanResponderTerminate: (_, gesture) => handlePanResponderRelease(gesture, true),
    }),
  );

  const begin = useEffectEvent(() => {
    if (!defaultHidden) startHideIconTimer();
    return stopHideIconTimer;
  });
  useEffect(() => begin(), []);

  const followProp = useEffectEvent((hide: boolean) => {
    KivLog.i(`MirekFloatingIcon ${hide ? '隐藏' : '展示'}`);
    updateIconHideOrExpand(hide);
  });
  const taken = useRef(defaultHidden);
  useEffect(() => {
    if (taken.current !== defaultHidden) followProp(defaultHidden);
    taken.current = defaultHidden;
  }, [defaultHidden]);

  const widthBefore = useRef(width);
  const followScreen = useEffectEvent((newWidth: number) => {
    if (place.x > widthBefore.current / 2) place.x += newWidth - widthBefore.current;
    widthBefore.current = newWidth;
    // A turned screen may end above the icon.
    place.y = inScreen(place.y);
    view.setValue({ ...place });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a lower screen moves it, too
  useEffect(() => followScreen(width), [width, height]);

  return { size, view, isHidden, panHandlers, handleIconPress };
}
