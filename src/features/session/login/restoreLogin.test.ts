import AsyncStorage from '@react-native-async-storage/async-storage';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { launchOptionKeyEnum } from '#/host/KivAppUtil';
import { wait } from '#/shell/clock';
import { Global } from '#/shell/Global';

const UNBIND = 'app.push.device.unbind';
const STATUS = 'app.account.checkLoginStatus';
const TALK = 'mirekChatHistory_lin';
const nothing = async () => ({ code: 0 });
const lin = { pin: 'lin', a2: 'ticket' };

/** When the last login was, as the device knew while it was being ended. */
let lastLogin: string | null;

/** Starts on a device with a slow storage that lin has used, with what the host says of their login. */
function startAfterLin(getVexaLoginInfo: () => Promise<object>, at = Date.now()) {
  const KivVexaLoginModule = {
    initSDK: nothing,
    exitVexaLogin: nothing,
    freeVerify: nothing,
    updateUnionFingerprintId: nothing,
    getVexaLoginInfo,
  };
  const app = freshApp({
    host: { KivVexaLoginModule },
    answers: {
      [UNBIND]() {
        lastLogin = localStorage.getItem('newLastLoginTime');
        return wait(100).then(() => ({}));
      },
      [STATUS]: () => new Promise(() => {}),
    },
  });
  const kept = {
    deviceOpenUDID: 'device',
    newLastLoginTime: String(at),
    identityInfo: '{"currTenant":"T4"}',
    [TALK]: '[]',
  };
  for (const [key, text] of Object.entries(kept)) localStorage.setItem(key, text);
  sessionStorage.setItem('signedInPin', 'lin');
  vi.spyOn(AsyncStorage, 'getItem').mockImplementation(async (key) => {
    await wait(50);
    return localStorage.getItem(key);
  });
  return { ...app, open: playRouter('Loading') };
}

const heldBy = (login: object) => async () => ({ code: 0, data: login });
const late = (login: object) => () =>
  new Promise<object>((answer) => setTimeout(answer, 300, { code: 0, data: login }));
const failing = () => Promise.reject(new Error('no login service'));

it.each<[string, () => Promise<object>, number?]>([
  ['the host has lost it', heldBy({})],
  ['a slow host has lost it', late({})],
  ["the host's login service fails", failing],
  ['it is over a week old', heldBy(lin), 0],
])('leaves nothing of a login to the next colleague when %s', async (_, getVexaLoginInfo, at) => {
  const { dispatch, getState, calls, open } = startAfterLin(getVexaLoginInfo, at);
  const launchData = { [launchOptionKeyEnum.url]: { url: 'kivselvo://business/jump' } };
  void dispatch({ type: 'login/initApp' });
  const unbound = () => calls.filter(({ functionId }) => functionId === UNBIND).map(({ params }) => params.pin);
  await vi.waitFor(() => expect(unbound()).toEqual(['lin']), { interval: 5 });
  // Closed right then, the application would not begin with them again.
  expect(lastLogin).toBe('0');
  await dispatch({ type: 'nativeModel/receiveNativeMessageHandler', payload: { launchData } });
  await vi.waitFor(() => expect(open).toEqual(['Login']));
  expect(Global.deviceId).toBe('device');
  await vi.waitFor(() => expect(localStorage.getItem(TALK)).toBeNull());
  expect([localStorage.getItem('identityInfo'), sessionStorage.getItem('signedInPin')]).toEqual(['{}', '']);
  // It was tapped just now.
  expect(getState().nativeModel).toMatchObject({ cacheLaunchData: launchData, launchStep: 'start' });
});

it('opens the login page at once where nobody is signed in', async () => {
  const { dispatch, calls, open } = startAfterLin(heldBy({}));
  sessionStorage.removeItem('signedInPin');
  await dispatch({ type: 'login/initApp' });
  expect(open).toEqual(['Login']);
  expect(calls).toEqual([]);
});

it.each([
  ['lin', 'notice'],
  ['wu', null],
])('the notice that has started the application waits for whose it is: %s signs in', async (pin, waiting) => {
  const { dispatch, getState, calls, open } = startAfterLin(heldBy({}));
  dispatch({ type: 'messageCenter/updateState', payload: { cachePushMessageArgs: 'notice' } });
  await dispatch({ type: 'login/initApp' });
  await vi.waitFor(() => expect(open).toEqual(['Login']));
  expect(getState().messageCenter.cachePushMessageArgs).toBeNull();
  const loginInfo = { pin, a2: 'ticket' };
  void dispatch({ type: 'login/handleLoginVexaSuccess', payload: { loginInfo } });
  await vi.waitFor(() => expect(calls.at(-1)?.functionId).toBe(STATUS));
  expect(getState().messageCenter.cachePushMessageArgs).toBe(waiting);
});
