/*
 * Checks what a press on a home menu item leads to: a page, a mini-app or a toast that refuses it.
 * Before each test there is a fresh app with a signed-in account and its store, a router that
 * records pushes, and spies on toasts and click records. A test then changes what it is about,
 * such as the menu, the store's answer or the terminal flag, and compares `opened` and `toasts`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { type Router, setActions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { KivMa } from '#/shell/track';
import { homeMenuItemClick, homeMenuItemClickForAI } from './menuDispatch';

let app: App;
let opened: Array<{ routeName: string; props?: object }>;
let toasts: string[];

beforeEach(() => {
  app = freshApp({ answers: { 'app.store.getDetail': { data: { id: 1, appleEduQualification: 'true' } } } });
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'p', shopId: 1 } });
  opened = [];
  toasts = [];
  // Has just these two methods. No route counts as open, and a push is noted instead of made.
  setActions({ getCurrentRoutes: () => [], push: (target) => opened.push(target) } as Partial<Router> as Router);
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
  vi.spyOn(KivMa, 'recordWithModel').mockImplementation(() => {});
});

/**
 * An item that needs no store and has no target, so pressed as it is, it is refused. `extra`
 * replaces whole fields: a test that gives `fixObj` has to state `needShop` again.
 */
const menu = (extra: Partial<MenuItem>): MenuItem => ({
  id: 'M',
  powerId: 'M',
  moduleCode: 'M',
  parentPower: 'g',
  powerName: '菜单',
  displayPowerName: '菜单',
  moduleSource: 2,
  fixObj: { needShop: 0 },
  ...extra,
});
/**
 * Reads `Common` at the press, so a user or app that a test sets beforehand counts.
 */
const press = (extra: Partial<MenuItem>) =>
  homeMenuItemClick(menu(extra), { dispatch: app.dispatch, Common: app.getState().Common });

test('a page opens with the parameters of its menu and begins its kind of sale', async () => {
  const routerParams = { page: 'publicSales' };
  await press({ routeName: 'IdentityConfirmView', fixObj: { needShop: 1, routerParams } });
  expect(opened).toEqual([{ routeName: 'IdentityConfirmView', props: routerParams }]);
  // The `page` parameter goes to the opened page and also sets the kind of sale.
  expect(app.getState().Common.businessType).toBe('publicSales');
  expect(KivMa.recordWithModel).toHaveBeenCalledWith('click', {
    cls: '',
    pin: 'p',
    clp: '菜单',
    extra: { clickType: 'menu' },
  });
});

test('of two presses on a slow line only the last opens its page', async () => {
  // Not awaited, and both menus need the store, so the second press comes while the first is still
  // on its way.
  const first = press({ routeName: 'ComingSoon', fixObj: { needShop: 1 } });
  const last = press({ routeName: 'IdentityConfirmView', fixObj: { needShop: 1 } });
  await Promise.all([first, last]);
  expect(opened).toMatchObject([{ routeName: 'IdentityConfirmView' }]);
});

test('a page that is not there yet says so under the name of its menu', async () => {
  // A route name without a page leads to `ComingSoon`; an item with no route name gets a toast
  // instead, as the refusals below show.
  await press({ routeName: 'NoSuchPage' });
  expect(opened).toEqual([{ routeName: 'ComingSoon', props: { title: '菜单' } }]);
});

test('a mini-app opens in its container, but not on a terminal', async () => {
  await press({ moduleSource: 1, miniAppCode: 'uuid' });
  expect(opened).toMatchObject([{ routeName: 'CommonMiniApp', props: { extras: { targetUuid: 'uuid' } } }]);
  Global.isPosDevice = true;
  await press({ moduleSource: 1, miniAppCode: 'uuid' });
  // Still the one from before: on the terminal the second press adds a toast and no page.
  expect(opened.length).toBe(1);
  expect(toasts).toEqual(['请在手机 App 中查看详情']);
});

test("a shopkeeper's mini-apps are counted by name", async () => {
  Global.identityInfo.isShopKeeper = true;
  // `moduleName` differs from the names in the base item, so the record shows which of them was
  // used.
  await press({ moduleSource: 1, miniAppCode: 'uuid', moduleName: '门店活动' });
  expect(KivMa.recordWithModel).toHaveBeenCalledWith('click', expect.objectContaining({ clp: '门店活动' }));
});

// The base item has no `hasAuth` and the other tests open it, so a missing value passes; an
// explicit false refuses even a valid route.
test.each<[Partial<MenuItem>, string]>([
  [{ hasAuth: false, routeName: 'HomeView' }, '暂无此功能权限，请联系店长'],
  [{}, '即将上线，敬请期待'],
  [{ moduleSource: 1, miniAppCode: '' }, '即将上线，敬请期待'],
  // The store answers a text, not true.
  [{ routeName: 'HomeView', fixObj: { needShop: 0, needAppleEDU: 1 } }, '门店未开通教育优惠'],
])('%o is refused: %s', async (extra, text) => {
  await press(extra);
  expect(toasts).toEqual([text]);
  expect(opened).toEqual([]);
});

test('a store that cannot be asked has not refused the education discount', async () => {
  // The toast has to be the server's message, not the one about a missing discount, since a failed
  // request says nothing about the store's qualification.
  app = freshApp({ answers: { 'app.store.getDetail': { success: false, message: '系统繁忙' } } });
  await press({ routeName: 'HomeView', fixObj: { needShop: 0, needAppleEDU: 1 } });
  expect([toasts, opened]).toEqual([['系统繁忙'], []]);
});

test.each([
  ['to an account without one', undefined, '账号未绑定门店，请切换门店或联系店长'],
  ["when it can't be loaded", 1, '查询失败，请稍后重试'],
])('a menu that needs a store is refused %s', async (_, shopId, text) => {
  // The store request fails in both cases, and the shop id makes the difference: without one the
  // toast asks for a store to be bound, with one it reports the failed query.
  app = freshApp({ answers: { 'app.store.getDetail': { success: false } } });
  // The new app has no user yet, as the one from `beforeEach` went with the old app.
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'p', shopId } });
  await press({ routeName: 'HomeView', fixObj: { needShop: 1 } });
  expect(toasts).toEqual([text]);
  expect(opened).toEqual([]);
});

test("the assistant's parameters win over those of the menu", async () => {
  // `keyword` is in both sets and ends as the assistant's; `page` is in the menu alone and stays.
  // `from` is added to mark where the press came from.
  const item = menu({ routeName: 'HomeView', fixObj: { needShop: 0, routerParams: { page: 'normal', keyword: 'a' } } });
  await homeMenuItemClickForAI(item, { dispatch: app.dispatch, extraParams: { keyword: '冰箱' } });
  expect(opened).toEqual([{ routeName: 'HomeView', props: { page: 'normal', keyword: '冰箱', from: 'AI_HELPER' } }]);
  // No item at all is refused with the same text as an item whose `hasAuth` is false.
  await homeMenuItemClickForAI(undefined, { dispatch: app.dispatch });
  expect(toasts).toEqual(['暂无此功能权限，请联系店长']);
});
