import { useEffect, useState } from 'react';
import { useDetailState } from './useDetailState';

/** In ms. */
const PATIENCE = 3000;

/** Whether promotions and packs are still to come; on a bad line nothing waits for them longer than a while. */
export function useOffersAwaited(): boolean {
  const offersKnown = useDetailState((state) => state.offersKnown);
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (offersKnown) return;
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => {
      clearTimeout(timer);
      setLate(false);
    };
  }, [offersKnown]);
  return !offersKnown && !isLate;
}
