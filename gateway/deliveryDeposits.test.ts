/*
 * Takes one delivery deposit from filing through approval and payment to its sale, and then checks
 * which deposits count as overdue. Both tests start from deposits already on the books and change
 * them, so the store is opened anew before each.
 */
import { beforeEach, expect, it } from 'vitest';
import {
  convertDeposit,
  convertibleWith,
  depositByTrialCode,
  fileDeposit,
  overdueDeposits,
  trialCodeOf,
} from './data/deliveryDeposits';
import { submitQuotation } from './data/orderQuotations';
import type { Order } from './data/orderRecords';
import { allDepositOrders, allOrders, orderById, payOrder } from './data/orders';
import { decideOn } from './functions/approval';
import { openStore } from './store';
import type { Call } from './types';

beforeEach(() => openStore());

it('a deposit is agreed, paid and sold once, and only then stands among the sales', () => {
  const begun = allDepositOrders().find(({ shopId }) => shopId === 1001) as Order;
  // Drops what belongs to the old order, its ids, state and payment; the rest serves as the new
  // quotation and later as the sale.
  const { id: _, rootId, state, payTime, payWay, ...like } = begun;
  const { code } = fileDeposit(like);
  expect(submitQuotation(code)).toHaveProperty('refusal');
  const manager = { pin: 'zhou_yuan', tenant: 'F0', language: 'zh_CN' } as Call;
  expect(decideOn(`1001-${code}`, true, '', manager)).toEqual({});
  const made = submitQuotation(code);
  const id = 'quotation' in made ? made.quotation.orderId : undefined;
  // Submitted but unpaid, the deposit isn't completed yet, so there is nothing to convert.
  expect(convertibleWith(id)).toEqual([]);
  payOrder(id, 1);
  const [deposit] = convertibleWith(id);
  if (!deposit) throw new Error('not paid');
  const trialCode = trialCodeOf(deposit);
  expect([depositByTrialCode(trialCode)?.id, allOrders().some((one) => one.id === id)]).toEqual([id, false]);

  const { orderId } = convertDeposit(deposit, { ...like, settleType: 2, off: { deposit: like.toPay }, toPay: 0 });
  // The code finds nothing once the sale exists, and the sale counts as paid although `toPay` was
  // 0.
  expect([depositByTrialCode(trialCode), orderById(orderId)?.payTime === undefined]).toEqual([undefined, false]);
  expect(allOrders()[0]?.id).toBe(orderId);
});

it('one store has forgotten a deposit, and is free again once that is a sale', () => {
  expect([1001, 1002, 1003].map((shopId) => overdueDeposits(shopId).length)).toEqual([0, 1, 0]);
  const [deposit] = overdueDeposits(1002);
  if (deposit) convertDeposit(deposit, { ...deposit, settleType: 2, toPay: 0 });
  expect(overdueDeposits(1002)).toEqual([]);
});
