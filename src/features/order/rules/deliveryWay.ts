import { isKivFactoryDirectOrder } from '#/features/cart/settle/agingTip';
import { type MessageKey, t } from '#/i18n/i18n';
import type { MasterOrderDetail } from '../records';

const ways: ReadonlyMap<unknown, MessageKey> = new Map([
  [0, 'expressDeliveryStorePickup'],
  [1, 'pickUpInStore'],
  [2, 'expressDelivery'],
  [3, 'factoryDirectDelivery'],
  [4, 'localDelivery'],
]);

/** How the goods of an order reach its customer; empty where that isn't known. */
export function deliveryWayOf(order: Pick<MasterOrderDetail, 'access' | 'orderType'>): string {
  const way = isKivFactoryDirectOrder(order) ? 'directShipment' : ways.get(order.access);
  return way ? t(way) : '';
}
