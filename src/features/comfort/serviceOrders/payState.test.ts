/*
 * Checks where toServiceGoodsOrderPay leads for each state of a payment, with a faked status
 * answer and a played router that starts on OrderList.
 */
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivToast } from '#/components/dialog/KivToast';
import { ServiceGoodsOrderStatusEnum as STATE, servicePayWayEnum as WAY } from '../enums';

const [BY_CODE, BY_TRANSFER] = [WAY.QRCodePay, WAY.BankTransferPay];

// The way to pay matters only while the payment is PROCESSING: a transfer then opens
// BankTransferPay, but after FAILED it leads to ServiceGoodsPay like a code.
test.each([
  ['not begun', STATE.PENDING, undefined, 'ServiceGoodsPay'],
  ['under way by a code', STATE.PROCESSING, BY_CODE, 'ServiceGoodsPay'],
  ['under way by a transfer', STATE.PROCESSING, BY_TRANSFER, 'BankTransferPay'],
  ['failed by a code', STATE.FAILED, BY_CODE, 'ServiceGoodsPay'],
  ['failed by a transfer', STATE.FAILED, BY_TRANSFER, 'ServiceGoodsPay'],
  ['broken off', STATE.EXCEPTION, BY_CODE, 'ServiceGoodsPay'],
  ['done', STATE.SUCCESSFUL, BY_CODE, 'OrderList'],
  ['cancelled', STATE.CANCELLED, undefined, 'OrderList'],
])('what opens for an order whose payment is %s', async (_, payStatus, payWay, page) => {
  const toast = vi.spyOn(KivToast, 'showString').mockReturnValue();
  const open = playRouter('OrderList');
  const { dispatch } = freshApp({ answers: { 'app.xhOrder.phs.pay.detail': { data: { payStatus } } } });
  await dispatch({
    type: 'SmartComfortServiceOrder/toServiceGoodsOrderPay',
    params: { orderNum: '32' },
    paymentList: payWay ? [{ payWay }] : [],
  });
  // Staying on OrderList must come with exactly one toast, and opening a page with none, so a
  // silent refusal fails too.
  expect([open.at(-1), toast.mock.calls.length]).toEqual([page, page === 'OrderList' ? 1 : 0]);
});
