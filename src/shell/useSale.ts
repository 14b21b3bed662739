import { useContext, useEffect, useRef, useSyncExternalStore } from 'react';
import { getStore, PageSale, type Sale } from './store';
import { useSteady } from './useSteady';

/**
 * The store for what a page does after a wait. Another sale may be under way by then, in which `dispatch` and `getStore`
 * of the store would change and read things.
 */
export const useSale = (): Sale => useContext(PageSale) ?? getStore();

/** Runs when the sale of this page goes on after another one: what the gateway has said of it may have changed. */
export function useSaleResumed(run: () => void): void {
  const sale = useContext(PageSale);
  const store = getStore();
  const isUnderWay = useSyncExternalStore(store.subscribe, () => !sale || store.getSale() === sale);
  const wasAside = useRef(false);
  const resumed = useSteady(run);
  useEffect(() => {
    if (isUnderWay && wasAside.current) resumed();
    wasAside.current = !isUnderWay;
  }, [isUnderWay, resumed]);
}
