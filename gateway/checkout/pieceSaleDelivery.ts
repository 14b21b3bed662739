/*
 * Decides how and when a piece reaches its customer, from the piece itself and from wishes stored
 * per customer and piece. keepWish merges new choices into the store, and deliveryOf reads them
 * back while building the delivery part of a trade. A choice that isn't offered gives way to home
 * delivery or to the soonest day. Gifts follow from the price alone, so the trade, the delivery
 * and the order lines all name the same ones.
 */
import type { ChosenDelivery } from '#/features/checkout/deliveryRecords';
import { deliveryKinds } from '#/features/checkout/model/deliveryKinds';
import type { PieceDelivery, PieceTrade } from '#/features/checkout/pieces/pieceRecords';
import { stored } from '../core/store';
import { kindOf, PICTURES } from '../product/data/goods';
import { DELIVERY } from '../product/data/goodsInStore';
import type { Piece } from '../product/data/goodsPieces';
import { calendarsFor, isOffered, marked, soonest } from './data/settleDays';
import { deliveryKindOf, isInstalled } from './data/settleGoods';

/** How and when a customer wants clearance goods: by sku, and by kind of goods. */
interface Wish {
  /**
   * Shipment type by sku id, gifts included.
   */
  ways: Record<string, number>;
  /**
   * Chosen day by its pieceType, so each kind of goods has one at most.
   */
  days: Record<string, ChosenDelivery>;
}

const wishes = stored<Record<string, Wish>>('pieceDeliveries', () => ({}));
const keyOf = (piece: Piece, pin: string) => `${pin} ${piece.code}`;

/** A change may be about one sku alone: what was chosen before stays. */
export function keepWish(piece: Piece, pin: string, delivery: PieceDelivery): void {
  const { settleSkuVos, smallMediumShipmentDate, largeAppliancesShipmentDate, wxlargeAppliancesShipmentDate } =
    delivery;
  const days = [smallMediumShipmentDate, largeAppliancesShipmentDate, wxlargeAppliancesShipmentDate];
  wishes.change((all) => {
    const wish = all[keyOf(piece, pin)] ?? { ways: {}, days: {} };
    // Compared with undefined rather than tested for truth, so a shipment type of 0 would count as
    // a choice too.
    for (const { itemNum, settleShipmentType } of settleSkuVos)
      if (itemNum && settleShipmentType !== undefined) wish.ways[itemNum] = settleShipmentType;
    // A day left out keeps the earlier one: days can be replaced here, but not cleared.
    for (const day of days) if (day) wish.days[day.pieceType] = day;
    // Needed for a first wish, whose object isn't in the store yet.
    all[keyOf(piece, pin)] = wish;
  });
}

/** Comes with everything that isn't small. */
const gift = { id: '410000007', name: '清洁保养套装', num: 1 };
/**
 * The bound is inclusive: a price of 2000 brings the gift, 1999 doesn't.
 */
export const giftsOf = ({ price }: Piece) => (price >= 2000 ? [gift] : []);

type Delivery = Pick<
  PieceTrade,
  'smallMediumVo' | 'largeAppliancesVo' | 'kivLargeAppliancesVo' | 'shipmentVos' | 'selectedSettleCalendarVos'
>;

const groups = { S: 'smallMediumVo', L: 'largeAppliancesVo', KivL: 'kivLargeAppliancesVo' } as const;

/** Samples are taken along. Clearance goods of the store can be, too; those of the warehouse are brought. */
export function deliveryOf(piece: Piece, pin: string, cityId: number): Delivery {
  const { goods, isClearance, stockKind, price } = piece;
  if (!isClearance) return { shipmentVos: [{ shipmentType: DELIVERY.pickUp }], selectedSettleCalendarVos: [] };
  const { ways, days } = wishes.value[keyOf(piece, pin)] ?? { ways: {}, days: {} };
  const offered = stockKind === 1 ? [DELIVERY.home, DELIVERY.pickUp] : [DELIVERY.home];
  const kind = deliveryKindOf(goods, true);
  const main = {
    id: goods.skuId,
    type: 0,
    name: goods.name,
    imgUrl: goods.picture.slice(PICTURES.length),
    showPrice: price,
    num: 1,
    kind,
  };
  const gifts = giftsOf(piece).map((one) => ({
    ...one,
    type: 2,
    imgUrl: 'gift.svg',
    showPrice: 0,
    kind: 'S' as const,
  }));
  const skus = [main, ...gifts].map((sku) => {
    const wish = ways[sku.id];
    // A kept wish for pick-up falls back to home delivery when the piece is offered for delivery
    // only.
    const selectedShipmentType = offered.find((way) => way === wish) ?? DELIVERY.home;
    const promiseType = deliveryKinds[sku.kind].pieceType;
    return { ...sku, itemNum: sku.id, shipmentType: offered, selectedShipmentType, promiseType };
  });
  const chosen: ChosenDelivery[] = [];
  // The callback also fills chosen, in the order S, L, KivL. The first selected day is therefore
  // that of the small goods, if they have one.
  const plan = Object.fromEntries(
    (['S', 'L', 'KivL'] as const).map((one) => {
      const own = skus.filter((sku) => sku.kind === one);
      const isBrought = own.some((sku) => sku.selectedShipmentType === DELIVERY.home);
      // Only the group of the piece itself can need installation; a gift in the small group
      // doesn't ask for it when the piece is large.
      const hasInstallation = isInstalled(goods) && kindOf(goods).isInstalled && one === kind;
      const calendars = isBrought ? calendarsFor(one, { cityId, hasInstallation: Boolean(hasInstallation) }) : [];
      const wish = days[deliveryKinds[one].pieceType];
      // A kept day may have dropped out of the calendar since, so it is checked again each time.
      const day = wish && isOffered(one, calendars, wish) ? wish : soonest(one, calendars)[0];
      // Sets the freight on a copy, so the stored wish stays as it was.
      if (day) chosen.push({ ...day, addFreight: 0 } as ChosenDelivery);
      return [groups[one], { superSkuVos: own, [deliveryKinds[one].calendars]: marked(one, calendars, day) }];
    }),
  );
  // The set names each way once: a piece and a gift both brought home give a single entry.
  const shipmentVos = [...new Set(skus.map((sku) => sku.selectedShipmentType))].map((shipmentType) => ({
    shipmentType,
  }));
  return { ...plan, shipmentVos, selectedSettleCalendarVos: chosen };
}
