/*
 * Drives the ordering and payment of contract services through the gateway functions, with the pay
 * desk and the order store standing behind them. Each test starts from a freshly opened store,
 * picks a contract that still has services to order, places orders on it and reads the pay status
 * back through the gateway instead of from the record. The statuses seen here are 0 pending, 1
 * processing, 2 paid, 3 failed and 5 cancelled.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { ServiceOrderDetail } from '#/features/comfort/serviceOrders/serviceOrderRecords';
import { openStore } from '../core/store';
import type { Answer, Call } from '../core/types';
import { cancelOrder } from '../order/data/orders';
import { payDeskServices } from '../pay/payDesk';
import { contractFunctions } from './contract';
import type { Contract } from './data/contractRecords';
import { allContracts, type ContractStanding, changeContract, standingOf, unpaidOf } from './data/contracts';
import { refundsOfContract, serviceOrderById, unitsLeft } from './data/serviceOrders';
import { serviceOrderFunctions } from './serviceOrders';

// The third test fakes the clock, so real time is put back here before the next one runs.
beforeEach(() => {
  openStore();
  vi.useRealTimers();
});

const guide = { pin: 'lin_xia', tenant: 'F0', language: 'zh_CN' } as Call;
/**
 * Contract functions are merged in because one test submits a contract change and watches what it
 * does to an order.
 */
const functions = { ...contractFunctions, ...serviceOrderFunctions };
const ask = (name: string, params: object) => functions[`app.${name}`]?.(params, guide) as Answer;
const payStatus = (orderNum: string) =>
  (ask('xhOrder.phs.pay.detail', { orderNum }).data as { payStatus: number }).payStatus;

/** A contract of which nothing was ordered yet. */
function openContract(): Contract {
  // More than one service is needed, since the tests split them over two orders.
  const contract = allContracts().find((one) => standingOf(one).status === 30 && one.services.length > 1);
  if (!contract) throw new Error('no contract');
  return contract;
}

/**
 * Invoice type 3 is stored as 0 and shown as 3 again; header type 5 marks the title as a
 * company's.
 */
const order = ({ code, userPin }: Contract, services: ContractStanding['services']) =>
  ask('xhOrder.save', {
    externalOrderCode: code,
    customerPin: userPin,
    skuList: services.map(({ skuId: skuCode, num: skuQuantity }) => ({ skuCode, skuQuantity })),
    invoice: { invoiceType: 3, electronHeaderType: 5, electronTitleName: '林记', taxpayerCode: 'T1' },
  });

it('services are ordered once: after a colleague, and while an order waits for its money, there is nothing to order', () => {
  const contract = openContract();
  const open = standingOf(contract).services;
  const [first, ...rest] = open;
  if (!first) throw new Error('no services');
  // The contract's own address wins over the customer's saved one, so the order must show this
  // name and the masked number.
  changeContract(contract.code, ({ address }) => void Object.assign(address, { name: '王工', mobile: '13811112222' }));
  const { orderId } = order(contract, [first]).data as { orderId: string };
  // The remaining services are still free, but the check for an unpaid order comes before the
  // check of the lines.
  expect(order(contract, rest).resCode).toBe('RA1824');
  payDeskServices.answerServiceCode({ orderNo: orderId, isPaid: true });
  expect(payStatus(orderId)).toBe(2);
  // One service in this list is already ordered, which refuses the whole list; the rest alone goes
  // through on the next line.
  expect(order(contract, open)).toMatchObject({ success: false, message: '服务已下单或已变更，请返回合同查看' });
  expect(order(contract, rest).data).toBeTruthy();
  const detail = ask('xhOrder.detail', { orderId }).data as ServiceOrderDetail;
  expect(detail).toMatchObject({
    orderState: 7,
    waitPayAmount: 0,
    receiverName: '王工',
    receiverPhone: '138****2222',
    paymentList: [{ payWay: '100' }],
    orderInvoice: { invoiceType: 3, electronTitleName: '林记', electronTaxpayerCode: 'T1' },
  });
});

it('what a customer has refused to pay is cancelled by ordering less, and once a service is taken off its contract', () => {
  const contract = openContract();
  const open = standingOf(contract).services;
  const { orderId } = order(contract, open).data as { orderId: string };
  payDeskServices.answerServiceCode({ orderNo: orderId, isPaid: false });
  // A refused payment does not block the contract as a waiting one does, so a smaller order can
  // follow, and it cancels the first.
  const less = order(contract, open.slice(1)).data as { orderId: string };
  payDeskServices.answerServiceCode({ orderNo: less.orderId, isPaid: false });
  expect([payStatus(orderId), payStatus(less.orderId)]).toEqual([5, 3]);
  // The service changed here is the one that the smaller order left out, and still that order ends
  // as cancelled.
  const contractProductChangeList = [{ productCode: open[0]?.skuId, productTypeCode: 2, quantity: 1 }];
  ask('sch.contract.update.submit', { code: contract.code, operationType: 6, contractProductChangeList });
  expect(payStatus(less.orderId)).toBe(5);
});

it('a customer who declines can pay again; a transfer arrives a little later, and is cancelled with its order', () => {
  // With Date alone faked, the time can be moved by hand while real timers keep running.
  vi.useFakeTimers({ toFake: ['Date'] });
  const contract = openContract();
  const { orderId } = order(contract, standingOf(contract).services).data as { orderId: string };
  payDeskServices.answerServiceCode({ orderNo: orderId, isPaid: false });
  expect(payStatus(orderId)).toBe(3);
  // Asking for a code again takes the order from failed (3) back to pending (0).
  ask('xhOrder.phs.pay', { orderNum: orderId, payCode: '100' });
  expect(payStatus(orderId)).toBe(0);

  const confirm = (tradeNum: unknown) => ask('xhOrder.phs.pay.confirm', { orderNum: orderId, tradeNum }).success;
  const { tradeNum } = ask('xhOrder.phs.pay', { orderNum: orderId, payCode: '101' }).data as { tradeNum: string };
  expect([confirm('of another order'), payStatus(orderId)]).toEqual([false, 0]);
  confirm(tradeNum);
  // A confirmed transfer is still on its way: the contract counts the order as unpaid until the 30
  // seconds below have passed.
  expect([payStatus(orderId), unpaidOf(contract)?.id]).toEqual([1, orderId]);
  vi.advanceTimersByTime(30_000);
  expect(payStatus(orderId)).toBe(2);
  expect(cancelOrder(orderId)).toBe('订单已支付，不能取消');
});

it('orders from before the demo have refunds, and never more than was ordered', () => {
  const refunds = allContracts().flatMap(({ code }) => refundsOfContract(code));
  expect(new Set(refunds.map(({ state }) => state)).size).toBeGreaterThan(5);
  // An order that is not found yields -1, which would fail the check below. A minimum of exactly 0
  // means that no line is refunded beyond what was sold, and that at least one is refunded in
  // full.
  const left = refunds.map(({ orderId, uuid }) => {
    const sold = serviceOrderById(orderId);
    return sold ? unitsLeft(sold, uuid) : -1;
  });
  expect(Math.min(...left)).toBe(0);
});
