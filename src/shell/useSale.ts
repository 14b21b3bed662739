import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useSyncExternalStore } from 'react';
import { getStore, PageSale, type Sale } from './store';
import { useSteady } from './useSteady';

/**
 * The store for what a page does after a wait. Another sale may be under way by then, in which `dispatch` and `getStore`
 * of the store would change and read things.
 */
export const useSale = (): Sale => useContext(PageSale) ?? getStore();

/**
 * Runs when this page is on top again after another sale: what the gateway has said may have changed. A choice that staff
 * were making on a page above it ends first.
 */
export function useSaleResumed(run: () => void): void {
  const sale = useContext(PageSale);
  const navigation = useContext(NavigationContext);
  const store = getStore();
  const isUnderWay = useSyncExternalStore(store.subscribe, () => !sale || store.getSale() === sale);
  const wasAside = useRef(false);
  const resumed = useSteady(run);
  useEffect(() => {
    if (!isUnderWay) {
      wasAside.current = true;
      return undefined;
    }
    const look = () => {
      if (!wasAside.current || navigation?.isFocused() === false) return;
      wasAside.current = false;
      resumed();
    };
    look();
    return navigation?.addListener('focus', look);
  }, [isUnderWay, navigation, resumed]);
}
