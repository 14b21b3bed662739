/*
 * These tests send notices and list messages through the app's own effects, with a fake host and a
 * recorded route stack in place of the device. `start` builds the app, `tap` and `signIn` dispatch
 * what the host and the login would, and `open` and `read()` show which pages stand and which
 * messages were reported read. Tests about a single target skip the notice and call
 * `openMessageTarget` or `openMessage` directly, looking at what reaches `Actions.push`. The last
 * one covers the arrival sound alone.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivToast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { webApps } from '#/shell/config';
import { Global } from '#/shell/Global';
import { front_category_uuid } from '#/shell/miniApps';
import { openMessage } from '../list/openMessage';
import { playPushArrivalAudio, registerPushAudioPlayer } from '../pushAudio';
import { type JumpSource, type MessageJump, openMessageTarget } from './jump';

const READ = 'app.messageNotice.reportRead';
const order = { jumpType: 'app', pageRoute: 'MasterOrderDetail', selvoMenuRouter: 'OrderList' };
/**
 * The id and business type lie inside `extras` and win over those given. The last tap is kept in a
 * module variable, not in the store, so each tapping test uses ids of its own and isn't taken for
 * a repeat within three seconds.
 */
const push = (id: string, extras: MessageJump = order) =>
  JSON.stringify({ title: '付款', extras: { ...extras, id, businessType: 'order_paid' } });

/**
 * `order` and the quick cart name OrderList as their menu, which gets them past the permission
 * check in `openMessageTarget`.
 */
const menus = ['OrderList', 'FrontCategory', 'HandingOrder'].map((menuRouter) => ({ moduleCode: '', menuRouter }));
const productApps = [{ appCode: 'P0010', appName: '', moduleGroups: [{ groupCode: 'g', moduleAppList: menus }] }];

let toasts: string[];
// Refusals are collected as texts, so that a test can compare them with the translated message.
beforeEach(() => {
  toasts = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});

/** A device whose host keeps the notice that was tapped last, until it is told to forget it. */
function start({ kept, read = {} }: { kept?: unknown; read?: object | (() => Promise<object>) } = {}) {
  // The list is live: the same array shows the stack after each step, the lowest page first.
  const open = playRouter('Login');
  const host = {
    kept,
    getNotificationData: async () => host.kept,
    // `receivePushMessageHandler` calls this before it opens a notice; otherwise the next sign-in
    // would find the same one again.
    clearNotificationData() {
      host.kept = undefined;
    },
  };
  const app = freshApp({ host: { KivNativeUtil: host }, answers: { [READ]: read } });
  app.dispatch({ type: 'PowerInfo/getAllModuleApps', payload: { productApps } });
  return {
    ...app,
    open,
    // The host keeps the notice and the app hears of the tap, so before the sign-in it is held
    // twice: by the host and in `cachePushMessageArgs`.
    tap(pushMessageArgs: unknown) {
      host.kept = pushMessageArgs;
      return app.dispatch({ type: 'messageCenter/receivePushMessageHandler', payload: { pushMessageArgs } });
    },
    // Also stands for a change of role, which runs the same effect: the home replaces the whole
    // stack before the host is asked for a notice.
    signIn: () =>
      app.dispatch({
        type: 'messageCenter/getLocalPushData',
        payload: { noPushDataCallback: () => Actions.resetTo({ routeName: 'HomeView' }) },
      }),
    read: () => app.calls.filter(({ functionId }) => functionId === READ).map(({ params }) => params),
  };
}
const opened = ['HomeView', 'MessageCenter', 'MasterOrderDetail'];

// The first tap comes before `loginCompleteFlag` is set and is only cached. The sign-in opens the
// home, takes the notice from the host and clears both holders, so the second sign-in finds
// nothing.
test('a notice tapped before the sign-in opens above the home, and never again', async () => {
  const { tap, signIn, open, read } = start();
  await tap(push('1'));
  expect(open).toEqual(['Login']);
  await signIn();
  expect(open).toEqual(opened);
  expect(read()).toEqual([{ ids: '1' }]);
  await signIn();
  expect(open).toEqual(['HomeView']);
});

test('a notice tapped at work has been opened when the role changes', async () => {
  const { tap, signIn, open } = start();
  await signIn();
  await tap(push('2'));
  expect(open).toEqual(opened);
  await signIn();
  expect(open).toEqual(['HomeView']);
});

// The handler returns before it caches or clears anything, so the host still holds notice 5 at the
// second sign-in and it has to be turned away again.
test('a tablet opens no notice, whether its host or a sign-out has kept it', async () => {
  const { signIn, tap, open } = start({ kept: push('5') });
  Global.isPhoneOrPosClient = false;
  await signIn();
  await signIn();
  await tap(push('6'));
  expect(open).toEqual(['HomeView']);
});

// The second tap arrives while the first waits for its read report. It is dropped before it begins
// an opening of its own, so the first remains the newest and goes on.
test('a second tap opens nothing more', async () => {
  const { tap, signIn, open } = start();
  await signIn();
  await Promise.all([tap(push('3')), tap(push('3'))]);
  await tap(push('3'));
  expect(open).toEqual(opened);
});

// Damaged extras still sit in a valid outer record, so `readPush` accepts the notice. Its extras
// become an empty record: without an id nothing is reported, and without a target the message
// center opens alone.
test.each([
  ['no JSON', '{"title"', ['HomeView']],
  ['no record', '[1]', ['HomeView']],
  ['with damaged extras', '{"extras":"{"}', ['HomeView', 'MessageCenter']],
])('the home opens below a notice that is %s, and no message counts as read', async (_, kept, expected) => {
  const { signIn, open, read, errors } = start({ kept });
  await signIn();
  expect(open).toEqual(expected);
  expect([...read(), ...errors]).toEqual([]);
});

test('a notice tapped right before a change opens above the next home, once', async () => {
  // The promise runs its function at once, so `answer` is the real resolver before anything waits
  // for it.
  let answer = (_: object) => {};
  const late = new Promise<object>((done) => {
    answer = done;
  });
  const { tap, signIn, open } = start({ read: () => late });
  await signIn();
  // The sign-in begins a newer opening while the tap waits for its report, so the tap's own
  // opening stops there. The notice is picked up again above the new home, which works only
  // because `getLocalPushData` sets `last.at` back to 0; otherwise it would pass for a second tap.
  const all = [tap(push('7')), signIn()];
  answer({});
  await Promise.all(all);
  expect(open).toEqual(opened);
  await signIn();
  expect(open).toEqual(['HomeView']);
});

test('nothing opens for somebody who has signed out meanwhile', async () => {
  let answer = (_: object) => {};
  const waiting = new Promise<object>((done) => {
    answer = done;
  });
  const { tap, signIn, open, dispatch, calls } = start({ read: () => waiting });
  await signIn();
  const tapped = tap(push('4'));
  // Waits until the read report is on its way, so that the sign-out falls between the report and
  // the opening. `pushMessageToDetail` has to check its conditions again after the answer.
  await vi.waitFor(() => expect(calls).toHaveLength(1));
  await dispatch({ type: 'messageCenter/messageLogout' });
  answer({});
  await tapped;
  expect(open).toEqual(['HomeView']);
});

const pushed = async (jump: MessageJump, source: JumpSource) => {
  const push = vi.spyOn(Actions, 'push').mockReturnValue();
  await openMessageTarget(jump, source);
  return push.mock.calls.map(([target]) => target);
};

// The jump has no `uriParams`, so `openFrontCategory` supplies its own. An undefined uuid falls
// back to `front_category_uuid` and gets the code; 'another' differs from it and gets none.
test.each([
  ['its own mini-app', undefined, { code: 'T' }],
  ['the same by name', front_category_uuid, { code: 'T' }],
  ['another mini-app', 'another', {}],
])('a front-category message hands the login only to its own mini-app: %s', async (_, uuid, login) => {
  start();
  Global.token = 'T';
  const jump = { jumpType: 'h5', targetUrl: encodeURIComponent(webApps.frontCategory), uuid };
  const [target] = await pushed(jump, { from: 'messageCenter', businessType: 'precategory_notify' });
  const uriParams = { source: 'Selvo', statusBarHeight: expect.any(Number), ...login };
  expect(target?.props).toHaveProperty('extras.uriParams', uriParams);
});

// The query text is decoded into a record, `%E5%95%8A` becoming 啊. `backInfo` is overwritten after
// the message's fields are spread, so the message can't set it.
test('a mini-app gets its parameters, but no way back of the message', async () => {
  start();
  const jump = { jumpType: 'ostra', uuid: 'a', isSkipPermission: true, uriParams: 'a=1&b=%E5%95%8A', backInfo: {} };
  const [target] = await pushed(jump, { from: 'push' });
  expect(target?.props).toMatchObject({
    fromPage: 'PushMessage',
    backInfo: undefined,
    extras: { targetUuid: 'a', uriParams: { a: '1', b: '啊' } },
  });
});

// The text 'false' is truthy as it stands and would skip the check; it has to become a boolean
// first.
test('a message in the list that says in words that it needs a menu is refused without one', async () => {
  start();
  const push = vi.spyOn(Actions, 'push').mockReturnValue();
  const extras = JSON.stringify({ jumpType: 'ostra', uuid: 'a', isSkipPermission: 'false' });
  await openMessage({ id: 1, extras }, 'messageCenter', () => {});
  expect([push.mock.calls, toasts]).toEqual([[], [t('noAccessPermission')]]);
});

test.each([
  ['that has no other page leaves that to the way back', {}, 'OtherMessageDeyail', 0],
  ['about an order loads it at once', order, 'MasterOrderDetail', 1],
])('a list whose message was read %s', async (_, extras, page, times) => {
  const { open } = start();
  const refresh = vi.fn();
  await openMessage({ id: 1, extras: JSON.stringify(extras) }, 'messageCenter', refresh);
  expect(open).toEqual(['Login', page]);
  expect(refresh).toHaveBeenCalledTimes(times);
});

// The id exceeds 2^53, so a plain JSON parse would round it. The text is put together by hand
// because a number literal would be rounded here already. The digits inside `note` and the
// fraction in `rate` must come through unchanged.
test('an id that is too long for a number reaches the page as it is', async () => {
  const { signIn, tap } = start();
  const push = vi.spyOn(Actions, 'push');
  const jump = JSON.stringify({ ...order, note: ': 1234567890123456789', rate: 0.5 });
  const extras = `{"masterOrderId":1234567890123456789,${jump.slice(1)}`;
  await openMessage({ id: 1, extras }, 'messageCenter', () => {});
  await signIn();
  await tap(`{"extras":${extras}}`);
  const props = { masterOrderId: '1234567890123456789', note: ': 1234567890123456789', rate: 0.5 };
  // The message center is pushed without props and drops out here, leaving one entry from the list
  // and one from the notice.
  const opened = push.mock.calls.flatMap(([{ props }]) => props ?? []);
  expect(opened).toMatchObject([props, props]);
});

test('the cart of a quick sale opens as such, whatever is on sale', async () => {
  const { getState } = start();
  const scene = () => getState().Common.salesScene;
  // The check runs inside the push, so it proves that the scene is set before the page opens, not
  // just afterwards.
  const push = vi.spyOn(Actions, 'push').mockImplementation(() => expect(scene()).toBe('quickSales'));
  const jump = { jumpType: 'app', pageRoute: 'ProductCartForQuick', selvoMenuRouter: 'OrderList' };
  await openMessageTarget(jump, { from: 'groupList' });
  expect(push).toHaveBeenCalledOnce();
});

test('a customer of the message reaches its page, and a target without a menu is refused', async () => {
  start();
  const cart = { jumpType: 'app', pageRoute: 'ProductCart', currentCpin: 'ben' };
  expect(await pushed(cart, { from: 'groupList' })).toMatchObject([{ props: { messageCurrentCpin: 'ben' } }]);
  // The spy still counts the cart's push from the line above, so a length of 1 means that this
  // second jump pushed nothing.
  expect(await pushed({ flowKey: 'x' }, { from: 'push' })).toHaveLength(1);
  expect(toasts).toEqual([t('noAccessPermission')]);
});

// 'constructor' is a name that plain objects inherit, so the sound table must look at its own keys
// only. 'true' as text counts as set, 'false' doesn't.
test.each([
  [{ arrivedAudioPlay: 'true', audioSource: 'RQDDDJH' }, 1],
  [{ arrivedAudioPlay: true, audioSource: 'MSDDDJH' }, 1],
  [{ arrivedAudioPlay: 'false', audioSource: 'RQDDDJH' }, 0],
  [{ arrivedAudioPlay: true, audioSource: 'constructor' }, 0],
  [{ arrivedAudioPlay: true }, 0],
])('a notice with %o plays %i sounds', (extras, times) => {
  const play = vi.fn();
  registerPushAudioPlayer({ play, stop() {} });
  expect(playPushArrivalAudio(JSON.stringify({ extras }))).toBe(times > 0);
  // The player lives in a module variable; null keeps this mock from outliving its case.
  registerPushAudioPlayer(null);
  expect(play).toHaveBeenCalledTimes(times);
});
