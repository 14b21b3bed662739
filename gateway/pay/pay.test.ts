/*
 * Checks how the payment functions, which the application calls, and the pay desk, which plays
 * customer and cashier, act on the same stored payment. `confirm` begins a payment,
 * `answerPayment` ends it, and `state` reads how far it is in between. Each test opens the store
 * first and takes its order from there, so the steps within a test build on each other but not on
 * another test.
 */
import { beforeEach, expect, it } from 'vitest';
import type { OrderToPay } from '#/features/pay/payRecords';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import type { Answer } from '../core/types';
import { addQuotation } from '../order/data/orderQuotations';
import type { Order } from '../order/data/orderRecords';
import { allOrders } from '../order/data/orders';
import { payDeskServices } from './payDesk';

/**
 * Both codes have the form that `isPayCode` accepts: 62 and 17 more digits.
 */
const CODE = '6220261223000000017';
const OTHER_CODE = '6220261223000000025';

let order: Order;
beforeEach(() => {
  openStore();
  // State 1 is an order waiting for payment. One with a limit is passed over, as these tests need
  // third parties to be able to pay.
  order = allOrders().find(({ state, limit }) => state === 1 && !limit) as Order;
});

async function ask<T>(functionId: string, params: object = {}): Promise<Answer & { data: T }> {
  const call = { functionId, pin: 'lin_xia', tenant: order.tenant, language: 'zh_CN' };
  const answer = await functions[functionId]?.({ orderId: order.id, orderNum: order.id, ...params }, call);
  return answer as Answer & { data: T };
}
/**
 * Success is an answer without a message, so undefined means that the payment has begun.
 */
const confirm = async (way: object) => (await ask('app.tpp.pay.confirm', way)).message;
const state = async () => (await ask('app.order.state', { sceneType: 1 })).data;

it('charges a phone once, and says how it went', async () => {
  expect(await state()).toEqual({ orderState: 1, payStatus: -1 });
  // The second time the first answer was lost.
  expect([await confirm({ authCode: CODE }), await confirm({ authCode: CODE })]).toEqual([undefined, undefined]);
  expect(await confirm({ authCode: OTHER_CODE })).toBe('顾客正在付款，请稍候');
  expect(await state()).toEqual({ orderState: 1, payStatus: 0 });
  // Declining drops the pending code, which is why the other code is accepted right after.
  payDeskServices.answerPayment({ orderNo: order.id, isPaid: false });
  expect(await state()).toEqual({ orderState: 1, payStatus: 2, failedReason: '顾客已取消付款' });
  await confirm({ authCode: OTHER_CODE });
  payDeskServices.answerPayment({ orderNo: order.id, isPaid: true });
  expect(await state()).toMatchObject({ payStatus: 1 });
  // This 2 means paid. The detail uses another enum than `app.order.state`, where 2 meant failed
  // above.
  expect(await ask('app.order.pay.detail', { pin: order.userPin })).toMatchObject({ data: { payStatus: 2 } });
  expect(payDeskServices.takeMoney({ orderNo: order.id, way: 'cash' })).toEqual({ refusal: '订单已支付' });
});

it("keeps to the bank's way that was chosen, and tells strangers nothing", async () => {
  // 0 is a real way of paying, so this also guards against code that takes it for "none chosen".
  expect([await confirm({ payType: 0 }), await confirm({ payType: 0 })]).toEqual([undefined, undefined]);
  expect(await confirm({ payType: 4 })).toBe('支付方式已确定，不能更改');
  expect(await confirm({ payType: 9 })).toBe('付款码无效，请重新扫描');
  // A product barcode of 13 digits is no payment code.
  expect(await confirm({ authCode: '6901234567892' })).toBe('付款码无效，请重新扫描');
  const { data } = await ask<OrderToPay>('app.order.pay.detail', { pin: order.userPin });
  expect(data).toMatchObject({ confirmedPayWay: 0, payAmount: Math.round(order.toPay * 100) });
  expect((await ask('app.order.pay.detail', { pin: 'nobody' })).success).toBe(false);
});

it('says that a quotation is paid where a deposit has covered it', () => {
  const { code } = addQuotation({ ...order, toPay: 0 });
  expect(payDeskServices.completeQuotation({ code })).toMatchObject({ refusal: '订单已支付' });
});

it('takes the offer of a third party off for those who pay through it, and for nobody else', () => {
  // The order keeps the offer in yuan and the desk counts in fen, so 10 becomes the 1000 below.
  const { id: orderNo } = allOrders().find((one) => one.state === 1 && one.thirdPayDiscount === 10) as Order;
  const { payAmount = 0 } = payDeskServices.amountToPay({ orderNo });
  expect(payDeskServices.amountToPay({ orderNo, isByPhone: true })).toEqual({ payAmount: payAmount - 1000 });
  payDeskServices.takeMoney({ orderNo, way: 'cash' });
  // Cash was taken without the offer, so the full sum counts as paid.
  expect(payDeskServices.amountPaid({ orderNo })).toEqual({ payAmount });
});
