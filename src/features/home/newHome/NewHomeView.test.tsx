/*
 * Renders the whole new home on a fresh app with prepared answers, then changes the store, the day
 * or the sign-in and looks at the requests and figures that follow. The app and the sales table
 * are shared by the helpers and renewed before each test. Reading the requests also empties their
 * log, so a test first clears what the opening of the page has asked.
 */
import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { KivLoading } from '#/components/dialog/KivLoading';
import { type Router, setActions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { NewHome } from './NewHomeView';

let app: App;
/**
 * Sales by shop id. A shop without an entry gets a failed answer from the dashboard.
 */
let sales: Partial<Record<string, number>>;
const store = (shopId: number) => act(async () => app.dispatch({ type: 'Common/setUserInfo', userInfo: user(shopId) }));
const user = (shopId: number) => ({ pin: 'p', tenantId: 'T', shopId });
/** What was asked since the last look. */
const asked = () =>
  app.calls
    .splice(0)
    .map(({ functionId }) => functionId)
    .sort();

beforeEach(() => {
  sales = { 1: 10_000, 2: 20_000 };
  // Looked up at each request, so the same answer serves whichever store is set by then.
  const shopId = () => app.getState().Common.userInfo.shopId ?? 0;
  app = freshApp({
    answers: {
      'app.store.getDetail': () => new Promise(() => {}),
      'app.message.hasUnread': { data: false },
      'app.homepage.queryFavoriteMenu': { data: { menuCodes: [] } },
      'app.homepage.queryDataDashboard': () => {
        const saleAmount = sales[shopId()];
        return saleAmount ? { data: { homepageDataDashboardRes: { saleAmount } } } : { success: false, code: '500' };
      },
    },
  });
  Global.newHomeGrayFlag = true;
  setActions({ getCurrentRoutes: () => [] } as Partial<Router> as Router);
  app.dispatch({ type: 'Common/setUserInfo', userInfo: user(1) });
  // Without products, which ask for a navigation around them.
  const page = { templateType: 'operate', apiSections: ['banner'], isPageKnown: true } as const;
  app.dispatch({ type: 'NewHome/updateState', payload: page });
});

// The answer for the store's details is a promise that never settles, so the figure can only
// appear if it doesn't wait for it.
test('a slow store look-up covers nothing', async () => {
  render(<NewHome />);
  await screen.findByText('1');
  expect(asked()).toContain('app.store.getDetail');
  expect(KivLoading.isLoading()).toBe(false);
});

test('another store loads each section once, and shows nothing of the one before when that fails', async () => {
  render(<NewHome />);
  await screen.findByText('1');
  asked();
  await store(2);
  await screen.findByText('2');
  // The whole sorted list is compared, so a section that loaded twice would show up as a second
  // entry.
  expect(asked()).toEqual([
    'app.homepage.queryDataDashboard',
    'app.homepage.queryFavoriteMenu',
    'app.message.hasUnread',
  ]);
  // Shop 3 has no sales, so its dashboard fails and both places must fall back to dashes instead
  // of keeping the 2.
  await store(3);
  await vi.waitFor(() => expect(screen.getAllByText('--').length).toBe(2));
});

test('the next morning loads the figures of the new day, and shows none of yesterday when that fails', async () => {
  // Only the date is faked; the timers that `findByText` and `waitFor` poll with must go on
  // running.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-12-24T20:00:00') });
  render(<NewHome />);
  await screen.findByText('1');
  const wake = async (time: string, sold?: number) => {
    vi.setSystemTime(new Date(time));
    sales[1] = sold;
    await act(async () => document.dispatchEvent(new Event('visibilitychange')));
  };
  asked();
  await wake('2026-12-24T21:00:00', 30_000);
  // An hour later it is still the same day, so even the changed 30,000 is not fetched.
  expect(asked()).toEqual([]);
  await wake('2026-12-25T09:00:00', 20_000);
  await screen.findByText('2');
  await wake('2026-12-26T09:00:00');
  await vi.waitFor(() => expect(screen.getAllByText('--').length).toBe(2));
});

test('once signed out, the home that still stands loads nothing', async () => {
  render(<NewHome />);
  await screen.findByText('1');
  asked();
  await act(async () => {
    app.dispatch({ type: 'Common/resetState' });
    app.dispatch({ type: 'NewHome/resetState' });
  });
  // A real pause gives a belated request time to reach the log before it is found empty.
  await act(() => new Promise((resolve) => setTimeout(resolve, 30)));
  expect(asked()).toEqual([]);
  expect(screen.queryByText('今日客流')).toBeNull();
});
