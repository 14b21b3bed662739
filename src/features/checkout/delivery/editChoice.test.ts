/*
 * Plays choices on made-up goods and reads back what is marked in them. `play` runs the steps in
 * order, each on the goods that the step before returned, and `shownIn` turns every calendar in
 * use into a short text to compare. The later tests cover what confirming does to the days of
 * installation, when the maker may deliver, and what is saved in the end.
 */
import { afterEach, expect, it, test, vi } from 'vitest';
import type { DeliveryCalendar, DeliveryDay, DeliveryGoods, DeliverySku } from '../deliveryRecords';
import { calendarsOf, type DeliveryKind, deliveryKinds } from '../model/deliveryKinds';
import { calendarInUse, chosenFor, daysFor, deliveryIn, hasSlots, isMakerAllowed } from './chosenDelivery';
import { begun, chooseCalendar, chooseDay, chooseTime, confirmed, isComplete } from './editChoice';
import { type TimeType, timeTypes } from './timeTypes';

/**
 * The day of the answer, from which days of installation are counted.
 */
const FRIDAY = '2026-03-06';
// One test sets the clock; without this the tests after it would run on that clock too.
afterEach(() => void vi.useRealTimers());

/**
 * Without `chosen` the day is unmarked; an empty string marks the day but none of its times. The
 * last digit serves as `reservingDate`, so 2026-03-08 gives '8', the key in the map of `goodsOf`.
 */
const dayOf = (dateStr: string, times: readonly string[] = [], chosen?: string): DeliveryDay => ({
  dateStr,
  week: '1',
  selected: chosen !== undefined,
  reservingDate: dateStr.slice(-1),
  ...(times.length && { timeList: times.map((timeRange) => ({ timeRange, selected: timeRange === chosen })) }),
});
/**
 * Shared by all calendars: Saturday is chosen with its morning, and Monday has no times.
 */
const week = [
  dayOf('2026-03-07', ['上午', '下午'], '上午'),
  dayOf('2026-03-08', ['上午', '下午']),
  dayOf('2026-03-09'),
];

/** Calendars by type, each with the same days; the given types are in use. */
function goodsOf(kind: DeliveryKind, types: readonly number[], inUse: readonly number[]): DeliveryGoods {
  const { calendars, detail, days } = deliveryKinds[kind];
  // Only types 0 and 1 get days, as delivery for later has none. Large goods also get two days of
  // installation, the first of them marked.
  const list: DeliveryCalendar[] = types.map((calendarType) => ({
    calendarType,
    selectStatus: inUse.includes(calendarType),
    ...(calendarType < 2 && {
      [detail]: {
        [days]: week,
        ...((kind === 'L' || kind === 'KivL') && {
          installCalendarList: [dayOf('2026-03-10', [], ''), dayOf('2026-03-11')],
          reservingInstallDateMap: { 8: [2, 3] },
        }),
      },
    }),
  }));
  return { [calendars]: list, answeredOn: FRIDAY };
}

type Step = { calendar: number } | { day: string } | { time: string };
const play = (time: TimeType, goods: DeliveryGoods, steps: readonly Step[]) =>
  steps.reduce((now, step) => {
    if ('calendar' in step) return chooseCalendar(time, now, step.calendar);
    // The week can stay empty, because `chooseDay` looks only at the date.
    if ('day' in step) return chooseDay(time, now, { dateStr: step.day, week: '' });
    return chooseTime(time, now, { timeRange: step.time });
  }, goods);

const shownIn = (kind: DeliveryKind, goods: DeliveryGoods) =>
  calendarsOf(kind, goods)
    .filter(({ selectStatus }) => selectStatus)
    .map((calendar) => {
      // Type 0 is dropped by the filter along with missing parts, so '08 下午' is the normal
      // calendar and '1 07 上午 10' that of the maker, with installation on the 10th.
      const { calendarType, shipmentDate, shipmentTime, installDate } = deliveryIn(kind, calendar);
      return [calendarType, shipmentDate?.slice(-2), shipmentTime, installDate?.slice(-2)].filter(Boolean).join(' ');
    });

// Each row has a name, the time to choose, the calendar types in use at first, the steps, the
// texts expected and whether the choice is complete. Taking back "later" falls to type 0, the
// first other calendar, whose marks were never touched: hence '07 上午 10'. For small goods a second
// press changes nothing.
test.each<[string, TimeType, number[], Step[], string[], boolean]>([
  ['a day without its time', 'smallType', [0], [{ day: '2026-03-08' }], ['08'], false],
  ['a day with its time', 'smallType', [0], [{ day: '2026-03-08' }, { time: '下午' }], ['08 下午'], true],
  ['the same day again', 'smallType', [0], [{ day: '2026-03-07' }], ['07 上午'], true],
  ['a day without times after one with a time', 'smallType', [0], [{ day: '2026-03-09' }], ['09'], true],
  ['a time that no chosen day has', 'smallType', [0], [{ day: '2026-03-09' }, { time: '上午' }], ['09'], true],
  ['the calendar of the maker', 'lagSendType', [0], [{ calendar: 1 }], ['1 07 上午 10'], true],
  ['later, twice', 'smallType', [0], [{ calendar: 2 }, { calendar: 2 }], ['2'], false],
  ['own appliances: later', 'kivLagSendType', [0], [{ calendar: 2 }], ['2'], false],
  ['own appliances: later, taken back', 'kivLagSendType', [2], [{ calendar: 2 }], ['07 上午 10'], true],
  ['another day of installation', 'installType', [0], [{ day: '2026-03-11' }], ['07 上午 11'], true],
  ['no installation any more', 'kivLagInstallType', [0], [{ day: '2026-03-10' }], ['07 上午'], false],
  ['a day for all calendars', 'kivFactoryDirectSendType', [0, 1], [{ day: '2026-03-09' }], ['09', '1 09'], true],
])('chooses %s', (_, time, inUse, steps, expected, complete) => {
  const { kind } = timeTypes[time];
  const goods = play(time, goodsOf(kind, [0, 1, 2], inUse), steps);
  expect(shownIn(kind, goods)).toEqual(expected);
  expect(isComplete(time, goods)).toBe(complete);
});

it('begins with the first calendar when none is in use', () => {
  // The first in the list is meant, not the lowest type: the order here is 1, 0. A calendar
  // already in use stays.
  expect(calendarInUse('S', begun('smallType', goodsOf('S', [1, 0], [])))?.calendarType).toBe(1);
  expect(calendarInUse('S', begun('smallType', goodsOf('S', [1, 0], [0])))?.calendarType).toBe(0);
});

it('counts days of installation from the answer, also when midnight passes while staff choose', () => {
  // Five past midnight on the 7th, a day after the answer. Only `Date` is faked, so timers keep
  // running.
  vi.useFakeTimers({ now: new Date(2026, 2, 7, 0, 5), toFake: ['Date'] });
  const begin = goodsOf('L', [0], [0]);
  const other = confirmed('lagSendType', play('lagSendType', begin, [{ day: '2026-03-08' }]), begin);
  const installDays = (goods: DeliveryGoods) =>
    daysFor('installType', calendarInUse('L', goods)).map((day) => [day.dateStr, day.week, day.selected]);
  // Delivery on the 8th allows installation 2 or 3 days after the answer: the 6th gives the 8th
  // and 9th, where counting from the clock would give the 9th and 10th. Neither is marked, because
  // the day of delivery has moved from the 7th.
  expect(installDays(other)).toEqual([
    ['2026-03-08', '7', false],
    ['2026-03-09', '1', false],
  ]);
  // The map has no entry for the 9th, so no day of installation is left.
  const last = play('lagSendType', other, [{ day: '2026-03-09' }]);
  expect(installDays(confirmed('lagSendType', last, other))).toEqual([]);
  // Confirming installation itself returns the goods as they are, with both days.
  expect(installDays(confirmed('installType', other, begin))).toHaveLength(2);
});

it('forgets the day of installation with the day of delivery, not with its time', () => {
  const begin = play('lagSendType', goodsOf('L', [0], [0]), [{ day: '2026-03-08' }, { time: '上午' }]);
  // Delivery has to be confirmed first: only then is the 9th among the days of installation.
  const before = play('installType', confirmed('lagSendType', begin, begin), [{ day: '2026-03-09' }]);
  // Both cases start from the same goods, which are also what `confirmed` compares with.
  const after = (...steps: Step[]) =>
    shownIn('L', confirmed('lagSendType', play('lagSendType', before, steps), before));
  expect(after({ time: '下午' })).toEqual(['08 下午 09']);
  expect(after({ day: '2026-03-07' }, { time: '上午' })).toEqual(['07 上午']);
});

/**
 * The id is the type as text: '0' is the product and '1' the gift.
 */
const sku = (skuType: number, shipmentSelect: number, shipmentType = [0, 1]): DeliverySku => ({
  skuId: `${skuType}`,
  skuType,
  shipmentSelect,
  shipmentType,
});

// In the row with a product that can only be picked up, home is selected but not offered, so
// `shipmentOf` falls back to picking up and the gift would come alone.
test.each<[string, DeliveryKind, number, DeliverySku[], boolean]>([
  ['a gift alone', 'S', 1, [sku(0, 0), sku(1, 1)], false],
  ['a gift alone, in the usual way', 'S', 0, [sku(0, 0), sku(1, 1)], true],
  ['a product and its gift', 'L', 1, [sku(0, 1), sku(1, 1)], true],
  ['nothing', 'KivL', 1, [sku(0, 0), sku(1, 0)], true],
  ['a product that can only be picked up', 'S', 1, [sku(0, 1, [0]), sku(1, 1)], false],
  ['goods from the factory', 'KivFD', 1, [sku(1, 1)], true],
])('the maker brings %s', (_, kind, inUse, skus, expected) => {
  expect(isMakerAllowed(kind, { ...goodsOf(kind, [0, 1], [inUse]), [deliveryKinds[kind].skus]: skus })).toBe(expected);
});

it('saves what shows', () => {
  // Both lists are spread into two kinds of goods, but each kind reads only the list under its own
  // key.
  const skus = { smallMediumSkuVOList: [sku(0, 1, [0])], kivLargeAppliancesSkuVOList: [sku(1, 1)] };
  const chosen = chosenFor({
    selectSmallVo: { ...goodsOf('S', [0, 1], [1]), ...skus },
    selectLagVo: goodsOf('L', [0], [0]),
    selectKivLagVo: { ...goodsOf('KivL', [0, 2], [2]), ...skus },
    selectKivFactoryDirectVo: null,
  });
  // The large goods have a chosen day but no skus, so nothing is saved for them. The product is
  // saved with way 0, the only one offered, although 1 was selected.
  expect(chosen).toEqual({
    days: [
      { pieceType: 0, calendarType: 1, shipmentDate: '2026-03-07', shipmentWeek: '1', shipmentTime: '上午' },
      { pieceType: 2, calendarType: 2 },
    ],
    skus: [
      { skuId: '0', shipmentType: 0, skuType: 0 },
      { skuId: '1', shipmentType: 1, skuType: 1 },
    ],
  });
});

it('asks for a time where only later days have any', () => {
  // A single calendar in use, as `hasSlots` looks at no other.
  const small = (calendarList: readonly DeliveryDay[]): DeliveryGoods => ({
    smallMediumCalendarVOList: [{ calendarType: 0, selectStatus: true, sMCalendarDetailVO: { calendarList } }],
  });
  expect(hasSlots('smallType', small([dayOf('2026-03-07'), dayOf('2026-03-08', ['上午'])]))).toBe(true);
  expect(hasSlots('smallType', small([dayOf('2026-03-07')]))).toBe(false);
});
