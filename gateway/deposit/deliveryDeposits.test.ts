/*
 * Follows deposits on orders through approval, payment, sale and cancelling, and checks what each
 * step does to the lookups. The tests work on the begun demo orders and call the data functions
 * directly, without the gateway.
 */
import { beforeEach, expect, it } from 'vitest';
import { decideOn } from '../approvals/approval';
import { depositsOf } from '../checkout/data/settlePurse';
import { openStore } from '../core/store';
import type { Call } from '../core/types';
import { publicPinOf } from '../customer/data/customers';
import { submitQuotation } from '../order/data/orderQuotations';
import type { Order } from '../order/data/orderRecords';
import { allDepositOrders, allOrders, cancelOrder, orderById, payOrder } from '../order/data/orders';
import { masterRow } from '../order/orderRows';
import {
  convertDeposit,
  convertibleWith,
  depositByTrialCode,
  fileDeposit,
  overdueDeposits,
  saleOf,
  trialCodeOf,
} from './data/deliveryDeposits';

// Needed between the tests: two of them sell the overdue deposit of store 1002, and both expect to
// find it unsold.
beforeEach(() => openStore());

/**
 * Has only the fields that deciding needs here, hence the cast.
 */
const manager = { pin: 'zhou_yuan', tenant: 'F0', language: 'zh_CN' } as Call;

it('a deposit is agreed, paid and sold once, and only then stands among the sales', () => {
  const begun = allDepositOrders().find(({ shopId }) => shopId === 1001) as Order;
  // Takes off what belongs to the begun order alone, so that the new deposit doesn't start out
  // with its number, state or payment.
  const { id: _, rootId, state, payTime, payWay, ...like } = begun;
  const { code } = fileDeposit(like);
  // Before approval the quotation can't be submitted; the same call succeeds after the decision
  // below.
  expect(submitQuotation(code)).toHaveProperty('refusal');
  expect(decideOn(`1001-${code}`, true, '', manager)).toEqual({});
  const made = submitQuotation(code);
  const id = 'quotation' in made ? made.quotation.orderId : undefined;
  // Agreed but unpaid, so there is nothing to convert yet.
  expect(convertibleWith(id)).toEqual([]);
  payOrder(id, 1);
  const [deposit] = convertibleWith(id);
  if (!deposit) throw new Error('not paid');
  const trialCode = trialCodeOf(deposit);
  // Once paid it can be found by its trial code, yet it still isn't listed among the sales.
  expect([depositByTrialCode(trialCode)?.id, allOrders().some((one) => one.id === id)]).toEqual([id, false]);

  // The deposit covers the whole price, so nothing is left to pay and the sale must have its
  // payment time at once.
  const { orderId } = convertDeposit(deposit, { ...like, settleType: 2, off: { deposit: like.toPay }, toPay: 0 });
  expect([depositByTrialCode(trialCode), orderById(orderId)?.payTime === undefined]).toEqual([undefined, false]);
  expect(allOrders()[0]?.id).toBe(orderId);
});

it('a refused deposit gives back what the customer had paid before', () => {
  const [begun] = allDepositOrders().filter(({ shopId }) => shopId === 1001);
  const userPin = 'lu_chen';
  const owned = depositsOf(userPin);
  // Spends 100 of each deposit the customer owns, so that filing visibly changes the purse and the
  // refusal has something to give back.
  const deposits = owned.map(({ depositNum }) => ({ depositNum, amount: 100 }));
  const held = { goods: [], coupons: [], deposits, tradeIns: 0 };
  const { code } = fileDeposit({ ...(begun as Order), userPin, held });
  expect(depositsOf(userPin)).not.toEqual(owned);
  expect(decideOn(`1001-${code}`, false, '低于底价', manager)).toEqual({});
  expect(depositsOf(userPin)).toEqual(owned);
});

it('names a stranger who has paid a deposit by their address, since they share one account', () => {
  // The begun deposit must have an address, since the name is expected to come from there.
  const begun = allDepositOrders().find(({ address }) => address) as Order;
  const { userName, userPhone } = masterRow({ ...begun, userPin: publicPinOf(1001, 'till') });
  expect(userName).toBe(begun.address?.name);
  // The phone number must stay masked, with digits at both ends only.
  expect(userPhone).toMatch(/^\d+\*+\d+$/);
});

it('one store has forgotten a deposit, and is free again once that is a sale', () => {
  // Stores 1001 and 1003 show that an overdue deposit counts just for its own store.
  expect([1001, 1002, 1003].map((shopId) => overdueDeposits(shopId).length)).toEqual([0, 1, 0]);
  const [deposit] = overdueDeposits(1002);
  if (deposit) convertDeposit(deposit, { ...deposit, settleType: 2, toPay: 0 });
  expect(overdueDeposits(1002)).toEqual([]);
});

it('a deposit counts again when its sale was cancelled before the rest was paid', () => {
  const [deposit] = overdueDeposits(1002);
  if (!deposit) throw new Error('none is overdue');
  // The 136 still to be paid matter: with nothing open the sale would count as paid, and this is
  // about cancelling before that.
  const sell = () => convertDeposit(deposit, { ...deposit, settleType: 2, toPay: 136 });
  const { orderId } = sell();
  expect(saleOf(deposit)?.orderId).toBe(orderId);
  // No answer means that the cancelling wasn't refused.
  expect(cancelOrder(orderId)).toBeUndefined();
  expect(depositByTrialCode(trialCodeOf(deposit))?.id).toBe(deposit.id);
  // Selling it a second time shows that the cancelled sale no longer holds the deposit.
  sell();
  expect(depositByTrialCode(trialCodeOf(deposit))).toBeUndefined();
});
