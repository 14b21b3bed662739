import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { newestOnly } from '#/shell/newest';
import { dispatch, getStore } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import type { CartOwner } from '../records';

/** The page whose cart the model holds: of several open ones, the one last on top. */
let holder: object | undefined;

/** Loads a page's cart whenever it has to. */
export function useCartLoad(ownerOf: () => CartOwner) {
  const [me] = useState(() => ({}));
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed' | 'nobody'>('loading');
  const [newest] = useState(newestOnly);
  /** The customer. */
  const loadedFor = useRef<object>(undefined);

  const load = useSteady(async (): Promise<void> => {
    const isNewest = newest.begin();
    const params = ownerOf();
    if (!params.userPin) return setStatus('nobody');
    setStatus('loading');
    const cart = await dispatch({ type: 'ProductCart/getCartInfo', params });
    if (!isNewest()) return;
    // An emptied model has had its answer, too.
    const { asked, answered } = getStore().getState().ProductCart;
    setStatus(cart || asked === answered ? 'loaded' : 'failed');
  });

  const begin = useSteady((isBack = false): void => {
    const { currentCpin, serving } = getStore().getState().Common;
    if (holder === me && loadedFor.current === serving) return;
    const isFirst = loadedFor.current === undefined;
    // The customer was forgotten: the page is about to close.
    if (!isFirst && !currentCpin && !isBack) return;
    const isOthers = !isFirst || holder !== undefined;
    holder = me;
    loadedFor.current = serving;
    // Nothing of another customer, or of another page, shows meanwhile.
    if (isOthers) dispatch({ type: 'ProductCart/initProductCart' });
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

  return {
    status,
    load,
    /** Runs when the page closes: true when the model still holds its cart. */
    letGo(): boolean {
      const isMine = holder === me;
      if (isMine) holder = undefined;
      return isMine;
    },
  };
}
