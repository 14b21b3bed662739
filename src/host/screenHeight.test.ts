/*
 * Checks that phones and pads lose the navigation bar's height, 800 - 48 = 752, while a terminal
 * keeps all 800.
 */
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { ClientTypeEnum } from '#/shell/clientType';
import { Global } from '#/shell/Global';
import { getHeight } from './screenHeight';

it.each([
  [ClientTypeEnum.phone, 752],
  [ClientTypeEnum.pad, 752],
  [ClientTypeEnum.pos, 800],
])('takes the navigation bar of a %s off the height', async (clientType, height) => {
  vi.spyOn(console, 'log').mockReturnValue();
  freshApp({ host: { KivScreenModule: { getNavigationBarHeight: async () => 48 } } });
  // Set before the call, because `getHeight` reads the client type each time it runs.
  Global.clientType = clientType;
  const size = { width: 400, height: 800 };
  expect(await getHeight(24, size, size)).toEqual({ height, bottomBarHeight: 800 - height });
});
