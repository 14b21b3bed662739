import { useState } from 'react';
import { useSteady } from './useSteady';

/** Runs at once, then at most once per span: calls in between become one at its end, with the last arguments. */
function throttle<A extends unknown[]>(run: (...args: A) => void, span: number): (...args: A) => void {
  let open = true;
  let last: A | undefined;
  const call = (...args: A): void => {
    if (!open) {
      last = args;
      return;
    }
    open = false;
    setTimeout(() => {
      open = true;
      const args = last;
      last = undefined;
      if (args) call(...args);
    }, span);
    run(...args);
  };
  return call;
}

/** A throttled function that lasts as long as the component and runs what the latest drawing handed over. */
export function useThrottled<A extends unknown[]>(run: (...args: A) => void, span: number): (...args: A) => void {
  const latest = useSteady(run);
  const [throttled] = useState(() => throttle(latest, span));
  return throttled;
}
