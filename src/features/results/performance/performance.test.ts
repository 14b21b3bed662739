/*
 * Checks the date, rate, month and chart helpers by plain calls, and the two models by dispatching
 * to a fresh app whose answers the tests supply. The clock is set before each test, so the
 * expected months and days follow from 14 March 2028. Where the order of answers matters, a helper
 * holds back each request until the test releases it. Results are then read from the state, or
 * from the callbacks for the model that stores nothing.
 */
import { beforeEach, expect, it, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { colorsOf } from '#/components/colors';
import { KivToast } from '#/components/dialog/KivToast';
import { chartOptions } from './chartOptions';
import { formatDateTimeDisplay } from './dates';
import { rateText, returnWidth } from './figures';
import { daysOf, firstSalesMonth, monthsOnOffer } from './months';
import type { KindType, MonthRecord } from './performanceService';
import { queryStaffMonthGroup, type SalesDay } from './salesService';

const figures = (app: App) => app.getState().StaffPerformance;

beforeEach(() => {
  // Date alone is faked. setTimeout stays real, or the pause in `waitingApp` would not end by
  // itself. The time has no zone, so it is read as local and the day is the 14th wherever the
  // tests run.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2028-03-14T10:00:00') });
});

test.each([
  ['2026-06-05 14:03:00', '2026.6.05 14:03:00'],
  ['2026-06-05', '2026.6.05'],
  ['2026-06', '2026-06'],
  ['', ''],
  [null, ''],
])('writes %s as %s', (date, written) => expect(formatDateTimeDisplay(date)).toBe(written));

test.each([
  [80.5, '80.50%', '80.5%'],
  ['7%', '7.00%', '7%'],
  [140, '140.00%', '100%'],
  [-5, '-5.00%', '0%'],
  ['none', '--', '0%'],
  [null, '--', '0%'],
])('a rate of %s reads %s and fills %s', (rate, text, width) =>
  expect([rateText(rate), returnWidth(rate)]).toEqual([text, width]),
);

it('offers this month and the two before it, with their days up to today', () => {
  expect(monthsOnOffer()).toEqual(['2028-03', '2028-02', '2028-01']);
  // The current month stops at today, so its last entry is the 14th and not the 31st.
  expect(daysOf('2028-03').at(-1)).toEqual({ value: '03-14', text: '03月14日' });
  // A past month is given whole, and 2028 is a leap year.
  expect(daysOf('2028-02')).toHaveLength(29);
  // January takes the count back over the end of a year: one month before 2027-01 is 2026-12.
  vi.setSystemTime(new Date('2027-01-31T10:00:00'));
  expect(monthsOnOffer()).toEqual(['2027-01', '2026-12', '2026-11']);
  expect(firstSalesMonth()).toBe('2026-01');
});

/** Answers only when it is told to. */
function waitingApp() {
  // One release function for each request, in the order in which the requests went out.
  const waiting: Array<(body: object) => Promise<void>> = [];
  const answer = () =>
    new Promise<object>((resolve) =>
      waiting.push(async (body) => {
        resolve(body);
        // A short real pause after the answer, so that the effect has put its result into the
        // state before the test looks.
        await new Promise((done) => setTimeout(done, 20));
      }),
    );
  const app = freshApp({ answers: { 'app.ep.performance.month': answer } });
  const ask = async (type: KindType, month: string) => {
    // The count before the dispatch is the index at which this request's release function will
    // stand.
    const before = waiting.length;
    // Not awaited: the effect can't finish before the test releases the answer, so waiting for it
    // here would hang.
    void app.dispatch({ type: 'StaffPerformance/getPerformanceMonth', payload: { type, month } });
    // The effects come through a dynamic import, so the request goes out some time after the
    // dispatch. Waiting for it also fixes the order in which two questions are asked.
    await vi.waitFor(() => expect(waiting.length).toBe(before + 1));
    return waiting[before] as (body: object) => Promise<void>;
  };
  return { app, ask };
}

test.each([
  [9227, 40],
  [6100, 35],
])('has room beside a chart for the round number above %s', (sold, width) => {
  // 1.25 × 9227 rounds to 11534, five digits of 8 each, which makes 40. 1.25 × 6100 is 7625, four
  // digits or 32, which is raised to the least width of 35.
  const series = { dates: ['03-01'], sales: [sold], rates: [0] } as const;
  const { yAxis } = chartOptions('gmv', 'day', series, colorsOf.light);
  expect(yAxis).toMatchObject({ axisLabel: { width } });
});

it('draws a month of each kind, and reads rates in whatever form they come', async () => {
  const { app, ask } = waitingApp();
  const dailyMainItems = [
    { businessDate: '02-01', saleAmount: '12.5', completionRate: 66.666 },
    { businessDate: '02-02', saleAmount: 3, completionRate: '7' },
    { businessDate: '02-03', saleAmount: null, completionRate: 'none' },
  ];
  // The inner await sends the question and gives its release function, the outer one lets the
  // answer through. Type 1 is POS, so the GMV lists have to stay empty.
  await (await ask(1, '2028-02'))({ data: { dailyMainItems } });
  expect(figures(app)).toMatchObject({
    posSales: [12.5, 3, undefined],
    posSalesDate: ['02-01', '02-02', '02-03'],
    posCompletionRates: ['66.67', '7.00', 0],
    posMonthData: { outcome: 'done' },
    gmvSales: [],
  });
});

it('shows the newest month only, nothing of it after a failure, and nothing to the next colleague', async () => {
  const say = vi.spyOn(KivToast, 'showString');
  const { app, ask } = waitingApp();
  const month = (saleAmount: number): { data: MonthRecord } => ({ data: { saleAmount, dailyMainItems: null } });
  // January is asked for first but answered last. Its late answer must not replace February's.
  const [january, february] = [await ask(0, '2028-01'), await ask(0, '2028-02')];
  await february(month(2));
  await january(month(1));
  expect(figures(app).gmvMonthData.saleAmount).toBe(2);

  await (await ask(0, '2028-03'))({ success: false, message: '网络繁忙' });
  // Asking has already emptied the month, so after a failure the outcome is all that is left,
  // without February's amount.
  expect(figures(app).gmvMonthData).toEqual({ outcome: 'failed' });
  expect(say).toHaveBeenCalledOnce();

  const late = await ask(0, '2028-02');
  // Another pin while the question is still out: the answer that follows belongs to the colleague
  // before and has to be dropped.
  app.dispatch({ type: 'Common/updateState', payload: { userInfo: { pin: 'tang_li' } } });
  await late(month(2));
  expect(figures(app).gmvMonthData).toEqual({});
});

it('asks for sales in JSON, which is all that their functions read', async () => {
  freshApp();
  const header = vi.spyOn(XMLHttpRequest.prototype, 'setRequestHeader');
  await queryStaffMonthGroup({ staffCode: 'lin_xia', month: '2028-03' });
  expect(header).toHaveBeenCalledWith('Content-Type', 'application/json');
});

it('gives the days of a month newest first, one without a date last, and says why there are none', async () => {
  // The answer function reads this variable at the time of the request, so assigning a new body
  // changes what the next question gets.
  let body: object = { data: [{ businessDate: '2028-03-01' }, {}, { businessDate: '2028-03-12' }] };
  const app = freshApp({ answers: { 'app.epf.getStaffDayGroupHttp': () => body } });
  const say = vi.spyOn(KivToast, 'showString');
  const ask = () =>
    new Promise<readonly SalesDay[] | 'failed'>((resolve) => {
      // Both callbacks settle the promise, so a failed question ends the wait as well.
      const payload = { staffCode: 'lin_xia', month: '2028-03' };
      const failCallback = () => resolve('failed');
      void app.dispatch({
        type: 'SalesPerformance/getStaffDayGroup',
        payload,
        successCallback: resolve,
        failCallback,
      });
    });
  expect(await ask()).toEqual([{ businessDate: '2028-03-12' }, { businessDate: '2028-03-01' }, {}]);
  // Data that isn't a list counts as a month without days, not as a failure.
  body = { data: {} };
  expect(await ask()).toEqual([]);
  body = { success: false };
  expect(await ask()).toBe('failed');
  // One message for three questions: the empty month before the failure raised none.
  expect(say).toHaveBeenCalledOnce();
});
