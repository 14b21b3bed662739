/*
 * Counts towards a fixed end time, not by ticks; rounding up keeps 0 for when time has run out.
 */
import { useState } from 'react';
import { useTimeLeft } from '#/shell/useTimeLeft';

/** Whole seconds that are left. */
export function useCountdown(): [left: number, start: (seconds: number) => void] {
  const [end, setEnd] = useState(0);
  const left = useTimeLeft(end, 250);
  return [Math.ceil(left / 1000), (seconds) => setEnd(Date.now() + seconds * 1000)];
}
