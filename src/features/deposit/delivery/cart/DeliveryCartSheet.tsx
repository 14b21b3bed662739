import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { LazyLayer } from '#/features/miniapp/LazyLayer';
import type { CartSheetProps } from '#/features/product/saleKind';
import { useSelect } from '#/shell/store';
import { useSale } from '#/shell/useSale';
import { useSteady } from '#/shell/useSteady';

/**
 * The customer's deposit cart above a page of goods, which shows what is in it. Place it behind everything else on the
 * page.
 */
export function DeliveryCartSheet({ visible, onClose }: CartSheetProps) {
  const { dispatch } = useSale();
  const customer = useSelect((state) => state.Common.serving);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each customer has a cart of their own
  const count = useCallback(() => void dispatch({ type: 'DeliveryProductCart/getQueryCartNum' }), [dispatch, customer]);
  useFocusEffect(count);
  const close = useSteady(onClose);
  const load = async () => {
    const { CartSheet } = await import('./CartSheet');
    return () => <CartSheet onClose={close} />;
  };
  return visible ? <LazyLayer isWanted load={load} close={close} /> : null;
}
