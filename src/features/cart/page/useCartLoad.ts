import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { newestOnly } from '#/shell/newest';
import { getStore, useSelect } from '#/shell/store';
import { useOwnModel } from '#/shell/useOwnModel';
import { useSale, useSaleResumed } from '#/shell/useSale';
import { useSteady } from '#/shell/useSteady';
import type { CartOwner } from '../cartRecords';
import { regionOfCart } from './cartRegion';
import { useCartName } from './useCart';

/** Loads a page's cart whenever it has to. */
export function useCartLoad(ownerOf: () => CartOwner, addressId?: string) {
  const cart = useCartName();
  const sale = useSale();
  const { dispatch, getState } = sale;
  const own = useOwnModel(cart, sale);
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed' | 'nobody'>('loading');
  const [newest] = useState(newestOnly);
  /** The customer. */
  const loadedFor = useRef<object>(undefined);

  const load = useSteady(async (): Promise<void> => {
    const isNewest = newest.begin();
    const params = ownerOf();
    if (!params.userPin) return setStatus('nobody');
    setStatus('loading');
    const found = await dispatch({ type: `${cart}/getCartInfo` as const, params, addressId });
    if (!isNewest()) return;
    // An emptied model has had its answer, too.
    const { asked, answered } = getState()[cart];
    setStatus(found || asked === answered ? 'loaded' : 'failed');
  });

  const begin = useSteady((isBack = false): void => {
    const { currentCpin, serving } = getState().Common;
    if (own.isOwn() && loadedFor.current === serving) return;
    const isFirst = loadedFor.current === undefined;
    // The customer was forgotten: the page is about to close.
    if (!isFirst && !currentCpin && !isBack) return;
    const isOthers = own.take() || !isFirst;
    loadedFor.current = serving;
    // Nothing of another customer, or of another page, shows meanwhile.
    if (isOthers) dispatch({ type: `${cart}/initProductCart` as const });
    void load();
  });
  // The question is on its way before the page is drawn for the first time.
  useLayoutEffect(() => begin(), [begin]);
  useFocusEffect(
    useCallback(() => {
      begin(true);
      // Another customer has another cart.
      return getStore().subscribe(() => begin());
    }, [begin]),
  );

  // Prices and stock may have changed. What shows stays until the answer is here.
  useSaleResumed(() => {
    const params = ownerOf();
    if (!params.userPin) return;
    if (status === 'failed') void load();
    else if (status === 'loaded') void dispatch({ type: `${cart}/getCartInfo` as const, params, addressId });
  });

  /** Nobody is served any more, and the cart was emptied: its order was made unseen. */
  const isOver = useSelect((s) => !s.Common.currentCpin && !s[cart].owner);

  return {
    status: isOver ? 'nobody' : status,
    load,
    /** Runs when the page closes. Ends when the service knows every change. */
    letGo(): Promise<unknown> {
      const { checkAddress, cartInfos } = getState()[cart];
      const changes = dispatch({ type: `${cart}/finishChanges` as const });
      if (own.leave()) {
        const address = regionOfCart(checkAddress, cartInfos);
        if (address) dispatch({ type: 'Common/setRegionalAddress', address, pageBack: true });
        dispatch({ type: `${cart}/initProductCart` as const });
      }
      dispatch({ type: 'address/setUseAddress', address: {} });
      return changes;
    },
  };
}
