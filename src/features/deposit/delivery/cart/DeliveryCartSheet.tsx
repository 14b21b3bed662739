import { LazyLayer } from '#/features/miniapp/LazyLayer';
import type { CartSheetProps } from '#/features/product/goodsSale';
import { useSteady } from '#/shell/useSteady';

/** The customer's deposit cart above a page of goods. Place it behind everything else on the page. */
export function DeliveryCartSheet({ visible, onClose }: CartSheetProps) {
  const close = useSteady(onClose);
  const load = async () => {
    const { CartSheet } = await import('./CartSheet');
    return () => <CartSheet onClose={close} />;
  };
  return visible ? <LazyLayer isWanted load={load} close={close} /> : null;
}
