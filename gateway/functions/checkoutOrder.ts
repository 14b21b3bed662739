/*
 * Turns a settlement into an order and later submits that order for payment. create finds the
 * settlement, works it out afresh, and lets obstacleTo compare it with what the customer was
 * shown. Only then is the order kept, the stock, coupons and prepayments taken, and the settlement
 * dropped. submitted describes the kept order for the next step from the settlement stored with
 * it. The settleId ties the two stages together: an order found under it answers a repeated
 * request.
 */
import { specialProcessType } from '#/features/cart/settle/orderTypes';
import type { CreatedOrder, OrderRequest, Settlement, SubmittedOrder } from '#/features/checkout/records';
import { changeCart } from '../data/carts';
import { dropParked } from '../data/cartsParked';
import { goodsBySku } from '../data/goods';
import { DELIVERY, takeGoods } from '../data/goodsInStore';
import { dropSettlement, type KeptSettlement } from '../data/settlements';
import { type KeptOrder, keepOrder, orderOf, submitOrder } from '../data/settleOrders';
import { spend } from '../data/settlePurse';
import type { Answer, Call, GatewayFunctions } from '../types';
import { isClosed, settlementFor } from './checkout';
import { type SettledCart, settledCartOf } from './settleCart';
import { daysIn, skusIn } from './settleDelivery';
import { isSubsidised, settlementOf } from './settlement';

/** Shown to the user in a dialog. */
const refuse = (message: string): Answer => ({ success: false, code: '2010465', message });

/** What has been lost since the settlement was shown, or nothing. */
function obstacleTo(kept: KeptSettlement, settled: SettledCart, settlement: Settlement): string | undefined {
  // A settlement without a shown record can't be ordered: its sum is undefined and never equals
  // the total below.
  const { lines = [], sum } = kept.shown ?? {};
  const ids = settled.cart.lines.map(({ id }) => id);
  // Looks for lines that were shown but are gone from the cart. The first unusable item is named
  // if there is one; otherwise the message just says the cart has changed.
  if (lines.some((id) => !ids.includes(id))) {
    const gone = settled.unusable[0]?.name;
    return gone ? `${gone} 已售完，请返回购物车修改` : '购物车已变化，请返回购物车重新结算';
  }
  const coupons = settlement.availableCouponVOs?.filter(({ selected }) => selected).map(({ id }) => id) ?? [];
  if (kept.coupons.some((id) => !coupons.includes(id))) return '优惠券已被使用，请重新选择';
  const days = daysIn(settlement);
  // A chosen slot is lost unless its seller still offers the same piece type, date and time. A
  // seller with no days left loses all its slots.
  const lost = Object.entries(kept.days).flatMap(([seller, chosen]) =>
    chosen.filter(
      ({ pieceType, shipmentDate, shipmentTime }) =>
        !days[seller]?.some(
          (day) =>
            day.pieceType === pieceType && day.shipmentDate === shipmentDate && day.shipmentTime === shipmentTime,
        ),
    ),
  );
  if (lost[0]) return `${lost[0].shipmentDate} 已约满，请重新选择配送时间`;
  if (settlement.shipmentTypeSet?.includes(DELIVERY.home) && !settlement.addressVO) return '请先选择收货地址';
  // Every shown line is known to be present here, so equal counts rule out added lines. The sum
  // catches price changes that leave the lines alone.
  return ids.length === lines.length && sum === Number(settlement.totalPayPrice)
    ? undefined
    : '订单金额已变化，请返回购物车重新结算';
}

/** The order takes its goods, the customer's coupons and what was paid ahead. */
function takeAll({ userPin, shopId, coupons }: KeptSettlement, { cart }: SettledCart, order: Settlement) {
  // Pick-up goods are taken from the settlement's store; for other ways of delivery no store is
  // passed.
  for (const { skuId, num = 1, shipmentSelect } of skusIn(order)) {
    const goods = goodsBySku(skuId);
    if (goods) takeGoods(goods, num, shipmentSelect === DELIVERY.pickUp ? shopId : undefined);
  }
  const deposits = (order.availableDailyDepositVos ?? []).map(({ depositNum, currentUseAmount }) => ({
    depositNum,
    amount: Number(currentUseAmount),
  }));
  // Counts goods with a selected trade-in activity, as the allowance is spent per item and not per
  // activity.
  const tradeIns = (order.tradeInInfoVo?.tradeInActivitySkuVoList ?? []).filter(({ tradeInActivityVoList }) =>
    tradeInActivityVoList?.some(({ selected }) => selected),
  );
  spend(userPin, { coupons, deposits, tradeIns: tradeIns.length });
  dropParked(({ cartId }) => cartId === cart.id);
  const ordered = cart.lines.map(({ id }) => id);
  // Removes only the ordered lines from the whole cart, so lines that weren't part of this
  // settlement stay for later.
  changeCart(cart, shopId, (whole) => {
    whole.lines = whole.lines.filter(({ id }) => !ordered.includes(id));
  });
}

const created = ({ orderCode, request }: KeptOrder): Answer => ({
  data: { orderCode, isBankTransfer: Boolean(request.isCorporateTransfer) } satisfies CreatedOrder,
});

function create(request: OrderRequest, call: Call): Answer {
  const { settleId, userPin, remarks, invoiceDTO, externalOrderCode, recycleFlag, isCorporateTransfer } = request;
  // Looked up before the settlement, which is dropped once its order exists. Otherwise a repeated
  // request would be answered as closed instead of with the order code.
  const known = orderOf({ settleId });
  // Its answer was lost on the way.
  if (known) return known.userPin === userPin ? created(known) : isClosed;
  const kept = settlementFor(request);
  const settled = kept && settledCartOf(kept);
  // The settlement must still be the one the customer saw, and an address sent along must match
  // the kept one. A request without an address skips that comparison.
  if (!settled || kept.id !== settleId || (request.addressId && request.addressId !== kept.addressId)) return isClosed;
  const settlement = settlementOf(kept, settled);
  const obstacle = obstacleTo(kept, settled, settlement);
  if (obstacle) return refuse(obstacle);
  const { settleType, shopId, tenant } = kept;
  // Nothing has been taken from stock or purse up to here, so the refusals above leave both as
  // they were. The staff pin comes from the call, not from the request body.
  const order = keepOrder({
    settleId,
    userPin,
    settleType,
    shopId,
    tenant,
    staffPin: call.pin ?? '',
    request: { remarks, invoiceDTO, externalOrderCode, recycleFlag, isCorporateTransfer },
    settlement,
  });
  takeAll(kept, settled, settlement);
  dropSettlement(kept);
  return created(order);
}

function submitted({ orderCode, mainOrderId = '', settlement }: KeptOrder): SubmittedOrder {
  // Goods that can't be found count as the store's own in the mix below. Two merchant goods give
  // POP, one of each kind MIXED, and none from a merchant SELF.
  const facts = Object.values(settlement.skuInfoMap ?? {}).map(({ skuId }) => goodsBySku(skuId)?.isOfMerchant);
  const isPickedUp = settlement.shipmentTypeSet?.every((way) => way === DELIVERY.pickUp) ?? false;
  const hasNumbers = Object.values(settlement.skuBasicSpecialMap ?? {}).some(({ serialized }) => serialized === '1');
  // Numbered goods are fetched from the stock room first.
  const prePickGoods = isPickedUp && hasNumbers;
  return {
    orderCode,
    mainOrderId,
    prePickGoods,
    specialProcessTypes: [
      ...(prePickGoods ? [specialProcessType.prePick] : []),
      ...(isSubsidised(settlement) ? [specialProcessType.govSubsidy] : []),
    ],
    zeroPriceFlag: Number(settlement.totalPayPrice) === 0,
    orderComposition: facts.every(Boolean) ? 'POP' : facts.some(Boolean) ? 'MIXED' : 'SELF',
  };
}

/** Makes orders of settlements, each exactly once, and sends them on their way to payment. */
export const checkoutOrderFunctions: GatewayFunctions = {
  'app.cart.settle.submitOrder': create,
  'app.order.provisional.submit'({ orderCode }: { orderCode: string }) {
    const order = submitOrder(orderCode);
    return order ? { data: submitted(order) } : { success: false, code: '404', message: '订单不存在' };
  },
};
