/*
 * Runs the delivery page against canned answers and checks what it shows, what it asks for and
 * what it saves. Each test first builds a settlement from the small helpers, then calls opened,
 * which loads it into the store, and only then mounts the page. Choices live on the page until the
 * submit call succeeds, so the tests mostly compare the parameters of that call with the store and
 * the routes afterwards. Where order matters, an answer is held back with later and released by
 * hand.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { Global } from '#/shell/Global';
import type { ChosenDelivery, DeliveryDay, DeliverySku } from '../deliveryRecords';
import type { Settlement } from '../settlementRecords';
import DeliveryMethodView from './DeliveryMethodView';

// One test replaces the clock; this puts the real one back even when that test fails.
afterEach(() => void vi.useRealTimers());

const SETTLE = 'app.cart.settle.getOrderCheck';
const QUERY = 'app.cart.settle.queryDeliveryInfo';
const SUBMIT = 'app.cart.settle.submitDeliveryInfo';
const ADDRESS = 'app.cart.settle.changeAddress';

/**
 * Goods that can come either way, with delivery (1) chosen over collection in the store (0).
 */
const sku = (skuId: string, more?: Partial<DeliverySku>): DeliverySku => ({
  skuId,
  name: `商品${skuId}`,
  skuType: 0,
  shipmentType: [0, 1],
  shipmentSelect: 1,
  ...more,
});
/**
 * The weekday is fixed at "1", so every date reads as a Monday: "10" shows as 3月10日 【周一】. The
 * place in the list becomes reservingDate, starting at 0.
 */
const days = (...dates: string[]): DeliveryDay[] =>
  dates.map((date, at) => ({ dateStr: `2026-03-${date}`, week: '1', reservingDate: at }));
/**
 * One product with one calendar, already selected, that offers the given days.
 */
const small = (name: string, ...dates: string[]) => ({
  smallMediumSkuVOList: [sku(name)],
  smallMediumCalendarVOList: [
    { calendarType: 0, selectStatus: true, sMCalendarDetailVO: { calendarList: days(...dates) } },
  ],
});
/**
 * The keys of reservingInstallDateMap match the reservingDate from days: the first day goes with
 * installations 1 and 2, the second with 3.
 */
const large = (name: string, ...dates: string[]) => ({
  largeAppliancesSkuVOList: [sku(name)],
  largeAppliancesCalendarVOList: [
    {
      calendarType: 0,
      selectStatus: true,
      laCalendarDetailVO: {
        reservedCalendarList: days(...dates),
        supportInstall: true,
        reservingInstallDateMap: { 0: [1, 2], 1: [3] },
      },
    },
  ],
});
/**
 * A day already settled on. Its calendarType must match that of the calendar it belongs to, 0
 * unless a test says otherwise.
 */
const chosen = (pieceType: number, date: string, more?: Partial<ChosenDelivery>): ChosenDelivery => ({
  pieceType,
  calendarType: 0,
  shipmentDate: `2026-03-${date}`,
  shipmentWeek: '1',
  ...more,
});

/**
 * Prepares the store and the routes but doesn't mount the page; a test does that with open,
 * several times if it needs to.
 */
async function opened(
  settlement: Partial<Settlement>,
  { answers, tenant = 'F0', ...props }: Fresh & { tenant?: string; popShopId?: string } = {},
) {
  const data = { settleId: 'S1', shopId: 5, ...settlement };
  // The answers of a test come last, so they can replace the two given here.
  const app = freshApp({
    answers: { [SETTLE]: { data }, 'app.cart.address.queryAddress': { data: {} }, ...answers },
  });
  Global.identityInfo.currTenant = tenant;
  app.dispatch({ type: 'Common/updateState', payload: { currentCpin: 'c', customerInfo: { pin: 'c' } } });
  // Awaited after tenant and customer are set, so the settlement is in the store before the page
  // is mounted.
  await app.dispatch({ type: 'orderCheck/getOrderCheck', params: { settleType: 0, userPin: 'c' } });
  // The page lies on top of the checkout, so closing it after a save leaves just OrderCheckout.
  const routes = playRouter('OrderCheckout', 'distribution');
  const open = () => render(<DeliveryMethodView settleType={0} {...props} />);
  const asked = (functionId: string) =>
    app.calls.filter((call) => call.functionId === functionId).map(({ params }) => params);
  // The state is a function, as the store moves on after opened has returned.
  return { ...app, data, routes, open, asked, state: () => app.getState().orderCheck };
}

const row = (name: RegExp) => screen.findByRole('button', { name });
const sure = () => press('确定');
/**
 * A promise that the test settles itself, to act while an answer is still on its way. A promise
 * runs its executor at once, so the real resolve is in place before this returns.
 */
function later() {
  let resolve = (_: object): void => {};
  const promise = new Promise<object>((done) => {
    resolve = done;
  });
  return { promise, resolve: (answer: object) => resolve(answer) };
}

// The second day in the settlement belongs to store 7 and must not show up as the day of the
// store's own goods, which is 9 March.
it('keeps a choice only once it is saved', async () => {
  const settlement = {
    smallMediumVO: small('A', '09', '10'),
    selectedSettleCalendarVOs: [chosen(0, '09'), chosen(0, '10', { storeId: '7' })],
  };
  const { open, asked, routes } = await opened(settlement, {
    answers: {
      [SUBMIT]: () => ({
        data: { settleVO: { settleId: 'S1', ...settlement, selectedSettleCalendarVOs: [chosen(0, '10')] } },
      }),
    },
  });
  // Begins by waiting for 9 March, so running it a second time also proves that the first choice
  // was dropped.
  const choose = async () => {
    await press(await row(/^配送时间 3月9日/));
    await press('3月10日 【周一】');
    await press('确认');
    await row(/^配送时间 3月10日/);
  };
  const first = open();
  await choose();
  // Leaves without saving; the next page has to start from the settlement again.
  first.unmount();
  const second = open();
  await choose();
  await sure();
  await waitFor(() => expect(routes).toEqual(['OrderCheckout']));
  // The played router only changes its list of routes, so the page has to be unmounted by hand.
  second.unmount();
  open();
  await row(/^配送时间 3月10日/);
  // Arrays must match in length here, so this also proves that two choices led to a single save.
  expect(asked(SUBMIT)).toMatchObject([
    {
      settleCalendarRequestDTOList: [{ pieceType: 0, calendarType: 0, shipmentDate: '2026-03-10' }],
      settleSkuShipmentRequestDTOS: [{ skuId: 'A', shipmentType: 1, skuType: 0 }],
    },
  ]);
});

it('asks for other days when goods come in another way, one question at a time', async () => {
  const answer = later();
  const { open, asked } = await opened(
    { smallMediumVO: { smallMediumSkuVOList: [sku('A', { shipmentSelect: 0 }), sku('B', { shipmentType: [0] })] } },
    { answers: { [QUERY]: () => answer.promise, [SUBMIT]: { success: false, message: '失败' } } },
  );
  open();
  await press((await screen.findAllByRole('radio', { name: '快递配送' }))[0] as HTMLElement);
  // Pressed again while the first question is unanswered; it must not send a second one.
  await press(screen.getAllByRole('radio', { name: '快递配送' })[0] as HTMLElement);
  expect(asked(QUERY)).toMatchObject([
    { settleVO: { smallMediumVO: { smallMediumSkuVOList: [{ shipmentSelect: 1 }, { shipmentSelect: 0 }] } } },
  ]);
  // Released inside act, so that the new days are drawn before the row is looked for.
  await act(async () => answer.resolve({ data: small('', '12') }));
  await row(/^配送时间 3月12日/);
  expect(screen.getByRole('radio', { name: '快递配送' }).ariaChecked).toBe('true');
});

// Headings appear only when each time begins with an hour. "全天" has none, so in the second case
// even 09:00-12:00 stands without a heading.
it.each([
  ['by the part of the day', ['14:00-18:00', '09:00-12:00'], ['上午', '中午']],
  ['as they are when one has no hour', ['全天', '09:00-12:00'], []],
])("shows the times of the maker's own delivery %s", async (_, times, headings) => {
  // Calendar type 1 is the maker's own delivery; the chosen day below carries the same type to
  // match it.
  const calendar = { ...small('A', '09').smallMediumCalendarVOList[0], calendarType: 1 };
  const timeList = times.map((timeRange) => ({ timeRange }));
  const calendarList = days('09').map((day) => ({ ...day, timeList }));
  const smallMediumVO = {
    smallMediumSkuVOList: [sku('A')],
    smallMediumCalendarVOList: [{ ...calendar, sMCalendarDetailVO: { calendarList } }],
  };
  const { open } = await opened({ smallMediumVO, selectedSettleCalendarVOs: [chosen(0, '09', { calendarType: 1 })] });
  open();
  await press(await row(/^配送时间/));
  for (const time of times) await screen.findByRole('radio', { name: time });
  // Filters a fixed list, so it tells which headings are shown but not their order on the page.
  expect(['上午', '中午'].filter((part) => screen.queryByText(part))).toEqual(headings);
});

// A save that ends late still has to reach the store, but it must not pop the page that is now on
// top.
it('closes no other page when someone went back while it was saved', async () => {
  const answer = later();
  const { open, routes, state } = await opened(
    { smallMediumVO: small('A', '09') },
    { answers: { [SUBMIT]: () => answer.promise } },
  );
  const { unmount } = open();
  await sure();
  // Plays the way back by hand while the submit call is still open.
  (routes as string[]).pop();
  unmount();
  const settleVO = { settleId: 'S2', smallMediumVO: small('A', '09'), selectedSettleCalendarVOs: [chosen(0, '09')] };
  await act(async () => answer.resolve({ data: { settleVO } }));
  await waitFor(() => expect(state().orderCheck?.settleId).toBe('S2'));
  // A second step back would come after the store has changed, so it gets time to happen before
  // the routes are compared.
  await pause();
  expect(routes).toEqual(['OrderCheckout']);
  // The answer counts although the page is gone: its chosen day, 9 March, is marked in the store's
  // calendar.
  expect(state().selectSmallVo.smallMediumCalendarVOList?.[0]?.sMCalendarDetailVO?.calendarList?.[0]?.selected).toBe(
    true,
  );
});

// With popShopId the page borrows the store's current choice for one merchant, and has to give it
// back when it is unmounted.
it("shows a merchant's goods alone, and the store's own afterwards", async () => {
  const factory = { kivFactoryDirectSkuVOList: [sku('F')] };
  const { open, asked, state } = await opened(
    {
      smallMediumVO: small('A', '09'),
      kivFactoryDirectVO: factory,
      popAppliancesMap: { 7: { storeId: '7', largeAppliancesVO: large('P', '11') } },
    },
    { tenant: 'T3', popShopId: '7', answers: { [SUBMIT]: { success: false, message: '失败' } } },
  );
  const { unmount } = open();
  await screen.findByText('商品P');
  // A missing text gives null, so the whole is null only when neither product is on the page.
  expect(screen.queryByText('商品A') ?? screen.queryByText('商品F')).toBeNull();
  await sure();
  // The save names the merchant, yet the ways of delivery sent along include the store's own
  // product A as well.
  expect(asked(SUBMIT)).toMatchObject([
    { storeId: '7', settleSkuShipmentRequestDTOS: [{ skuId: 'P' }, { skuId: 'A' }] },
  ]);
  unmount();
  await waitFor(() => expect(state().selectKivFactoryDirectVo).toMatchObject(factory));
  expect(state().selectSmallVo).toMatchObject({ smallMediumSkuVOList: [{ skuId: 'A' }] });
  // The merchant's large product P must not stay behind among the store's own goods.
  expect(state().selectLagVo).not.toHaveProperty('largeAppliancesSkuVOList');
});

// With the box left ticked, the installation of 8 March is sent and kept in the store; once it is
// unticked, both are gone.
it.each([
  ['wanted', false, { L: { installRequired: 1 } }, '2026-03-08'],
  ['not wanted', true, {}, undefined],
])('Hong Kong: an installation that is %s', async (_, isPressed, skuBasicSpecialMap, installDate) => {
  // Months count from 0, so this is 7 March 2026. Only Date is replaced, because the waiting
  // helpers need running timers.
  vi.useFakeTimers({ now: new Date(2026, 2, 7), toFake: ['Date'] });
  const settlement = {
    largeAppliancesVO: large('L', '07'),
    skuInfoMap: { L: { installRequired: 1 } },
    selectedSettleCalendarVOs: [chosen(1, '07', { installDate: '2026-03-08' })],
  };
  const { open, asked, state } = await opened(settlement, {
    tenant: 'T4',
    answers: { [SUBMIT]: { data: { settleVO: { settleId: 'S1', ...settlement } } } },
  });
  open();
  const tick = await screen.findByRole('checkbox', { name: '需要安装' });
  expect(tick.ariaChecked).toBe('true');
  if (isPressed) await press(tick);
  // One line for both cases: the row for the installation time is missing exactly when the box was
  // unticked.
  expect(screen.queryByRole('button', { name: /^安装时间/ }) === null).toBe(isPressed);
  await sure();
  await waitFor(() => expect(state().skuBasicSpecialMap).toEqual(skuBasicSpecialMap));
  // Spreading undefined adds no fields, so the second case expects no installation at all. The
  // installation's weekday follows the date: 8 March 2026 is a Sunday, hence "7".
  expect(asked(SUBMIT)[0]?.settleCalendarRequestDTOList).toEqual([
    { ...chosen(1, '07'), shipmentTime: '', ...(installDate && { installDate, installWeek: '7' }) },
  ]);
});

/**
 * Its four region ids are joined in the question for days as "1-2-3-4".
 */
const address = { addressId: '2', provinceId: 1, cityId: 2, countyId: 3, townId: 4 };
// The answer to the new address brings goods without a calendar, so the days have to be asked for
// separately. 9 March, offered for the old region, must be gone.
it('offers the days of the region that the goods go to now', async () => {
  const { open, asked, dispatch } = await opened(
    { smallMediumVO: small('A', '09'), selectedSettleCalendarVOs: [chosen(0, '09')] },
    {
      answers: {
        [ADDRESS]: { data: { settleId: 'S2', smallMediumVO: { smallMediumSkuVOList: [sku('A')] } } },
        [QUERY]: { data: small('', '20') },
      },
    },
  );
  const params = { settleType: 0, userPin: 'c' };
  await dispatch({ type: 'orderCheck/changeAddress', params, address: address as never, updateDeliveryInfo: true });
  await waitFor(() => expect(asked(QUERY)).toHaveLength(1));
  // Lets the answer with the new days settle in the store before the page is mounted.
  await pause();
  open();
  await press(await row(/^配送时间/));
  // The name filter leaves out the radios for the way of delivery, which have no month in them.
  expect(screen.getAllByRole('radio', { name: /月/ }).map(({ textContent }) => textContent)).toEqual([
    '3月20日 【周一】',
  ]);
  await press('取消');
  await press(screen.getByRole('radio', { name: '到店自提' }));
  // The second question comes from the page itself and must still carry the new address.
  expect(asked(QUERY)[1]).toMatchObject({ settleVO: { locationId: '1-2-3-4' }, get311CalendarRequest: { address } });
});

// The new settlement has a day, 15 March, but no calendar, and the question for days fails at
// first.
it('keeps the day of the order while nobody knows when goods can come, and asks again', async () => {
  let isDown = true;
  const other = { smallMediumVO: { smallMediumSkuVOList: [sku('A')] }, selectedSettleCalendarVOs: [chosen(0, '15')] };
  const { open, asked, dispatch } = await opened(
    { smallMediumVO: small('A', '09'), selectedSettleCalendarVOs: [chosen(0, '09')] },
    {
      answers: {
        [ADDRESS]: { data: { settleId: 'S2', ...other } },
        // Looks at isDown on each call, so the same question can fail first and succeed on the
        // retry.
        [QUERY]: () => (isDown ? { success: false, message: '失败' } : { data: small('', '20') }),
        [SUBMIT]: { success: false, message: '失败' },
      },
    },
  );
  const params = { settleType: 0, userPin: 'c' };
  await dispatch({ type: 'orderCheck/changeAddress', params, address: address as never, updateDeliveryInfo: true });
  await waitFor(() => expect(asked(QUERY)).toHaveLength(1));
  await pause();
  open();
  const retry = await row(/^配送时间/);
  expect(retry.textContent).toBe('配送时间加载失败，点击重试');
  await sure();
  // Saved without a calendar, the order keeps the day from the new settlement, not 9 March from
  // the old one.
  expect(asked(SUBMIT)[0]?.settleCalendarRequestDTOList).toEqual([chosen(0, '15')]);
  isDown = false;
  await press(retry);
  // After the retry only 20 March is offered. The 15th is not among the days, so the row asks for
  // a choice again.
  await press(await row(/^配送时间 请选择/));
  await screen.findByText('3月20日 【周一】');
  expect(asked(QUERY)[1]).toMatchObject({ settleVO: { locationId: '1-2-3-4' } });
});
