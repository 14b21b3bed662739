/*
 * Runs the list and detail models in a fresh app with prepared answers, and checks the plain rules
 * for states and offers beside them. Most list tests set answer, dispatch loads and then compare
 * the shown rows or the recorded requests. Races are played through with held, which lets a test
 * decide when an answer arrives. Tests that need other answers replace app, and the helpers follow
 * because they read the variable on each call.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import { innerOffers } from './offers';
import {
  ClaimFlagEnum,
  getMerchantOptions,
  getOrderStatusText,
  getStatusTabConfig,
  getStatusTagBgColor,
  shouldShowPickupCode,
} from './rapidEnums';
import type { ChannelOrder } from './rapidRecords';

const LIST = 'app.ordering.takeOut.queryOrderForPage';
const DETAIL = 'app.ordering.takeOut.queryOrderDetail';
const MASTER = 'app.ordering.order.queryOrderDetail';
const MERCHANTS = 'app.ordering.takeOut.getStaffMerchants';

let app: App;
/**
 * Has to be set before the first load in tests that use the app from beforeEach.
 */
let answer: (query: { page: number; orderStatus?: number[] }) => object | Promise<object>;
let toasts: string[];

const page = (totalPages: number, ...ids: string[]) => ({
  data: { totalPages, content: ids.map((channelOrderId) => ({ channelOrderId })) },
});
/** An answer that comes when the test says so. */
function held() {
  // A placeholder until the promise's executor runs, which happens at once, so the caller gets the
  // real resolve.
  let resolve: (body: object) => void = () => {};
  const promise = new Promise<object>((done) => {
    resolve = done;
  });
  return { promise, resolve };
}
/**
 * Sums up the list as its joined ids, the last page and the loading state.
 */
const shown = () => {
  const { orderList, pageNum, loadingState } = app.getState().RapidDeliveryOrder;
  return [orderList.map(({ channelOrderId }) => channelOrderId).join(), pageNum, loadingState];
};
const load = (payload = {}) => app.dispatch({ type: 'RapidDeliveryOrder/getOrderList', payload });
/**
 * Counts only list requests; those for merchants or details don't appear.
 */
const asked = () => app.calls.filter(({ functionId }) => functionId === LIST).map(({ params }) => params);

beforeEach(() => {
  toasts = [];
  // Collects the messages instead of showing them, so that a test can also prove that there were
  // none.
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
  app = freshApp({
    answers: {
      // The wrapper looks answer up at each request, so a test can change it between two loads.
      [LIST]: (query: { page: number }) => answer(query),
      [MERCHANTS]: { success: false, message: '没有商家' },
    },
  });
});

test('pages follow each other, and one that fails leaves the others', async () => {
  // Order b is on both pages, as when a new order pushes it down, and must appear once.
  answer = ({ page: nth }) => (Number(nth) === 1 ? page(3, 'a', 'b') : page(3, 'b', 'c'));
  await load();
  await load({ pageNum: 2 });
  expect(shown()).toEqual(['a,b,c', 2, -1]);
  // Page 3 fails: the rows and page number 2 stay, and the message is shown.
  answer = () => ({ success: false, message: '繁忙' });
  await load({ pageNum: 3 });
  expect([shown(), toasts]).toEqual([['a,b,c', 2, 2], ['繁忙']]);
  // An empty first page replaces the old rows rather than adding to them.
  answer = () => page(0);
  await load({ pageNum: 1 });
  expect(shown()).toEqual(['', 1, 0]);
});

// Three loads lead to two requests, because page 2 isn't asked for while page 1 is under way. The
// new filter doesn't wait, and the old answer with its 9 pages is dropped.
test('a filter that changes while a page loads is what counts, and a page below waits', async () => {
  const late = held();
  answer = ({ orderStatus }) => (orderStatus ? page(1, 'picked') : late.promise);
  // Not awaited, since it can't finish before late is resolved.
  const first = load();
  await load({ pageNum: 2 });
  await load({ pageNum: 1, status: [40, 50] });
  late.resolve(page(9, 'old'));
  await first;
  expect([shown(), asked().length]).toEqual([['picked', 1, 0], 2]);
});

test('what a load names wins over what is stored, also when it names nothing', async () => {
  answer = () => page(1);
  app.dispatch({
    type: 'RapidDeliveryOrder/setFilterCondition',
    payload: { currentStatus: [25], currentMerchantId: 'm', searchKeyword: 'k' },
  });
  await load();
  await load({ status: null, channelMerchantId: null, searchKeyword: '' });
  // An empty list of states drops the state filter, while the keyword that isn't named still comes
  // from the store.
  await load({ status: [] });
  // toMatchObject tolerates extra keys, so the {} in the middle proves little; the exact keys are
  // checked next.
  expect(asked()).toMatchObject([{ orderStatus: [25], channelMerchantId: 'm', orderNo: 'k' }, {}, { orderNo: 'k' }]);
  expect(Object.keys(asked()[1] ?? {}).sort()).toEqual(['page', 'size']);
  expect(asked()[2]).not.toHaveProperty('orderStatus');
});

// The prepared merchant answer is a failure. It gives false, and neither an order request nor a
// message follows from the effect.
test('without merchants there are no orders to ask for', async () => {
  expect(await app.dispatch({ type: 'RapidDeliveryOrder/getMerchantList' })).toBe(false);
  expect([asked(), toasts]).toEqual([[], []]);
});

test('merchants that come after the list has closed leave nothing behind', async () => {
  const late = held();
  app = freshApp({ answers: { [LIST]: () => page(1, 'a'), [MERCHANTS]: () => late.promise } });
  const opening = app.dispatch({ type: 'RapidDeliveryOrder/getMerchantList' });
  // The effects are imported on demand, so the request starts a little later. Clearing before that
  // would let the token be set afterwards, and the answer would count as current.
  await vi.waitFor(() => expect(app.calls).toHaveLength(1));
  app.dispatch({ type: 'RapidDeliveryOrder/clearData' });
  late.resolve({ data: [{ channelMerchantId: '1', channelMerchantName: '滨江店' }] });
  await opening;
  // The merchants' own request isn't part of asked, so an empty result means that no orders were
  // requested.
  expect([app.getState().RapidDeliveryOrder.merchantList, asked()]).toEqual([[], []]);
});

test('an answer that cannot be read ends the wait', async () => {
  // The content is an object where rows are expected.
  answer = () => ({ data: { totalPages: 1, content: {} } });
  await load();
  expect(shown()).toEqual(['', 1, 2]);
});

// The slow order is asked for first and answered last, so storing by arrival would leave the wrong
// one.
test('the detail that was asked for last is the one that stays', async () => {
  const late = held();
  app = freshApp({
    answers: {
      [DETAIL]: ({ channelOrderId }: ChannelOrder) =>
        channelOrderId === 'slow' ? late.promise : { data: { channelOrderId } },
    },
  });
  const ask = (channelOrderId: string) =>
    app.dispatch({ type: 'RapidDeliveryOrderDetailQo/getOrderDetail', payload: { channelOrderId } });
  const slow = ask('slow');
  await ask('next');
  late.resolve({ data: { channelOrderId: 'slow' } });
  await slow;
  expect(app.getState().RapidDeliveryOrderDetailQo.orderDetail.channelOrderId).toBe('next');
});

// Both details lead to the same mark in the list: one through claimFlag, the other through shopPin
// alone.
test.each([
  [
    'the channel knows it',
    () => app.dispatch({ type: 'RapidDeliveryOrderDetailQo/getOrderDetail', payload: { channelOrderId: 'a' } }),
  ],
  [
    'the store knows it',
    () => app.dispatch({ type: 'RapidDeliveryOrder/getOrderDetail', payload: { orderId: '7', queryScene: 10 } }),
  ],
])('an order that a colleague has claimed is no longer offered in the list once %s', async (_, look) => {
  // The inner number is text here but numeric in the store's answer, which covers the conversion
  // as well.
  const order = { channelOrderId: 'a', innerOrderId: '7' };
  app = freshApp({
    answers: {
      [LIST]: { data: { totalPages: 1, content: [{ ...order, claimFlag: ClaimFlagEnum.CAN_CLAIM }] } },
      [DETAIL]: { data: { ...order, claimFlag: ClaimFlagEnum.CLAIMED } },
      [MASTER]: { data: { orderId: 7, shopPin: 'colleague' } },
    },
  });
  await load();
  await look();
  expect(app.getState().RapidDeliveryOrder.orderList).toMatchObject([{ claimFlag: ClaimFlagEnum.CLAIMED }]);
});

// The last two rows aren't in the table, one by its value and one by its type. They get no text
// and the fallback colour, and still count as open.
test.each([
  [25, '待拣货', '#FF5E0D', true],
  [50, '已完成', '#28CC28', false],
  [91, '已取消', '#CCCCCC', false],
  [-1, '异常', '#FA2C19', false],
  [26, '', '#FF5E0D', true],
  ['25', '', '#FF5E0D', true],
])('status %s of the channel', (status, text, color, hasCode) => {
  expect([getOrderStatusText(status), getStatusTagBgColor(status)]).toEqual([text, color]);
  // Without a code the answer is false whatever the state.
  expect([shouldShowPickupCode(status, true), shouldShowPickupCode(status, false)]).toEqual([hasCode, false]);
});

// The first choice in both lists carries null, which stands for no filter.
test('choices begin with everything', () => {
  expect(getMerchantOptions()).toEqual([{ channelMerchantId: null, channelMerchantName: '全部商家' }]);
  expect(getStatusTabConfig().map(({ statusFlag }) => statusFlag)).toEqual([
    null,
    [25],
    [30],
    [40, 50],
    [90, 91],
    [-1],
  ]);
});

// A free order in state 7 offers both, and a shopPin takes the claim away. State 33 without a code
// leaves just the claim; state 9 can't be claimed although it is free; state 18 hides even an
// existing code.
test.each([
  [{ orderState: 7, goodsCode: '8' }, ['pickupCode', 'claim']],
  [{ orderState: 7, goodsCode: '8', shopPin: 'zhou' }, ['pickupCode']],
  [{ orderState: 33, shopPin: null }, ['claim']],
  [{ orderState: 9 }, []],
  [{ orderState: 18, goodsCode: '8', shopPin: 'zhou' }, []],
])('what the order behind it offers: %o', (order, offers) => expect(innerOffers(order)).toEqual(offers));
