import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Actions, type Router, setActions } from '#/shell/Actions';
import { defaultIdentityInfo, Global } from '#/shell/Global';
import { StorageUtil } from '#/shell/storage';

const apps = [
  { appCode: 'P0010', appName: '导购', accountType: 2, moduleGroups: [{ groupCode: 'g', moduleAppList: [] }] },
  { appCode: 'P0024', appName: '店主', accountType: 1 },
];

async function enter(currCode: string) {
  const app = freshApp();
  const opened: string[] = [];
  setActions({
    getCurrentRoutes: () => [],
    resetTo: ({ routeName }) => opened.push(routeName),
  } as Partial<Router> as Router);
  app.dispatch({ type: 'IdentityConfirm/setIdentityList', identityList: apps });
  const identityInfo = { ...defaultIdentityInfo, currCode, isShopKeeper: currCode !== 'P0024' };
  await app.dispatch({ type: 'IdentityConfirm/toHomePageByIdentity', payload: { identityInfo } });
  await expect.poll(() => opened.length).toBe(1);
  Actions.action = undefined;
  return { ...app, opened };
}

test.each([
  ['P0010', 2, false, 'HomeView'],
  ['P0024', 1, true, 'ShopkeeperHomeView'],
  ['unknown', undefined, false, 'HomeView'],
])('entering %s', async (currCode, accountType, isShopKeeper, home) => {
  const { getState, opened } = await enter(currCode);
  expect(Global.identityInfo).toMatchObject({ currCode, isShopKeeper });
  expect(getState().Common.userInfo.accountType).toBe(accountType);
  expect(getState().PowerInfo.powerInfoList.length).toBe(currCode === 'P0010' ? 1 : 0);
  expect(opened).toEqual([home]);
  expect(JSON.parse((await StorageUtil.get('identityInfo')) ?? '')).toMatchObject({ currCode });
});
