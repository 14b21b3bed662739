/*
 * Plays the trade-in feature through its store and screens, with the gateway's answers given by
 * each test. Most of the risk lies in timing, so `held` lets a test release answers in any order
 * and check that late ones don't overwrite newer state. Other cases cover submits whose answer is
 * lost, the customer of a form as against that of the sale, and how cards and marked text read.
 * Tests look at store state, at the screen on top of `routes` and at the recorded `calls`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import type { CustomerAuthRequest } from '#/features/customer/openCustomerAuth';
import { interruptSale } from '#/features/session/waitingSales';
import { Actions } from '#/shell/Actions';
import { HighLightText } from './activities/HighLightText';
import RenewActivityListView from './activities/RenewActivityListView';
import ChooseOldProductView from './choice/ChooseOldProductView';
import OldToNewView from './home/OldToNewView';
import { BenefitCard } from './orders/BenefitCard';
import { HiddenPhone } from './orders/HiddenPhone';
import RenewOrderListView from './orders/RenewOrderListView';
import { recycleRegion } from './recycleState';
import RenewOrderSubmitView from './submit/RenewOrderSubmitView';
import type { RenewOrderDetail } from './tradeInRecords';

/**
 * These ids serve twice: as keys of the played answers and, for orders, as the expected
 * `functionId` in `calls`.
 */
const ACTIVITIES = 'app.tradeIn.recycleActivity.list';
const CLASSES = 'app.tradeIn.class.list';
const SIZES = 'app.tradeIn.size.list';
const ORDERS = 'app.tradeIn.order.page';
const SUBMIT = 'app.tradeIn.order.submit';

/**
 * The open screens, the top one last. It is read again after a step to see where that step led.
 */
let routes: readonly string[];
beforeEach(() => {
  routes = playRouter('OldToNew', 'ChooseOldProduct');
  // Toasts are silenced, so failures can be played without showing one.
  vi.spyOn(KivToast, 'showString').mockReturnValue();
});
const start = (answers: Fresh['answers']) => freshApp({ answers });
/**
 * Only the city matters to these tests; the cast lets the partial region stand in for a whole one.
 */
const region = (cityRegionCode: string) => ({ cityRegionCode }) as never;

/** Answers that come when they are told to. */
function held<P>(answerOf: (params: P) => object) {
  // One entry for each request, in the order they were made, so `come(0)` answers the oldest
  // whatever has been answered since.
  const waiting: Array<() => void> = [];
  // `answerOf` runs at release but with the parameters of its own request, so each answer can be
  // told apart by what was asked.
  const answer = (params: P) => new Promise<object>((done) => waiting.push(() => done(answerOf(params))));
  // `act` lets React finish the updates that an answer sets off before the test looks again.
  return { answer, come: (at: number) => act(async () => waiting[at]?.()), waiting };
}

it('shows the classes of the city that was asked about last', async () => {
  // Each answer names its class after the city asked about, which shows whose answer ended up in
  // the state.
  const classes = held(({ regionCodeApp: code }: { regionCodeApp: string }) => ({ data: [{ code, name: code }] }));
  const { dispatch, getState } = start({ [CLASSES]: classes.answer });
  const ask = (city: string) => {
    dispatch({ type: 'oldToNew/setPickedRegion', pickedRegion: region(city) });
    return dispatch({ type: 'oldToNew/GetClass' });
  };
  const both = [ask('1'), ask('2')];
  // Both requests must be out before either is answered; otherwise `come(1)` would find nothing to
  // release.
  await vi.waitFor(() => expect(classes.waiting).toHaveLength(2));
  // The newer answer arrives first. The older one for city 1 then comes last and must not replace
  // city 2.
  await classes.come(1);
  await classes.come(0);
  await Promise.all(both);
  expect(getState().oldToNew.classInfo).toEqual([{ code: '2', name: '2' }]);
});

it('the classes below another sale come, though that one asks for its own meanwhile', async () => {
  const classes = held(({ regionCodeApp: code }: { regionCodeApp: string }) => ({ data: [{ code, name: code }] }));
  const app = start({ [CLASSES]: classes.answer });
  app.dispatch({ type: 'oldToNew/setRenewGpsData', renewGpsData: region('1') });
  // Taken before the interruption, this handle goes on reading the sale below after another one
  // lies on top.
  const below = app.getSale();
  const first = app.dispatch({ type: 'oldToNew/GetClass' });
  interruptSale();
  app.dispatch({ type: 'oldToNew/setPickedRegion', pickedRegion: region('2') });
  // The first request is still open when the second sale asks. A rule of "only the latest counts"
  // that was shared between sales would throw the first answer away.
  const both = [first, app.dispatch({ type: 'oldToNew/GetClass' })];
  await vi.waitFor(() => expect(classes.waiting).toHaveLength(2));
  await classes.come(1);
  await classes.come(0);
  await Promise.all(both);
  // City 1 has to reach the sale below and city 2 the one on top, although the answers come in
  // reverse order.
  const shown = [below, app].map(({ getState }) => getState().oldToNew.classInfo[0]?.code);
  expect(shown).toEqual(['1', '2']);
});

const shop = {
  id: 1,
  storeAddressProvince: '33',
  storeAddressProvinceName: '浙江省',
  storeAddressCity: '3301',
  storeAddressCityName: '杭州市',
  storeAddressCountry: '330108',
  storeAddressCountryName: '滨江区',
};
// The last column holds the city code right after the store's address arrives and again once the
// home screen has closed. Without a district the first is empty, and 2376 stands in its place at
// the end.
it.each([
  ['its own region', shop, ['3301', '3301']],
  ['none, then the usual one', { ...shop, storeAddressCountry: '' }, ['', 2376]],
])('a store begins with %s, whatever was picked or held before', async (_, payload, cities) => {
  const { dispatch, getState } = start({ [CLASSES]: { data: [] } });
  const cityNow = () => recycleRegion(getState()).cityRegionCode;
  // A leftover region that the store's own address has to replace, even when that address is
  // incomplete.
  dispatch({ type: 'oldToNew/setRenewGpsData', renewGpsData: region('of another store') });
  dispatch({
    type: 'Common/updateState',
    payload: { userInfo: { shopId: 1 }, shopInfo: payload, shopInfoLoadFinish: true },
  });
  await dispatch({ type: 'Common/setRenewGpsData', payload });
  const first = cityNow();
  const { unmount } = render(<OldToNewView />);
  // What the visitor picks outranks the store's region, also when the store's address is set once
  // more while the screen is open.
  dispatch({ type: 'oldToNew/setPickedRegion', pickedRegion: region('picked') });
  await dispatch({ type: 'Common/setRenewGpsData', payload });
  expect(cityNow()).toBe('picked');
  // Closing the screen drops the pick, so the second reading is the store's region again.
  unmount();
  expect([first, cityNow()]).toEqual(cities);
});

it('offers the sizes of the chosen class alone, and only those that can be paid for', async () => {
  const size = (name: string, priceObj?: object) => ({ code: name, name, priceObj });
  // Class "b" has one size that can be chosen and two that can't: a highest price of 0 still
  // counts as a price, null does not, and a payment type of '0' rules a size out despite its price
  // of 9.
  const sizes = held(({ classCode }: { classCode: string }) => ({
    data:
      classCode === 'b'
        ? [
            size('有价', { maxPrice: 0, paymentType: 'WALLET' }),
            size('无价', { maxPrice: null, paymentType: 2 }),
            size('无付款', { maxPrice: 9, paymentType: '0' }),
          ]
        : [size('别的')],
  }));
  const { dispatch, getState } = start({ [SIZES]: sizes.answer });
  const classInfo = [
    { code: 'a', name: '冰箱' },
    { code: 'b', name: '洗衣机' },
  ];
  dispatch({ type: 'oldToNew/setClassInfo', classInfo, classLoading: 0 });
  render(<ChooseOldProductView />);
  fireEvent.click(screen.getByRole('radio', { name: '洗衣机' }));
  // The first request is for class "a", which the screen asks about before the click; the second
  // is for "b".
  await vi.waitFor(() => expect(sizes.waiting).toHaveLength(2));
  await sizes.come(1);
  // The late sizes of "a" must not appear under "b".
  await sizes.come(0);
  expect([screen.queryAllByText('别的'), screen.queryAllByText('有价')].map(({ length }) => length)).toEqual([0, 1]);
  // Pressing either of the unpayable sizes leaves the choice at `{}`; only the priced one is
  // stored and leads on to the submit screen.
  await press('无付款');
  await press('无价');
  expect(getState().oldToNew.chosenSizeItem).toEqual({});
  await press('有价');
  expect([getState().oldToNew.chosenSizeItem.code, routes.at(-1)]).toEqual(['有价', 'RenewOrderSubmit']);
});

it('says that a class has no sizes, also when their list comes as nothing', async () => {
  // `getList` makes an empty list of this null, so the screen can say there are none instead of
  // failing on it.
  const { dispatch } = start({ [SIZES]: { data: null } });
  dispatch({ type: 'oldToNew/setClassInfo', classInfo: [{ code: 'a', name: '冰箱' }], classLoading: 0 });
  render(<ChooseOldProductView />);
  await screen.findByText('暂无规格');
});

it('offers to ask again for the activities that could not be had', async () => {
  let answer: object = { success: false };
  // A function rather than a fixed object, so that the retry sees the value assigned later.
  const { dispatch } = start({ [ACTIVITIES]: () => answer });
  await dispatch({ type: 'oldToNew/GetRecycleActivities' });
  render(<RenewActivityListView />);
  // A failed request must not read as "no activities"; that text may appear only after the retry
  // succeeds with an empty list.
  expect(screen.queryByText('暂无活动')).toBeNull();
  answer = { data: [] };
  await press('重新加载');
  await screen.findByText('暂无活动');
});

/**
 * Throwing differs from a refusal: the sender can't know whether the order got through, so the
 * effects look for it in the list.
 */
const down = () => {
  throw new Error('no connection');
};
// Only the same order number with a `customerFlag` of 0 proves that the submit arrived. "V12"
// contains "V1" but is another order, and a flag of 1 means the customer is still to be told.
test.each([
  ['another order from elsewhere', { orderNo: 'V12', customerFlag: 0 }, false, 'RenewOrderList'],
  ['the same one, still incomplete', { orderNo: 'V1', customerFlag: 1 }, false, 'RenewOrderList'],
  ['the same one, complete', { orderNo: 'V1', customerFlag: 0 }, true, 'RenewSuccess'],
])('after a lost answer the list has %s', async (_, order, isDone, top) => {
  const { dispatch } = start({
    'app.tradeIn.vizOrder.page': { data: { content: [order] } },
    'app.tradeIn.vizOrder.submit': down,
  });
  routes = playRouter('RenewOrderList', 'VIZOrderSubmit');
  const obj = { orderNo: 'V1', customerName: '顾客' };
  // The elements are evaluated from left to right, so the top screen is read after the dispatch
  // has finished.
  expect([await dispatch({ type: 'oldToNew/VIZOrderSubmit', obj }), routes.at(-1)]).toEqual([isDone, top]);
});

// The rows carry no customer or product, which leaves `createTime` to decide: a time 180,000 ms
// (three minutes) ahead of now is accepted as the lost order, the fixed date is not. A refused
// list proves nothing and counts as not done.
test.each([
  ['there', { data: { content: [{ orderNo: '1', createTime: Date.now() + 180_000 }] } }, true, 'RenewSuccess'],
  ['not there', { data: { content: [{ orderNo: '1', createTime: '2026-01-01 10:00:00' }] } }, false, 'RenewOrderList'],
  ['hidden, for the list is refused', { success: false, message: 'busy' }, false, 'RenewOrderList'],
])('an order whose answer is lost is %s', async (_, list, isDone, top) => {
  const { dispatch, calls } = start({ [ORDERS]: list, [SUBMIT]: down });
  const obj = { customerPin: 'c', standardCode: 's', receiverMobile: '1' } as never;
  expect([await dispatch({ type: 'oldToNew/RenewOrderSubmit', obj }), routes.at(-1)]).toEqual([isDone, top]);
  // One submit and one look at the list. Sending the submit again could create a second order.
  expect(calls.map(({ functionId }) => functionId)).toEqual([SUBMIT, ORDERS]);
});

test('a form belongs to whoever agrees on it, and the sale below keeps its own customer', async () => {
  playRouter('ProductCart', 'OldToNew', 'RenewOrderSubmit');
  const { dispatch, getState } = start({
    'app.userInfo.getBasicInfoByPinWithMask': ({ pin }: { pin: string }) => ({ data: { pin, mobile: `of ${pin}` } }),
  });
  const customerInfo = { pin: 'ann', mobile: 'of ann' };
  // The form starts with the customer of the sale, here "ann".
  dispatch({ type: 'Common/updateState', payload: { currentCpin: 'ann', customerInfo } });
  render(<RenewOrderSubmitView />);
  const name = screen.getByRole<HTMLInputElement>('textbox', { name: '联系人' });
  fireEvent.change(name, { target: { value: '安女士' } });
  const open = vi.spyOn(Actions, 'push');
  await press('of ann');
  // The pressed number opens the authorization screen; the request handed to it holds the callback
  // that a real agreement would call.
  const { callback, isPersonal } = (open.mock.lastCall?.[0].props ?? {}) as Partial<CustomerAuthRequest>;
  await dispatch({ type: 'CustomerAuth/setPinAndFetchUserInfo', num: 3, pin: 'ben' });
  // Runs `take` in `useOrderCustomer`: "ben" differs from "ann", so the entries are cleared before
  // his details are fetched.
  await act(async () => callback?.('ben'));
  await screen.findByText('of ben');
  // The contact name is gone, yet the sale still belongs to "ann".
  expect([name.value, isPersonal, getState().Common.currentCpin]).toEqual(['', true, 'ann']);
});

test('the list asks anew with each tab, keeps its word for the states of one kind, and shows no late rows', async () => {
  // Each row repeats the phone number it was asked with, so a late row can be recognised by its
  // text.
  const pages = held(({ receiverMobile }: { receiverMobile: string }) => ({
    data: { content: [{ orderNo: '1', classificationName: `给 ${receiverMobile}` }], totalPages: 1 },
  }));
  // The flag comes as text here, while the screen must still offer to complete the order.
  const viz = { content: [{ orderNo: '2', customerFlag: '1' }], totalPages: 1 };
  const { calls } = start({ [ORDERS]: pages.answer, 'app.tradeIn.vizOrder.page': { data: viz } });
  render(<RenewOrderListView />);
  const box = screen.getByRole('searchbox');
  fireEvent.change(box, { target: { value: ' 139 ' } });
  fireEvent.keyDown(box, { key: 'Enter' });
  fireEvent.click(screen.getByRole('button', { name: '已完成' }));
  fireEvent.click(screen.getByRole('tab', { name: 'VIZ 订单' }));
  await screen.findByText('补全信息');
  // Answers the very first request, long after the list has moved on to the other tab; its row
  // must stay away.
  await pages.come(0);
  expect(screen.queryByText(/^给/)).toBeNull();
  // The two lists name their parameters differently. `??` keeps an empty search word, which `||`
  // would skip. The word is trimmed to "139", survives the change of state and is empty again on
  // the VIZ tab.
  expect(
    calls.map(({ params }) => [params.receiverMobile ?? params.orderNo, params.orderStatusList ?? params.orderStatus]),
  ).toEqual([
    ['', [10, 20, 30, 40]],
    ['139', [10, 20, 30, 40]],
    ['139', [30]],
    ['', [10, 30, 40]],
  ]);
});

test('a phone number is asked for once, however often it shows', async () => {
  // The first press is refused and leaves the masked number, the second fetches the plain one, the
  // third hides it, and the fourth shows it from memory: two calls for four presses.
  let isThere = false;
  const answer = () => (isThere ? { data: { customerPhone: '13900000101' } } : { success: false });
  const { calls } = start({ 'app.tde.decrypt': answer });
  render(<HiddenPhone masked="139****0101" encrypted="x" />);
  const toggle = () => press(screen.getByRole('button'));
  await toggle();
  expect(screen.queryByText('139****0101')).toBeTruthy();
  isThere = true;
  await toggle();
  await screen.findByText('13900000101');
  await toggle();
  expect(screen.queryByText('13900000101')).toBeNull();
  await toggle();
  expect([screen.queryByText('13900000101')?.textContent, calls.length]).toEqual(['13900000101', 2]);
});

const benefit = { status: 2, statusName: '已使用', endTime: '2026-03-02' };
const subsidy = { appointmentSubsidyInfoDTO: { statusName: '已到账', subsidyAmount: '300' } };
// The subsidy is passed in the first three rows but shows only where the benefit has status 2. The
// reason for a failure shows with -1 and stays hidden with 0, though both rows carry one.
it.each<[string, Partial<RenewOrderDetail>]>([
  ['换新权益已使用2026-03-02 失效换新补贴已到账¥300', { equityStatus: 1, equityInfoDTO: benefit, ...subsidy }],
  ['换新权益未使用', { equityStatus: 1, equityInfoDTO: { status: 0, statusName: '未使用' }, ...subsidy }],
  ['换新权益', { equityStatus: 1, equityStatusName: '已发放', ...subsidy }],
  ['换新权益发放失败未实名', { equityStatus: -1, equityStatusName: '发放失败', equityFailReason: '未实名' }],
  ['换新权益待发放', { equityStatus: 0, equityStatusName: '待发放', equityFailReason: '未实名' }],
])('says "%s" of the benefit', (text, order) => {
  start({});
  const { container } = render(<BenefitCard order={order as RenewOrderDetail} />);
  // Comparing the whole text also catches anything shown in excess.
  expect(container.textContent).toBe(text);
});

// Matching respects case, and an empty word marks nothing.
it.each([
  ['abcabc', 'b', 'b'],
  ['abc', 'B', undefined],
  ['abc', '', undefined],
])('in "%s" the word "%s" shows once', (innerText, mateText, marked) => {
  start({});
  const { container } = render(<HighLightText innerText={innerText} mateText={mateText} />);
  // The mark is the first element nested in the outer one; without a match there is none, and the
  // text must stay whole either way.
  expect([container.textContent, container.firstElementChild?.firstElementChild?.textContent]).toEqual([
    innerText,
    marked,
  ]);
});
