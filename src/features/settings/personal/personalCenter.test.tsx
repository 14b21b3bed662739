/*
 * Checks the personal centers from the store effects up to the drawn menus, against an app that
 * freshApp builds with chosen host functions and server answers. The first tests cover the version
 * check and the cache, the next ones the unbinding of push and the switches, and the last one what
 * is offered to whom. Global is changed directly after freshApp and before rendering, because the
 * components read it while they render.
 */
import { render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { emit } from '#/../web/host/events';
import { KivMaNativeApi } from '#/host/KivMaNativeApi';
import { Global } from '#/shell/Global';
import { clearAllCache } from './appCache';
import PersonalCenterNewView from './PersonalCenterNewView';
import PersonalCenterView from './PersonalCenterView';

/**
 * Matches any entry of either menu, so an entry that shouldn't be there turns up in the comparison
 * too.
 */
const menuNames = /主题换肤|联盟佣金账号|清除缓存|通知设置|版本记录|关于 Selvo|意见反馈|地区与语言/;
const menus = () => screen.getAllByText(menuNames).map((menu) => menu.textContent);
/**
 * The run of entries common to every case below, in the order of the screen.
 */
const always = ['清除缓存', '通知设置', '版本记录', '关于 Selvo'];

// The second question is answered from the first, hence a single call. With limit false the host
// is asked again, and its new answer replaces the stored one.
it('asks the host for a newer version, and again within two minutes only when told to', async () => {
  const hasNewVersion = vi.fn(async () => ({ hasUpgrade: true }));
  const app = freshApp({ host: { KivUpgradeModule: { hasNewVersion } } });
  expect(await app.dispatch({ type: 'PersonalCenter/hasNewVersion', payload: { limit: false } })).toBe(true);
  expect(await app.dispatch({ type: 'PersonalCenter/hasNewVersion' })).toBe(true);
  expect(hasNewVersion).toHaveBeenCalledTimes(1);
  hasNewVersion.mockResolvedValue({ hasUpgrade: false });
  expect(await app.dispatch({ type: 'PersonalCenter/hasNewVersion', payload: { limit: false } })).toBe(false);
  expect(app.getState().PersonalCenter.hasNewVersion).toBe(false);
});

it.each([
  ['both folders', [1_500_000, '40', 9], '1.5 MB'],
  ['nothing but what mini-apps have stored', [20_000, 0, 20_000], '0.0 MB'],
  ['a host that cannot measure', [], ''],
])('counts the mini-apps to what can be cleared: %s', async (_, sizes, cacheSize) => {
  const getDirsSize = vi.fn(async () => sizes);
  const { dispatch, getState } = freshApp({ host: { KivStorageModule: { getDirsSize } } });
  await dispatch({ type: 'PersonalCenter/getCacheSize' });
  expect(getDirsSize).toHaveBeenCalledWith(['/selvo/cache', '/selvo/files/kiv_mini_app', '/selvo/cache/data']);
  expect(getState().PersonalCenter.cacheSize).toBe(cacheSize);
});

// Only the folder data directly below the cache is spared; the other folder goes along with the
// loose file.
it('clears everything but what mini-apps have stored', async () => {
  freshApp();
  const files = ['data/ma_data.db', 'kiv_mini_app/a.zip', 'picture.png'];
  for (const name of files) await KivMaNativeApi.writeStringToFile('x', `/selvo/cache/${name}`);
  expect(await clearAllCache()).toBe(true);
  expect((await KivMaNativeApi.contentsOfDirectoryAtPath('/selvo/cache')).data).toEqual(['data']);
});

// The first attempt fails and is remembered. Of the three events the offline one triggers nothing,
// and the two online ones lead to a single retry, so two calls remain in total even after asking
// once more.
it('lets go of who has signed out without a network once there is one', async () => {
  let isOnline = false;
  const { dispatch, calls } = freshApp({ answers: { 'app.push.device.unbind': () => ({ success: isOnline }) } });
  await dispatch({ type: 'PersonalCenter/unbindPush', payload: { pin: 'lin' } });
  isOnline = true;
  for (const isConnected of [false, true, true]) emit('onNetInfoChange', { type: 'wifi', isConnected });
  await vi.waitFor(() => expect(calls.map(({ params }) => params.pin)).toEqual(['lin', 'lin']));
  await vi.waitFor(() => expect(localStorage.getItem('pushLeftBound')).toBe(''));
  await dispatch({ type: 'PersonalCenter/unbindWhoLeft' });
  expect(calls).toHaveLength(2);
});

// Two failed attempts are remembered, then the recorded calls are emptied so that only those after
// the restart count. The device id must come back as it was before the requests go out, in the
// order of leaving.
it('lets go of everybody who has left, as the device that it is, before anybody signs in', async () => {
  let isOnline = false;
  const { dispatch, calls } = freshApp({ answers: { 'app.push.device.unbind': () => ({ success: isOnline }) } });
  for (const pin of ['lin', 'wu']) await dispatch({ type: 'PersonalCenter/unbindPush', payload: { pin } });
  const { deviceId } = Global;
  calls.length = 0;
  // The next start.
  Global.deviceId = '';
  isOnline = true;
  await dispatch({ type: 'PersonalCenter/unbindWhoLeft' });
  expect(deviceId).not.toBe('');
  expect(Global.deviceId).toBe(deviceId);
  expect(calls.map(({ params }) => params.pin)).toEqual(['lin', 'wu']);
});

it('shows push as on although the host never says whether notices may show', async () => {
  // This promise stays pending, so the dispatch below isn't awaited; the test waits for the state
  // instead.
  const KivNativeUtil = { checkNotificationOpen: () => new Promise(() => {}) };
  const { dispatch, getState } = freshApp({ host: { KivNativeUtil }, answers: { 'app.push.device.bind': {} } });
  dispatch({ type: 'PersonalCenter/updateState', payload: { pushMode: false } });
  void dispatch({ type: 'PersonalCenter/changePushSwitch', payload: { oldPushSwitch: false } });
  await vi.waitFor(() => expect(getState().PersonalCenter.pushMode).toBe(true));
});

// Overwriting the state stands in for a restart: getLocalMode can bring true back only from what
// the press has stored outside the state.
it('keeps the layout that was chosen for the home of a terminal', async () => {
  const { dispatch, getState } = freshApp();
  Global.isPosDevice = true;
  render(<PersonalCenterView />);
  await press(screen.getByRole('switch'));
  expect(getState().PersonalCenter.expertMode).toBe(true);
  dispatch({ type: 'PersonalCenter/updateState', payload: { expertMode: false } });
  await dispatch({ type: 'PersonalCenter/getLocalMode' });
  expect(getState().PersonalCenter.expertMode).toBe(true);
});

// Each row gives the page, the device flags, the tenant and the expected titles. The comparison
// covers the order as well as the presence of entries.
it.each([
  ['a phone', PersonalCenterView, {}, 'T4', ['主题换肤', ...always, '意见反馈', '地区与语言']],
  ['a terminal', PersonalCenterView, { isPosDevice: true }, 'T4', [...always, '地区与语言']],
  ['industrial staff', PersonalCenterView, {}, 'T1', ['主题换肤', ...always, '地区与语言']],
  ['the new home', PersonalCenterNewView, {}, 'F0', ['联盟佣金账号', ...always, '意见反馈', '地区与语言']],
  ['the new home of industrial staff', PersonalCenterNewView, {}, 'T1', [...always, '地区与语言']],
])('offers on %s what fits', (_, View, device, currTenant, expected) => {
  freshApp();
  Object.assign(Global, device);
  Global.identityInfo = { ...Global.identityInfo, currTenant };
  render(<View />);
  expect(menus()).toEqual(expected);
});
