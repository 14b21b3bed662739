import { useEffect, useRef } from 'react';

/** So long after the last movement, in ms, a strip rests. Not every platform says so by itself. */
const PAUSE = 120;

/** To be called with each movement: what it is given happens once the strip rests. Answers whether it has just set off. */
export function useScrollRest(): (rest: () => void) => boolean {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return (rest) => {
    const hasSetOff = timer.current === undefined;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      timer.current = undefined;
      rest();
    }, PAUSE);
    return hasSetOff;
  };
}
