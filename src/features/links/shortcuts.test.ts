/*
 * Checks when the shortcuts are installed or renewed, and what reaches the store when one is
 * tapped or an address is opened. Each test starts a fresh application whose host is a mock, so
 * the calls to `editShortcut` can be counted.
 */
import { DeviceEventEmitter } from 'react-native';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global, setDispatch } from '#/shell/Global';
import { initAppShortcut, initURLScheme, refreshShortcut, SHORTCUT_VERSION_KEY } from './shortcuts';

function start(code = 0) {
  const editShortcut = vi.fn(async () => ({ code }));
  freshApp({ host: { KivAppModule: { editShortcut } } });
  return editShortcut;
}

// Columns: the stored version, the code the host answers, the expected number of installs, and the
// version kept afterwards. A refusal (-1) keeps 1000, so the next start tries again. 'x' becomes
// NaN, and 1001 > NaN is false, so nothing is installed.
it.each([
  ['none', null, 0, 1, '1001'],
  ['an older set', '1000', 0, 1, '1001'],
  ['an older set that the host keeps', '1000', -1, 1, '1000'],
  ['the same set', '1001', 0, 0, '1001'],
  ['a damaged version', 'x', 0, 0, 'x'],
])('installs the shortcuts over %s', async (_, stored, code, installed, kept) => {
  const editShortcut = start(code);
  if (stored) localStorage.setItem(SHORTCUT_VERSION_KEY, stored);
  await initAppShortcut();
  expect(editShortcut).toHaveBeenCalledTimes(installed);
  // `initAppShortcut` doesn't wait for the install, so the version may be written only after it
  // returns.
  await vi.waitFor(() => expect(localStorage.getItem(SHORTCUT_VERSION_KEY)).toBe(kept));
});

it('hands on taps and opened addresses', async () => {
  start();
  const dispatch = vi.fn();
  setDispatch(dispatch);
  // Both listeners must be registered before the events below are emitted.
  await initAppShortcut();
  await initURLScheme();
  DeviceEventEmitter.emit('onShortcutItemClick', { key: 'orderManager', title: '订单管理' });
  DeviceEventEmitter.emit('onAppOpenWithURL', { url: 'kivselvo://business/jump' });
  expect(dispatch.mock.calls.map(([{ payload }]) => payload.launchData)).toEqual([
    { UIApplicationLaunchOptionsShortcutItemKey: { key: 'orderManager', title: '订单管理' } },
    { UIApplicationLaunchOptionsURLKey: { url: 'kivselvo://business/jump' } },
  ]);
});

it('renews the titles on phones, and leaves tablets without shortcuts', () => {
  const editShortcut = start();
  refreshShortcut();
  Global.isPhoneOrPosClient = false;
  refreshShortcut();
  expect(editShortcut).toHaveBeenCalledTimes(1);
});
