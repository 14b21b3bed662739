/*
 * Checks how delivery calendars are marked and how the actions of the store ask for days, keep
 * them and save a choice. The first tests call markGoods, markAnswer and installDaysOf directly;
 * the later ones dispatch actions in a fresh app whose answers are prepared by function id.
 * goodsOf builds the calendars and marksOf reduces marked ones to short texts, so both groups can
 * compare the same form. Days of installation are offsets from the day of an answer, which is why
 * Saturday, 7 March 2026, is passed as an argument or set as the clock in several tests.
 */
import { afterEach, expect, it, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { KivLoading } from '#/components/dialog/KivLoading';
import { Global } from '#/shell/Global';
import type { ChosenDelivery, DeliveryCalendar, DeliveryDay, DeliveryGoods, DeliverySku } from '../deliveryRecords';
import type { Settlement } from '../settlementRecords';
import { calendarsOf, type DeliveryKind, daysOf, deliveryKinds, detailOf } from './deliveryKinds';
import { installDaysOf, markAnswer, markGoods } from './marks';

const SATURDAY = '2026-03-07';
// Without this, a clock faked in one test would still stand still in the next.
afterEach(() => void vi.useRealTimers());

const slot = (timeRange: string, selected = false) => ({ timeRange, selected });
const dayOf = (dateStr: string, more: Partial<DeliveryDay> = {}): DeliveryDay => ({ dateStr, week: '1', ...more });
/**
 * The texts in reservingDate are the keys under which reservingInstallDateMap is searched for days
 * of installation.
 */
const spring = [
  dayOf('2026-03-09', { reservingDate: '9', timeList: [slot('上午'), slot('下午')] }),
  dayOf('2026-03-10', { reservingDate: '10', timeList: [slot('上午'), slot('下午')] }),
];

/** A calendar of each type for goods of one kind. */
function goodsOf(kind: DeliveryKind, days: readonly DeliveryDay[] = spring): DeliveryGoods {
  const { calendars, detail, days: field } = deliveryKinds[kind];
  const supportInstall = true;
  // Offsets from the day of the answer, for the day with reservingDate 10 alone. Counted from
  // Saturday the 7th, 1 is 8 March and 4 is 11 March; the 9th has no entry, so it offers no
  // installation.
  const reservingInstallDateMap = { 10: [1, 4] };
  return {
    [calendars]: [0, 1].map((calendarType) => ({
      calendarType,
      [detail]: { [field]: days, supportInstall, reservingInstallDateMap },
    })),
  };
}

/** What is marked: type of calendar, day, time and day of installation. */
const marksOf = (kind: DeliveryKind, calendars: readonly DeliveryCalendar[]) =>
  calendars.flatMap((calendar) => {
    // The chosen installation is stored once in the detail of the calendar, not in a day, so it is
    // looked up before the days and added to the text of each marked day.
    const install = detailOf(kind, calendar)?.installCalendarList?.find(({ selected }) => selected);
    // A day also counts when just one of its times is marked, so a stray mark on a time shows up
    // in the result.
    const days = daysOf(kind, calendar)
      .filter(({ selected, timeList }) => selected || timeList?.some((time) => time.selected))
      .map((day) =>
        [day.dateStr, day.timeList?.find(({ selected }) => selected)?.timeRange, install?.dateStr].join(' ').trim(),
      );
    // A calendar that is chosen without a day gives "1: ", while one without any mark is left out.
    // This keeps "delivery without a day" apart from "nothing chosen".
    return calendar.selectStatus || days.length ? [`${calendar.calendarType}: ${days.join()}`] : [];
  });

const tenth = { shipmentDate: '2026-03-10', shipmentTime: '下午' };
// A choice is applied as far as it fits: an unknown time still leaves its day marked, but an
// unknown calendar or another pieceType leaves nothing marked. KivFD differs, as its day is marked
// in both calendars although the choice names calendar 0.
test.each<[DeliveryKind, string, Partial<ChosenDelivery>, string[]]>([
  ['S', 'a day with its time', tenth, ['0: 2026-03-10 下午']],
  ['S', 'the calendar of the maker', { ...tenth, calendarType: 1 }, ['1: 2026-03-10 下午']],
  ['S', 'a time that the day does not have', { ...tenth, shipmentTime: '晚上' }, ['0: 2026-03-10']],
  ['S', 'a calendar that is gone', { ...tenth, calendarType: 9 }, []],
  ['S', 'goods of another kind', { ...tenth, pieceType: 1 }, []],
  ['L', 'a day of installation', { ...tenth, installDate: '2026-03-11' }, ['0: 2026-03-10 下午 2026-03-11']],
  ['KivL', 'a day on which nothing is installed', { ...tenth, installDate: '2026-03-09' }, ['0: 2026-03-10 下午']],
  ['KivL', 'delivery without a day', { calendarType: 1 }, ['1: ']],
  ['KivFD', 'a day in all calendars', { shipmentDate: '2026-03-09' }, ['0: 2026-03-09', '1: 2026-03-09']],
])('marks for %s: %s', (kind, _, choice, expected) => {
  // The row comes last so that it can replace the defaults, as pieceType 1 does for the goods of
  // kind S.
  const chosen = [{ pieceType: deliveryKinds[kind].pieceType, calendarType: 0, ...choice }];
  const marked = markGoods(kind, goodsOf(kind), chosen, SATURDAY);
  expect(marksOf(kind, calendarsOf(kind, marked))).toEqual(expected);
});

// A chosen time decides the day. Without one, the first day is taken if it has no times to choose
// from; if it has some, the day stays open and the calendar alone is marked.
test.each<[string, DeliveryDay[], string[]]>([
  [
    'the last day with a chosen time',
    [...spring, dayOf('2026-03-11', { timeList: [slot('上午', true)] })],
    ['1: 2026-03-11 上午'],
  ],
  ['the first day, which has no times', [dayOf('2026-03-09'), dayOf('2026-03-10')], ['1: 2026-03-09']],
  ['no day, as none has a chosen time', spring, ['1: ']],
])('an answer proposes %s', (_, days, expected) => {
  // Calendar 1 alone is in use, so a proposal that leaked into calendar 0 would add a second text.
  const calendars = calendarsOf('L', goodsOf('L', days)).map((one) => ({
    ...one,
    selectStatus: one.calendarType === 1,
  }));
  expect(marksOf('L', markAnswer('L', calendars, SATURDAY))).toEqual(expected);
});

// The days of this answer hold no chosen time and no calendar is in use, so the mark can come from
// nowhere but the earlier choice in the last argument.
it('keeps the day of goods from the factory where an answer proposes nothing', () => {
  const chosen = [{ pieceType: deliveryKinds.KivFD.pieceType, shipmentDate: '2026-03-09' }];
  const marked = markAnswer('KivFD', calendarsOf('KivFD', goodsOf('KivFD')), SATURDAY, chosen);
  expect(marksOf('KivFD', marked)).toEqual(['0: 2026-03-09', '1: 2026-03-09']);
});

it.each([
  ['S', 'smCalendarDetailVO'],
  ['L', 'laCalendarDetailVO'],
  ['KivL', 'kivLaCalendarDetailVO'],
] as const)('goods of kind %s have their days in one place, also where the answer has them in %s', (kind, field) => {
  const detail = { [deliveryKinds[kind].days]: spring };
  // The detail is put under the field that the row names, while the check below expects it under
  // the field from deliveryKinds. The empty choice in markGoods must not clear selectStatus
  // either.
  const goods = { [deliveryKinds[kind].calendars]: [{ calendarType: 0, selectStatus: true, [field]: detail }] };
  const [calendar] = calendarsOf(kind, markGoods(kind, goods, [], SATURDAY));
  expect(calendar).toMatchObject({ selectStatus: true, [deliveryKinds[kind].detail]: detail });
});

it('counts days of installation from the day of the answer', () => {
  // The offsets start at Saturday, not at the delivery on the 10th: 0, 1 and 2 give the 7th, 8th
  // and 9th. The number 10 has to find the same entry as the text '10' elsewhere. In week, Monday
  // is 1 and Sunday is 7.
  const days = installDaysOf(
    { reservingInstallDateMap: { 10: [0, 1, 2] } },
    dayOf('2026-03-10', { reservingDate: 10 }),
    SATURDAY,
  );
  expect(days?.map(({ dateStr, week }) => `${dateStr} ${week}`)).toEqual([
    '2026-03-07 6',
    '2026-03-08 7',
    '2026-03-09 1',
  ]);
  // A day without an entry gives undefined, not an empty list.
  expect(installDaysOf({ reservingInstallDateMap: {} }, spring[0], SATURDAY)).toBeUndefined();
});

const QUERY = 'app.cart.settle.queryDeliveryInfo';
const SUBMIT = 'app.cart.settle.submitDeliveryInfo';
const SETTLE = 'app.cart.settle.getOrderCheck';
const params = { settleType: 0, userPin: 'c' };

/**
 * Starts an app with a loaded settlement. The answers of a test are spread last, so they can
 * replace even the one for the settlement.
 */
async function settled(settlement: Partial<Settlement>, answers: Fresh['answers'], tenant = 'F0') {
  const data = { settleId: 'S1', shopId: 5, ...settlement };
  const app = freshApp({
    answers: { [SETTLE]: { data }, 'app.cart.address.queryAddress': { data: {} }, ...answers },
  });
  // Global outlives a single app. Setting the tenant on every call keeps the T3 of one test from
  // reaching the next one that starts here.
  Global.identityInfo.currTenant = tenant;
  app.dispatch({ type: 'Common/updateState', payload: { currentCpin: 'c', customerInfo: { pin: 'c' } } });
  await app.dispatch({ type: 'orderCheck/getOrderCheck', params });
  // Takes the latest call, as the same function may have been asked before, and gives undefined
  // while there was none.
  const asked = (functionId: string) => app.calls.findLast((call) => call.functionId === functionId)?.params;
  return { ...app, asked, state: () => app.getState().orderCheck };
}

/**
 * queryAllDeliveryInfo asks about a kind only if the settlement has goods of it, so a test needs
 * at least one.
 */
const skusFor = (kind: DeliveryKind) => ({
  [deliveryKinds[kind].skus]: [{ skuId: kind, skuType: 0, shipmentSelect: 1 }],
});

it("asks for the days of all goods and marks the store's own choice", async () => {
  const activity = { mainActivityCode: 'M', performableTimeType: 1, relativeTime: 3, absoluteTime: null };
  const { dispatch, asked, state } = await settled(
    {
      smallMediumVO: skusFor('S'),
      largeAppliancesVO: skusFor('L'),
      thirdPayInfoVo: { availableMainActivityVoList: [{ ...activity, selected: true, mainActivityName: '满减' }] },
      selectedSettleCalendarVOs: [
        { pieceType: 0, calendarType: 1, shipmentDate: '2026-03-09', storeId: '66' },
        { pieceType: 0, calendarType: 0, ...tenth },
      ],
    },
    { [QUERY]: { data: { ...goodsOf('S'), ...goodsOf('L') } } },
  );
  // The shop of the question comes from here: 6 is sent although the settlement says 5.
  const settleData = { ...params, shopId: 6 };
  await dispatch({ type: 'orderCheck/queryAllDeliveryInfo', settleData, locationId: '1-2-3-0' });
  expect(asked(QUERY)).toMatchObject({
    shopId: 6,
    mainActivityVo: activity,
    settleVO: { locationId: '1-2-3-0', largeAppliancesVO: { pageNum: 1, pageSize: 180, ...skusFor('L') } },
  });
  // The settlement has no goods of this kind, so its field must be absent from the question.
  expect(Object.keys(asked(QUERY)?.settleVO ?? {})).not.toContain('kivLargeAppliancesVO');
  const { selectSmallVo, selectLagVo, largeAppliancesVO } = state();
  expect(marksOf('S', calendarsOf('S', selectSmallVo))).toEqual(['0: 2026-03-10 下午']);
  expect(marksOf('L', calendarsOf('L', selectLagVo))).toEqual([]);
  // The calendars are merged into the goods of the settlement, whose products have to survive.
  expect(largeAppliancesVO).toMatchObject({ ...skusFor('L'), ...goodsOf('L') });
});

it('calendars that come with a settlement keep its day, also after midnight', async () => {
  // Months count from 0, so 2 is March. Faking Date alone leaves timers running, which
  // asynchronous code may need.
  vi.useFakeTimers({ now: new Date(2026, 2, 7, 23, 59), toFake: ['Date'] });
  // The first settlement brings calendars, the second has just the products. The refresh must
  // therefore carry the calendars over together with their answeredOn; with the new date, each
  // offset would mean a day later.
  const plans = [{ ...skusFor('L'), ...goodsOf('L') }, skusFor('L')];
  const answer = () => ({ data: { settleId: 'S1', largeAppliancesVO: plans.shift() } });
  const { dispatch, state } = await settled({}, { [SETTLE]: answer });
  vi.setSystemTime(new Date(2026, 2, 8, 0, 1));
  await dispatch({ type: 'orderCheck/refreshOrderCheck', params });
  expect(state()).toMatchObject({
    settledOn: '2026-03-08',
    largeAppliancesVO: { ...goodsOf('L'), answeredOn: SATURDAY },
  });
});

it('the page can be used while the days are on their way, and an order waits for them', async () => {
  // Replaced at once, since a promise runs its executor synchronously. Calling it later releases
  // the answer at a chosen moment.
  let answer = () => {};
  const days = new Promise<object>((done) => {
    answer = () => done({ data: goodsOf('S') });
  });
  const { dispatch, asked, state } = await settled({ smallMediumVO: skusFor('S') }, { [QUERY]: () => days });
  const question = dispatch({ type: 'orderCheck/queryAllDeliveryInfo', settleData: params });
  // The order must start after the question is really on its way, or there would be nothing for it
  // to wait for.
  await vi.waitFor(() => expect(asked(QUERY)).toBeDefined());
  // The question runs with isBehind, so it must not block the page. The loading sign appears once
  // isSettled has to wait for it.
  expect(KivLoading.isLoading()).toBe(false);
  const order = dispatch({ type: 'orderCheck/isSettled', params });
  await vi.waitFor(() => expect(KivLoading.isLoading()).toBe(true));
  answer();
  expect(await order).toBe(true);
  await question;
  expect(KivLoading.isLoading()).toBe(false);
  expect(calendarsOf('S', state().selectSmallVo)).toHaveLength(2);
});

it('takes over the days for goods that reach the customer in another way, also after midnight', async () => {
  vi.useFakeTimers({ now: new Date(2026, 2, 7, 23, 59), toFake: ['Date'] });
  const { dispatch, state } = await settled(
    {},
    { [QUERY]: { data: goodsOf('KivL', [dayOf('2026-03-10', { reservingDate: '10' })]) } },
  );
  const settleVO = { kivLargeAppliancesVO: skusFor('KivL') };
  const finishCallback = vi.fn();
  const question = { settleVO, get311CalendarRequest: {} };
  await dispatch({ type: 'orderCheck/getQueryDeliveryInfo', params: question, skuType: 'KivL', finishCallback });
  vi.setSystemTime(new Date(2026, 2, 8, 0, 1));
  expect(state().selectKivLagVo).toMatchObject({ ...skusFor('KivL'), answeredOn: SATURDAY });
  // The spread keeps answeredOn, while the calendars are replaced by ones with times and
  // installation.
  const data = { ...state().selectKivLagVo, ...goodsOf('KivL') };
  // Offset 1 from Saturday is the 8th. Counted from the clock, which now shows the 8th, it would
  // be the 9th, and this installation would not be found.
  const selectVo = [{ pieceType: 2, calendarType: 0, ...tenth, installDate: '2026-03-08' }];
  await dispatch({ type: 'orderCheck/selectKivLagerVo', data, selectVo });
  expect(marksOf('KivL', calendarsOf('KivL', state().selectKivLagVo))).toEqual(['0: 2026-03-10 下午 2026-03-08']);
  expect(finishCallback).toHaveBeenCalledOnce();
});

/**
 * The store's proposal: its time is already chosen in the answer.
 */
const offered = dayOf('2026-03-09', { timeList: [slot('上午', true)] });
const tenthAfternoon = dayOf('2026-03-10', { reservingDate: '10', timeList: [slot('上午'), slot('下午')] });
// The earlier choice is kept if its calendar, its day and, where the day has times, its time can
// be marked again. With skuType 1 all of that succeeds, but isMakerAllowed refuses the calendar,
// so the proposal wins there too.
test.each<[string, DeliveryDay[], Partial<DeliverySku>, string[]]>([
  [
    'stays with its installation while it is on offer',
    [offered, tenthAfternoon],
    {},
    ['1: 2026-03-10 下午 2026-03-11'],
  ],
  ['gives way to the proposal when it is gone', [offered], {}, ['0: 2026-03-09 上午']],
  [
    'does so, too, without its time',
    [offered, { ...tenthAfternoon, timeList: [slot('上午')] }],
    {},
    ['0: 2026-03-09 上午'],
  ],
  [
    'does so, too, where the maker would bring gifts alone',
    [offered, tenthAfternoon],
    { skuType: 1 },
    ['0: 2026-03-09 上午'],
  ],
])('a day that was chosen before another product comes in another way %s', async (_, days, more, expected) => {
  // The answer has calendar 0 in use while the earlier choice lies in calendar 1, so the number in
  // the result tells which of the two won.
  const largeAppliancesCalendarVOList = calendarsOf('L', goodsOf('L', days)).map((one) => ({
    ...one,
    selectStatus: one.calendarType === 0,
  }));
  const { dispatch, state } = await settled({}, { [QUERY]: { data: { largeAppliancesCalendarVOList } } });
  vi.useFakeTimers({ now: new Date(2026, 2, 7, 12), toFake: ['Date'] });
  const selectVo = [{ pieceType: 1, calendarType: 1, ...tenth, installDate: '2026-03-11' }];
  // The settlement was loaded before the clock was set, so the goods bring their own answeredOn.
  // Offset 4 from Saturday then gives the chosen installation on the 11th.
  await dispatch({ type: 'orderCheck/selectLagerVo', data: { ...goodsOf('L'), answeredOn: SATURDAY }, selectVo });
  const largeAppliancesVO = { largeAppliancesSkuVOList: [{ skuId: 'L', skuType: 0, shipmentSelect: 1, ...more }] };
  const params = { settleVO: { largeAppliancesVO }, get311CalendarRequest: {} };
  await dispatch({ type: 'orderCheck/getQueryDeliveryInfo', params, skuType: 'L' });
  expect(marksOf('L', calendarsOf('L', state().selectLagVo))).toEqual(expected);
});

const day = { pieceType: 0, calendarType: 0, shipmentDate: '2026-03-10' };
// The rows go down in rank: days passed with the choice come first, then those of the answer, then
// those shown before the save. An empty list counts as no days, so the next source is used.
test.each([
  ['the days chosen now', [day], {}, '2026-03-10'],
  [
    'the days of the answer',
    [],
    { 66: { shopId: 66, selectedSettleCalendarVOs: [{ ...day, shipmentDate: '2026-03-11' }] } },
    '2026-03-11',
  ],
  ['the earlier days', [], {}, '2026-03-09'],
])("a merchant's goods show %s", async (_, popWritebackCalendars, answered, expected) => {
  const earlier = {
    66: { shopId: 66, shopName: '花店', selectedSettleCalendarVOs: [{ ...day, shipmentDate: '2026-03-09' }] },
  };
  // The days of a merchant are written back just where isTovrinAppPopSalesEnabled holds, hence
  // another tenant than the default.
  const { dispatch, asked, state } = await settled(
    { popAppliancesMap: earlier },
    { [SUBMIT]: { data: { settleVO: { settleId: 'S1', popAppliancesMap: answered } } } },
    'T3',
  );
  const choice = {
    settleRequestDTO: { ...params, storeId: 66 },
    settleCalendarRequestDTOList: [{ ...day, storeId: 66 }],
    storeId: 66,
    popWritebackCalendars,
  };
  const callBack = vi.fn();
  await dispatch({ type: 'orderCheck/submitSendTime', params: choice, callBack });
  // The merchant is named once, as text, at the top; storeId is taken out of the settlement
  // request and of each day. A missing list of shipments is sent as an empty one, and
  // popWritebackCalendars stays in the app.
  expect(asked(SUBMIT)).toEqual({
    storeId: '66',
    settleRequestDTO: params,
    settleCalendarRequestDTOList: [day],
    settleSkuShipmentRequestDTOS: [],
  });
  const merchant = state().orderCheck?.popAppliancesMap?.[66];
  // In the state, each day has its merchant again, as text, even if the source had none.
  expect(merchant?.selectedSettleCalendarVOs).toMatchObject([{ shipmentDate: expected, storeId: '66' }]);
  expect(callBack).toHaveBeenCalledOnce();
});

it('a save without a settlement in its answer changes nothing and is said to have failed', async () => {
  const { dispatch, state } = await settled({}, { [SUBMIT]: { data: {} } });
  const [callBack, finishCallback] = [vi.fn(), vi.fn()];
  const choice = { settleRequestDTO: params };
  await dispatch({ type: 'orderCheck/submitSendTime', params: choice, callBack, finishCallback });
  // submitSendTime passes on settleVO, which is undefined here, so its success step does not run.
  // The old settlement stays but is flagged as outdated.
  expect([state().orderCheck?.settleId, state().isOutdated]).toEqual(['S1', true]);
  expect([callBack.mock.calls.length, finishCallback.mock.calls.length]).toEqual([0, 1]);
});

it('samples have their goods in the same form', async () => {
  const { dispatch, getState } = freshApp();
  // Samples name things differently: itemNum becomes skuId, type 2 becomes skuType 1 and
  // selectedShipmentType becomes shipmentSelect, so the same marking code can work on them.
  const superSkuVos = [{ itemNum: '7', type: 2, selectedShipmentType: 1 }];
  const data = {
    smallMediumVo: { superSkuVos, ...goodsOf('S') },
    shipmentVos: [{ shipmentType: 1 }],
    selectedSettleCalendarVos: [{ ...day, ...tenth }],
  };
  await dispatch({ type: 'Distribution/initData', data });
  const { orderCheck, selectSmallVo, selectLagVo } = getState().Distribution;
  expect(orderCheck).toMatchObject({
    shipmentTypeSet: [1],
    smallMediumVO: { smallMediumSkuVOList: [{ skuId: '7', skuType: 1, shipmentSelect: 1 }] },
  });
  expect(marksOf('S', calendarsOf('S', selectSmallVo))).toEqual(['0: 2026-03-10 下午']);
  // Samples without large goods still get an empty list, not undefined.
  expect(selectLagVo?.largeAppliancesSkuVOList).toEqual([]);
});
