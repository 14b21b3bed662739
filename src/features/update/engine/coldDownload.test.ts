import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { downloadColdUpdate, installApk } from './coldDownload';

const asked: unknown[][] = [];
const refusal = (more: object) => Object.assign(new Error(''), more);

function start(answer: unknown) {
  const play = async (...args: unknown[]) => {
    asked.push(args);
    if (answer instanceof Error) throw answer;
    return answer;
  };
  freshApp({ host: { KivUpdate: { downloadFileToCache: play, installApk: play } } });
}

beforeEach(() => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  asked.length = 0;
});

const resourceUrl = 'https://files.example/v3/app-3.16.apk?from=/a';

it.each([
  [{ localPath: '/cache/a.apk' }, { success: true, code: 200, path: '/cache/a.apk' }],
  [{}, { success: false, code: -1, message: '下载完成但未返回路径' }],
  [refusal({ code: 'DOWNLOAD_SUPERSEDED' }), { success: false, code: -3, superseded: true }],
  [refusal({ code: 7, userInfo: { code: 'BUSY' } }), { success: false, code: -11, busy: true }],
  [refusal({ message: 'no space' }), { success: false, code: -1, message: 'no space' }],
  [refusal({ userInfo: null }), { success: false, code: -1, message: '下载失败' }],
])('tells how a download ended: %o', async (answer, result) => {
  start(answer);
  expect(await downloadColdUpdate({ resourceUrl }, 'task')).toEqual(result);
});

it.each([
  [{ resourceUrl, buildVersion: 3160 }, '', {}, ['app-3.16.apk', '3160', 'app-3.16.apk', '', false]],
  [{ resourceUrl: 'https://files.example/v3/', displayVersion: '3.16' }, '', {}, ['update.apk', '', '3.16', '', false]],
  [{ resourceUrl: 'https://files.example/..' }, 'a', { notificationTitle: '' }, ['update.apk', 'a', '', '', false]],
])('names the file, the task and the notification: %o', async (info, taskId, options, texts) => {
  start({ localPath: '/a' });
  await downloadColdUpdate(info, taskId, options);
  expect(asked).toEqual([[info.resourceUrl, ...texts]]);
});

it('says when the system refuses a package', async () => {
  start(refusal({}));
  expect(await installApk('/a')).toEqual({ success: false, code: -1, message: '安装失败' });
  expect(await installApk('')).toMatchObject({ success: false, code: -2 });
  start(null);
  expect(await installApk('/a')).toEqual({ success: true, code: 200 });
  expect(asked).toEqual([['/a'], ['/a']]);
});

it('gives up an installer that the host never opens', async () => {
  freshApp({ host: { KivUpdate: { installApk: () => new Promise(() => {}) } } });
  vi.useFakeTimers();
  const result = installApk('/a');
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await result).toEqual({ success: false, code: -1, message: '安装失败' });
});
