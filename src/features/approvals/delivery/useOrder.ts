import { useEffect, useRef, useState } from 'react';
import { ownerOf } from '#/features/home/owner';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { useReturn } from '#/shell/useReturn';

/**
 * The group of goods that a page is about, and what is chosen of it. A notice may lead to another group above the page:
 * back on top, it goes on with its own.
 */
export function useOrder() {
  const { catoryItem, cart } = useSelect((state) => state.InternalDelivery);
  const [category] = useState(catoryItem);
  const [owner] = useState(() => ownerOf(getStore().getState()));
  const own = useRef(cart);
  useEffect(() => {
    if (catoryItem.id === category.id) own.current = cart;
  }, [catoryItem, category, cart]);
  useReturn(() => {
    const state = getStore().getState();
    const lines = own.current;
    if (state.InternalDelivery.catoryItem.id === category.id || ownerOf(state) !== owner) return;
    dispatch({ type: 'InternalDelivery/setCatoryItem', catoryItem: category });
    dispatch({ type: 'InternalDelivery/setCart', cart: lines });
  });
  return { category, cart };
}
