/*
 * Plays the list of friends and the page of a friend's sales against canned answers, with the date
 * held at 24 December 2026. Answers carry the start date they were asked for, so what shows tells
 * which request it came from. Those for December can be held back, which lets a test have them
 * arrive after November's.
 */
import { render, screen, within } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { Actions } from '#/shell/Actions';
import CircleAchievementDetailView from './CircleAchievementDetailView';
import CircleAchievementsView from './CircleAchievementsView';

const LIST = 'app.qlf.queryQySalesPage';
const CPS_LIST = 'app.qlf.cps.qySalesPage';
const SALES = 'app.qlf.queryQySalesDetailPage';
const CPS_SALES = 'app.qlf.cps.qySalesDetailPage';

let app: App;
/** Lets the first answers come. */
let release = () => {};

const friendOf = ({ startDate }: { startDate: string }) => ({
  data: {
    content: [
      { qyId: '7', qyPin: 'qy_7', qyName: `圈友 ${startDate}`, drainageSaleAmount: '5', drainageSaleQuantity: 2 },
    ],
    last: true,
  },
});
/**
 * The sum is the month of the start date: "2026-11-01" gives 11, which shows as "11.00".
 */
const totalOf = ({ startDate }: { startDate: string }) => ({
  data: { drainageSaleAmount: Number(startDate.slice(5, 7)), drainageSaleQuantity: 3 },
});
/** December answers last. */
const late =
  <Q extends { startDate: string }, A>(answer: (query: Q) => A) =>
  async (query: Q) => {
    // `waiting` is read when a request comes, so each test waits on the promise that its own
    // `beforeEach` has made.
    if (query.startDate === '2026-12-01') await waiting;
    return answer(query);
  };
let waiting: Promise<void>;

beforeEach(() => {
  // Only `Date` is faked. Real timers keep running, which the `findBy` queries need for their
  // polling.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-12-24T10:00:00') });
  waiting = new Promise((resolve) => {
    release = resolve;
  });
  app = freshApp({
    answers: {
      [LIST]: late(friendOf),
      'app.qlf.performanceSummary': late(totalOf),
      [CPS_LIST]: friendOf,
      'app.qlf.cps.performanceSummary': { data: null },
      [SALES]: { data: { content: [], last: true } },
      [CPS_SALES]: { data: { content: [], last: true } },
    },
  });
  // This name has to come back as `servicerErp` in the requests about sent customers.
  app.dispatch({ type: 'Common/updateState', payload: { userInfo: { vexaErp: 'lin_xia' } } });
  playRouter('CircleFriendManage');
});
afterEach(() => void vi.useRealTimers());

const askedOf = (functionId: string) =>
  app.calls.filter((call) => call.functionId === functionId).map(({ params }) => params);
/** A row of a wheel in the panel. */
const turnTo = (row: string) => press(within(screen.getByRole('dialog')).getByRole('option', { name: row }));

it('shows the friends and the sum of the period chosen last, and opens that one', async () => {
  // Replaced so that no page opens and the props meant for it can be read.
  const push = vi.spyOn(Actions, 'push').mockImplementation(() => {});
  render(<CircleAchievementsView />);
  await press('2026年12月01日 - 2026年12月23日');
  await turnTo('11月');
  await press('确定');
  await screen.findByText('圈友 2026-11-01');
  // December's answers arrive only now, with November already on screen. They must not replace its
  // row or its sum.
  release();
  await screen.findByText('11.00');

  // Turned to, but not confirmed.
  await press('2026年11月01日 - 2026年12月23日');
  await press('按月');
  await turnTo('10月');
  await press(screen.getByRole('button', { name: '关闭' }));
  await press('圈友 2026-11-01');
  expect(screen.queryByText('圈友 2026-12-01')).toBeNull();
  const days = { startDate: '2026-11-01', endDate: '2026-12-23' };
  // The start is still November, since October was closed without confirming, and the end is still
  // the 23rd, since only the start was turned.
  expect(push.mock.calls[0]).toMatchObject([
    { props: { isCps: false, qyInfo: { qyId: '7', ...days, startDateTxt: '2026年11月01日' } } },
  ]);
});

it('takes no period that ends before it begins', async () => {
  const said = vi.spyOn(KivToast, 'showString').mockImplementation(() => {});
  render(<CircleAchievementsView />);
  await press('2026年12月01日 - 2026年12月23日');
  await press('结束时间');
  await turnTo('11月');
  await press('确定');
  expect(said.mock.calls[0]?.[0]).toBe('结束时间不能早于开始时间');
  // The refused period, 1 December to 23 November, has left the panel open, so the wheels can be
  // turned on. A single day, from the 1st to the 1st, is accepted.
  await turnTo('12月');
  await turnTo('1日');
  await press('确定');
  expect(askedOf(LIST).at(-1)).toMatchObject({ startDate: '2026-12-01', endDate: '2026-12-01' });
});

it('names the staff member only where sent customers are counted, and the friend by pin only where links are', async () => {
  render(<CircleAchievementsView />);
  await press('分销业绩');
  await screen.findByText('圈友 2026-12-01');
  const days = { startDate: '2026-12-01', endDate: '2026-12-24', startDateTxt: '', endDateTxt: '' };
  // Both kinds of detail page are drawn beside the list, with the same friend and days, so that
  // only the kind can make their requests differ.
  for (const isCps of [false, true])
    render(<CircleAchievementDetailView isCps={isCps} qyInfo={{ qyId: '7', qyPin: 'qy_7', ...days }} />);
  await screen.findAllByText('暂无销售明细');
  const page = { page: 0, size: 10, startDate: '2026-12-01', endDate: '2026-12-24' };
  // `toEqual` on whole lists also proves that each function was asked just once and sent no other
  // field with a value.
  expect([askedOf(LIST), askedOf(CPS_LIST), askedOf(SALES), askedOf(CPS_SALES)]).toEqual([
    [{ ...page, endDate: '2026-12-23', servicerErp: 'lin_xia' }],
    [page],
    [{ ...page, qyId: '7', servicerErp: 'lin_xia' }],
    [{ ...page, qyId: '7', qyPin: 'qy_7' }],
  ]);
});
