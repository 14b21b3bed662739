import { isKivFactoryDirectOrder } from '#/features/cart/settle/agingTip';
import { type MessageKey, t } from '#/i18n/i18n';
import type { MasterOrderDetail } from '../orderRecords';

/** By the order's way of delivery; an index, so that a number sent as text finds its way too. */
const ways: readonly MessageKey[] = [
  'expressDeliveryStorePickup',
  'pickUpInStore',
  'expressDelivery',
  'factoryDirectDelivery',
  'localDelivery',
];

/** How the goods of an order reach its customer; empty where that isn't known. */
export function deliveryWayOf(order: Pick<MasterOrderDetail, 'access' | 'orderType'>): string {
  const way = isKivFactoryDirectOrder(order) ? 'directShipment' : ways[order.access ?? Number.NaN];
  return way ? t(way) : '';
}
