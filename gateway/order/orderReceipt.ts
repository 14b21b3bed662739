/*
 * Answers two questions about an order: whether its receipt may be printed, and what stands on it.
 * Both look the order up with orderIn and let payTime decide, so an unpaid order gets a plain code
 * from the first and a refusal from the second.
 */
import type { OrderKey } from '#/features/order/model/orderService';
import type { PrintReceiptInfo } from '#/features/order/orderRecords';
import { refused } from '../cart/cartAdd';
import { cents } from '../core/amounts';
import type { GatewayFunctions } from '../core/types';
import { storeById } from '../session/data/company';
import { staffByPin } from '../session/data/staff';
import { type Order, paidFor } from './data/orderRecords';
import { orderIn } from './order';
import { orderSums, orderTypeOf } from './orderRows';
import { pickupCodeOf } from './shipmentRows';

const MAY_PRINT = 3;
const NOTHING_TO_PRINT = 1;

/**
 * The position is the payWay number, so a name must keep its place: 3 reads 银行卡. An unset payWay
 * counts as 0, and a number past the end gives an empty name unless it is 12.
 */
const payWays = ['现金', '微信支付', '钱包支付', '银行卡', '货到付款', '聚合支付', '其他', '分期', '对公转账'];
const THIRD_PARTY = 12;

/**
 * The caller's pin names the cashier before the seller's does. The discount is what paidFor leaves
 * open: 1000 for goods and 50 for freight with 900 paid make 150.
 */
function receiptOf(order: Order, cashier: string | undefined): PrintReceiptInfo {
  const { id, shopId, lines, total, freight, toPay, payTime, payWay, staffPin } = order;
  return {
    rootOrderId: id,
    goodsCode: pickupCodeOf(order),
    shopName: storeById(shopId)?.name,
    shopPhone: '400-800-1001',
    cashierName: staffByPin(cashier ?? staffPin)?.name,
    payTime,
    payTypeName: payWay === THIRD_PARTY ? '第三方支付' : (payWays[payWay ?? 0] ?? ''),
    orderType: orderTypeOf(order),
    ...orderSums(order),
    discountPrice: cents(total + freight - paidFor(order)),
    realPayFee: toPay,
    skuList: lines.map(({ skuId, name, num, price }) => ({ skuId, skuName: name, num, price })),
  };
}

export const orderReceiptFunctions: GatewayFunctions = {
  'app.order.isAllowPrint'(key: OrderKey, call) {
    const order = orderIn(key, call);
    return order ? { data: order.payTime ? MAY_PRINT : NOTHING_TO_PRINT } : refused('没有找到该订单');
  },
  'app.receipt.receiptInfo'(key: OrderKey, call) {
    const order = orderIn(key, call);
    // An order that isn't found has no payTime either and ends in the same refusal.
    return order?.payTime ? { data: receiptOf(order, call.pin) } : refused('订单支付后才能打印小票');
  },
};
