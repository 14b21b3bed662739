import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { onSystem } from '#/../tests/onSystem';
import { Global as Sdk } from '#/features/miniapp/sdk/Global';
import { hostConfig } from '#/features/miniapp/sdk/hostConfig';
import { Global } from '#/shell/Global';
import { checkUpdate } from './checkUpdate';
import { UpdateBridge } from './UpdateBridge';

const functionId = 'ostra.consume.update.check';
const params = { curHotVersion: '3.15.0', clientType: 'APP' };
const answers = { 'ostra.consume.recordLogs': {}, 'ostra.consume.stats.report': {} };

function start(answer: object, host: object = { KivUpdate: { getNativeBuildVersion: async () => 3150 } }) {
  const app = freshApp({ host: host as Record<string, object>, answers: { ...answers, [functionId]: answer } });
  Object.assign(Sdk, hostConfig());
  Global.vexaLoginInfo.pin = '林';
  return () => app.calls.filter((call) => call.functionId === functionId).map((call) => call.params);
}

beforeEach(() => {
  for (const channel of ['log', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
});

it('names what runs on this device, and who works with it', async () => {
  const questions = start({ success: true, code: 200, data: null });
  expect(await checkUpdate(params)).toEqual({ success: true, code: 200, message: '', data: {} });
  await checkUpdate({ ...params, curNativeBuildVersion: 9, vexaPin: '陈', vexaErp: 'erp' });
  const asked = { ...params, clientUuid: Sdk.clientUid, platform: 'Android' };
  expect(questions()).toEqual([
    { ...asked, curNativeBuildVersion: 3150, vexaPin: '林' },
    { ...asked, curNativeBuildVersion: 9, vexaPin: '陈', vexaErp: 'erp' },
  ]);
});

it.each<[object, object]>([
  [
    { success: true, code: '200', message: '' },
    { success: false, code: -1, message: '检查更新失败' },
  ],
  [
    { success: false, code: 500, message: '暂停' },
    { success: false, code: 500, message: '暂停' },
  ],
])('%o is a failure', async (answer, result) => {
  start(answer);
  expect(await checkUpdate(params)).toEqual(result);
});

it('asks nothing without a version, without the host, and without the number of the package', async () => {
  const questions = start({ success: true, code: 200 });
  expect(await checkUpdate({ ...params, curHotVersion: '' })).toMatchObject({ success: false, code: -2 });
  expect(questions()).toEqual([]);
  for (const KivUpdate of [undefined, {}]) {
    const asked = start({ success: true, code: 200 }, { KivUpdate, HotUpdateBridge: undefined });
    expect([await checkUpdate(params), asked()]).toMatchObject([{ grayUpdateSkipped: true }, []]);
  }
});

it.each<[string, object, number]>([
  ['the first that is one', { KivUpdate: { getNativeBuildVersion: async () => '0' } }, 128],
  ['no other after a failure', { KivUpdate: { getNativeBuildVersion: () => Promise.reject(new Error('no')) } }, 0],
])('takes for the number of the package %s', async (_, host, build) => {
  start({}, { HotUpdateBridge: { getNativeBuildVersion: async () => 128 }, ...host });
  expect(await UpdateBridge.getNativeBuildVersion()).toBe(build);
});

it('asks the main module for scripts on iOS', async () => {
  const { host, UpdateBridge: ios } = await onSystem('ios', () => import('./UpdateBridge'));
  const clearLocalHotUpdate = vi.fn(async () => 'anything');
  const getGrayVersion = async () => '';
  host.KivMainModule = { clearLocalHotUpdate, getGrayVersion, getBundleVersion: async () => '3.14.0' };
  expect([ios.isSupported(), ios.isColdDownloadSupported()]).toEqual([true, false]);
  expect(await ios.getBundleHotVersion('selvo')).toBe('3.14.0');
  expect(await ios.clearLocalHotUpdate('selvo')).toMatchObject({ code: 1, message: '清包成功' });
  expect(await ios.hasLocalHotUpdate('selvo')).toBe(false);
  host.KivMainModule = { hasLocalHotUpdate: () => Promise.reject(new Error('no')) };
  expect(await ios.hasLocalHotUpdate('selvo')).toBeUndefined();
});
