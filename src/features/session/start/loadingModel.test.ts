/*
 * Plays the loading model against a made-up host. The first test checks which identifier wins and
 * that it ends up the same in Global, in storage and at the SDK; the second checks that a failing
 * cookie wipe doesn't keep a large screen from its page.
 */
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { Global } from '#/shell/Global';

const KEY = 'deviceOpenUDID';

it.each([
  ['what the host says', { uuid: 'own' }, 'own'],
  ['what it had first', { uuid: 'own', stored: 'first' }, 'first'],
  ['an id of its own', { uuid: '' }, /^[\da-f-]{36}_local$/],
  ['the serial number of a terminal', { uuid: 'own', serial: 'PDA7' }, 'PDA7'],
  ['an id of its own for a terminal without one', { uuid: 'own', serial: '' }, /_local$/],
])('knows a device by %s', async (_, { uuid, stored, serial }: Record<string, string | undefined>, expected) => {
  vi.spyOn(console, 'info').mockReturnValue();
  const updateUUID = vi.fn(async () => {});
  const { dispatch } = freshApp({
    host: {
      KivDeviceInfoModule: { getDeviceUUID: async () => uuid },
      KivPosUtilModule: { getPDASerialNo: async () => ({ code: 0, sn: serial }) },
      KivVexaSdkManagerModule: { updateUUID },
    },
  });
  // A row without serial is no terminal, while an empty serial is a terminal that has none: that
  // one gets a made-up id although uuid is 'own'.
  Global.isPosDevice = serial !== undefined;
  if (stored) localStorage.setItem(KEY, stored);
  await dispatch({ type: 'loading/getDeviceID' });
  const { deviceId } = Global;
  expect(deviceId).toMatch(expected as string);
  expect(localStorage.getItem(KEY)).toBe(deviceId);
  expect(updateUUID).toHaveBeenCalledWith(deviceId);

  // A made-up id would differ on each call, so the second round shows that the stored one is used.
  await dispatch({ type: 'loading/getDeviceID' });
  expect(Global.deviceId).toBe(deviceId);
});

it('opens the pages of a large screen although the host keeps its cookies', async () => {
  const clearAll = vi.fn().mockRejectedValue(new Error('locked'));
  const { dispatch } = freshApp({ host: { KivNetworkModule: { initENV() {}, clearAll } } });
  const open = playRouter('Loading');
  await dispatch({ type: 'loading/initApp' });
  expect([clearAll.mock.calls.length, ...open]).toEqual([1, 'ScenarizationH5']);
});
