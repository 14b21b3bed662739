import { Children, useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { flushSync } from 'react-dom';
import { isMotionReduced } from '../motion';
import type { WheelScrollProps } from './WheelScroll';

/** Where a browser doesn't say that a scroll has ended: without a movement for so long, in ms, it has. */
const QUIET = 150;

/** A browser brings the rows to rest by itself, however they were moved: by finger, mouse wheel or arrow key. */
export function WheelScroll({ label, children, step, room, first, ref, ...props }: WheelScrollProps) {
  const box = useRef<HTMLDivElement>(null);
  const quiet = useRef<ReturnType<typeof setTimeout>>(undefined);
  const begin = useEffectEvent(() => box.current?.scrollTo?.({ top: first * step }));
  // A row may be pressed right then: the press has to know where the wheel rests.
  const rest = () => flushSync(() => props.onRest(box.current?.scrollTop ?? 0));
  useLayoutEffect(() => begin(), []);
  useEffect(() => () => clearTimeout(quiet.current), []);
  useImperativeHandle(ref, () => ({
    scrollTo: (top) => box.current?.scrollTo?.({ top, behavior: isMotionReduced() ? 'auto' : 'smooth' }),
  }));
  const move = () => {
    props.onScroll(box.current?.scrollTop ?? 0);
    if ('onscrollend' in window) return;
    clearTimeout(quiet.current);
    quiet.current = setTimeout(rest, QUIET);
  };
  return (
    <div
      ref={box}
      role="listbox"
      aria-label={label}
      tabIndex={0}
      style={{ ...wheel, paddingBlock: room }}
      onPointerDown={props.onGrip}
      onWheel={props.onGrip}
      onKeyDown={props.onGrip}
      onScroll={move}
      onScrollEnd={rest}
    >
      {Children.map(children, (row) => (
        <div style={{ scrollSnapAlign: 'center' }}>{row}</div>
      ))}
    </div>
  );
}

const wheel = {
  height: '100%',
  boxSizing: 'border-box',
  overflowY: 'scroll',
  overscrollBehavior: 'contain',
  scrollbarWidth: 'none',
  scrollSnapType: 'y mandatory',
  outlineOffset: -2,
} as const;
