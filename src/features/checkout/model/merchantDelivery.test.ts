/*
 * Checks how delivery answers are normalized, merged into a merchant's goods and turned into
 * requests. Small builders make the days, calendars and choices that the tables combine. The
 * fixtures `open`, `implied` and `marked` are shared by several tests: a day without a choice, a
 * day with only a chosen time, and that same day once it is normalized. The tests don't change
 * them, so they can run in any order.
 */
import { expect, it, test } from 'vitest';
import type { DeliveryCalendar, DeliveryDay } from '../deliveryRecords';
import type { Settlement } from '../settlementRecords';
import {
  buildSelectedSettleCalendarsFromDeliveryResponse as daysChosenBy,
  getPopGroupDeliveryDisplay,
  mergeConfirmDeliveryListsByStores,
  mergePopDeliveryQueryIntoGroup,
  normalizeLargeAppliancesCalendarVOList,
  normalizeSmallMediumCalendarVOList,
  preferAppliancesCalendarLists,
  withPopDeliveryQueryParams,
} from './merchantDelivery';

const dayOf = (dateStr: string, more: Partial<DeliveryDay> = {}): DeliveryDay => ({ dateStr, week: '2', ...more });
const chosenTime = { timeList: [{ timeRange: '上午', selected: true }] };
const open = dayOf('2026-03-10');
const implied = dayOf('2026-03-11', chosenTime);
const marked = { ...implied, selected: true };

// With both spellings present, only `sMCalendarDetailVO` is normalized, so the `implied` day under
// the other one is expected back without its mark.
test.each<[string, DeliveryCalendar, DeliveryCalendar]>([
  [
    'small goods, spelled in both ways',
    {
      calendarType: 0,
      sMCalendarDetailVO: { calendarList: [open, implied] },
      smCalendarDetailVO: { calendarList: [implied] },
    },
    {
      calendarType: 0,
      sMCalendarDetailVO: { calendarList: [open, marked] },
      smCalendarDetailVO: { calendarList: [implied] },
    },
  ],
  ['small goods without days', { calendarType: 0 }, { calendarType: 0 }],
])('a day is chosen when one of its times is: %s', (_, calendar, expected) => {
  expect(normalizeSmallMediumCalendarVOList([calendar])).toEqual([expected]);
});

test.each(['laCalendarDetailVO', 'kivLaCalendarDetailVO'] as const)(
  'large goods have their days also under %s',
  (field) => {
    const detail = { reservedCalendarList: [marked] };
    const calendar = { calendarType: 0, [field]: { reservedCalendarList: [implied] } };
    // The calendar came with one spelling; the marked days are expected there and under
    // `lACalendarDetailVO` as well.
    const expected = [{ calendarType: 0, [field]: detail, lACalendarDetailVO: detail }];
    expect(normalizeLargeAppliancesCalendarVOList([calendar])).toEqual(expected);
  },
);

/**
 * A calendar is out of use unless the third argument says otherwise, which lets a row show whether
 * `selectStatus` or the position decides.
 */
const small = (calendarType: number, days: DeliveryDay[], selectStatus = false) => ({
  calendarType,
  selectStatus,
  sMCalendarDetailVO: { calendarList: days },
});

// In the first row a marked day loses because its calendar isn't in use. In the second both
// calendars are in use, but the first has only an unchosen day, so the search goes on to calendar
// 1.
test.each([
  [
    'of the calendar in use',
    [small(0, [marked]), small(1, [dayOf('2026-03-12', { selected: true })], true)],
    ['1 2026-03-12 '],
  ],
  ['of the one in use that has a day', [small(0, [open], true), small(1, [implied], true)], ['1 2026-03-11 上午']],
  ['of the first, as none is in use', [small(0, [implied]), small(1, [open])], ['0 2026-03-11 上午']],
  ['without a date', [small(0, [dayOf('', { selected: true })])], []],
  ['none', undefined, []],
])('the day that an answer has chosen: %s', (_, smallMediumCalendarVOList, expected) => {
  // A day without a chosen time gives an empty `shipmentTime`, hence the trailing space in '1
  // 2026-03-12 '.
  const days = daysChosenBy({ smallMediumCalendarVOList });
  expect(days.map((day) => `${day.calendarType} ${day.shipmentDate} ${day.shipmentTime}`)).toEqual(expected);
});

it("folds an answer into a merchant's goods, and keeps what it doesn't speak of", () => {
  const smallMediumVO = { smallMediumSkuVOList: [{ skuId: '1' }], smallMediumCalendarVOList: [small(0, [open])] };
  // These days carry no mark yet and the answer has no list for them, so the result shows that
  // calendars which are kept get normalized too.
  const largeAppliancesVO = {
    largeAppliancesCalendarVOList: [{ calendarType: 0, laCalendarDetailVO: { reservedCalendarList: [implied] } }],
  };
  const group = { shopId: 66, smallMediumVO, largeAppliancesVO, smallMediumCalendarDesc: '次日达' };
  // Null and absent differ for calendars: the list given as null ends up empty, while the absent
  // one for large goods leaves theirs in place. The absent description for small goods keeps
  // '次日达'.
  const merged = mergePopDeliveryQueryIntoGroup(group, {
    smallMediumCalendarVOList: null,
    largeAppliancesCalendarDesc: '周末',
  });
  expect(merged).toMatchObject({
    storeId: '66',
    popDeliveryQueried: true,
    smallMediumCalendarDesc: '次日达',
    largeAppliancesCalendarDesc: '周末',
    smallMediumVO: { smallMediumSkuVOList: [{ skuId: '1' }], smallMediumCalendarVOList: [] },
    largeAppliancesVO: { largeAppliancesCalendarVOList: [{ lACalendarDetailVO: { reservedCalendarList: [marked] } }] },
  });
  // The group that went in still has its calendar, so the merge emptied a copy.
  expect(group.smallMediumVO.smallMediumCalendarVOList).toHaveLength(1);
});

const chosen = (pieceType: number, shipmentDate: string, storeId?: string) => ({ pieceType, shipmentDate, storeId });

// The second row drops the day stamped '77' from store '66'. The third has a calendar without a
// single day, which is enough for `hasSelectableDelivery`.
test.each([
  [undefined, { calendarDesc: '', selectedCalendars: [], hasSelectableDelivery: false }],
  [
    { storeId: '66', selectedSettleCalendarVOs: [chosen(0, '2026-03-10', '66'), chosen(0, '2026-03-11', '77')] },
    { calendarDesc: '', selectedCalendars: [chosen(0, '2026-03-10', '66')], hasSelectableDelivery: true },
  ],
  [
    {
      shopId: 66,
      kivLargeAppliancesCalendarDesc: '预约',
      smallMediumVO: { smallMediumCalendarVOList: [small(0, [])] },
    },
    { calendarDesc: '预约', selectedCalendars: [], hasSelectableDelivery: true },
  ],
])('the delivery row of %j', (group, expected) => {
  expect(getPopGroupDeliveryDisplay(group)).toEqual(expected);
});

test.each([
  [66, ['popAppliancesVO', 'settleVO', 'storeId']],
  [77, ['popAppliancesMap', 'settleVO']],
  ['', ['popAppliancesMap', 'settleVO']],
])('a question for the days of store %j', (storeId, fields) => {
  // The key 'a' says nothing about the store, so the number 66 has to match the text in `shopId`.
  const popAppliancesMap = { a: { shopId: '66' } };
  const question = { popAppliancesMap, settleVO: { popAppliancesMap } };
  const asked = withPopDeliveryQueryParams(question, { storeId, popAppliancesMap });
  expect(Object.keys(asked).sort()).toEqual(fields);
  // The map has to go from both levels or stay at both.
  expect('popAppliancesMap' in asked.settleVO).toBe(fields.includes('popAppliancesMap'));
});

it('calendars that were asked for earlier stay where a settlement has none', () => {
  const field = 'smallMediumCalendarVOList';
  const [skus, days] = [
    { smallMediumSkuVOList: [{ skuId: '1' }] },
    { [field]: [small(0, [open])], answeredOn: '2026-03-07' },
  ];
  // The fallback's `answeredOn` comes along with its calendars. In the next check a primary list
  // wins although its one calendar has no days, and no `answeredOn` is added.
  expect(preferAppliancesCalendarLists(skus, days, field)).toEqual({ ...skus, ...days });
  expect(preferAppliancesCalendarLists({ [field]: [small(1, [])] }, days, field)).toEqual({ [field]: [small(1, [])] });
  expect(preferAppliancesCalendarLists(undefined, days, field)).toBe(days);
});

test.each([
  // Store in hand; days by kind of goods; skus.
  ['66', ['0 2026-03-10', '1 2026-03-13'], ['9', 'own', 'b']],
  [undefined, ['0 2026-03-10', '1 2026-03-14'], ['9', 'a', 'b']],
])('one save holds the choices for all goods: store %s', (currentStoreId, days, skus) => {
  const skuOf = (skuId: string) => ({
    smallMediumVO: { smallMediumSkuVOList: [{ skuId, skuType: 0, shipmentSelect: 1 }] },
  });
  // With '66' in hand, the day for piece type 1 comes from the order's own goods, and type 2 is
  // left out because it is stamped with a store. With no store in hand the own goods are skipped,
  // so type 1 comes from store 66 with 2026-03-14.
  const orderCheck: Settlement = {
    settleId: 'S1',
    ...skuOf('own'),
    selectedSettleCalendarVOs: [chosen(0, '2026-03-12'), chosen(1, '2026-03-13'), chosen(2, '2026-03-13', '66')],
    popAppliancesMap: {
      66: { ...skuOf('a'), selectedSettleCalendarVOs: [chosen(1, '2026-03-14', '66')] },
      77: { ...skuOf('b'), selectedSettleCalendarVOs: [chosen(0, '2026-03-15', '77')] },
    },
  };
  const lists = mergeConfirmDeliveryListsByStores({
    currentStoreId,
    currentCalendars: [chosen(0, '2026-03-10', '66')],
    currentSkuShipments: [{ skuId: '9', skuType: 0 }],
    orderCheck,
  });
  expect(lists.settleCalendarRequestDTOList.map((day) => `${day.pieceType} ${day.shipmentDate}`)).toEqual(days);
  expect(lists.settleSkuShipmentRequestDTOS.map(({ skuId }) => skuId)).toEqual(skus);
  // The serialized text covers both lists at once, including the current day, which came in
  // stamped '66'.
  expect(JSON.stringify(lists)).not.toContain('storeId');
});
