/*
 * Plays store switching against canned gateway answers. The start helper sets an account that
 * works for store 1 and loads the divisions; a test then dispatches a save or a reset and compares
 * its result with the session in Common, the selection in SwitchStore and, where it matters, the
 * requests sent or the pages opened. The cases run from a plain success or refusal, through
 * overlapping saves and a change of account during a save, to answers that get lost, after which
 * the gateway is asked which store holds.
 */
import { render } from '@testing-library/react';
import { createElement } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, type Fresh, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivToast } from '#/components/dialog/KivToast';
import { isLoginExpiredShown } from '#/components/dialog/loginExpiredDialog';
import { OverlayHost } from '#/kit/Portal';
import { Global } from '#/shell/Global';

/**
 * Store 2 has the franchise store b1. Neither the choice nor the gateway's answer carries the name
 * of b1, so the name that the session ends up with has to come from this list.
 */
const divisions = [
  { divisionCode: 'd1', divisionName: '华东', storeList: [{ shopId: '1', shopName: '一店' }] },
  {
    divisionCode: 'd2',
    divisionName: '华南',
    storeList: [{ shopId: '2', shopName: '二店', franchiseStoreList: [{ bStoreId: 'b1', bStoreName: '专卖一店' }] }],
  },
];
/**
 * The gateway's answer has the id as a string, while the session is expected to hold the number 2.
 */
const saved = { shopId: '2', shopName: '二店', divisionCode: 'd2', divisionName: '华南' };

let toast: ReturnType<typeof vi.spyOn>;
beforeEach(() => {
  toast = vi.spyOn(KivToast, 'showString').mockImplementation(() => {});
});

/**
 * The answers in more are spread last, so they replace the defaults: a test that brings its own
 * saveSelectedShop passes an empty answer, which is then not used.
 */
async function start(answer: object, more: Fresh['answers'] = {}): Promise<App> {
  const app = freshApp({
    answers: {
      'app.authPermissions.getUserDeptStores': { data: divisions },
      'app.authPermissions.saveSelectedShop': answer,
      'app.store.getDetail': ({ storeId }: { storeId: number }) => ({
        data: { id: storeId, name: `store ${storeId}` },
      }),
      ...more,
    },
  });
  // Has to come before the fetch, because the list opens at the store of the account.
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { shopId: 1, shopName: '一店', accountType: 3 } });
  await app.dispatch({ type: 'SwitchStore/fetchDeptStores' });
  return app;
}

test('the list opens at the store that the account works for', async () => {
  const app = await start({});
  // Only the number 1 was set for the account; the string id and the division d1 show that the
  // store was looked up in the list.
  expect(app.getState().SwitchStore).toMatchObject({
    selectedShopId: '1',
    selectedStoreName: '一店',
    selectedDivisionCode: 'd1',
    selectedStoreType: 1,
    dataLoaded: true,
  });
});

test('a franchise store becomes the store of the session', async () => {
  const app = await start({ data: saved });
  const choice = { shopId: '2', bStoreId: 'b1', storeType: 2 } as const;
  expect(await app.dispatch({ type: 'SwitchStore/saveSelectedShop', ...choice })).toEqual({
    success: true,
    data: saved,
  });
  // The choice goes out unchanged, and the flag '1' marks it as a save, not a reset.
  expect(app.calls.find(({ functionId }) => functionId.endsWith('saveSelectedShop'))?.params).toEqual({
    ...choice,
    updateFlag: '1',
  });
  const { Common, SwitchStore } = app.getState();
  expect(Common.userInfo).toMatchObject({ shopId: 2, franchiseStoreRole: 1, bStoreId: 'b1', bStoreName: '专卖一店' });
  // The details belong to the new store: getDetail builds this name from the storeId it was asked
  // for, here 2.
  expect(Common.shopInfo.name).toBe('store 2');
  expect(SwitchStore).toMatchObject({ selectedShopId: '2', selectedBStoreName: '专卖一店', selectedStoreType: 2 });
});

test('a refusal leaves the session with its store', async () => {
  // A refusal is an answer, unlike a request that throws, so the choice simply fails and its
  // message is shown.
  const app = await start({ success: false, code: '500', message: '门店已停业' });
  expect(await app.dispatch({ type: 'SwitchStore/saveSelectedShop', shopId: '2' })).toEqual({ success: false });
  expect(app.getState().Common.userInfo.shopId).toBe(1);
  expect(toast).toHaveBeenCalledWith(expect.stringContaining('门店已停业'), 2000, 'center');
});

test('an account without a store of its own goes back to none', async () => {
  const app = await start({ data: {} });
  expect(await app.dispatch({ type: 'SwitchStore/resetToDefault' })).toEqual({ success: true, data: {} });
  const { Common, SwitchStore } = app.getState();
  // An answer without a shopId becomes null in the session and an empty string in the selection.
  // Loading still counts as finished although there are no details to load.
  expect(Common).toMatchObject({ userInfo: { shopId: null }, shopInfo: {}, shopInfoLoadFinish: true });
  expect(SwitchStore.selectedShopId).toBe('');
});

/** Answers each save only when it is told to. */
function slowSaves() {
  const saves: ((answer: object) => void)[] = [];
  // Each request leaves its resolver in saves, so the length tells how many requests have gone
  // out, and calling saves[0] answers the first.
  return { saves, save: () => new Promise<object>((answer) => void saves.push(answer)) };
}

test('of two choices on a slow line the last one holds, here and at the gateway; a notice waits for it', async () => {
  const { saves, save } = slowSaves();
  const app = await start({}, { 'app.authPermissions.saveSelectedShop': save });
  const open = playRouter('SwitchStore');
  app.dispatch({ type: 'messageCenter/updateState', payload: { loginCompleteFlag: true } });
  const first = app.dispatch({ type: 'SwitchStore/saveSelectedShop', shopId: '2' });
  const second = app.dispatch({ type: 'SwitchStore/saveSelectedShop', shopId: '3' });
  // Two choices were dispatched but only one request is out: the second is held back until the
  // first is answered, so the gateway cannot receive them in the wrong order.
  await vi.waitFor(() => expect(saves).toHaveLength(1));
  saves[0]?.({ data: saved });
  await first;
  await vi.waitFor(() => expect(saves).toHaveLength(2));
  const payload = { pushMessageArgs: '{"title":"付款"}' };
  await app.dispatch({ type: 'messageCenter/receivePushMessageHandler', payload });
  // The notice arrives while the second save is unanswered, so the page must not change yet.
  expect(open).toEqual(['SwitchStore']);
  saves[1]?.({ data: { shopId: '3', shopName: '三店' } });
  await second;
  const { userInfo, shopInfo } = app.getState().Common;
  // The id of the details comes from getDetail, so a late result for store 2 would show here as a
  // 2.
  expect([userInfo.shopId, shopInfo.id]).toEqual([3, 3]);
  await vi.waitFor(() => expect(open).toEqual(['SwitchStore', 'MessageCenter']));
});

test('whoever signs out while a store is saved leaves nothing of it to the next colleague', async () => {
  const { saves, save } = slowSaves();
  const app = await start({}, { 'app.authPermissions.saveSelectedShop': save });
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'lin', shopId: 1 } });
  const changes = ['2', '3'].map((shopId) => app.dispatch({ type: 'SwitchStore/saveSelectedShop', shopId }));
  await vi.waitFor(() => expect(saves).toHaveLength(1));
  // The account changes while the save of store 2 is unanswered and that of store 3 has not been
  // sent.
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'wu', shopId: 7 } });
  saves[0]?.({ data: saved });
  expect(await Promise.all(changes)).toEqual([{ success: false }, { success: false }]);
  // One request in all: the choice that was still waiting is dropped, and the late answer does not
  // touch store 7.
  expect([saves.length, app.getState().Common.userInfo.shopId]).toEqual([1, 7]);
});

/**
 * Throws in place of answering, so the caller cannot know whether the gateway has saved the
 * choice.
 */
const lost = () => {
  throw new Error('offline');
};

// Each row has a title, the choice, what the gateway says holds now, and whether that counts as
// success. In the last row shopId 1 matches but b1 is missing, so comparing the shopId alone would
// wrongly report success.
test.each([
  ['saved', { shopId: '2' }, { shopId: 2 }, true],
  ['not saved', { shopId: '2' }, { shopId: 1 }, false],
  ['saved for a franchise store', { shopId: '1', bStoreId: 'b1', storeType: 2 }, { shopId: 1, bStoreId: 'b1' }, true],
  [
    'not saved for a franchise store of the same store',
    { shopId: '1', bStoreId: 'b1', storeType: 2 },
    { shopId: 1 },
    false,
  ],
] as const)('when the answer is lost, the gateway is asked which store holds: the choice was %s', async (...row) => {
  const [, choice, holding, isDone] = row;
  const app = await start(
    {},
    { 'app.authPermissions.saveSelectedShop': lost, 'app.account.checkLoginPower': { data: holding } },
  );
  const { success } = (await app.dispatch({ type: 'SwitchStore/saveSelectedShop', ...choice })) ?? {};
  expect(success).toBe(isDone);
  const { shopId, bStoreId = '' } = app.getState().Common.userInfo;
  // The session follows the gateway in either case. A missing bStoreId counts as an empty string
  // on both sides, and holding is spread last so that its own value wins.
  expect({ shopId, bStoreId }).toEqual({ bStoreId: '', ...holding });
});

// The session stands at store 2 before the reset. If the gateway then reports 1, the reset has
// happened; if it still reports 2, it has not.
test.each([
  ['done', 1, true],
  ['not done', 2, false],
])('when the answer to going back is lost, the gateway is asked: it was %s', async (_, holding, isDone) => {
  const app = await start(
    {},
    { 'app.authPermissions.saveSelectedShop': lost, 'app.account.checkLoginPower': { data: { shopId: holding } } },
  );
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { shopId: 2 } });
  expect((await app.dispatch({ type: 'SwitchStore/resetToDefault' }))?.success).toBe(isDone);
  expect(app.getState().Common.userInfo.shopId).toBe(holding);
});

test('as long as nobody knows which store holds, staff ask again or sign in anew', async () => {
  const app = await start({}, { 'app.authPermissions.saveSelectedShop': lost, 'app.account.checkLoginPower': lost });
  const open = playRouter('SwitchStore');
  render(createElement(OverlayHost));
  // Not awaited here: the change stays open until staff answer the question.
  const change = app.dispatch({ type: 'SwitchStore/saveSelectedShop', shopId: '2' });
  // Asking again fails as well, so the question comes back.
  await press('重试');
  // What a notice takes away is a question of the page.
  KivDialog.hide();
  // The question is still there after the dialog was hidden, so this press finds its button.
  await press('重新登录');
  expect([await change, open, toast.mock.calls]).toEqual([{ success: false }, ['Login'], []]);
});

test('a lost answer whose login has ended meanwhile asks for nothing but a new login', async () => {
  const app = await start(
    {},
    { 'app.authPermissions.saveSelectedShop': lost, 'app.account.checkLoginPower': { success: false, code: '401' } },
  );
  Global.token = 'of today';
  // The check is answered with 401, so the change ends by itself; if it asked staff to try again,
  // this await would not return.
  expect(await app.dispatch({ type: 'SwitchStore/saveSelectedShop', shopId: '2' })).toEqual({ success: false });
  expect(isLoginExpiredShown()).toBe(true);
});
