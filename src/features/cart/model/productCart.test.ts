/*
 * Drives the product cart's actions through a freshly built app whose services are answered from a
 * table keyed by function id. `serve` builds that app, puts customer "c" in place and hands back
 * `dispatch` with readers for the requests sent and the cart's state. An answer may be a fixed
 * body, a function of the request, a throw for a lost connection, or a promise that the test
 * settles when it chooses, so that late and crossing answers can be staged. The checks look at
 * state, requests, callbacks and the toast texts, which collect in one shared array that is
 * emptied after each test.
 */
import { afterEach, beforeEach, expect, it, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { KivLoading } from '#/components/dialog/KivLoading';
import { KivToast } from '#/components/dialog/KivToast';
import type { CommonState } from '#/features/session/commonState';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import type { CartAddition, CartInfo, CartLine } from '../cartRecords';

/**
 * The sku id is the product id with a 1 in front, so `lineOf('1')` has id '1' and skuId '11'.
 * `more` is spread last and may replace `num`.
 */
const lineOf = (id: string, more: object = {}): CartLine => ({
  productType: 1,
  product: { id, skuId: `1${id}`, num: 1, ...more },
});
const cartOf = (...productInfos: CartLine[]): Partial<CartInfo> => ({ id: '9', productInfos });
const numsOf = (lines: readonly CartLine[]) => lines.map(({ product }) => product?.num);

const toasts: string[] = [];
beforeEach(() => {
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});
afterEach(() => {
  toasts.length = 0;
  // Undone here so that it also happens when the test with fake timers fails midway. Left on, the
  // plain `setTimeout` wait in a later test would not end.
  vi.useRealTimers();
});

/** A guide who serves customer "c". */
function serve(answers: Fresh['answers'], sale: Partial<CommonState> = {}) {
  const app = freshApp({ answers });
  // `sale` comes last, so a test can replace the business type or the customer.
  const payload = { userInfo: { pin: 'guide' }, currentCpin: 'c', businessType: 'normal', ...sale };
  app.dispatch({ type: 'Common/updateState', payload });
  // Takes the name without its `app.cart.` prefix and gives the params of those calls in the order
  // they were sent. Calls to other services, such as `app.production`, have to be read from
  // `calls`.
  const asked = (functionId: string) =>
    app.calls.filter((call) => call.functionId === `app.cart.${functionId}`).map(({ params }) => params);
  // A function, so that each check reads the state of that moment instead of a snapshot taken
  // before the dispatches.
  return { ...app, asked, cart: () => app.getState().ProductCart };
}
const params = { cartType: 0, userPin: 'c' };
const addition: CartAddition = { ...params, skuItem: { baseSkuItem: { skuId: '1', itemType: 1, num: 1 } } };

/**
 * Both codes are present in each of these sales, so the sales scene has to decide which is sent,
 * not the mere presence of a code.
 */
const codes = { smartOpportunityInfo: { externalOrderCode: 'O1' }, smartContractInfo: { externalOrderCode: 'C1' } };

// The requests are dispatched with cart type 0, so any other number has to come from the sale. A
// contract sale, for example, adds to '12' without a code, loads '12' with C1 and counts '12'; a
// shopkeeper's uses 10 instead. Strings and numbers are told apart by `toEqual`.
test.each<
  [string, Partial<CommonState>, boolean, [number | string, string?], [number | string, string?], number | string]
>([
  // sale, shopkeeper; cart and order code of an addition, of a load, cart of the count
  ['normal', {}, false, [0], [0], 0],
  ['clearance', {}, false, [0], [0], 0],
  ['publicSales', {}, false, [0], [0], 3],
  ['normal-sellOnCredit', {}, false, [0], [0], 5],
  ['publicSales-sellOnCredit', {}, false, [0], [0], 6],
  ['normal', { salesScene: 'opportunitySales', ...codes }, false, ['11', 'O1'], ['11'], '11'],
  ['normal', { salesScene: 'contractSales', ...codes }, false, ['12'], ['12', 'C1'], '12'],
  ['normal', { salesScene: 'quickSales', ...codes }, false, ['13'], ['13'], '13'],
  ['normal', { salesScene: 'contractSales', ...codes }, true, [10], [10, 'C1'], 10],
])('the cart of a sale of type "%s" with %j, shopkeeper %s', async (businessType, sale, isShopKeeper, ...expected) => {
  const { dispatch, asked } = serve(
    { 'app.cart.getAddCartItem': {}, 'app.cart.getCartInfo': { data: cartOf() }, 'app.cart.getQueryCartNum': {} },
    { businessType, ...sale },
  );
  // The shopkeeper flag lives on the global object and not in the store, so the payload of `serve`
  // can't carry it.
  Global.identityInfo.isShopKeeper = isShopKeeper;
  await dispatch({ type: 'ProductCart/addCart', params: addition });
  await dispatch({ type: 'ProductCart/getCartInfo', params });
  const sent = ['getAddCartItem', 'getCartInfo'].map((operation) => {
    // The default lets an operation that was not sent show up as a failed comparison with
    // `[undefined]` instead of a thrown error.
    const [{ cartType, externalOrderCode } = {}] = asked(operation);
    // The code is left out when there is none, because `[0, undefined]` would not equal `[0]`.
    return externalOrderCode ? [cartType, externalOrderCode] : [cartType];
  });
  // A count can go out before the addition as well as after it, so the last one is compared.
  expect([...sent, asked('getQueryCartNum').at(-1)?.cartType]).toEqual(expected);
});

it('an addition for the education discount counts its own cart', async () => {
  const { dispatch, asked, cart } = serve({
    'app.cart.getPlanceCartItem': {},
    'app.cart.getQueryCartNum': { data: { quantity: 3, cartId: '44' } },
  });
  const callBack = vi.fn();
  await dispatch({ type: 'ProductCart/addCartOrder', params: { ...addition, cartType: 4 }, callBack });
  // The count that follows an addition may still be under way when the dispatch ends, hence the
  // polling.
  await vi.waitFor(() => expect(cart()).toMatchObject({ queryCartNum: 3, queryCartId: '44' }));
  // `[[]]` stands for one call without arguments. The empty list at the end says that this way of
  // adding shows no success text, unlike `addCart`.
  expect([asked('getQueryCartNum').at(-1), callBack.mock.calls, toasts]).toEqual([
    { userPin: 'c', cartType: 4 },
    [[]],
    [],
  ]);
});

// 9001 comes as a string and as a number and has to give the same text, so the type of a code must
// not matter. A refusal with code '1' shows the service's own message.
test.each([
  [{ code: '9001' }, '加入购物车失败，请重试'],
  [{ code: 9001 }, '加入购物车失败，请重试'],
  [{ code: '2010242' }, '加入购物车失败，请重试'],
  [{ code: 9002 }, '服务品已失效，请重新选择'],
  [{ code: '2010243' }, '服务品已失效，请重新选择'],
  [{ code: '1', message: '仅剩 1 件' }, '仅剩 1 件'],
])('goods that are refused with %j', async (refusal, text) => {
  const { dispatch } = serve({ 'app.cart.getAddCartItem': { success: false, ...refusal } });
  const [callBack, finishCallback] = [vi.fn(), vi.fn()];
  await dispatch({ type: 'ProductCart/addCart', params: addition, callBack, finishCallback });
  expect(toasts).toEqual([text]);
  // `callBack` is for success alone, while `finishCallback` has to run after a refusal too.
  expect([callBack.mock.calls.length, finishCallback.mock.calls.length]).toEqual([0, 1]);
});

/**
 * Used as an answer, it throws in place of giving a body. Handlers that change their data before
 * calling it play a service that did the work while its answer got lost.
 */
const down = () => {
  throw new Error('no connection');
};

test('goods whose answer got lost are in the cart once, however often they are added', async () => {
  let quantity = 2;
  let isLineUp = true;
  const { dispatch, asked, cart } = serve({
    'app.cart.getAddCartItem'() {
      quantity += 1;
      // With the line down, the count that could prove the arrival fails as well, so the outcome
      // stays open after the first attempt.
      isLineUp = false;
      return down();
    },
    'app.cart.getQueryCartNum': () => (isLineUp ? { data: { quantity, cartId: '9' } } : down()),
  });
  // This count of 2 is what later counts are measured against. Without it, as the next test shows,
  // a higher number would prove nothing.
  await dispatch({ type: 'ProductCart/getQueryCartNum' });
  const callBack = vi.fn();
  const add = () => dispatch({ type: 'ProductCart/addCart', params: addition, callBack });
  // The service now holds 3, but neither the addition nor the count gets an answer. So the failure
  // is told, the shown count stays at 2 and no callback runs.
  await add();
  expect([toasts.pop(), cart().queryCartNum, callBack.mock.calls.length]).toEqual([t('networkError'), 2, 0]);
  isLineUp = true;
  // Now the count says 3 where 2 were known, so the goods are taken as arrived: success is told
  // and no second request goes out, which would have put them in twice.
  await add();
  expect([toasts.pop(), asked('getAddCartItem').length, callBack.mock.calls.length]).toEqual([
    t('addToCartSuccess'),
    1,
    1,
  ]);
  await vi.waitFor(() => expect(cart().queryCartNum).toBe(3));
});

// A count can fail by a lost connection or by a refusal; neither gives a number to compare with.
test.each([down, { success: false, code: 'busy' }])(
  'an older piece in a cart that nobody could count is no proof of new goods',
  async (uncounted) => {
    let isCounted = false;
    const { dispatch, asked } = serve({
      'app.cart.getPlanceCartItem': down,
      'app.cart.getQueryCartNum': () =>
        isCounted ? { data: { quantity: 1, cartId: '9' } } : typeof uncounted === 'function' ? uncounted() : uncounted,
    });
    const callBack = vi.fn();
    const buy = () => dispatch({ type: 'ProductCart/addCartOrder', params: addition, callBack });
    await dispatch({ type: 'ProductCart/getQueryCartNum' });
    await buy();
    // From here on the cart reports one piece, but it may have been there before the first
    // attempt. Each of the three purchases therefore sends its own request, and none is called a
    // success.
    isCounted = true;
    await buy();
    await buy();
    expect([asked('getPlanceCartItem').length, callBack.mock.calls.length]).toEqual([3, 0]);
  },
);

test("goods that arrive when somebody else is served aren't told of", async () => {
  // A placeholder until the request goes out and puts the resolver of its promise here.
  let arrive = (_: object) => {};
  const { dispatch, asked } = serve({
    'app.cart.getAddCartItem': () => new Promise<object>((done) => (arrive = done)),
    'app.cart.getQueryCartNum': { data: { quantity: 0, cartId: null } },
  });
  const adding = dispatch({ type: 'ProductCart/addCart', params: addition });
  // The request has to be out before the customer changes. Earlier, `arrive` would still be the
  // placeholder and `adding` would not end.
  await vi.waitFor(() => expect(asked('getAddCartItem').length).toBe(1));
  dispatch({ type: 'Common/updateState', payload: { serving: {}, currentCpin: 'd' } });
  arrive({});
  await adding;
  expect(toasts).toEqual([]);
});

test('a late count still tells that goods have arrived', async () => {
  vi.useFakeTimers();
  let quantity = 0;
  const { dispatch, asked } = serve({
    'app.cart.getAddCartItem'() {
      quantity = 1;
      return down();
    },
    'app.cart.getQueryCartNum': () => {
      // The quantity is read when the count is asked for, not when it arrives 3.5 seconds later,
      // so a count sent before the addition still says 0.
      const data = { quantity, cartId: '9' };
      return new Promise((done) => setTimeout(done, 3500, { data }));
    },
  });
  const adding = dispatch({ type: 'ProductCart/addCart', params: addition });
  // A count before the addition and one after it take 7 seconds together, so 15 leave room for
  // both. The async form also lets promises settle between the timers.
  await vi.advanceTimersByTimeAsync(15_000);
  await adding;
  expect([asked('getAddCartItem').length, toasts]).toEqual([1, [t('addToCartSuccess')]]);
});

test('goods that still wait for the count of the cart never reach the next stranger', async () => {
  let count = () => {};
  const { dispatch, asked } = serve({
    'app.cart.getAddCartItem': {},
    'app.cart.getQueryCartNum': () =>
      new Promise((done) => {
        count = () => done({ data: { quantity: 0, cartId: null } });
      }),
  });
  const adding = dispatch({ type: 'ProductCart/addCart', params: addition });
  // Holds the addition at the point where it waits for the first count and the goods have not been
  // sent.
  await vi.waitFor(() => expect(asked('getQueryCartNum').length).toBe(1));
  expect(KivLoading.isLoading()).toBe(true);
  // Only `serving` is replaced and the customer's pin stays 'c', so a comparison of pins would
  // miss that somebody else is served now.
  dispatch({ type: 'Common/updateState', payload: { serving: {} } });
  count();
  await adding;
  expect([asked('getAddCartItem'), toasts, KivLoading.isLoading()]).toEqual([[], [], false]);
});

test("a merchant's product or cart asks for the goods by merchant, on phones of the tenant that sells them", async () => {
  const { dispatch, asked } = serve({ 'app.cart.getAddCartItem': {}, 'app.cart.getQueryCartNum': {} });
  const merchants = { ...addition, cartConditions: ['resultShop'] };
  const shopProductInfos = [{ shopId: 7, productInfos: [lineOf('1')] }];
  for (const [tenant, goods, cartInfos] of [
    ['F0', addition, { shopProductInfos }],
    ['T3', addition, {}],
    ['T3', addition, { shopProductInfos }],
    ['T3', merchants, {}],
  ] as const) {
    // All four rounds share one app. The second has an empty cart on the same tenant as the third,
    // so merchant groups left over from the first would show in its request.
    Global.identityInfo.currTenant = tenant;
    await dispatch({ type: 'ProductCart/SortCartInfos', cartInfos });
    await dispatch({ type: 'ProductCart/addCart', params: goods });
  }
  const conditions = asked('getAddCartItem').map(({ cartConditions }) => cartConditions);
  expect(conditions).toEqual([undefined, undefined, ['resultShop'], ['resultShop']]);
});

it('loads the cart with its address, and what the checkout could not sell', async () => {
  const address = { addressId: '5', fullAddress: '江畔街道' };
  const { dispatch, getState, cart } = serve({
    'app.cart.getCartInfo': { data: { ...cartOf(lineOf('1'), lineOf('2')), addressId: '5' } },
    'app.cart.address.queryAddress': { data: { addressList: [address] } },
  });
  // '11' is the sku of line '1'. The load has to mark that line as unusable and put it behind line
  // '2', though the cart lists it first.
  dispatch({ type: 'ProductCart/setServiceProductData', serviceProductData: [{ skuId: '11', type: 0 }] });
  expect(await dispatch({ type: 'ProductCart/getCartInfo', params })).toMatchObject({ id: '9' });
  // The cart's answer holds just the address id; the full record comes from the address service.
  // The list from the checkout is used up by the load and set back to null.
  expect(cart()).toMatchObject({ checkAddress: address, serviceProductData: null });
  expect(getState().address.useAddress).toEqual(address);
  expect(cart().unusableSortProductList.map(({ product, isUnusable }) => [product?.id, isUnusable])).toEqual([
    ['2', undefined],
    ['1', true],
  ]);
});

test.each([
  ['80000101', []],
  [80000102, []],
  ['2010240', []],
  ['1', ['操作失败，请重试']],
])('a cart that fails with code %s', async (code, texts) => {
  const { dispatch } = serve({ 'app.cart.getCartInfo': { success: false, code, message: '' } });
  expect(await dispatch({ type: 'ProductCart/getCartInfo', params })).toBe(false);
  expect(toasts.map((text) => text && texts[0])).toEqual(texts);
});

/** Answers that wait until they are called for. */
function held() {
  // Resolvers are kept in the order of the requests, so `waiting[1]` answers the second one and a
  // test can settle them in any order.
  const waiting: Array<(body: object) => void> = [];
  return { waiting, answer: () => new Promise<object>((done) => waiting.push(done)) };
}

test('what comes late for the last customer is nothing to the next one', async () => {
  const [carts, counts, addresses] = [held(), held(), held()];
  const { dispatch, getState, cart } = serve({
    'app.cart.getCartInfo': carts.answer,
    'app.cart.getQueryCartNum': counts.answer,
    'app.cart.address.queryAddress': addresses.answer,
  });
  const load = dispatch({ type: 'ProductCart/getCartInfo', params });
  const count = dispatch({ type: 'ProductCart/getQueryCartNum' });
  await vi.waitFor(() => expect([carts.waiting.length, counts.waiting.length]).toEqual([1, 1]));
  carts.waiting[0]?.({ data: { ...cartOf(lineOf('1')), addressId: '5' } });
  // The address is asked for after the cart has come, so this wait proves that the first load got
  // its cart while "c" was still served.
  await vi.waitFor(() => expect(addresses.waiting.length).toBe(1));
  const again = dispatch({ type: 'ProductCart/getCartInfo', params });
  await vi.waitFor(() => expect(carts.waiting.length).toBe(2));

  // Three answers for "c" are still open at this point: the first count, the second load and the
  // address. Each arrives after the change of customer and must leave no trace.
  dispatch({ type: 'ProductCart/initProductCart' });
  dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'next' });
  const next = dispatch({ type: 'ProductCart/getQueryCartNum' });
  await vi.waitFor(() => expect(counts.waiting.length).toBe(2));
  // The newer count is answered first, so the older one that follows would turn 4 back into 1 if
  // the last arrival won.
  counts.waiting[1]?.({ data: { quantity: 4, cartId: 'next' } });
  await next;
  counts.waiting[0]?.({ data: { quantity: 1, cartId: 'last' } });
  // For a customer who is still served, this refusal would be shown as a toast; here the list of
  // toasts has to stay empty.
  carts.waiting[1]?.({ success: false, message: '库存不足' });
  addresses.waiting[0]?.({ data: { addressList: [{ addressId: '5' }] } });
  // The first load still resolves with its cart, as that came in time; the second gives false.
  expect([(await load) && 'cart', await again]).toEqual(['cart', false]);
  await count;
  expect(cart()).toMatchObject({
    queryCartNum: 4,
    queryCartId: 'next',
    unusableSortProductList: [],
    merchantProductGroups: [],
    checkAddress: null,
  });
  expect([getState().address.useAddress, toasts]).toEqual([{}, []]);
});

test('a cart that was loaded for one customer never shows for the next, even when theirs fails', async () => {
  const { dispatch, cart } = serve({
    'app.cart.getCartInfo': ({ userPin }: { userPin: string }) =>
      userPin === 'c' ? { data: cartOf(lineOf('1')) } : { success: false },
  });
  // No page closes this one: its goods go to the checkout at once.
  await dispatch({ type: 'ProductCart/getCartInfo', params: { cartType: 4, userPin: 'c' } });
  dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'next' });
  const load = dispatch({ type: 'ProductCart/getCartInfo', params: { cartType: 0, userPin: 'next' } });
  // Checked before the new answer can arrive: the old lines have to go as soon as the next
  // customer's load is dispatched, and the failure afterwards must not bring them back.
  expect(cart().unusableSortProductList).toEqual([]);
  expect(await load).toBe(false);
  expect(cart()).toMatchObject({ cartInfos: {}, unusableSortProductList: [] });
});

test('the count of the last customer goes when the next one is counted', async () => {
  const counts = held();
  const { dispatch, cart } = serve({ 'app.cart.getQueryCartNum': counts.answer });
  // The second customer's 0 makes sure that an empty count is taken as an answer as well.
  for (const [pin, quantity] of [
    ['c', 2],
    ['next', 0],
  ] as const) {
    dispatch({ type: 'Common/setCurrentCpin', currentCpin: pin });
    const count = dispatch({ type: 'ProductCart/getQueryCartNum' });
    // Read right after the dispatch. In the second round the state held 2 and 'c' until then, so
    // this is where the reset shows.
    expect([cart().queryCartNum, cart().queryCartId]).toEqual([0, null]);
    await vi.waitFor(() => expect(counts.waiting.length).toBe(1));
    // `pop` empties the list, so the wait for a length of 1 works again in the next round.
    counts.waiting.pop()?.({ data: { quantity, cartId: pin } });
    await count;
    expect(cart()).toMatchObject({ queryCartNum: quantity, queryCartId: pin });
  }
});

test('an older answer does not undo a newer one', async () => {
  const carts = held();
  const { dispatch, cart } = serve({
    'app.cart.getCartInfo': carts.answer,
    'app.cart.checkProduct': { data: cartOf(lineOf('1', { checkType: 1 })) },
  });
  const load = dispatch({ type: 'ProductCart/getCartInfo', params });
  await vi.waitFor(() => expect(carts.waiting.length).toBe(1));
  const tick = { ...params, checkType: 1, productIdList: ['1'], suitIdList: [] } as const;
  expect(await dispatch({ type: 'ProductCart/checkProduct', params: tick })).toMatchObject({ success: true });
  // This load was sent before the tick but answers after it, with the line still unticked. Taking
  // it would undo what the user just did.
  carts.waiting[0]?.({ data: cartOf(lineOf('1', { checkType: 0 })) });
  await load;
  expect(cart().unusableSortProductList[0]?.product?.checkType).toBe(1);
});

/**
 * The line is found by its product id: '1' changes `lineOf('1')`, whose own sku is '11'.
 */
const change = (skuId: string, num: number) =>
  ({ type: 'ProductCart/changeSkuNum', params: { ...params, skuId, num, productType: 1 } }) as const;

test('a burst of presses on plus shows at once, sends one request and ends at the last number', async () => {
  // What the service holds, apart from what the page shows. The handler below writes to it and
  // answers with the whole cart.
  const nums: Partial<Record<string, number>> = { 1: 1, 2: 1 };
  const now = () => cartOf(...['1', '2'].map((id) => lineOf(id, { num: nums[id] })));
  const { dispatch, cart, asked } = serve({
    'app.cart.getCartInfo': () => ({ data: now() }),
    'app.cart.changeSkuNum'({ skuId, num }: { skuId: string; num: number }) {
      nums[skuId] = num;
      return { data: now() };
    },
  });
  await dispatch({ type: 'ProductCart/getCartInfo', params });
  const untouched = cart().unusableSortProductList[1];
  for (const expected of [2, 3, 4, 5]) {
    const [num = 0] = numsOf(cart().unusableSortProductList);
    // Not awaited, as a user doesn't wait between presses. Each press adds to the number on show,
    // so 1 becomes 2, 3, 4 and 5 before any request has gone out.
    void dispatch(change('1', Number(num) + 1));
    expect(numsOf(cart().unusableSortProductList)).toEqual([expected, 1]);
  }
  expect([asked('changeSkuNum'), cart().unusableSortProductList[1]]).toEqual([[], untouched]);
  // The first answer comes while the other line is being changed.
  const first = dispatch(change('1', 5));
  const second = dispatch(change('2', 7));
  await first;
  // The answer to the first change still gives 1 for line '2', because the service had not been
  // told of the 7. The wanted number has to stay on show over it.
  expect(numsOf(cart().unusableSortProductList)).toEqual([5, 7]);
  await second;
  await dispatch({ type: 'ProductCart/getCartInfo', params });
  expect(asked('changeSkuNum').map(({ skuId, num }) => [skuId, num])).toEqual([
    ['1', 5],
    ['2', 7],
  ]);
  // `wantedNum` has to be null once everything is answered; otherwise a number from the page would
  // go on covering the one in the cart.
  expect([numsOf(cart().unusableSortProductList), cart().wantedNum]).toEqual([[5, 7], null]);
});

test('a quantity that is refused goes back to what the cart holds', async () => {
  const { dispatch, cart } = serve({
    'app.cart.getCartInfo': { data: cartOf(lineOf('1', { num: 2 })) },
    'app.cart.changeSkuNum': { success: false, message: '仅剩 2 件' },
  });
  await dispatch({ type: 'ProductCart/getCartInfo', params });
  const stored = cart().cartInfos;
  const changed = dispatch(change('1', 3));
  expect(numsOf(cart().unusableSortProductList)).toEqual([3]);
  // Waits for the change that is still pending. Parking a cart does the same first, so that it
  // parks the quantities the user sees.
  await dispatch({ type: 'ProductCart/finishChanges' });
  expect(await changed).toBeUndefined();
  expect([numsOf(cart().unusableSortProductList), cart().cartInfos, toasts]).toEqual([[2], stored, ['仅剩 2 件']]);
});

test.each([
  [{ data: cartOf(lineOf('1', { deliveryType: 1 })) }, 1, false],
  [{ success: false, message: '该地区暂不配送' }, 0, true],
])('what needs the cart waits for a delivery that is answered with %j', async (answer, deliveryType, isUnclear) => {
  const deliveries = held();
  const { dispatch, cart, asked } = serve({
    'app.cart.getCartInfo': { data: cartOf(lineOf('1', { deliveryType: 0 })) },
    'app.cart.changeSkuDelivery': deliveries.answer,
    'app.cart.checkAllProduct': {},
  });
  await dispatch({ type: 'ProductCart/getCartInfo', params });
  const skuDeliveryList = { skuId: '11', deliveryType: 1 };
  void dispatch({ type: 'ProductCart/changeSkuDelivery', params: { ...params, skuDeliveryList } });
  // The state is read in the `then`, at the moment the changes are finished, before the answer to
  // the tick can alter it.
  const finished = dispatch({ type: 'ProductCart/finishChanges' }).then(() => {
    const [line] = cart().unusableSortProductList;
    return [line?.product?.deliveryType, cart().isUnclear];
  });
  const ticking = dispatch({ type: 'ProductCart/checkAllProduct', params: { ...params, checkType: 1 } });
  await vi.waitFor(() => expect(deliveries.waiting.length).toBe(1));
  // The tick was dispatched but is held back while the delivery is open. It goes out afterwards in
  // both cases, so a refused delivery must not block it.
  expect(asked('checkAllProduct')).toEqual([]);
  deliveries.waiting[0]?.(answer);
  expect(await finished).toEqual([deliveryType, isUnclear]);
  await ticking;
  expect(asked('checkAllProduct').length).toBe(1);
});

test.each([
  [1, []],
  [0, [t('networkError')]],
])('a delivery whose answer got lost is called failed only where the cart has not changed: %i', async (now, said) => {
  let deliveryType = 0;
  const { dispatch, asked } = serve({
    'app.cart.getCartInfo': () => ({ data: cartOf(lineOf('1', { deliveryType })) }),
    'app.cart.changeSkuDelivery'() {
      // The service stores the value and then loses the answer. With 1 the reloaded cart differs
      // from the one on show, so nothing is said; with 0 it is the same and the failure is told.
      deliveryType = now;
      return down();
    },
  });
  await dispatch({ type: 'ProductCart/getCartInfo', params });
  const skuDeliveryList = { skuId: '11', deliveryType: 1 };
  await dispatch({ type: 'ProductCart/changeSkuDelivery', params: { ...params, skuDeliveryList } });
  await vi.waitFor(() => expect(asked('getCartInfo').length).toBe(2));
  // One case expects no toast, which polling can't show. The pause gives a late one time to appear
  // after the second load.
  await new Promise((done) => setTimeout(done, 50));
  expect(toasts).toEqual(said);
});

const ids = { productIdList: ['1'], suitIdList: [] };
const swap = { skuId: '12', itemType: 1, num: 1 };

// Each name serves both as the action and as the service's function id, so one body covers every
// row.
test.each([
  ['checkProduct', { checkType: 0, ...ids }],
  ['checkAllProduct', { checkType: 0 }],
  ['changeSkuNum', { skuId: '1', num: 3, productType: 1 }],
  ['changeCartSku', { oldSkuId: '1', skuItem: { baseSkuItem: swap } }],
  ['changePromotion', { promotionId: 3, cartChangePromotionProductRequestData: [{ id: '1' }] }],
  ['addGift', { promotionId: 3, baseSkuItem: [swap] }],
  ['deleteCart', { cartDeleteRequestData: { ...ids, serveIdList: [], promotionRequestData: [] } }],
  ['changeAddress', { addressId: '5', locationId: '1-2-3-0' }],
] as const)(
  '%s without an answer: the cart shows as it is, and nothing is called failed that was done',
  async (name, more) => {
    let num = 1;
    // `isDone` says whether the service carries out the change before its answer gets lost, and
    // `isLineUp` whether the cart can be loaded to find out.
    let isDone = true;
    let isLineUp = true;
    const { dispatch, cart } = serve({
      'app.cart.getCartInfo': () => (isLineUp ? { data: cartOf(lineOf('1', { num })) } : down()),
      [`app.cart.${name}`]() {
        if (isDone) num += 1;
        return down();
      },
      'app.cart.getQueryCartNum': {},
    });
    await dispatch({ type: 'ProductCart/getCartInfo', params });
    const change = () => dispatch({ type: `ProductCart/${name}`, params: { ...params, ...more } } as never);
    const seen = () => [toasts.pop(), numsOf(cart().unusableSortProductList), cart().isUnclear];
    // The service goes from 1 to 2 and the answer is lost. The cart that is loaded next differs
    // from the shown one, which counts as success, so there is no toast.
    await change();
    expect(seen()).toEqual([undefined, [2], false]);
    isDone = false;
    // Nothing is changed this time, so the loaded cart equals the shown one and the lost answer is
    // told as a failure.
    await change();
    expect(seen()).toEqual([t('requestError'), [2], false]);
    isLineUp = false;
    // Now the cart can't be loaded either. The lines stay as they were, but the cart is marked
    // unclear until a later load succeeds.
    await change();
    expect(seen()).toEqual([t('networkError'), [2], true]);
    isLineUp = true;
    await dispatch({ type: 'ProductCart/getCartInfo', params });
    expect(cart().isUnclear).toBe(false);
  },
);

test('an address that is refused brings the cart back as it is', async () => {
  const { dispatch, asked } = serve({
    'app.cart.changeAddress': { success: false, message: '该地区暂不配送' },
    'app.cart.getCartInfo': { data: cartOf() },
  });
  const request = { ...params, addressId: '5', locationId: '1-2-3-0' };
  await dispatch({ type: 'ProductCart/changeAddress', params: request });
  // The refused change is followed by exactly one load, which carries the same address fields as
  // the change did.
  await vi.waitFor(() => expect(asked('getCartInfo')).toEqual([request]));
  expect(toasts).toEqual(['该地区暂不配送']);
});

test('services that the checkout has found to be gone are marked in the cart of its new address', async () => {
  const { dispatch, cart } = serve({ 'app.cart.changeAddress': { data: cartOf(lineOf('1')) } });
  const gone = [{ skuId: '5', type: 5 }];
  dispatch({ type: 'ProductCart/setServiceProductData', serviceProductData: gone });
  await dispatch({ type: 'ProductCart/changeAddress', params: { ...params, locationId: '1-2-3-4' } });
  // The list moves from `serviceProductData` into the cart's own data, and the null keeps it from
  // being applied to a later cart again.
  expect(cart()).toMatchObject({ cartInfos: { unusableProducts: gone }, serviceProductData: null });
});

test('a promotion reports its line as it is now, also one within a promotion group', async () => {
  const group = { productType: 3, manSuit: { productInfoVOList: [lineOf('1'), lineOf('2', { price: 90 })] } };
  const { dispatch } = serve({ 'app.cart.changePromotion': { data: cartOf(group, lineOf('3')) } });
  const found: unknown[] = [];
  // '2' sits inside the promotion group and '3' stands alone, so both are reported with their new
  // data. '4' is not in the cart, and the callback is not called for it.
  for (const id of ['2', '3', '4']) {
    const request = { ...params, promotionId: null, cartChangePromotionProductRequestData: [{ id }] };
    const callBackRefreshProduct = (line: object) => found.push(line);
    await dispatch({ type: 'ProductCart/changePromotion', params: request, callBackRefreshProduct });
  }
  expect(found).toEqual([lineOf('2', { price: 90 }).product, lineOf('3').product]);
});

// `showTip` silences just the success text: the refusal in the last row is shown although it is
// false.
test.each([
  [{}, true, ['已挂单'], 1],
  [{}, false, [], 1],
  [{ success: false, message: '购物车为空' }, false, ['购物车为空'], 0],
])('a cart that is parked, answered with %j, told: %s', async (answer, showTip, texts, successes) => {
  const { dispatch } = serve({ 'app.cart.addCartIntent': answer });
  const [successCallback, finishCallback] = [vi.fn(), vi.fn()];
  const parked = { customerPin: 'c', cartId: '9', cartType: 0, remark: '' };
  await dispatch({ type: 'ProductCart/addCartIntent', params: parked, showTip, successCallback, finishCallback });
  expect([toasts, successCallback.mock.calls.length, finishCallback.mock.calls.length]).toEqual([texts, successes, 1]);
});

test('a negotiated price tells whether it was taken', async () => {
  let isTaken = false;
  const { dispatch } = serve({ 'app.cart.changeCartPrice': () => ({ success: isTaken, data: cartOf() }) });
  const callBack = vi.fn();
  // The loop assigns the outer `isTaken` instead of declaring its own, because the service's
  // answer reads that variable on each call.
  for (isTaken of [false, true]) {
    const request = { ...params, skuPrimaryId: '1', changedPromotionId: 3, price: '99' };
    await dispatch({ type: 'ProductCart/changePriceWithCart', params: request, callBack });
  }
  expect(callBack.mock.calls).toEqual([[false], [true]]);
});

test('the sku panel asks for the region of the cart, and for services except for a sample', async () => {
  const WARRANTY = 'app.production.warranty.getFuwuSkuIds';
  const { dispatch, cart, calls } = serve({
    'app.production.product.queryBySkuId': ({ skuId }: { skuId: string }) => ({
      data: { skuId, prototype: skuId === 'sample' ? 1 : 0 },
    }),
    [WARRANTY]: { data: { 1: [] } },
    'app.production.warranty.getRelationZip': { data: { 1: [{}] } },
  });
  // The region is the cart's location split at the dashes: the first part is the province, 33, and
  // the last the town, 7. Without a location both are sent as '0'.
  for (const [skuId, locationId] of [
    ['1', undefined],
    ['sample', '33-3301-330108-7'],
  ] as const) {
    await dispatch({ type: 'ProductCart/SortCartInfos', cartInfos: { locationId } });
    await dispatch({ type: 'ProductCart/getProductDetailInfo', params: { skuId, mainSkuPrice: 90 } });
    // The sample comes second on purpose: the services found for the first product have to be
    // gone, not just left unasked.
    const services = skuId === 'sample' ? {} : { 1: [{}] };
    await vi.waitFor(() => expect(cart().productDeviceInfo).toEqual(services));
  }
  expect(cart()).toMatchObject({ productDetail: { skuId: 'sample' }, productDetailLoading: -1 });
  const regions = calls.filter(({ functionId }) => functionId === 'app.production.product.queryBySkuId');
  expect(regions.map(({ params: { provinceId, townId } }) => [provinceId, townId])).toEqual([
    ['0', '0'],
    ['33', '7'],
  ]);
  expect(calls.filter(({ functionId }) => functionId === WARRANTY)).toHaveLength(1);
});
