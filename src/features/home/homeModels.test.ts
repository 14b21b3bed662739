/*
 * Checks the home models against answers that fail, come late or overtake one another. `freshApp`
 * answers requests from a table by function id; the tests dispatch loads and compare the state
 * before, between and after the answers.
 */
import { expect, test } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { wait } from '#/shell/clock';

test('figures follow the last answer; a failure empties them', async () => {
  let answer: object = { data: { commission: { commissionAmount: 3 }, customerTraffic: { today: 9 } } };
  const app = freshApp({ answers: { 'app.homepage.getHomeData': () => answer } });
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { accountType: 2 } });
  const load = async () => {
    // The null code is left out of the request, so both loads send the account type alone.
    await app.dispatch({ type: 'HomeView/getHomeDataInfo', positionCode: null });
    await app.dispatch({ type: 'ShopkeeperHomeView/getHomeDataInfo' });
  };
  await load();
  expect(app.calls.map(({ params }) => params)).toEqual([{ accountType: 2 }, { accountType: 2 }]);
  expect(app.getState().HomeView.commission).toEqual({ commissionAmount: 3 });
  expect(app.getState().ShopkeeperHomeView.customerTraffic).toEqual({ today: 9 });
  // Each edition keeps its own state: loading the shopkeeper's home leaves this one at its initial
  // null.
  expect(app.getState().OperateHomeView.customerTraffic).toBeNull();
  // An answer without data counts as a failure, and as no newer question is out, it clears the
  // figures.
  answer = {};
  await load();
  expect(app.getState().HomeView.commission).toBeNull();
  expect(app.getState().ShopkeeperHomeView.customerTraffic).toBeNull();
});

test.each<[string, (app: App) => void]>([
  ['signs out', (app) => app.dispatch({ type: 'Common/resetState' })],
  ['works for another store', (app) => app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'p', shopId: 2 } })],
  [
    'enters another edition',
    (app) => app.dispatch({ type: 'IdentityConfirm/setCurrIdentityInfo', currIdentityInfo: { appCode: 'P0013' } }),
  ],
])('whoever %s leaves no figures, and an answer on its way brings none', async (_, leave) => {
  const app = freshApp({ answers: { 'app.homepage.getHomeData': { data: { commission: { commissionAmount: 3 } } } } });
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'p', shopId: 1 } });
  const empty = app.getState().HomeView;
  const load = () => app.dispatch({ type: 'HomeView/getHomeDataInfo' });
  await load();
  expect(app.getState().HomeView.commission).toEqual({ commissionAmount: 3 });

  // Not awaited, so that the request is still out when `leave` runs.
  const late = load();
  leave(app);
  expect(app.getState().HomeView).toEqual(empty);
  // Leaving has marked this request as answered, so its figures are dropped instead of filling the
  // emptied state.
  await late;
  expect(app.getState().HomeView).toEqual(empty);
  // Just the requests made before leaving are void; a new one has a higher number and shows.
  await load();
  expect(app.getState().HomeView.commission).toEqual({ commissionAmount: 3 });
});

// `waits` delays the first and the second answer; `shown` is the amount after one answer and after
// both. With [20, 0] the second question answers first with 2, and the late 1 is refused.
test.each([
  ['the newest question wins', [20, 0], [2, 2]],
  ['an answer shows though there is a newer question', [0, 20], [1, 2]],
])('%s', async (_, waits, shown) => {
  const amounts = [1, 2];
  const app = freshApp({
    answers: {
      async 'app.homepage.getHomeData'() {
        // Taken before the wait, so that amount 1 belongs to the first request whichever answer is
        // faster.
        const commissionAmount = amounts.shift();
        await wait(waits.shift() ?? 0);
        return { data: { commission: { commissionAmount } } };
      },
    },
  });
  const load = () => app.dispatch({ type: 'HomeView/getHomeDataInfo' });
  const amountNow = () => app.getState().HomeView.commission?.commissionAmount;
  const loads = [load(), load()];
  await Promise.race(loads);
  const first = amountNow();
  await Promise.all(loads);
  expect([first, amountNow()]).toEqual(shown);
});
