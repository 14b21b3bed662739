/*
 * Checks the way from a calendar answer to the request that is sent. The helper `edit` runs
 * `offerOf`, `defaultSelection` and `shippingEditOf` one after the other, as the page does when
 * nothing else is picked. Three sample answers stand for the kinds of calendar: `small` has times,
 * `large` has days only, and `factory` has days of leaving and arriving. The clock is held still,
 * because the day counts depend on it.
 */
import dayjs from 'dayjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { OrderCalendar } from '../../model/orderDeliveryService';
import type { DeliveryPromise, MasterOrderDetail } from '../../orderRecords';
import { chosen, defaultSelection, offerOf, shippingEditOf } from './deliverySelection';

// Only `Date` is faked, so timers run as usual. The time has no zone and is read as local, ten
// minutes before midnight, which lets the last test cross into the next day by a small step.
beforeEach(() => vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-02T23:50:00') }));
afterEach(() => vi.useRealTimers());

/**
 * Local midnight in milliseconds, reckoned in the same zone as the code under test, so the
 * expected values hold wherever the tests run.
 */
const ms = (day: string) => dayjs(day).valueOf();
const slot = (timeRange: string, reservingDate: number) => ({ timeRange, reservingDate, sendpay: '10', batchId: 'b' });
/**
 * Seen from 2 March, the 4th is two days off and the 5th three, which is what the slots carry.
 */
const small: OrderCalendar = {
  smallPromiseTimeInfo: {
    calendarList: [
      { dateStr: '2026-03-04', week: 3, timeList: [slot('09:00-15:00', 2), slot('15:00-19:00', 2)] },
      { dateStr: '2026-03-05', week: 4, timeList: [slot('09:00-15:00', 3)] },
    ],
  },
};
/**
 * The code belongs to the calendar as a whole here, and the day has no times.
 */
const large: OrderCalendar = {
  largePromiseTimeInfo: { sendpay: '20', reservedCalendarList: [{ dateStr: '2026-03-06', week: 5 }] },
};
/**
 * The small calendar is in this answer too, so these tests also show that the factory one goes
 * first. The second day has no arrival and no code.
 */
const factory: OrderCalendar = {
  shipPromiseTimeInfo: {
    shipCalendarList: [
      { shipDate: ms('2026-03-09'), deliveredDate: ms('2026-03-12'), sendPay: '30' },
      { shipDate: ms('2026-03-10') },
    ],
  },
  ...small,
};

const order = (premiseInfos: DeliveryPromise[] = []): MasterOrderDetail => ({
  orderId: '7',
  pin: 'c',
  orderState: 7,
  provinceId: 1,
  cityId: 2,
  countyId: 3,
  address: '延安路',
  premiseInfos,
});
/**
 * Without a chosen day no request is built, which is what the case without times expects.
 */
const edit = (answer: OrderCalendar, promises?: DeliveryPromise[]) => {
  const offer = offerOf(answer);
  const selection = defaultSelection(offer, promises);
  return selection.dateStr ? shippingEditOf(order(promises), selection, offer) : undefined;
};

// In the first case the offset of 9 must lose to the 2 of the matching slot. In the second the
// slot is gone, so the promise's own offset of 1 is sent and no code goes along.
test.each<[string, OrderCalendar, DeliveryPromise[], { dateStr: string; [field: string]: unknown } | undefined]>([
  [
    'the time that was promised',
    small,
    [{ shipmentDate: '2026-03-04', shipmentTime: '15:00-19:00', shipmentOffset: 9 }],
    { dateStr: '2026-03-04', reservingDate: 2, timeRange: '15:00-19:00', sendpay: '10', batchId: 'b' },
  ],
  [
    'what was promised, though it is on offer no more',
    small,
    [{ shipmentDate: '2026-03-03', shipmentTime: '09:00-15:00', shipmentOffset: 1 }],
    { dateStr: '2026-03-03', reservingDate: 1, timeRange: '09:00-15:00', batchId: null },
  ],
  [
    'the soonest time, where nothing was promised',
    small,
    [{ shipmentDate: 'soon' }],
    { dateStr: '2026-03-04', reservingDate: 2, timeRange: '09:00-15:00', sendpay: '10', batchId: 'b' },
  ],
  ['nothing, where days have no times', large, [], undefined],
  [
    'the day of a large calendar, with its code',
    large,
    [{ shipmentDate: '2026-03-06', shipmentOffset: 4 }],
    { dateStr: '2026-03-06', reservingDate: 4, timeRange: '', sendpay: '20', batchId: null },
  ],
])('chooses at first: %s', (_, answer, promises, domain) => {
  const request = edit(answer, promises);
  expect(request?.calendarDomain).toEqual(domain && { ...domain, codDate: `${domain.dateStr}T00:00:00.000Z` });
  expect(request?.editType).toBeUndefined();
});

// The 9th is on offer and brings its arrival and code. The 20th isn't, so only its midnight is
// sent. The promise with type 1 comes first in the list and must be passed over.
test.each([
  ['2026-03-09', { shipDate: ms('2026-03-09'), deliveryDate: ms('2026-03-12'), sendPay: '30' }],
  ['2026-03-20', { shipDate: ms('2026-03-20') }],
])('goods from the factory leave it on %s', (shipmentDate, shipDateDomain) => {
  const request = edit(factory, [
    { businessType: 1, shipmentDate: '2026-03-04' },
    { businessType: 3, shipmentDate },
  ]);
  expect(request).toMatchObject({ editType: 1, shipDateDomain });
  expect(request).not.toHaveProperty('calendarDomain');
});

test('only times of the chosen day are taken', () => {
  const offer = offerOf(small);
  // This time exists on the 4th but not on the 5th, so the pair is refused.
  expect(chosen({ deliveryDate: '2026-03-05', deliveryTime: '15:00-19:00' }, offer)).toBeUndefined();
  expect(chosen({ deliveryDate: '2026-03-09', deliveryTime: '09:00-15:00' }, offer)).toBeUndefined();
  // A day without a time is accepted, and its count comes from the clock: from 2 to 5 March is 3.
  expect(chosen({ deliveryDate: '2026-03-05', deliveryTime: null }, offer)).toMatchObject({
    reservingDate: 3,
    timeRange: null,
  });
});

test('after midnight the chosen day is one closer', () => {
  const offer = offerOf(small);
  const selection = defaultSelection(offer, []);
  // The selection still holds the 2 counted on 2 March. On the 3rd the offer's `countedFrom` no
  // longer matches, so the count is made anew and gives 1.
  vi.setSystemTime(new Date('2026-03-03T00:10:00'));
  expect(shippingEditOf(order(), selection, offer).calendarDomain).toMatchObject({
    dateStr: '2026-03-04',
    reservingDate: 1,
  });
});
