import { useLayoutEffect, useState } from 'react';

/**
 * Milliseconds until a time, 0 from then on, looked at again with every tick. The clock goes on while the application
 * sleeps.
 */
export function useTimeLeft(end: number, interval = 1000): number {
  const [now, setNow] = useState(Date.now);
  // Another end must not be seen against the last look at the clock.
  useLayoutEffect(() => {
    const look = () => {
      setNow(Date.now());
      if (Date.now() >= end) clearInterval(timer);
    };
    const timer = setInterval(look, interval);
    look();
    return () => clearInterval(timer);
  }, [end, interval]);
  return Math.max(0, end - now);
}
