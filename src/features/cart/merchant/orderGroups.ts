/*
 * Sorts the goods of an order by merchant, names the sellers of a list row, and finds the orders
 * that a cancellation takes along. The grouped lines have the shape that the row builder takes,
 * which flattens them again and marks where each merchant begins. The sellers of a row are read
 * from its lines separately, without those groups. Nothing here changes the order it is given:
 * results are gathered in local maps, which keep the order of first appearance.
 */
import type { CartLine, MerchantGroup } from '../cartRecords';
import { normalizeMerchantGroups } from './cartGroups';
import { filled, type Id, normalizeSkuId, present, shopIdOf } from './ids';
import type { MerchantOrder, OrderLine, RelatedOrder } from './merchantRecords';
import { getOrderListSubs, isMixedListOrder, isPopOrderType, isSelfOrderLine } from './orderTypes';
import { getPopShopName } from './sellers';

type OrderGroup = MerchantGroup<OrderLine>;

/** The goods of an order by merchant. */
export function normalizeOrderMerchantGroups(
  order?: MerchantOrder | null,
  given?: readonly OrderLine[] | null,
): readonly OrderGroup[] {
  // A given list wins even when it is empty, since `??` passes over null and undefined only. An
  // empty list then means no groups at all.
  const lines = given ?? order?.customerOrderSubs ?? [];
  if (!lines.length) return [];
  // Only type 2 is split by merchant. All other orders, those of type 3 included, come back as one
  // nameless group with every line in it.
  if (!isPopOrderType(order))
    return [{ key: 'self', isPop: false, shopId: '', shopName: '', shopLogo: '', productInfos: lines }];
  const sent = (order?.merchantGroups ?? order?.shopGroups) as ReadonlyArray<{ productInfos?: object[] }> | undefined;
  // Groups that came with the order count only if at least one of them holds lines. Otherwise the
  // lines are grouped by hand below.
  if (Array.isArray(sent) && sent.some((group) => group.productInfos?.length)) {
    const groups = normalizeMerchantGroups({ merchantGroups: sent, productInfos: lines as readonly CartLine[] });
    return groups.map((group) => ({ ...group, isPop: true })) as unknown as readonly OrderGroup[];
  }
  const groups = new Map<string, OrderGroup & { productInfos: OrderLine[] }>();
  for (const line of lines) {
    const shopId = shopIdOf(line.shopId);
    const shopName = getPopShopName(line);
    // A line that names neither shop nor shop name gets a group by its sku, so two such lines with
    // skus 55 and 56 make two groups instead of passing for one merchant.
    const key = `pop:${shopId || shopName || normalizeSkuId(line.skuId) || 'pop'}`;
    // The first line of a group gives it its shop name. Names on later lines with the same key are
    // not looked at.
    const group = groups.get(key) ?? { key, isPop: true, shopId, shopName, shopLogo: '', productInfos: [] };
    group.productInfos.push(line);
    groups.set(key, group);
  }
  return [...groups.values()];
}

interface OrderRow {
  item: OrderLine;
  group: OrderGroup | null;
  showMerchantHeader: boolean;
  key: string;
}

/** The lines one under the other, with a header before the first of each merchant. */
export function flattenOrderMerchantSkuRows(
  lines: readonly OrderLine[],
  groups?: readonly OrderGroup[] | null,
): readonly OrderRow[] {
  // The place is part of the key because a sku may occur twice: sku A on the first two lines gives
  // "A-0" and "A-1".
  const keyOf = (line: OrderLine, place: number) => `${filled<Id>(line.skuUuid, line.skuId) ?? place}-${place}`;
  if (!groups?.length)
    return lines.map((item, i) => ({ item, group: null, showMerchantHeader: false, key: keyOf(item, i) }));
  // Here the place starts again at 0 in each group, which is what puts the header on its first
  // line. The group's key in front keeps rows of different merchants apart. A group without lines
  // yields no row, and so no header either.
  return groups.flatMap((group) =>
    group.productInfos.map((item, i) => ({
      item,
      group,
      showMerchantHeader: i === 0,
      key: `${group.key}-${filled<Id>(item.skuUuid, item.skuId) ?? i}-${i}`,
    })),
  );
}

interface RowMerchant {
  isPop: boolean;
  shopId: string;
  shopName: string;
}

function getPopShopsFromOrderSubs(row: MerchantOrder): readonly RowMerchant[] {
  const shops = new Map<string, RowMerchant>();
  for (const line of row.customerOrderSubs ?? row.orderSkuList ?? []) {
    if (!line) continue;
    const shopId = shopIdOf(present(line.shopId, line.popShopId));
    const shopName = filled(line.shopName, line.venderShopName, line.popShopName) ?? '';
    // The prefix keeps a shop's name from being taken for another shop's id. A line with neither
    // is left out.
    const key = shopId || (shopName && `name:${shopName}`);
    if (key && !shops.has(key)) shops.set(key, { isPop: true, shopId, shopName });
  }
  return [...shops.values()];
}

/** The sellers that the row of an order names. */
export function getOrderListMerchants(row: MerchantOrder): readonly RowMerchant[] {
  const shops = getPopShopsFromOrderSubs(row);
  const isMixed = isMixedListOrder(row);
  if (isPopOrderType(row) && !isMixed) return shops;
  // The store itself counts as a seller if a line is its own, or if a mixed order names no shop. A
  // row of type 3 without lines thus yields just the store.
  const hasOwn = getOrderListSubs(row).some(isSelfOrderLine) || (isMixed && !shops.length);
  return hasOwn ? [...shops, { isPop: false, shopId: '', shopName: '' }] : shops;
}

/** Whose goods the row of an order holds, for the line above them: one seller, or nobody in particular. @public */
export function getOrderListMerchantHeader(
  order?: MerchantOrder | null,
): (Omit<RowMerchant, 'shopId'> & { shopId?: string }) | null {
  if (!order) return null;
  const own = { isPop: false, shopName: '' };
  if (!isPopOrderType(order) && !isMixedListOrder(order)) return own;
  const [merchant, ...others] = getOrderListMerchants(order);
  // With several sellers, or none, no single name would be true for the row.
  if (!merchant || others.length) return null;
  if (!merchant.isPop) return own;
  return merchant.shopName ? merchant : null;
}

const PENDING_PAYMENT = 1;

/** The first of the orders that were made together; "0" stands for none, as with shops. */
export const rootOrderIdOf = (order?: Pick<MerchantOrder, 'rootOrderId'> | null): string =>
  shopIdOf(order?.rootOrderId);

/** Whether cancelling an order cancels others with it. */
export function hasRelatedCancelHint(order?: MerchantOrder | null): boolean {
  // The state may come as text, so "1" counts as well. A missing one never equals 1.
  if (Number(order?.orderState) !== PENDING_PAYMENT) return false;
  const own = normalizeSkuId(order?.orderId ?? order?.orderIdStr);
  const root = rootOrderIdOf(order);
  // An order that is its own root takes no others along: order 12 with root 10 gives true, with
  // root 12 false.
  return own !== '' && root !== '' && own !== root;
}

type Children = readonly RelatedOrder[] | null;
interface ChildAnswer {
  childOrderInfo?: Children;
  childOrderInfoList?: Children;
  list?: Children;
  data?: Children;
}

/**
 * Takes the bare list or an answer that wraps it. Children 5, 5 and 7 of parent 7 give just "5",
 * as repeats, blanks and the parent itself drop out.
 */
export function extractChildOrderIds(source: Children | ChildAnswer | undefined, parentId: Id): readonly string[] {
  const answer = (source ?? {}) as ChildAnswer;
  const entries = Array.isArray(source)
    ? source
    : present(answer.childOrderInfo, answer.childOrderInfoList, answer.list, answer.data);
  if (!Array.isArray(entries)) return [];
  const ids = new Set((entries as readonly RelatedOrder[]).map((entry) => normalizeSkuId(entry?.orderId)));
  ids.delete('');
  ids.delete(normalizeSkuId(parentId));
  return [...ids];
}

/** The orders that are cancelled together with this one: the one it comes from first. */
export function getRelatedCancelOrders(order?: MerchantOrder | null): readonly RelatedOrder[] {
  if (!order) return [];
  const sent = present(
    order.relatedOrders,
    order.relatedOrderList,
    order.relatedCancelOrders,
    order.relatedCancelOrderList,
  );
  // A list that was sent is returned as it is, without the checks for duplicates and for the order
  // itself that follow below.
  if (sent?.length) return sent;
  const own = normalizeSkuId(filled<Id>(order.orderId, order.orderIdStr));
  if (!own) return [];
  const related = new Map<string, RelatedOrder>();
  const add = (id: Id, more?: RelatedOrder) => {
    const orderId = normalizeSkuId(id);
    // The first mention of an id stays. For order 12 with root 10 and lines of orders 10 and 11,
    // the result is 10 without a sku name, then 11 with one.
    if (orderId && orderId !== own && !related.has(orderId))
      related.set(orderId, { orderId, orderIdStr: orderId, ...more });
  };
  add(rootOrderIdOf(order));
  for (const line of order.customerOrderSubs ?? [])
    add(filled<Id>(line.orderId, line.orderIdStr), { skuName: line.skuName });
  return [...related.values()];
}
