/*
 * Runs the contract calls against the demo's own data, together with the cart, quotations and
 * orders that change what is open. The second test is one long story in which each step builds on
 * the state left by the one before, so its steps can't be reordered. The expected numbers and pins
 * depend on that demo data.
 */
import { beforeEach, expect, it } from 'vitest';
import { cartOf, changeCart } from '../cart/data/carts';
import { openStore } from '../core/store';
import type { Answer, Call } from '../core/types';
import { addressesOf } from '../customer/data/customerAddresses';
import { addQuotation, submitQuotation } from '../order/data/orderQuotations';
import { cancelOrder } from '../order/data/orders';
import { contractFunctions } from './contract';
import { fillFromContract } from './data/contractCart';
import {
  allContracts,
  confirmContract,
  contractByCode,
  contractOfBatch,
  isPlaceKnown,
  standingOf,
  unpaidOf,
} from './data/contracts';

beforeEach(() => openStore());

const guide = { pin: 'lin_xia', tenant: 'F0', language: 'zh_CN' } as Call;
const ask = (name: string, params: object, call = guide) =>
  contractFunctions[`app.sch.contract.${name}`]?.(params, call) as Answer & { data: { content: { code: string }[] } };

it('there are contracts in every state, of everybody who looks for them', () => {
  const statuses = allContracts().map((one) => standingOf(one).status);
  // The default sort compares as text, which matches the numeric order as long as all codes have
  // two digits.
  expect([...new Set(statuses)].sort()).toEqual([11, 30, 50, 51, 90]);
  const codes = (queryScene: number, call?: Call) =>
    ask('page', { queryScene, size: 50 }, call).data.content.map(({ code }) => code);
  const [own, store, managed] = [codes(1), codes(3), codes(2, { ...guide, pin: 'zhou_yuan' })];
  expect([own.length, own.every((code) => store.includes(code)), own.every((code) => managed.includes(code))]).toEqual([
    14,
    true,
    true,
  ]);
  expect(store.length).toBeGreaterThan(own.length);
  expect(allContracts().filter(unpaidOf).length).toBeGreaterThan(0);
  const lost = allContracts().find((one) => !isPlaceKnown(one));
  // If no such contract were found, the message would be the one for an unknown contract. The one
  // found must also be confirmed and free of unpaid orders, since `check` looks at these first.
  expect(ask('isAllowOrder', { code: lost?.code, checkScene: 1 }).message).toBe('合同地址已失效，请联系管家更新');
});

it('what is ordered is no longer open, in the contract and in its cart, until the order is cancelled', () => {
  const contract = allContracts().find(
    (one) => one.staffPin === guide.pin && one.userPin === 'su_wan' && standingOf(one).status === 30,
  );
  if (!contract) throw new Error('no contract');
  const { code, userPin, tenant, shopId, staffPin } = contract;
  const owner = { userPin, cartType: '12', externalOrderCode: code };
  // Fills before it reads. The fill leaves the cart alone while it has lines and the open goods
  // are those it was last filled with.
  const inCart = () => {
    fillFromContract(owner, shopId);
    return cartOf(owner)?.lines.map(({ skuId, num }) => [skuId, num]);
  };
  const whole = contract.goods.map(({ skuId, num }) => [skuId, num]);
  expect(inCart()).toEqual(whole);
  // The open goods stay the same, so the next fill keeps this removal. The contract needs at least
  // two lines of goods, as an emptied cart would be filled again.
  changeCart(owner, shopId, (cart) => void cart.lines.pop());
  expect(inCart()).toEqual(whole.slice(0, -1));

  const [first] = contract.goods;
  if (!first) throw new Error('no goods');
  const line = { ...first, uuid: '1', num: 1, kind: 'goods' as const, isPickedUp: false };
  const sums = { total: first.price, toPay: first.price, off: {}, freight: 0, settleType: 12 };
  const sale = { tenant, shopId, staffPin, userPin, externalCode: code, lines: [line], ...sums };
  // A quotation counts as sold even before it is submitted, so one unit is no longer open. That
  // also refills the cart, and the line taken out returns.
  const { code: quotation } = addQuotation(sale);
  const left = [[first.skuId, first.num - 1], ...whole.slice(1)];
  expect(inCart()).toEqual(left);
  // From here the order counts in place of its quotation, so the unit isn't subtracted twice.
  const made = submitQuotation(quotation);
  expect([inCart(), ask('isAllowOrder', { code }).resCode, standingOf(contract).status]).toEqual([left, 'RA1824', 50]);
  cancelOrder('quotation' in made && made.quotation.orderId);
  expect([inCart(), ask('isAllowOrder', { code }).data]).toEqual([whole, true]);

  const take = (quantity: number) => ({
    code,
    operationType: 6,
    contractProductChangeList: [{ productCode: first.skuId, productTypeCode: 1, quantity }],
  });
  // With the order cancelled all units are open again: one more than that is refused, and exactly
  // that many removes the line.
  expect(ask('update.submit', take(first.num + 1)).success).toBe(false);
  expect(ask('update.submit', take(first.num)).data).toBe(true);
  expect(inCart()).toEqual(whole.slice(1));
});

it('a quick sale becomes a contract of which nothing is ordered before its customer agrees', () => {
  const visit = { tenant: 'F0', shopId: 1001, staffPin: 'lin_xia', userPin: 'su_wan' };
  const service = { productCode: 'QS1301', productName: '', mainImage: '', price: 320, category: '', quantity: 2 };
  const services = [service, service];
  const code = contractOfBatch({ ...visit, address: addressesOf('su_wan')[0], quoted: [], services });
  // Two entries of 2 pieces merge by code into one line of 4.
  expect(contractByCode(code)?.services).toMatchObject([{ skuId: 'QS1301', num: 4 }]);
  const allowed = () => ask('isAllowOrder', { code, checkScene: 1 }).data;
  expect([contractByCode(code)?.managerPin, allowed(), confirmContract(code, 'lu_chen')]).toEqual([
    'zhou_yuan',
    undefined,
    '合同不存在',
  ]);
  // The array is built from left to right, so the customer confirms before the second entry asks.
  expect([confirmContract(code, 'su_wan'), allowed()]).toEqual([undefined, true]);
});
