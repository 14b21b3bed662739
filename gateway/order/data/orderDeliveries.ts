import dayjs from 'dayjs';
import type { ChosenDelivery, DeliveryDay } from '#/features/checkout/deliveryRecords';
import { type DeliveryKind, daysOf, deliveryKinds } from '#/features/checkout/model/deliveryKinds';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { calendarsFor, soonest } from '../../checkout/data/settleDays';
import { deliveryKindOf, isInstalled } from '../../checkout/data/settleGoods';
import { goodsBySku } from '../../product/data/goods';
import { orders } from './orderBook';
import type { Arrangement, Order, Sale, SoldLine } from './orderRecords';
import { isCancelled } from './orders';

/** What no assortment has, such as a gift, is small. */
export function kindOfLine({ skuId, pieceCode }: SoldLine): DeliveryKind {
  const goods = goodsBySku(skuId);
  return goods ? deliveryKindOf(goods, pieceCode !== undefined) : 'S';
}

const isBrought = ({ kind, isPickedUp, skuId }: SoldLine): boolean =>
  kind === 'goods' && !isPickedUp && goodsBySku(skuId) !== undefined;

/** What is brought to the customer. */
export const broughtGoods = ({ lines }: Pick<Order, 'lines'>) =>
  lines.filter(isBrought).flatMap(({ skuId }) => goodsBySku(skuId) ?? []);

/** Somebody comes to install it. */
export function isToInstall({ kind, skuId, isInstallWaived }: SoldLine): boolean {
  const goods = kind === 'goods' ? goodsBySku(skuId) : undefined;
  return goods !== undefined && isInstalled(goods) && !isInstallWaived;
}

/** What is installed at the customer's home. */
export const installedLines = ({ lines }: Pick<Order, 'lines'>): SoldLine[] =>
  lines.filter((line) => !line.isPickedUp && isToInstall(line));

const kindsIn = ({ lines }: Pick<Order, 'lines'>) => new Set(lines.filter(isBrought).map(kindOfLine));

/** Everything in it comes straight from the factory. */
export function isFactoryDirect(order: Pick<Order, 'kind' | 'lines'>): boolean {
  const kinds = kindsIn(order);
  return !order.kind && kinds.size === 1 && kinds.has('KivFD');
}

const byImportance: readonly DeliveryKind[] = ['KivL', 'L', 'S', 'KivFD'];

/**
 * The kinds of goods that are brought, first the one whose day can be changed: what comes from the factory only when
 * it is alone. A gift that comes without small goods is last, as it decides nothing.
 */
export function deliveriesIn(order: Pick<Order, 'lines'>): DeliveryKind[] {
  const kinds = kindsIn(order);
  const hasGift = order.lines.some(({ kind, isPickedUp }) => kind === 'gift' && !isPickedUp);
  return [...byImportance.filter((kind) => kinds.has(kind)), ...(hasGift && !kinds.has('S') ? (['S'] as const) : [])];
}

/** Who delivers an order: the largest goods decide. */
export const deliveryKindIn = (order: Pick<Order, 'lines'>): DeliveryKind => deliveriesIn(order)[0] ?? 'S';

/** When the goods of one kind come, where merchants sell those of one seller. */
export function deliveryOf({ day, time, days }: Sale, kind: DeliveryKind, seller = ''): ChosenDelivery {
  const { pieceType } = deliveryKinds[kind];
  const chosen = days?.find((one) => one.pieceType === pieceType && String(one.storeId ?? '') === seller);
  return chosen ?? { pieceType, calendarType: 0, shipmentDate: day, shipmentTime: time };
}

/** The first of its days is that of the sale. */
function onDays<T extends Sale>(sale: T, days: readonly ChosenDelivery[] = []): T {
  const [first] = days.toSorted((a, b) => (String(a.shipmentDate) < String(b.shipmentDate) ? -1 : 1));
  return first ? { ...sale, days, day: first.shipmentDate, time: first.shipmentTime } : sale;
}

/** A sale with the days of its own sellers alone. Where two of them bring goods of one kind, the later day counts. */
export function scheduled<T extends Sale>(sale: T): T {
  const sellers = new Set(sale.lines.map(({ merchant }) => merchant?.shopId ?? ''));
  const days = sale.days
    ?.filter(({ storeId }) => sellers.has(String(storeId ?? '')))
    .map(({ storeId: _, ...day }) => day)
    .toSorted((a, b) => (String(a.shipmentDate) > String(b.shipmentDate) ? -1 : 1));
  return onDays(sale, days);
}

const isOver = ({ shipmentDate, shipmentTime }: Partial<ChosenDelivery>): boolean =>
  Boolean(shipmentDate) && dayjs().isAfter(`${shipmentDate} ${shipmentTime?.split('-')[1] ?? '23:59'}`);

/** What was to come at a time that has passed since then comes as soon as it still can. */
export function caughtUp<T extends Sale>(sale: T): T {
  const kinds = deliveriesIn(sale);
  if (!kinds.some((kind) => isOver(deliveryOf(sale, kind)))) return sale;
  const days = kinds.flatMap((kind): ChosenDelivery[] => {
    const chosen = deliveryOf(sale, kind);
    return isOver(chosen) ? soonest(kind, calendarsFor(kind, { cityId: sale.address?.cityId ?? 0 })) : [chosen];
  });
  return onDays(sale, days);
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

/** Says why an order can't be delivered on another day, or nothing when it now is. The factory has days of its own. */
export function moveDelivery(order: Order, day: string, time = ''): string | undefined {
  if (order.state !== STATE.PENDING_SHIPMENT) return '订单已发货，不能再改时间';
  const largest = deliveryKindIn(order);
  const { shipmentDate, shipmentTime = '' } = deliveryOf(order, largest);
  // Confirmed as it was: other goods and a chosen installation keep their days, too.
  if (shipmentDate === day && shipmentTime === time) return undefined;
  if (!isOffered(daysOffered(largest, order.address?.cityId ?? 0), day, time)) return `${day} 已约满，请重新选择时间`;
  const days = deliveriesIn(order).map((kind): ChosenDelivery => {
    const isMoved = (kind === 'KivFD') === (largest === 'KivFD');
    const before = deliveryOf(order, kind);
    const { installDate = '' } = before;
    const moved = { shipmentDate: day, shipmentTime: time, ...(installDate > day && { installDate }) };
    return { calendarType: 0, ...(isMoved ? moved : before), pieceType: deliveryKinds[kind].pieceType };
  });
  orders.keep(onDays(order, days));
  return undefined;
}

/** When goods arrive that leave the factory on a day. */
export const arrivalFromFactory = (day: string): string => dayjs(day).add(3, 'day').format('YYYY-MM-DD');

/** When the customer gets it: a courier has fetched it before. */
export const arrivalOf = ({ day, time, courier }: Arrangement): Pick<Arrangement, 'day' | 'time'> =>
  courier ? { day: courier.promised.slice(0, 10), time: courier.promised.slice(11, 16) } : { day, time };

/** Says why a display sample can't be brought, or nothing when it now is. */
export function arrangeDelivery(order: Order, arrangement: Arrangement): string | undefined {
  if (order.arrangement) return '此订单已申请配送';
  if (order.kind !== 'sample' || order.state !== STATE.PENDING_PICKUP) return '订单状态已变化，不能申请配送';
  const lines = order.lines.map((line) => ({ ...line, isPickedUp: false }));
  orders.keep({ ...order, lines, ...arrivalOf(arrangement), arrangement, state: STATE.PENDING_SHIPMENT });
  return undefined;
}

/** The courier has been in the store. */
export const isFetched = ({ day, time }: Arrangement): boolean => dayjs().isAfter(`${day} ${time.split('-')[0]}`);

/** The customer takes the sample along after all. Says why not, or nothing when it is so. */
export function cancelArrangement(order: Order): string | undefined {
  if (!order.arrangement) return '配送已取消';
  if (isFetched(order.arrangement)) return '速递员已取件，不能取消';
  const lines = order.lines.map((line) => ({ ...line, isPickedUp: true }));
  const state = isCancelled(order) ? order.state : STATE.PENDING_PICKUP;
  orders.keep({ ...order, lines, arrangement: undefined, state });
  return undefined;
}
