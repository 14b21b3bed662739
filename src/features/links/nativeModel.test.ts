/*
 * Plays launches through the native model, from the tap to the moves of the router. `start` sets
 * up a router that only records, an account with menus in two editions, and the helpers `step` and
 * `receive`, which stand for the progress of the login and for a launch coming in. A launch
 * received before `productAppChooseEnd` waits; after that step it is handled as it arrives. The
 * tests then compare the moves, the properties of the opened page and the toasts.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import type { Answers } from '#/../tests/playedGateway';
import { KivToast } from '#/components/dialog/KivToast';
import { launchOptionKeyEnum } from '#/host/KivAppUtil';
import { t } from '#/i18n/i18n';
import { type Router, setActions } from '#/shell/Actions';
import { webApps } from '#/shell/config';
import { Global } from '#/shell/Global';
import type { LaunchStep } from './nativeModel';

const shortcut = (key: string) => ({ [launchOptionKeyEnum.shortcut]: { key, title: key } });
const link = (target: object) => ({
  [launchOptionKeyEnum.url]: {
    url: `kivselvo://business/jump?params=${encodeURIComponent(JSON.stringify(target))}`,
  },
});

/**
 * One name serves as code, title and router, so a recorded move can be compared with the name of
 * the menu.
 */
const menu = (menuRouter: string, more = {}) => ({
  moduleCode: menuRouter,
  moduleName: menuRouter,
  menuRouter,
  ...more,
});
/**
 * `P0010` is the edition that `start` makes current. `P0013` is there only to hold a target that
 * the account has but the current edition lacks.
 */
const productApps = [
  [
    'P0010',
    [
      ...['OrderList', 'StoreGuide', 'SelfService', 'ProductListSearch/normal'].map((name) => menu(name)),
      menu('Shipment', { checkShopFlag: true }),
      menu('', { miniAppCode: 'tasks' }),
    ],
  ],
  ['P0013', [menu('HandingOrder')]],
].map(([appCode, moduleAppList]) => ({
  appCode: appCode as string,
  appName: '',
  moduleGroups: [{ groupCode: 'g', moduleAppList: moduleAppList as ReturnType<typeof menu>[] }],
}));

/**
 * Moves in their order, as in `push OrderList`; `start` empties it.
 */
let moves: string[];
/** Properties of the page on top. */
let opened: object | undefined;
let toast: ReturnType<typeof spyToast>;
const spyToast = () => vi.spyOn(KivToast, 'showString').mockReturnValue();

/** A page that isn't there yet is announced by the name of its menu. */
const nameOf = ({ routeName, props }: { routeName: string; props?: object }) =>
  routeName === 'ComingSoon' ? (props as { title: string }).title : routeName;

/**
 * `top` and `params` describe the page that the model finds open. A test's own `answers` are
 * spread last and so replace the default one.
 */
function start(top = 'HomeView', answers: Answers = {}, params = {}) {
  moves = [];
  const move = (name: string) => (target: { routeName: string; props?: object }) => {
    moves.push(`${name} ${nameOf(target)}`);
    opened = target.props;
  };
  setActions({
    getCurrentRoutes: () => [{ routeName: top, params }],
    resetTo: move('reset'),
    replace: move('replace'),
    push: move('push'),
  } as Partial<Router> as Router);
  const app = freshApp({ answers: { 'app.messageNotice.message.group': { data: [] }, ...answers } });
  Global.identityInfo.currCode = 'P0010';
  app.dispatch({ type: 'PowerInfo/getAllModuleApps', payload: { productApps } });
  const step = (launchStep: LaunchStep, noCacheDataCb?: () => void) =>
    app.dispatch({ type: 'nativeModel/handleNativeCacheLaunchData', payload: { launchStep }, noCacheDataCb });
  const receive = (launchData: object) =>
    app.dispatch({ type: 'nativeModel/receiveNativeMessageHandler', payload: { launchData } });
  // Both helpers return what `dispatch` gives, so a test can await the whole handling.
  return { ...app, step, receive };
}

beforeEach(() => {
  toast = spyToast();
});

it('keeps a shortcut through the login and opens it above the home, once', async () => {
  const { receive, step, dispatch, getState } = start('IdentityConfirmView');
  const home = vi.fn();
  await receive(shortcut('orderManager'));
  // A notice that was tapped, too, gives way.
  dispatch({ type: 'messageCenter/updateState', payload: { cachePushMessageArgs: '{"extras":{"id":"1"}}' } });
  await step('productAppChooseStart');
  // The identity isn't settled yet, so the launch is kept and nothing moves.
  expect(moves).toEqual([]);
  await step('productAppChooseEnd', home);
  expect(moves).toEqual(['reset HomeView', 'push OrderList']);
  // The notice is cleared as well; left in place, it would remain to be opened after the launch.
  expect(getState().messageCenter).toMatchObject({ loginCompleteFlag: true, cachePushMessageArgs: null });
  // The launch is used up by now, so the callback for having none is due.
  await step('productAppChooseEnd', home);
  expect(home).toHaveBeenCalledTimes(1);
});

it('says at the choice of the identity that no edition has the target', async () => {
  const { receive, step, getState } = start();
  // Neither edition has this menu, so the answer doesn't depend on the choice: the launch is
  // dropped before the choice is made.
  await receive(link({ pageRoute: 'SaleableList', menuRouter: 'SaleableList' }));
  await step('productAppChooseStart');
  expect(toast).toHaveBeenCalledWith(t('currentTenantNoMenuPermission'), 3000, 'center');
  expect(getState().nativeModel.cacheLaunchData).toBeNull();
});

const orders = { pageRoute: 'OrderList', menuRouter: 'OrderList' };
/**
 * Without `targetUrl` the field vanishes from the JSON, and the link names no web page of its own.
 * `needToken` is something that no page may receive from a link.
 */
const webPage = (menuRouter: string, targetUrl?: string) =>
  link({ pageRoute: 'CommonH5', menuRouter, params: { extras: { targetUrl, needToken: true } } });
const refused = 'linkNotOpened';
// The columns are the launch, the expected moves and the key of the expected toast. In the refused
// cases the menu is granted but doesn't lead to the page named beside it; the long web address
// begins with our own but isn't it. `HandingOrder` belongs to the other edition, and `Shipment`
// asks for shop info that is missing. The last two rows end without a toast, as they give nothing
// to match a menu by.
it.each<[string, object, string[], string?]>([
  ['a granted page', link(orders), ['reset HomeView', 'push OrderList']],
  ['a granted mini-app', link({ miniAppCode: 'tasks' }), ['reset HomeView', 'push CommonMiniApp']],
  ['a mini-app without a menu', link({ miniAppCode: 'other' }), [], 'accountNoMenuPermission'],
  ['a page under the menu of another', link({ ...orders, pageRoute: 'Login' }), [], refused],
  ['a page of the same feature', link({ ...orders, pageRoute: 'AuditVoucherImageUpload' }), [], refused],
  ['a page that every record has', link({ pageRoute: 'constructor', menuRouter: 'OrderList' }), [], refused],
  ['any web page', webPage('StoreGuide', 'https://elsewhere.example/'), [], refused],
  ['any web page under its menu', webPage('SelfService', `${webApps.selfService}%2F@elsewhere.example`), [], refused],
  ['a page for any web page', link({ pageRoute: 'CustomH5', menuRouter: 'StoreGuide' }), [], refused],
  ['a page for any mini-app', link({ pageRoute: 'CommonMiniApp', menuRouter: 'StoreGuide' }), [], refused],
  [
    'a page of another edition',
    link({ pageRoute: 'HandingOrder', menuRouter: 'HandingOrder' }),
    [],
    'currentTenantNoMenuPermission',
  ],
  [
    'a page that needs a store',
    link({ pageRoute: 'Shipment', menuRouter: 'Shipment' }),
    [],
    'accountNotConfiguredForStore',
  ],
  ['a page without a menu', link({ pageRoute: 'OrderList' }), []],
  ['what is no launch', { [launchOptionKeyEnum.url]: { url: 'kivselvo://business/jump?params=%' } }, []],
])('at work, %s', async (_, launchData, expected, refusal) => {
  const { receive, step, errors } = start();
  await step('productAppChooseEnd');
  await receive(launchData);
  expect(moves).toEqual(expected);
  // Compares the whole list, so a second toast would fail the test too.
  expect(toast.mock.calls.map(([text]) => text)).toEqual(refusal ? [t(refusal as 'accountNoMenuPermission')] : []);
  expect(errors).toEqual([]);
});

it('takes parameters from a link, but neither another mini-app nor the way back', async () => {
  const { receive, step } = start();
  await step('productAppChooseEnd');
  const params = { path: '/task', uuid: 'other', backInfo: { routeName: 'Login' }, customCloseHandle: 'x' };
  await receive(link({ miniAppCode: 'tasks', params }));
  // `toEqual` treats a key that is undefined like a missing one, so these two lines say that the
  // link's values are gone. `path` passes, while `uuid` comes from the menu.
  expect(opened).toEqual({
    fromPage: 'OtherPage',
    backInfo: undefined,
    customCloseHandle: undefined,
    extras: { path: '/task', uuid: 'tasks', targetUuid: 'tasks' },
  });
});

// Only listed properties that are texts or numbers pass: `from`, `skuPrice` and the status given
// as an object are dropped. `page: 'normal'` comes from the menu, which is why the link's
// `publicSales` changes nothing. `targetUrlDecode` is filled in as false when the link names the
// address itself.
it.each<[string, object, object | undefined]>([
  [
    'an order',
    link({ ...orders, pageRoute: 'MasterOrderDetail', params: { masterOrderId: '7', from: 'x' } }),
    { masterOrderId: '7' },
  ],
  [
    'goods',
    link({ pageRoute: 'ProductDetail', menuRouter: 'ProductListSearch/normal', params: { skuId: '100', skuPrice: 1 } }),
    { page: 'normal', skuId: '100' },
  ],
  ['a text that is none', link({ ...orders, params: { initialMasterStatus: { a: 1 } } }), {}],
  [
    'our own web page',
    webPage('SelfService', webApps.selfService),
    { extras: { targetUrl: webApps.selfService, targetUrlDecode: false } },
  ],
  ['the web page of a menu', webPage('StoreGuide'), { extras: { targetUrl: webApps.storeGuide } }],
  [
    'a sale of another kind',
    link({
      pageRoute: 'ProductListSearch',
      menuRouter: 'ProductListSearch/normal',
      params: { businessType: 'publicSales' },
    }),
    { page: 'normal' },
  ],
])('takes for %s what its page may get, and nothing else', async (_, launchData, properties) => {
  const { receive, step, getState } = start();
  await step('productAppChooseEnd');
  await receive(launchData);
  expect(opened).toEqual(properties);
  // The store's business type follows the `page` that the menu gives, and is empty for the cases
  // without one.
  expect(getState().Common.businessType).toBe((properties as { page?: string }).page ?? '');
});

it('opens links also after somebody at work has looked at the choice of organization', async () => {
  const { receive, step } = start();
  await step('productAppChooseEnd');
  // Looking at the choice must not send the model back to waiting, or the next link would be kept
  // instead of opened.
  await step('tenantChooseStart');
  await receive(link(orders));
  expect(moves).toEqual(['reset HomeView', 'push OrderList']);
});

it('opens nothing for somebody who has signed out while the store was looked up', async () => {
  let answer = (_: object) => {};
  // The promise runs its function at once, so `answer` is the real resolver before the next line.
  // The lookup of the store hangs until it is called.
  const store = new Promise<object>((done) => (answer = done));
  const { receive, step, dispatch, calls } = start('HomeView', { 'app.store.getDetail': () => store });
  dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'lin', shopId: 1 } });
  await step('productAppChooseEnd');
  // Not awaited here: it can't finish before the store has answered.
  const opening = receive(link({ pageRoute: 'Shipment', menuRouter: 'Shipment' }));
  // Makes sure that the lookup is under way, so that the sign-out falls between question and
  // answer.
  await vi.waitFor(() => expect(calls).toHaveLength(1));
  dispatch({ type: 'nativeModel/resetState' });
  // The store does exist, so the permission would pass; only the sign-out in between keeps the
  // page closed.
  answer({ data: { id: 1 } });
  await opening;
  expect(moves).toEqual([]);
});

it('opens the last of two links that were tapped one right after the other', async () => {
  const { receive, step } = start();
  await step('productAppChooseEnd');
  // The second launch comes in before the first is done, and the overtaken mini-app makes no move
  // at all, not even the reset.
  await Promise.all([receive(link({ miniAppCode: 'tasks' })), receive(link(orders))]);
  expect(moves).toEqual(['reset HomeView', 'push OrderList']);
});

it.each([
  ['8', ['reset HomeView', 'push MasterOrderDetail']],
  ['7', []],
])('over order 7, a link to order %s makes these moves: %j', async (masterOrderId, expected) => {
  // The open page holds the number 7 and the link the text `'7'`; they are compared as texts and
  // count as the same order.
  const { receive, step } = start('MasterOrderDetail', {}, { masterOrderId: 7 });
  await step('productAppChooseEnd');
  await receive(link({ ...orders, pageRoute: 'MasterOrderDetail', params: { masterOrderId } }));
  expect(moves).toEqual(expected);
});

it('leaves a page alone that is open already', async () => {
  const { receive, step } = start('OrderList');
  await step('productAppChooseEnd');
  // This shortcut names no properties, so the same page on top is enough to count as shown, and
  // the home isn't reset either.
  await receive(shortcut('orderManager'));
  expect(moves).toEqual([]);
});
