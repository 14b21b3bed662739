/*
 * Turns two-finger pinches, the wheel with the control key and double clicks on an element into
 * calls of `begin`, `widen` and `doubleTap`. `begin` comes before the first `widen` of a gesture,
 * so the caller can note the factor that the later times refer to.
 */
import { type RefObject, useEffect } from 'react';
import { useSteady } from '#/shell/useSteady';

const distance = ([a, b]: TouchList | Touch[]) =>
  a && b ? Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY) : 0;

interface Gestures {
  begin: () => void;
  /** By how much two fingers, or the wheel with the control key, widen what they lie on since they began. */
  widen: (times: number) => void;
  doubleTap: () => void;
}

/** Hears the gestures that zoom. */
export function useZoomGestures(area: RefObject<HTMLElement | null>, gestures: Gestures): void {
  const start = useSteady(gestures.begin);
  const tell = useSteady(gestures.widen);
  const doubleTap = useSteady(gestures.doubleTap);
  useEffect(() => {
    const element = area.current;
    if (!element) return;
    // The fingers' distance when the pinch began; 0 while there is none. A third finger sets it
    // back to 0 and so ends the pinch.
    let first = 0;
    const touchStart = ({ touches }: TouchEvent) => {
      first = touches.length === 2 ? distance(touches) : 0;
      if (first) start();
    };
    const touchMove = (event: TouchEvent) => {
      if (!first || event.touches.length !== 2) return;
      event.preventDefault();
      // Relative to the start, not to the last move: fingers that went from 100 to 150 apart give
      // 1.5.
      tell(distance(event.touches) / first);
    };
    const wheel = (event: WheelEvent) => {
      if (!event.ctrlKey) return;
      event.preventDefault();
      // Each turn of the wheel is a gesture of its own. A `deltaY` of -100 widens by about 1.65
      // and 100 narrows by about 0.61, so opposite turns cancel out.
      start();
      tell(Math.exp(-event.deltaY / 200));
    };
    // What prevents scrolling has to say so beforehand.
    element.addEventListener('touchstart', touchStart, { passive: true });
    element.addEventListener('touchmove', touchMove, { passive: false });
    element.addEventListener('wheel', wheel, { passive: false });
    element.addEventListener('dblclick', doubleTap);
    return () => {
      element.removeEventListener('dblclick', doubleTap);
      element.removeEventListener('touchstart', touchStart);
      element.removeEventListener('touchmove', touchMove);
      element.removeEventListener('wheel', wheel);
    };
  }, [area, start, tell, doubleTap]);
}
