import dayjs from 'dayjs';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import type { PickupCode } from '#/features/order/rapid/rapidRecords';
import {
  orderSkuTypeEnum as ITEM,
  type PickupItem,
  type PickupStock,
  type ShipmentRecord,
} from '#/features/order/shipment/shipmentRecords';
import { goodsBySku, PICTURES } from '../product/data/goods';
import { storeById } from '../session/data/company';
import { TIME } from './data/orderBook';
import type { Order, SoldLine } from './data/orderRecords';
import { isCancelled } from './data/orders';
import { carriesNumber, masterOrder } from './orderRows';

/** By this the customer gets all orders that were made together. */
export const pickupCodeOf = ({ pickupCode, rootId }: Order): string => pickupCode ?? `8${rootId}`;

/** Each bag of an instant delivery has a code of its own; the first is that of the order. */
export const bagsOf = (order: Order): PickupCode[] =>
  order.lines.slice(0, order.channelNo ? 3 : 1).map((_, nth) => ({
    orderId: order.id + (nth || ''),
    goodsCode: pickupCodeOf(order) + (nth || ''),
  }));

/** What leaves over the counter: customers fetch it, or the couriers of instant deliveries. */
export const pickedUp = ({ lines, channelNo }: Order): readonly SoldLine[] =>
  lines.filter(({ isPickedUp, kind }) => (isPickedUp || channelNo) && kind !== 'service');

/** The state of an order that has left the store whole. */
export const stateWhenOut = ({ channelNo, address }: Order): number =>
  channelNo && address ? STATE.PENDING_RECEIPT : STATE.SELF_PICKED;

export const isOut = (order: Order, line: SoldLine): boolean =>
  line.handedOut !== undefined || order.state === STATE.COMPLETED || order.state === stateWhenOut(order);

/** One of the types that decide how goods are checked. */
export function checkedAs({ checkedAs, pieceCode, skuId }: SoldLine): number {
  if (checkedAs !== undefined) return checkedAs;
  if (pieceCode) return pieceCode.startsWith('SA') ? 1 : 4;
  const goods = goodsBySku(skuId);
  return goods && carriesNumber(goods) ? 2 : 0;
}

const states = { coming: ITEM.outgoing, stockroom: ITEM.backstagePickup, damaged: ITEM.abnormalGoods };

export const stateOf = (order: Order, line: SoldLine): number =>
  isOut(order, line) ? ITEM.verified : line.pickup ? states[line.pickup] : ITEM.notVerified;

const itemOf = (order: Order, line: SoldLine): PickupItem => ({
  skuId: line.skuId,
  skuName: line.name,
  imgUrl: line.picture,
  itemCount: line.num,
  purchaseOu: storeById(order.shopId)?.name,
  vendorCode: line.merchant?.shopName ?? '',
  orderId: order.id,
  templetType: checkedAs(line),
  skuTempletCode: line.pieceCode,
  orderSkuType: stateOf(order, line),
  orderStateStr: line.pickup === 'stockroom' ? '请顾客到后仓提货' : '',
  skipScanFlag: line.kind === 'gift' || line.kind === 'accessory',
});

export function stockOf(order: Order): PickupStock {
  const { userPhone, userName } = masterOrder(order);
  return {
    orderId: order.id,
    orderCreateTime: order.createTime,
    // Strangers may have left no number.
    userPhone: userPhone || userName,
    orderSubStocks: pickedUp(order).map((line) => itemOf(order, line)),
  };
}

/** Why nothing of an order can be handed out in a store, or nothing. */
export function obstacleTo(order: Order, shopId: number | undefined): string | undefined {
  if (isCancelled(order)) return '订单已取消，不能出库';
  if (!order.payTime) return '订单未支付，不能出库';
  if (!pickedUp(order).length) return '此订单由仓库配送，无需到店提货';
  return shopId && order.shopId !== shopId ? `请到${storeById(order.shopId)?.name ?? '下单门店'}提货` : undefined;
}

/** What has left the store of an order, if anything has. */
export function recordOf(order: Order): ShipmentRecord | undefined {
  const lines = pickedUp(order);
  const out = isCancelled(order) || !order.payTime ? [] : lines.filter((line) => isOut(order, line));
  if (!out.length) return undefined;
  const times = out.map(({ handedOut }) => handedOut?.at ?? dayjs(order.payTime).add(40, 'minute').format(TIME));
  return {
    doNo: order.id,
    outDate: out.length === lines.length ? times.toSorted().at(-1) : '',
    shipSkuList: out.map(({ skuId, name, picture, num }) => ({
      skuId,
      skuName: name,
      image: picture && PICTURES + picture,
      qty: num,
    })),
  };
}
