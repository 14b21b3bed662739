/*
 * Checks the ways back to a home: which route an edition gets, which router move leads there, and
 * that a waiting sale comes first. Moves are either recorded by spies or played on a list of open
 * routes. The last test fakes the date to follow the daily question over midnight.
 */
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { backHomePage, firstShowDailyQuestiontHandler, getHomeRouteByAppCode, resetToHomePage } from './homeNavigation';

test.each([
  ['P0013', 'OperateHomeView'],
  ['P0027', 'IndustrialHomeView'],
  ['P0028', 'IndustrialHomeView'],
  ['P0010', 'HomeView'],
  ['', 'HomeView'],
])('the home of %s is %s, and under the new home that of all', (code, home) => {
  freshApp();
  expect(getHomeRouteByAppCode(code)).toBe(home);
  Global.newHomeGrayFlag = true;
  expect(getHomeRouteByAppCode(code)).toBe('HomeView');
  // The terminal wins over the new home: with both flags set, the edition has its own route again.
  Global.isPosDevice = true;
  expect(getHomeRouteByAppCode(code)).toBe(home);
});

test('finished pages go back to the home of the edition', () => {
  freshApp();
  Global.identityInfo.currCode = 'P0024';
  const moves: unknown[] = [];
  // At first no workbench is open, so the moves go to the edition's home; once `has` gives true,
  // the same call goes to the workbench.
  const has = vi.spyOn(Actions, 'has').mockReturnValue(false);
  for (const move of ['popTo', 'replace', 'resetTo'] as const)
    vi.spyOn(Actions, move).mockImplementation((target: unknown) => void moves.push([move, target]));
  backHomePage();
  backHomePage('replace');
  // 'push' makes no move at all, which is why four entries are expected from five calls.
  backHomePage('push');
  resetToHomePage();
  has.mockReturnValue(true);
  backHomePage();
  expect(moves).toEqual([
    ['popTo', 'ShopkeeperHomeView'],
    ['replace', { routeName: 'ShopkeeperHomeView' }],
    ['resetTo', { routeName: 'ShopkeeperHomeView' }],
    ['popTo', 'Workbenche'],
  ]);
});

test.each(['popTo', 'replace'] as const)('what has opened in the middle of a sale leads back to it by %s', (type) => {
  const { dispatch, leaveSale } = freshApp();
  // Listed from the bottom up; the moves change this list, so it is read again after each call.
  const open = playRouter('HomeView', 'ProductCart', 'MessageCenter', 'OrderList');
  const pages = ['HomeView', 'ProductList', 'ProductCart'];
  dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'su' });
  const waiting = { sale: leaveSale(), pages, staff: {} };
  // Another notice has come while nobody was served.
  const empty = { sale: leaveSale(), pages: [...pages, 'MessageCenter'], staff: {} };
  dispatch({ type: 'Common/updateState', payload: { waitingSales: [waiting, empty] } });
  backHomePage(type);
  // One call closes both pages above the cart and stops there, not at the home.
  expect(open).toEqual(['HomeView', 'ProductCart']);
  // Further back it ends.
  backHomePage(type);
  expect(open).toEqual(['HomeView']);
});

test('the daily question shows once a day, as soon as it was noted as shown', async () => {
  freshApp();
  // Only `Date` is faked, so promises and timers still run. From 23:00 on 5 January to 01:00 on
  // the 6th is two hours, yet another day.
  vi.useFakeTimers({ now: new Date(2026, 0, 5, 23), toFake: ['Date'] });
  // Never calls `markAsShown`, so nothing is noted and the next call still shows the question.
  const ignore = vi.fn();
  await firstShowDailyQuestiontHandler(ignore);
  const show = vi.fn((markAsShown: () => Promise<void>) => markAsShown());
  await firstShowDailyQuestiontHandler(show);
  await firstShowDailyQuestiontHandler(show);
  expect([ignore.mock.calls.length, show.mock.calls.length]).toEqual([1, 1]);
  vi.setSystemTime(new Date(2026, 0, 6, 1));
  await firstShowDailyQuestiontHandler(show);
  expect(show).toHaveBeenCalledTimes(2);
});
