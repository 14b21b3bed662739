/*
 * Takes paid service orders through their refunds: a guide applies, a manager agrees or refuses,
 * and the contract's open services show whether the units came back. The calls go through the
 * gateway's full table of functions, because approvals belong to another module than refunds. Each
 * test opens the store anew and works on orders that it already contains. Refund status 6 means
 * under review, 2 refunded and 1 failed.
 */
import { beforeEach, expect, it } from 'vitest';
import type { BankBranch, RefundRow } from '#/features/comfort/contracts/contractRecords';
import type { ServiceRefundDetail } from '#/features/comfort/refunds/serviceRefundRecords';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import type { Order } from '../order/data/orderRecords';
import { allOrders, PAID_BY, payOrder } from '../order/data/orders';
import { payDeskServices } from '../pay/payDesk';
import { contractByCode, standingOf } from './data/contracts';
import { serviceOrderById, servicePayWay } from './data/serviceOrders';

beforeEach(() => openStore());

const [GUIDE, MANAGER] = ['lin_xia', 'zhou_yuan'];
/**
 * Functions may answer at once or with a promise; awaiting covers both. The guide is the caller
 * unless another pin is given.
 */
async function ask<T>(functionId: string, params: object, pin = GUIDE) {
  const call = { functionId, pin, tenant: 'F0', language: 'zh_CN' };
  return (await functions[functionId]?.(params, call)) as { success?: boolean; message?: string; data: T };
}

function paidOrder(payWay: string): Order {
  // State 7 is a paid order whose work is not finished, and the way of paying decides whether an
  // account is needed for the refund.
  const order = allOrders().find(
    (one) => one.kind === 'service' && one.staffPin === GUIDE && one.state === 7 && servicePayWay(one) === payWay,
  );
  if (!order) throw new Error('no such order');
  return order;
}

/**
 * Applies for all units of one line. The form id depends on the line alone, so applying twice for
 * the same line counts as the same form sent again. The reason is in English on purpose, to be
 * stored in the words of the list.
 */
const applicationFor = (order: Order, at = 0) => ({
  orderId: order.id,
  customerPin: order.userPin,
  refundPayType: servicePayWay(order),
  refundReason: 'Ordered twice',
  skuUuid: order.lines[at]?.uuid,
  refundSkuCount: order.lines[at]?.num,
  formId: `r${at}`,
});
const apply = (params: object) => ask('app.xhOrder.refund.apply', params);
/**
 * Takes the first row of the list as the newest, then reads the detail, since the process id and
 * the retry code are found there.
 */
async function newestRefund({ externalCode: contractId }: Order) {
  const { data } = await ask<{ content: RefundRow[] }>('app.xhOrder.refund.page', { contractId, page: 1, size: 10 });
  const refundServiceId = data.content[0]?.refundServiceId ?? '';
  return (await ask<ServiceRefundDetail>('app.xhOrder.refund.detail', { refundServiceId })).data;
}
/**
 * Opinion 0 agrees and 1 refuses. The refund's process id serves as the instance id of the
 * approval.
 */
const decide = async (order: Order, opinion: number) => {
  const instanceId = (await newestRefund(order)).processInfos?.[0]?.processId;
  return ask('app.workFlow.flowPassOrReject', { instanceId, comments: '', opinion }, MANAGER);
};
/**
 * Counts units, not services: open lines of 2 and 3 give 5.
 */
const openServices = (order: Order) => {
  const contract = contractByCode(order.externalCode);
  return contract ? standingOf(contract).services.reduce((sum, { num }) => sum + num, 0) : -1;
};

it('gives money back once, whoever asks how often, and what was refunded can be ordered again', async () => {
  const order = paidOrder('100');
  // Taken before any refund, as the later sums are compared with it.
  const before = openServices(order);
  const units = order.lines.reduce((sum, { num }) => sum + num, 0);
  const first = applicationFor(order);
  // Asking for too many is refused and does not use up the form id, which the next line sends
  // again.
  expect(await apply({ ...first, refundSkuCount: 99 })).toMatchObject({ success: false });
  // The repeated form is answered as done without a second refund; a colleague's form with another
  // id is refused, because units under review are already taken.
  expect([await apply(first), await apply(first)]).toMatchObject([{ data: true }, { data: true }]);
  expect(await apply({ ...first, formId: 'colleague' })).toMatchObject({ message: '该服务已全部申请退款' });
  expect([await newestRefund(order), openServices(order)]).toMatchObject([
    { refundStatus: 6, refundReason: '重复下单' },
    before,
  ]);
  // The cashier would pay it a second time.
  expect(payDeskServices.amountPaid({ orderNo: order.id }).payAmount).toBeUndefined();

  // Units return to the contract when the refund is agreed to, not when it is asked for.
  expect(await decide(order, 0)).toEqual({});
  expect([await newestRefund(order), openServices(order)]).toMatchObject([
    { refundStatus: 2 },
    before + (first.refundSkuCount ?? 0),
  ]);
  for (const [at] of order.lines.entries()) {
    if (!at) continue;
    await apply(applicationFor(order, at));
    await decide(order, 0);
  }
  expect([serviceOrderById(order.id)?.state, openServices(order)]).toEqual([-100, before + units]);
});

it('the cashier gives nothing back that a colleague has asked for since the sum was shown', async () => {
  const order = paidOrder('100');
  const { id: orderNo } = order;
  // The sum is read first, as a cashier would see it, and the application then slips in before the
  // money is returned.
  expect(payDeskServices.amountPaid({ orderNo }).payAmount).toBeGreaterThan(0);
  await apply(applicationFor(order));
  expect(payDeskServices.returnMoney({ orderNo })).toEqual({ refusal: '订单当前状态不能退款' });
  expect(serviceOrderById(orderNo)?.state).toBe(order.state);
});

it('a refund that was refused is asked for again, once for each attempt', async () => {
  const order = paidOrder('100');
  await apply(applicationFor(order));
  await decide(order, 1);
  const { refundStatus, retryTradeCode } = await newestRefund(order);
  expect(refundStatus).toBe(1);
  // The code is kept from the first failure, so each later call sends that same code.
  const retry = () => apply({ sceneType: 1, retryTradeCode });
  expect([await retry(), await retry()]).toMatchObject([{ data: true }, { data: true }]);
  // While under review the refund offers no code, as there is nothing to retry.
  expect(await newestRefund(order)).toMatchObject({ refundStatus: 6, retryTradeCode: undefined });
  await decide(order, 1);
  // The old code belongs to an attempt already repeated: the answer is done, yet the refund stays
  // failed and is not asked for anew.
  expect(await retry()).toMatchObject({ data: true });
  expect((await newestRefund(order)).refundStatus).toBe(1);
});

it('money that was transferred goes back to an account, whose branch is found by a part of its name', async () => {
  const order = allOrders().find((one) => one.kind === 'service' && one.state === 1 && one.externalCode);
  if (!order) throw new Error('no unpaid order');
  payOrder(order.id, PAID_BY.transfer);
  const search = { branchNameKey: '滨江区', province: '330000', city: '330100', page: 1, size: 5 };
  const { data } = await ask<{ content: BankBranch[]; totalPages: number }>('app.xhOrder.refund.bankInfos', search);
  // Five rows a page and four pages mean 16 to 20 matching branches.
  expect([data.content.length, data.totalPages]).toEqual([5, 4]);
  const { cnapsNo: bankCode, bankName, opBankName: branchName } = data.content[0] ?? {};
  // The name of the account holder is left out, to see the application refused until it is added.
  const account = {
    bankName,
    branchName,
    bankCode,
    bankProvince: '浙江省',
    bankCity: '杭州市',
    bankCardNumber: '6200',
  };
  // The way of paying is set on the copy, so that the application names the transfer.
  const application = { ...applicationFor({ ...order, payWay: PAID_BY.transfer }), ...account };
  expect(await apply(application)).toMatchObject({ success: false, message: '请填写完整的收款账户' });
  expect(await apply({ ...application, bankAccountName: '林记' })).toMatchObject({ data: true });
  expect(await newestRefund(order)).toMatchObject({ branchName, bankAccountName: '林记', bankCardNo: '6200' });
});
