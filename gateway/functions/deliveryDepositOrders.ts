/*
 * Answers two questions about deposit orders. checkSaleStatus first makes sure the caller can find
 * the order, then lists the orders convertible together with it; an empty list is answered with
 * isSold. checkOrderNoTransfer tells whether a store has overdue deposits, which the application
 * can use before taking another.
 */
import type { DepositChild, DepositGate, SaleCheck } from '#/features/deposit/delivery/orders/records';
import { isWalkIn } from '../data/customers';
import { convertibleWith, overdueDeposits, trialCodeOf } from '../data/deliveryDeposits';
import type { Order } from '../data/orderRecords';
import { workplaceOf } from '../data/workplaces';
import type { GatewayFunctions } from '../types';
import { refused } from './cartAdd';
import { isSold } from './checkout';
import { orderIn } from './order';
import { masterRow } from './orderRows';

/**
 * Takes the shown fields from the order's master row but asks isWalkIn about the order's own
 * userPin.
 */
function childOf(order: Order): DepositChild {
  const { orderId, imagePrefix, customerOrderSubs, realPayFee, userPin } = masterRow(order);
  const shown = { orderId, userPin, imagePrefix, customerOrderSubs, realPayFee };
  return { trialOrderCode: trialCodeOf(order), isCommonPin: isWalkIn(order.userPin), ...shown };
}

/** What decides whether a deposit becomes a sale, and whether the store may take another one. */
export const deliveryDepositOrderFunctions: GatewayFunctions = {
  'app.order.provisional.checkSaleStatus'({ orderId }: { orderId: string }, call) {
    if (!orderIn({ orderId }, call)) return refused('没有找到该订单');
    const childOrderList = convertibleWith(orderId).map(childOf);
    if (!childOrderList.length) return isSold;
    return { data: { statusValid: true, childOrderList } satisfies SaleCheck };
  },
  'app.ordering.order.checkOrderNoTransfer'({ shopId }: { shopId: string }, call) {
    // Without a shopId the caller's workplace is used. Only the first overdue deposit is named in
    // the message; with none, info stays undefined and the flag is false.
    const [overdue] = overdueDeposits(shopId || workplaceOf(call.pin, call.tenant).shopId);
    const info = overdue && `定金单 ${overdue.id} 已超过 30 天，请先转销售`;
    return { data: { existNotTransferred: Boolean(overdue), info } satisfies DepositGate };
  },
};
