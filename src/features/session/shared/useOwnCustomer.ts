import { useState } from 'react';
import { getStore } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { forgetCustomer, sameCustomer } from './customer';

/** Tells whether the sale that was under way still is. */
function sameSale(): () => boolean {
  const isUnderWay = getStore().getState().Common.currentCpin !== null;
  const isSameCustomer = sameCustomer();
  return () => isUnderWay && isSameCustomer();
}

/** Once this page closes, the sale to whoever began to be served on it or above it ends. A sale below it goes on. */
export function useOwnCustomer(isWanted = true, endSale = forgetCustomer): void {
  const [isSaleBelow] = useState(sameSale);
  useRouteClosed(() => {
    if (isWanted && !isSaleBelow()) endSale();
  });
}
