/*
 * Posts messages to the bridge as a page would and compares what the page hears back. `say` starts
 * a new list of answers, hands the message over and waits a moment, so silence can be checked as
 * well as an answer. A map in memory stands in for the database, and Global is emptied and filled
 * again before each test, then restored at the end.
 */
import { NativeModules } from 'react-native';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '../sdk/Global';
import type { BridgeContext, MiniAppMessage } from './messages';
import { onReceiveMiniAppMessage } from './onReceiveMiniAppMessage';

/**
 * Vitest moves `vi.mock` above the imports; the map is hoisted too, so it exists before the
 * factory runs.
 */
const stored = vi.hoisted(() => new Map<string, string>());
vi.mock('../packages/database', () => ({
  saveLocalValue: async (uid: string, key: string, value: string) => stored.set(`${uid}/${key}`, value),
  getLocalValue: async (uid: string, key: string) => stored.get(`${uid}/${key}`),
  deleteLocalValue: async (uid: string, key: string) => stored.delete(`${uid}/${key}`),
  deleteAllLocalValue: async (uid: string) => {
    // The slash closes the owner's name: clearing 'a:' removes 'a:/k' and leaves 'a:wu/k'.
    // Deleting while walking through a Map's keys is allowed.
    for (const key of stored.keys()) if (key.startsWith(`${uid}/`)) stored.delete(key);
  },
}));

const before = { ...Global };
/**
 * Changes Global in place, because the modules under test hold the same object. Names that the new
 * settings lack must go, or a `getPin` from one test would reach the next.
 */
function configure(config: typeof Global): void {
  for (const name of Object.keys(Global)) delete Global[name as keyof typeof Global];
  Object.assign(Global, config);
}
afterAll(() => configure(before));

/**
 * Kept outside `say` so that a test can go on waiting for a slow answer after it has returned.
 */
let answers: unknown[][];

/** Posts a message and gives what the page hears until nothing is left to do. */
async function say(message: MiniAppMessage, context: BridgeContext = {}) {
  answers = [];
  // The callback looks up `answers` when it is called, so an answer that comes late lands in the
  // list of a later message.
  const taken = onReceiveMiniAppMessage(message, context, (...answer) => answers.push(answer));
  await new Promise((done) => setTimeout(done, 20));
  expect(taken).toBe(true);
  return answers;
}

beforeEach(() => {
  freshApp();
  stored.clear();
  configure({ clientUid: '', host: '/gateway', tarnAppId: '', tarnSecret: '' });
  for (const channel of ['log', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
});

// The number of handlers doesn't matter here, only their names: `constructor` is inherited and not
// a handler, and a missing id is looked up as the text 'undefined'.
it.each(['toScan', 'constructor', '', undefined])('leaves %s to the host', (functionId) => {
  expect(onReceiveMiniAppMessage({ functionId }, {}, vi.fn())).toBe(false);
});

it('closes, and answers only a page that waits', async () => {
  const onClose = vi.fn(() => 'left');
  const message = { functionId: 'close', params: { a: 1 } };
  expect(await say(message, { onClose: onClose as never })).toEqual([]);
  expect(onClose).toHaveBeenCalledWith(message);
  // A page that waits is answered even where the host has no `onClose`.
  expect(await say({ ...message, callbackId: 'cb' })).toEqual([['cb', undefined]]);
});

it('keeps the values of each mini-app to itself, and to who is signed in', async () => {
  const local = (miniAppUid: string | undefined, type: string, key?: string, value?: string) =>
    say({ functionId: 'localValue', params: { type, key, value }, callbackId: 'cb' }, { miniAppUid });
  // Saving stays silent although a callbackId is given; only reading answers.
  expect(await local('a', 'save', 'k', '1')).toEqual([]);
  await local('b', 'save', 'k', '2');
  // A page without a uid stores nothing, which the read two lines on shows.
  await local(undefined, 'save', 'k', '3');
  expect(await local('a', 'get', 'k')).toEqual([['cb', '1']]);
  expect(await local(undefined, 'get', 'k')).toEqual([['cb', undefined]]);
  // Signing in changes the owner from 'a:' to 'a:wu', so the value saved before isn't found.
  Global.getPin = () => 'wu';
  expect(await local('a', 'get', 'k')).toEqual([['cb', undefined]]);
  // Clears what belongs to 'a:wu' only; once `getPin` is gone again, the '1' under 'a:' is still
  // there.
  await local('a', 'deleteAll');
  Global.getPin = undefined;
  expect(await local('a', 'get', 'k')).toEqual([['cb', '1']]);
  await local('a', 'deleteAll');
  expect(await local('a', 'get', 'k')).toEqual([['cb', undefined]]);
  expect(await local('b', 'get', 'k')).toEqual([['cb', '2']]);
});

it('tells a page of its user, out of the log', async () => {
  const message = { functionId: 'getBaseInfo', callbackId: 'cb' };
  const info = { token: 'ticket' };
  expect(await say(message, { getBaseInfo: async () => info })).toEqual([['cb', info, { logEnable: false }]]);
  // An empty record counts as no information, and the page hears nothing.
  expect(await say(message, { getBaseInfo: () => ({}) })).toEqual([]);
});

// Both cases throw inside the handler. The bridge logs that and leaves the waiting page without an
// answer; `toString` is refused because it is merely inherited.
it.each([
  ['no operation of that name', { functionId: 'kivLbs', method: 'toString' }],
  ['a handler that throws', { functionId: 'customExtraInfo' }],
])('gives no answer with %s', async (_, message) => {
  const customExtraInfo = () => {
    throw new Error('broken');
  };
  expect(await say({ ...message, callbackId: 'cb' }, { customExtraInfo })).toEqual([]);
});

it('answers inner methods that it lacks, and gives the languages', async () => {
  const inner = (method: string) => say({ functionId: 'ostraInnerFunc', method, callbackId: 'cb' });
  // Unlike the operations of `kivLbs`, an unknown inner method does get an answer, with code -1.
  expect(await inner('valueOf')).toEqual([['cb', { code: -1, message: '当前方法不支持' }]]);
  const [answer] = await inner('getInternationalData');
  expect(answer).toMatchObject(['cb', { langCode: 'zh_CN', langData: {} }, { logEnable: false }]);
});

it.each([
  ['xhrError', 'warn'],
  ['TypeError', 'error'],
] as const)('writes down a %s of a page as %s', async (type, channel) => {
  await say({ functionId: 'ostraInnerFunc', method: 'windowOnError', params: { type } });
  expect(console[channel]).toHaveBeenCalledWith(expect.stringContaining('windowOnError'), { type });
});

it('fetches a picture with the prefix that the page wants', async () => {
  vi.stubGlobal(
    'XMLHttpRequest',
    class {
      status = 200;
      response = new Blob(['a'], { type: 'image/jpeg' });
      onload = () => {};
      open() {}
      getAllResponseHeaders = () => '';
      /**
       * Answers at once, by calling the `onload` that the caller has put on the instance before
       * sending.
       */
      send = () => this.onload();
    },
  );
  const params = { url: 'https://a.example/b.jpg', base64Prefix: 'data:image/png;base64,' };
  await say({ functionId: 'getBase64ByUrl', params, callbackId: 'cb' });
  // Reading the blob may outlast the 20 ms of `say`.
  await vi.waitFor(() => expect(answers).toHaveLength(1));
  // 'YQ==' is the letter a in base64. The blob is a JPEG, yet the wanted PNG prefix stands before
  // it. The cut leaves out the log option.
  expect(answers.map((answer) => answer.slice(0, 2))).toEqual([
    ['cb', { code: 0, message: '成功', data: 'data:image/png;base64,YQ==' }],
  ]);
});

it('reads the place with the key of the page or the application', async () => {
  const requestLocationInfo = vi.fn(async () => ({ code: 0 }));
  NativeModules.KivTencentLbs = { requestLocationAuth: async () => true, requestLocationInfo };
  const ask = (params?: object) => say({ functionId: 'kivLbs', method: 'getLocationInfo', params, callbackId: 'cb' });
  expect(await ask()).toEqual([['cb', { code: -3, msg: '请检查腾讯 LBS key' }]]);
  Global.tencentLBSParams = { key: 'own' };
  await ask();
  // The key lies one level deeper, in `params` within the message's `params`, and goes before the
  // application's.
  await ask({ params: { key: 'page' } });
  // The first question, asked without a key, never got as far as the module.
  expect(requestLocationInfo.mock.calls).toEqual([['own'], ['page']]);
  NativeModules.KivTencentLbs = { requestLocationAuth: async () => false, requestLocationInfo };
  expect(await ask()).toEqual([['cb', { code: -2, msg: '没有定位权限' }]]);
  NativeModules.KivTencentLbs = undefined;
  // Without the native module the page is still answered, with undefined.
  expect(await ask()).toEqual([['cb', undefined]]);
});
