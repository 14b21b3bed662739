/*
 * Follows jumps of the assistant from an action code or a product to the page that opens. Each
 * test starts with a fresh app, a played router and a staff member who has a store, and grants the
 * menus it needs. Pushed pages are collected in `opened` and messages in `toasts`, so a test can
 * tell an opened page from a refusal. The later tests also check that a sale in progress is put
 * aside and comes back when the page is left.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivToast } from '#/components/dialog/KivToast';
import type { PowerGroup } from '#/features/permissions/powerRecords';
import { serveCustomer } from '#/features/session/customer';
import { Actions } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { JumpAction } from './actionJumps';
import { type ActionCode, actions, routeNameMap, type Target } from './actions';
import { jumpToPage, jumpToProductDetail } from './jumps';

const onClose = vi.fn();
let app: App;
let opened: Array<{ routeName: string; props?: object }>;
let toasts: string[];

/** Grants menus as the login does. */
function grant(...menus: readonly Target[]): void {
  // menuOf compares the source as well as the name, so each item needs the number that fits its
  // kind: 2 with a menuRouter, 1 with a miniAppCode.
  const items = menus.map((menu) => ({
    ...menu,
    pagePath: menu.menuRouter,
    moduleSource: menu.menuRouter ? 2 : 1,
  }));
  const group = { children: items, moduleAppList: items } as unknown as PowerGroup;
  app.dispatch({ type: 'PowerInfo/setPowerInfoList', payload: { powerInfoList: [group] } });
}

beforeEach(() => {
  app = freshApp({ answers: { 'app.store.getDetail': { data: { appleEduQualification: true } } } });
  playRouter('HomeView', 'ProductCart');
  opened = [];
  toasts = [];
  // Kept before the spy takes its place: the mock notes the page and then really pushes it, and
  // calling Actions.push there would call the mock again without end.
  const { push } = Actions;
  vi.spyOn(Actions, 'push').mockImplementation((target) => {
    opened.push(target as (typeof opened)[number]);
    push(target);
  });
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
  app.dispatch({ type: 'Common/updateState', payload: { userInfo: { pin: 'guide', shopId: 1 }, shopInfo: { id: 1 } } });
  app.dispatch({ type: 'Common/updateState', payload: { shopInfoLoadFinish: true } });
});

// Props are matched in part, so a row names just what matters; the empty keyword in the second row
// shows that a missing one becomes ''.
it.each<[ActionCode, object, string, object]>([
  ['SEARCH_PRODUCT', { keyword: 'TV' }, 'ProductListSearch', { page: 'normal', from: 'AI_HELPER', keyword: 'TV' }],
  ['CHECK_INVENTORY', {}, 'SaleableList', { from: 'AI_HELPER', keyword: '' }],
  ['OPEN_PENDING_PAYMENT_ORDERS', {}, 'OrderList', { aiSearchOrderTye: 2, aiSearchOrderStatus: '1' }],
  ['OPEN_DELIVERY_DEPOSIT', {}, 'DeliveryDedOrderListView', { from: 'AI_HELPER' }],
  ['OPEN_MY_CUSTOMERS', {}, 'CommonMiniApp', { extras: { targetUuid: 'my_customer_ma_uuid' } }],
])('opens %s as its menu does', async (code, params, routeName, props) => {
  grant(actions[code]);
  await JumpAction(code, params);
  expect(opened).toMatchObject([{ routeName, props }]);
});

it('opens everything that answers can name', async () => {
  grant(...Object.values(actions));
  for (const code of Object.values(routeNameMap)) await JumpAction(code);
  expect(toasts).toEqual([]);
  // One page for each entry of routeNameMap; a new entry there changes this number.
  expect(opened.length).toBe(50);
});

it('refuses what no menu of the same kind grants, but shows everybody their report', async () => {
  // The name is that of the order list, but granted as a mini-app, so a lookup by menuRouter must
  // not find it.
  grant({ miniAppCode: 'OrderList' });
  jumpToPage({ operation: 'OPEN_ORDER_LIST', keyword: '' }, onClose);
  await vi.waitFor(() => expect(toasts).toEqual(['暂无此功能权限，请联系店长']));
  // The chat closes even though the jump was refused, as jumpToPage doesn't wait for the outcome.
  expect(onClose).toHaveBeenCalledOnce();
  await JumpAction('OPEN_MY_REPORT');
  expect(opened).toMatchObject([{ routeName: 'CommonMiniApp', props: { fromPage: 'AI_HELPER' } }]);
});

/**
 * Moves and then reports the move, on which the return of a waiting sale depends.
 */
const move = (go: () => void) => {
  go();
  EventEmitter.emit(eventNameList.moved, undefined);
};

// The second column is the business type right after the jump: selling pages begin a "normal"
// sale, the report leaves it empty.
it.each<[string, string, () => Promise<void>]>([
  ['a product', 'normal', () => jumpToProductDetail({ skuId: 7, price: 1 }, onClose)],
  ['a search', 'normal', () => JumpAction('SEARCH_PRODUCT', { keyword: 'TV' })],
  ['their report', '', () => JumpAction('OPEN_MY_REPORT')],
])('goes on with the sale in whose middle it opened %s', async (_, newBusinessType, jump) => {
  // This grant has to satisfy the check for OPEN_PRODUCT_DETAIL too, or the product row would end
  // at a toast.
  grant(actions.SEARCH_PRODUCT);
  serveCustomer({ pin: 'su' });
  app.dispatch({ type: 'Common/setBusinessType', businessType: 'publicSales' });
  await jump();
  EventEmitter.emit(eventNameList.moved, undefined);
  const { Common } = app.getState();
  // The customer "su" is put aside with their sale and no longer served on the opened page.
  expect([Common.currentCpin, Common.businessType]).toEqual([null, newBusinessType]);
  // Another customer served in between must not stay: going back restores both "su" and
  // "publicSales".
  serveCustomer({ pin: 'other' });
  move(Actions.pop);
  await vi.waitFor(() => {
    const { currentCpin, businessType } = app.getState().Common;
    expect([currentCpin, businessType]).toEqual(['su', 'publicSales']);
  });
});

it('sells nothing without a store', async () => {
  grant(actions.SEARCH_PRODUCT);
  // Replaces the userInfo of the setup with one that has no shopId. The menu is still granted, so
  // the toast is about the store and not about permission.
  app.dispatch({ type: 'Common/updateState', payload: { userInfo: { pin: 'guide' } } });
  await jumpToProductDetail({ skuId: 7 }, onClose);
  expect([opened, toasts]).toEqual([[], ['账号未绑定门店，请切换门店或联系店长']]);
});
