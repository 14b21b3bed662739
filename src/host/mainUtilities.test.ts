/*
 * Tests the wrappers for device kind, hot update, downloads and storage on both systems. The cases
 * get the wrappers through one helper, which leaves the host with just the modules handed to it,
 * so that what is absent is as much under test as what answers. The hot update case relies on the
 * order of its calls, since a check decides what the next download passes on.
 */
import { describe, expect, it, vi } from 'vitest';
import { onSystem } from '#/../tests/onSystem';

/** The wrappers as they are on one of the systems, with no other host modules than these. */
async function on(os: 'android' | 'ios', modules: Record<string, object>) {
  const { host, ...wrappers } = await onSystem(os, async () => ({
    ...(await import('./KivMainUtil')),
    ...(await import('./KivDownloadUtil')),
    ...(await import('./KivStorageUtil')),
  }));
  // Emptied first, so that a module not handed over is missing for the wrappers.
  for (const name of Object.keys(host)) delete host[name];
  Object.assign(host, modules);
  return wrappers;
}

describe('kind of device', () => {
  it.each([
    ['android', 'pda', 'PDA'],
    ['android', 'largeScreen', 'LARGE_SCREEN'],
    ['android', 'PDA', 'APP'],
    ['android', '', 'APP'],
    ['ios', 'pad', 'APP'],
  ] as const)('on %s with the answer "%s" is %s', async (os, answer, type) => {
    const getClientTypeSync = vi.fn(() => answer);
    const { KivMainUtil } = await on(os, { KivMainModule: { getClientTypeSync } });
    expect(KivMainUtil.getClientTypeSync()).toBe(type);
    expect(await KivMainUtil.getClientType()).toBe(type);
    // Two questions but one host call on Android: the first answer is kept. iOS doesn't ask the
    // host at all.
    expect(getClientTypeSync).toHaveBeenCalledTimes(os === 'android' ? 1 : 0);
  });
});

describe('hot update', () => {
  const found = (upgradeLevel: string) =>
    JSON.stringify([{ moduleCode: 'Selvo', zipPath: '/a.zip', upgradeLevel, versionCode: '11.42' }]);

  it('hands the packages of the last check to the download', async () => {
    const checkHotUpdate = vi.fn();
    const downloadAndReloadBundle = vi.fn();
    const { KivMainUtil } = await on('android', { KivMainModule: { checkHotUpdate, downloadAndReloadBundle } });
    downloadAndReloadBundle.mockResolvedValue({ code: 0 });
    // No check has run yet, so null goes to the host, as the last expectation confirms; code 0
    // counts as a failed download.
    expect(await KivMainUtil.downloadAndReloadBundle()).toEqual({ success: false, message: '下载失败' });
    for (const [level, forceUpdate, forceUpgradeWithPreDownload] of [
      ['1', 1, 1],
      ['2', 1, 0],
      ['3', 0, 0],
    ] as const) {
      checkHotUpdate.mockResolvedValue({ code: 1, message: '', jsonData: found(level) });
      // The version found, 11.42, arrives as moduleCode, and the found moduleCode, Selvo, as
      // moduleName. Level 1 sets both flags, level 2 only forceUpdate, level 3 neither.
      const data = { forceUpdate, forceUpgradeWithPreDownload, moduleCode: '11.42', moduleName: 'Selvo' };
      expect(await KivMainUtil.checkHotUpdate('11.41')).toMatchObject({ code: 1, data });
    }
    downloadAndReloadBundle.mockResolvedValue({ code: 1, jsonData: '{"pluginUpdateVersion":"11.42"}' });
    expect(await KivMainUtil.downloadAndReloadBundle()).toEqual({ success: true, message: '成功', version: '11.42' });
    // Three checks ran, and only the last one's JSON text is passed on, unchanged.
    expect(downloadAndReloadBundle.mock.calls).toEqual([[null], [found('3')]]);
  });
});

it.each([
  ['ios', '该方法仅支持Android端'],
  ['android', '当前方法底层未引入'],
] as const)('warns on %s of services that are not there', async (os, warning) => {
  const { KivDownloadUtil, KivStorageUtil } = await on(os, {});
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  expect(await KivDownloadUtil.queueDownloadFiles()).toBeUndefined();
  expect(await KivStorageUtil.getAppPath()).toBeNull();
  expect(await KivStorageUtil.getRealStorageSize()).toBe('0');
  // One warning for each of the three calls, and no more.
  expect(warn.mock.calls).toEqual([[warning], [warning], [warning]]);
});
