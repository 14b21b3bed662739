import { useState } from 'react';
import type { Sale } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import { forgetCustomer, sameCustomer } from './customer';

/** Tells whether somebody was served already, and still is. */
function stillServed(sale: Sale): () => boolean {
  const isServed = sale.getState().Common.currentCpin !== null;
  const isSameCustomer = sameCustomer(sale);
  return () => isServed && isSameCustomer();
}

/** Once this page closes, the sale to whoever began to be served on it or above it ends. A sale below it goes on. */
export function useOwnCustomer(isWanted = true, endSale: (sale: Sale) => void = forgetCustomer): void {
  const sale = useSale();
  const [isSaleBelow] = useState(() => stillServed(sale));
  useRouteClosed(() => {
    if (isWanted && !isSaleBelow()) endSale(sale);
  });
}
