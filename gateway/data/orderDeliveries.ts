import dayjs from 'dayjs';
import type { DeliveryDay } from '#/features/checkout/deliveryRecords';
import { type DeliveryKind, daysOf } from '#/features/checkout/model/deliveryKinds';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { goodsBySku } from './goods';
import { orders } from './orderBook';
import type { Arrangement, Order } from './orderRecords';
import { calendarsFor } from './settleDays';
import { deliveryKindOf } from './settleGoods';

/** What is brought to the customer. */
export const broughtGoods = ({ lines }: Pick<Order, 'lines'>) =>
  lines.flatMap((line) => (line.kind === 'goods' && !line.isPickedUp ? (goodsBySku(line.skuId) ?? []) : []));

const kindsIn = (order: Pick<Order, 'lines'>) => new Set(broughtGoods(order).map(deliveryKindOf));

/** Everything in it comes straight from the factory. */
export function isFactoryDirect(order: Pick<Order, 'kind' | 'lines'>): boolean {
  const kinds = kindsIn(order);
  return !order.kind && kinds.size === 1 && kinds.has('KivFD');
}

/** Who delivers an order: the largest goods decide. */
export function deliveryKindIn(order: Pick<Order, 'lines'>): DeliveryKind {
  const kinds = kindsIn(order);
  return (['KivFD', 'KivL', 'L'] as const).find((kind) => kinds.has(kind)) ?? 'S';
}

export function daysOffered(kind: DeliveryKind, cityId: number): readonly DeliveryDay[] {
  const [calendar] = calendarsFor(kind, { cityId });
  return calendar ? daysOf(kind, calendar) : [];
}

export const isOffered = (
  days: ReadonlyArray<Pick<DeliveryDay, 'dateStr' | 'timeList'>>,
  day: string,
  time: string,
): boolean =>
  days.some(
    ({ dateStr, timeList }) =>
      dateStr === day && (timeList?.length ? timeList.some(({ timeRange }) => timeRange === time) : true),
  );

/** Says why an order can't be delivered on another day, or nothing when it now is. */
export function moveDelivery(order: Order, day: string, time = ''): string | undefined {
  if (order.state !== STATE.PENDING_SHIPMENT) return '订单已发货，不能再改时间';
  if (!isOffered(daysOffered(deliveryKindIn(order), order.address?.cityId ?? 0), day, time))
    return `${day} 已约满，请重新选择时间`;
  orders.keep({ ...order, day, time, days: undefined });
  return undefined;
}

/** Says why a display sample can't be brought, or nothing when it now is. */
export function arrangeDelivery(order: Order, arrangement: Arrangement): string | undefined {
  if (order.arrangement) return '此订单已申请配送';
  if (order.kind !== 'sample' || order.state !== STATE.PENDING_PICKUP) return '订单状态已变化，不能申请配送';
  const lines = order.lines.map((line) => ({ ...line, isPickedUp: false }));
  const { day, time } = arrangement;
  orders.keep({ ...order, lines, day, time, arrangement, state: STATE.PENDING_SHIPMENT });
  return undefined;
}

/** The courier has been in the store. */
export const isFetched = ({ day, time }: Arrangement): boolean => dayjs().isAfter(`${day} ${time.split('-')[0]}`);

/** The customer takes the sample along after all. Says why not, or nothing when it is so. */
export function cancelArrangement(order: Order): string | undefined {
  if (!order.arrangement) return '配送已取消';
  if (isFetched(order.arrangement)) return '速递员已取件，不能取消';
  const lines = order.lines.map((line) => ({ ...line, isPickedUp: true }));
  orders.keep({ ...order, lines, arrangement: undefined, state: STATE.PENDING_PICKUP });
  return undefined;
}
