/*
 * Turns the ordered goods and gifts of a settled cart into the delivery part of a settlement.
 * First each sku gets a seller, a kind and a way of shipment; then the skus are grouped by seller
 * and kind, with calendars and chosen days. The store's own groups lie at the top level, those of
 * merchants in a map by shop id. Kept choices are only read here and count as long as they are
 * still offered. Two helpers read the result back, as days by seller and as a flat run of skus.
 */
import type { ChosenDelivery, DeliveryGoods, DeliveryPlan, DeliverySku } from '#/features/checkout/deliveryRecords';
import { allDeliveryKinds, type DeliveryKind, deliveryKinds, skusOf } from '#/features/checkout/model/deliveryKinds';
import type { Settlement } from '#/features/checkout/settlementRecords';
import { merchantOf } from '../cart/data/cartsGoods';
import { DELIVERY, stockAt } from '../product/data/goodsInStore';
import { calendarsFor, type Deadline, isOffered, marked, soonest } from './data/settleDays';
import { deliveryKindOf, isInstalled } from './data/settleGoods';
import type { KeptSettlement } from './data/settlements';
import type { OrderedGoods, SettledCart } from './settleCart';

/**
 * The tenant for which goods of merchants are grouped under their own shop; for other tenants they
 * count as the store's own.
 */
const MERCHANTS_SELL = 'T3';
/**
 * Seller key of the store's own goods, where merchants have their shop id.
 */
const OWN = '';

/**
 * The type is part of the key so that a gift and a bought piece don't share a choice: a product
 * line u5 gives "u5 0", a gift g7 gives "g7 1".
 */
export const shipmentKey = ({
  skuUuid,
  skuId,
  skuType = 0,
}: Pick<DeliverySku, 'skuId' | 'skuUuid' | 'skuType'>): string => `${skuUuid ?? skuId} ${skuType}`;

interface Placed {
  /**
   * Either OWN or the shop id of a merchant.
   */
  storeId: string;
  kind: DeliveryKind;
  sku: DeliverySku;
  isInstalled: boolean;
}

/** Where merchants sell under their own name, their goods are delivered apart. */
const sellerOf = ({ goods }: Pick<OrderedGoods, 'goods'>, { tenant }: KeptSettlement): string =>
  goods.isOfMerchant && tenant === MERCHANTS_SELL ? merchantOf(goods).shopId : OWN;

function placedGoods(kept: KeptSettlement, { ordered, gifts, place }: SettledCart): Placed[] {
  const ways = (sku: DeliverySku, offered: readonly number[], wish?: number | null): DeliverySku => {
    // With nothing left to offer, home delivery is. If two pieces are ordered, one is in stock and
    // pick-up is the only way, isThere drops it and the list becomes home delivery alone.
    const shipmentType = offered.length ? offered : [DELIVERY.home];
    // The choice kept in the settlement goes before the wish from the cart, and either is passed
    // over when it isn't offered. Without both, the first way offered counts.
    const chosen = [kept.shipments[shipmentKey(sku)], wish].find((way) => way != null && shipmentType.includes(way));
    return { ...sku, shipmentType, shipmentSelect: chosen ?? shipmentType[0] };
  };
  // Products come before gifts, because a gift looks up the way chosen for its goods.
  const products = ordered.map((one): Placed => {
    const { goods, product, num } = one;
    const { skuId, name, imgUrl, attribute, showPrice, availableDeliveryTypes, deliveryType } = product;
    // Only pick-up depends on the stock, which has to cover the whole number of the line.
    const isThere = (way: number) => way !== DELIVERY.pickUp || stockAt(goods, place) >= num;
    const sku = { skuId, skuUuid: product.skuUuid, skuType: 0, name, imgUrl, attribute, showPrice, num };
    return {
      storeId: sellerOf(one, kept),
      kind: deliveryKindOf(goods),
      isInstalled: isInstalled(goods),
      sku: ways(sku, (availableDeliveryTypes ?? []).filter(isThere), deliveryType),
    };
  });
  const presents = gifts.map(({ skuId, name, imgUrl = 'gift.svg', num, goods }): Placed => {
    // Gifts have been merged by sku before, so the sku id can serve as the uuid.
    const sku = { skuId, skuUuid: skuId, skuType: 1, name, imgUrl, showPrice: 0, num };
    const storeId = goods ? sellerOf({ goods }, kept) : OWN;
    // Nobody comes to the store for a gift when the goods are brought home.
    const main = products.find((one) => one.sku.skuId === goods?.skuId) ?? products[0];
    // Passed on as a mere wish, so a choice kept for the gift itself still goes first.
    const way = main?.sku.shipmentSelect;
    return { storeId, kind: 'S', isInstalled: false, sku: ways(sku, [DELIVERY.pickUp, DELIVERY.home], way) };
  });
  return [...products, ...presents];
}

interface Group {
  /**
   * A kind without goods has no entry at all.
   */
  goods: Partial<Record<(typeof deliveryKinds)[DeliveryKind]['goods'], DeliveryGoods>>;
  days: ChosenDelivery[];
}

const isDelivered = ({ sku }: Placed) => sku.shipmentSelect === DELIVERY.home;

/** The goods of one seller by kind, with their calendars and the days that count. */
function groupFor(kept: KeptSettlement, storeId: string, all: readonly Placed[], to: Destination): Group {
  const group: Group = { goods: {}, days: [] };
  for (const kind of allDeliveryKinds) {
    const placed = all.filter((one) => one.storeId === storeId && one.kind === kind);
    if (!placed.length) continue;
    const { goods, skus, calendars, pieceType } = deliveryKinds[kind];
    const delivered = placed.filter(isDelivered);
    // Goods that are picked up need no calendar. A single delivered sku with installation makes
    // the calendar of the whole kind one with installation.
    const offered = delivered.length
      ? calendarsFor(kind, { ...to, hasInstallation: delivered.some((one) => one.isInstalled) })
      : [];
    const wish = kept.days[storeId]?.find((day) => day.pieceType === pieceType);
    const first = soonest(kind, offered);
    // What is promised about goods from the factory holds for each day.
    const promise = kind === 'KivFD' ? first[0] : undefined;
    // The wish is spread last, so the customer's day wins and the promise only fills in what the
    // wish lacks. A wish no longer offered is replaced by the soonest.
    const days = wish && isOffered(kind, offered, wish) ? [{ ...promise, ...wish }] : first;
    group.days.push(...days);
    group.goods[goods] = {
      [skus]: placed.map(({ sku }) => sku),
      [calendars]: marked(kind, offered, days[0]),
    };
  }
  return group;
}

interface Destination {
  cityId: number;
  deadline?: Deadline | null;
}

export type DeliveryFields = Pick<
  Settlement,
  | 'smallMediumVO'
  | 'largeAppliancesVO'
  | 'kivLargeAppliancesVO'
  | 'kivFactoryDirectVO'
  | 'selectedSettleCalendarVOs'
  | 'shipmentTypeSet'
  | 'popAppliancesMap'
>;

/** How and when everything reaches the customer. */
export function deliveryFor(kept: KeptSettlement, settled: SettledCart, deadline?: Deadline | null): DeliveryFields {
  const placed = placedGoods(kept, settled);
  const to = { cityId: settled.place.cityId, deadline };
  const own = groupFor(kept, OWN, placed, to);
  const merchants = settled.ordered.filter((one) => sellerOf(one, kept));
  // A merchant with several goods comes up once for each, but every round builds the same group
  // from all placed goods, and the map keeps one entry per shop id.
  const popAppliancesMap = Object.fromEntries(
    merchants.map(({ goods }) => {
      const { shopId, shopName } = merchantOf(goods);
      const group = groupFor(kept, shopId, placed, to);
      // The seller is written on each day here; daysIn takes it off again, since kept days are
      // already sorted by seller.
      const selectedSettleCalendarVOs = group.days.map((day) => ({ ...day, storeId: shopId }));
      return [shopId, { shopId, storeId: shopId, shopName, ...group.goods, selectedSettleCalendarVOs }];
    }),
  );
  // The days at the top level are the store's own, while shipmentTypeSet covers the goods of all
  // sellers and the gifts. The map is left out when there are no merchants.
  return {
    ...own.goods,
    selectedSettleCalendarVOs: own.days,
    shipmentTypeSet: [...new Set(placed.map(({ sku }) => sku.shipmentSelect ?? DELIVERY.home))].sort(),
    ...(merchants.length && { popAppliancesMap }),
  };
}

/** The days in a settlement, by seller. */
export const daysIn = (delivery: DeliveryFields): KeptSettlement['days'] => ({
  [OWN]: [...(delivery.selectedSettleCalendarVOs ?? [])],
  ...Object.fromEntries(
    Object.entries(delivery.popAppliancesMap ?? {}).map(([id, merchant]) => [
      id,
      (merchant.selectedSettleCalendarVOs ?? []).map(({ storeId: _, ...day }) => day),
    ]),
  ),
});

/** All goods, whoever delivers them. */
export function* skusIn(delivery: DeliveryFields): Generator<DeliverySku> {
  // The store's own goods lie under the same field names as those of a merchant, so the settlement
  // itself can go through the loop as one more seller.
  for (const seller of [delivery, ...Object.values(delivery.popAppliancesMap ?? {})])
    for (const kind of allDeliveryKinds) yield* skusOf(kind, (seller as DeliveryPlan)[deliveryKinds[kind].goods]);
}
