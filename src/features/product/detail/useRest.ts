import { useEffect, useState } from 'react';

/** False for the first drawing: what nobody sees yet need not hold up the price. */
export function useRest(): boolean {
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDrawn(true));
    return () => clearTimeout(timer);
  }, []);
  return isDrawn;
}
