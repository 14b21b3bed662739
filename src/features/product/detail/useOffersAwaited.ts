import { useEffect, useState } from 'react';
import { useSelect } from '#/shell/store';

/** In ms. */
const PATIENCE = 3000;

/** Whether promotions and packs are still to come; on a bad line nothing waits for them longer than a while. */
export function useOffersAwaited(): boolean {
  const offersKnown = useSelect((state) => state.productDetail.offersKnown);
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
