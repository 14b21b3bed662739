/*
 * Answers two questions about deposits on delivery orders: can this one become a sale now, and may
 * the store take another. Both answers are read from the order data and change nothing.
 */
import type { DepositChild, DepositGate, SaleCheck } from '#/features/deposit/delivery/orders/depositSaleRecords';
import { refused } from '../cart/cartAdd';
import { isSold } from '../checkout/checkout';
import type { GatewayFunctions } from '../core/types';
import { isWalkIn } from '../customer/data/customers';
import type { Order } from '../order/data/orderRecords';
import { orderIn } from '../order/order';
import { masterRow } from '../order/orderRows';
import { workplaceOf } from '../session/data/workplaces';
import { convertibleWith, overdueDeposits, trialCodeOf } from './data/deliveryDeposits';

/**
 * Takes the few fields a sale needs out of the full order row, and adds the trial code by which
 * the deposit is found again.
 */
function childOf(order: Order): DepositChild {
  const { orderId, imagePrefix, customerOrderSubs, realPayFee, userPin } = masterRow(order);
  const shown = { orderId, userPin, imagePrefix, customerOrderSubs, realPayFee };
  return { trialOrderCode: trialCodeOf(order), isCommonPin: isWalkIn(order.userPin), ...shown };
}

/** What decides whether a deposit becomes a sale, and whether the store may take another one. */
export const deliveryDepositOrderFunctions: GatewayFunctions = {
  'app.order.provisional.checkSaleStatus'({ orderId }: { orderId: string }, call) {
    // Looked up for the caller first, so an unknown order is told apart from one with nothing left
    // to convert.
    if (!orderIn({ orderId }, call)) return refused('没有找到该订单');
    const childOrderList = convertibleWith(orderId).map(childOf);
    if (!childOrderList.length) return isSold;
    return { data: { statusValid: true, childOrderList } satisfies SaleCheck };
  },
  'app.ordering.order.checkOrderNoTransfer'({ shopId }: { shopId: string }, call) {
    // An empty `shopId` falls back to the caller's own workplace. One overdue deposit is enough to
    // answer.
    const [overdue] = overdueDeposits(shopId || workplaceOf(call.pin, call.tenant).shopId);
    const info = overdue && `定金单 ${overdue.id} 已超过 30 天，请先转销售`;
    return { data: { existNotTransferred: Boolean(overdue), info } satisfies DepositGate };
  },
};
