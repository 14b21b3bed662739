/*
 * Checks that the services give data of the same types whether the gateway sends numbers as
 * numbers or as texts. Each case loads its data twice through the services, once after open(false)
 * and once after open(true), and differences names the fields whose type isn't the same. Names
 * that isShown matches are let off, as both forms are allowed there. The store is opened anew
 * before each of the two loads.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { addressesOf } from '#/../gateway/data/customerAddresses';
import { functions } from '#/../gateway/functions/index';
import { openStore } from '#/../gateway/store';
import { freshApp } from '#/../tests/freshApp';
import { cartService } from '#/features/cart/model/cartService';
import * as checkout from '#/features/checkout/model/checkoutService';
import { checkThirdPay } from '#/features/checkout/model/thirdPayService';
import { getCalendar } from '#/features/order/model/orderDeliveryService';
import * as order from '#/features/order/model/orderService';
import { getTakeOutOrderList } from '#/features/order/rapid/rapidService';
import * as product from '#/features/product/detail/productDetailService';
import { queryProductRecommend } from '#/features/product/recommend/recommendService';
import { getProductList } from '#/features/product/search/productSearchService';
import type { ServiceResult } from '#/net/result';

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-02T18:00:00') });
  openStore();
});

/** The demo company's answers, with their numbers as numbers or as texts. */
function open(isText: boolean): void {
  // As the reviver of JSON.parse it sees each value at any depth, so { a: [1] } becomes { a: ['1']
  // }; only numbers are turned.
  const withTexts = (_: string, value: unknown) => (isText && typeof value === 'number' ? String(value) : value);
  const ask = (functionId: string) => async (params: object) => {
    const answer = await functions[functionId]?.(params, {
      functionId,
      pin: 'lin_xia',
      tenant: 'F0',
      language: 'zh_CN',
    });
    return JSON.parse(JSON.stringify(answer), withTexts);
  };
  freshApp({ answers: new Proxy({}, { get: (_, functionId) => ask(String(functionId)) }) });
}

const customers = ['lu_chen', 'su_wan', 'cen_yang'];
function settleRequest(userPin: string) {
  const [addressVO] = addressesOf(userPin);
  return { userPin, settleType: 0, shopId: 1001, addressId: addressVO?.addressId, addressVO };
}
const orders = { pageNum: 1, pageSize: 50, queryScene: 1, superOrderTypeScene: 1, orderStateList: [], shopId: 1001 };
const quotations = { shopId: 1001, orderState: [-1, 0, 1, 2, 3, 4, 5], pageDTO: { pageNum: 1, pageSize: 50 } };

/** The data of all answers, one after the other. */
async function each<K>(keys: readonly K[], call: (key: K) => Promise<ServiceResult>): Promise<unknown[]> {
  const found: unknown[] = [];
  // One call ends before the next begins, so both loads make their calls in the same order on the
  // store.
  for (const key of keys) found.push((await call(key)).data);
  return found;
}
const rowsOf = async () => (await order.getMasterOrderList(orders)).data?.orderList ?? [];
/**
 * The lists of the answer are joined into one; null items and those without skuId drop out through
 * the empty list.
 */
const skuIds = async () =>
  Object.values((await getProductList({ pageNum: 1, pageSize: 30, shopId: 1001 })).data ?? {})
    .flat()
    .flatMap((item) => (item as { skuId?: string } | null)?.skuId ?? []);

/** Amounts, days, ids and the like: whoever counts with them takes both. */
const isShown =
  /(price|amount|discount|fee|money|freight|threshold|proportion|quota|charge|subsidy|limit|title|date|dateMap|time|id|orderNum)$/i;

test.each<[string, () => Promise<unknown>]>([
  ['a cart', () => each(customers, (userPin) => cartService.getCartInfo({ cartType: 0, userPin }))],
  ['a settlement', () => each(customers, (userPin) => checkout.getOrderCheck(settleRequest(userPin)))],
  [
    'offers',
    () =>
      each(customers, async (userPin) => {
        // Its result isn't used: the case compares what checkThirdPay gives after a settlement was
        // asked for the same customer.
        await checkout.getOrderCheck(settleRequest(userPin));
        return checkThirdPay(settleRequest(userPin));
      }),
  ],
  ['orders', rowsOf],
  [
    'details',
    async () => each(await rowsOf(), ({ orderId }) => order.getMasterOrderDetail({ orderId, queryScene: 1 })),
  ],
  ['days', async () => each(await rowsOf(), ({ orderId }) => getCalendar({ orderId, addressDetail: {} }))],
  [
    'quotations',
    async () => {
      const rows = (await order.getProvisionalOrderList(quotations)).data?.provisionalOrderList ?? [];
      return [rows, await each(rows, ({ orderCode }) => order.getProvisionalOrderDetail({ orderCode }))];
    },
  ],
  ['rapid orders', () => getTakeOutOrderList({ page: 1, size: 20 })],
  ['products', () => getProductList({ pageNum: 1, pageSize: 30, shopId: 1001 })],
  ['a product', async () => each(await skuIds(), (skuId) => product.getProductDetail({ skuId, shopId: 1001 }))],
  ['promotions', async () => each(await skuIds(), (skuId) => product.getProessionMessage({ skuId, shopId: 1001 }))],
  ['recommendations', () => queryProductRecommend({ queryScene: 2 })],
])('%s reads the same when its numbers come as texts', async (_, load) => {
  open(false);
  const expected = await load();
  // open(true) only swaps the answers; the store is opened again so that the second load doesn't
  // start from what the first one left.
  openStore();
  open(true);
  const found = differences(await load(), expected).filter((name) => !isShown.test(name));
  expect(found).toEqual([]);
});

/**
 * Compares types, not values: { count: '2' } against { count: 2 } gives ['count'], while 2 against
 * 3 gives nothing. A name made of digits is a place in a list and gives way to the list's own
 * name; the same field in many rows is named once.
 */
function differences(one: unknown, other: unknown, key = ''): string[] {
  if (typeof one === 'object' && one && typeof other === 'object' && other) {
    const all = Object.entries(one).flatMap(([name, value]) =>
      differences(value, (other as Record<string, unknown>)[name], /^\d+$/.test(name) ? key : name),
    );
    return [...new Set(all)];
  }
  return typeof one === typeof other ? [] : [key];
}
