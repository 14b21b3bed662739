import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';

test('figures follow the last answer; a failure empties them', async () => {
  let answer: object = { data: { commission: { commissionAmount: 3 }, customerTraffic: { today: 9 } } };
  const app = freshApp({ answers: { 'app.homepage.getHomeData': () => answer } });
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { accountType: 2 } });
  const load = async () => {
    await app.dispatch({ type: 'HomeView/getHomeDataInfo', positionCode: null });
    await app.dispatch({ type: 'ShopkeeperHomeView/getHomeDataInfo' });
  };
  await load();
  expect(app.calls.map(({ params }) => params)).toEqual([{ accountType: 2 }, { accountType: 2 }]);
  expect(app.getState().HomeView.commission).toEqual({ commissionAmount: 3 });
  expect(app.getState().ShopkeeperHomeView.customerTraffic).toEqual({ today: 9 });
  expect(app.getState().OperateHomeView.customerTraffic).toBeNull();
  answer = {};
  await load();
  expect(app.getState().HomeView.commission).toBeNull();
  expect(app.getState().ShopkeeperHomeView.customerTraffic).toBeNull();
});
