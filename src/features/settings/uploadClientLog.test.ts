/*
 * Runs the collection and the sending of recent logs against a made-up host whose folders are
 * plain lists of names. The clock stands at half past midnight on 1 January 2027, so yesterday
 * lies in another month and another year. The first test checks which names are picked. The others
 * follow the files through uploadFile and the two server calls in answers, up to the result the
 * caller gets, including an empty device and a host that never replies.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import { collectOstraLogPaths, uploadClientLog } from './uploadClientLog';

const MINI_APPS = '/root/files/kiv_mini_app/log';
const OWN = '/root/files/brant_file';

/** A host whose folders hold these names; one that ends in "/" is a folder. */
function files(folders: Record<string, string[]>) {
  // Flattens the folders into full paths: { '/a': ['x', 'b/'] } becomes '/a/', '/a/x' and '/a/b/'.
  // The slash at the end is what later marks a folder.
  const paths = Object.entries(folders).flatMap(([folder, names]) => [
    `${folder}/`,
    ...names.map((name) => `${folder}/${name}`),
  ]);
  return {
    rootPath: '/root/',
    async fileExistsAtPath(path: string) {
      const isDirectory = paths.includes(`${path}/`);
      return { code: 0, data: { exists: isDirectory || paths.includes(path), isDirectory } };
    },
    // The slash is cut off here, so a listing shows a folder like a file and only fileExistsAtPath
    // tells them apart. A folder that isn't known gives no data.
    contentsOfDirectoryAtPath: async (path: string) => ({
      code: 0,
      data: folders[path]?.map((name) => name.replace(/\/$/, '')),
    }),
  };
}

/**
 * Keyed by functionId. The signed address carries a query, so that a test can check that the saved
 * one doesn't.
 */
const answers = {
  'ostra.consume.logFile.preSignUrl': ({ originalFileName }: { originalFileName: string }) => ({
    data: { preSignUrl: `https://oss/${originalFileName}?sign=1`, key: `key of ${originalFileName}` },
  }),
  'ostra.consume.logFile.save': {},
};

beforeEach(() => {
  // Only Date is faked; real timers keep running for the code under test.
  vi.useFakeTimers({ now: new Date(2027, 0, 1, 0, 30), toFake: ['Date'] });
});

it('collects the logs of today and yesterday, across the turn of the year', async () => {
  // Names made of digits alone hold a time in ms: noon of 31 December counts as yesterday, 23:59
  // on 30 December is too old.
  const yesterdayNoon = String(new Date(2026, 11, 31, 12).getTime());
  const twoDaysAgo = String(new Date(2026, 11, 30, 23, 59).getTime());
  freshApp({
    host: {
      KivMaNativeApi: files({
        [MINI_APPS]: ['kiv_mini_app_2027-01-01.txt', 'kiv_mini_app_2026-12-30.txt', 'a_2027-01-01_log'],
        [OWN]: ['2026-12-31_log.old', '2027-01-01', '2027-01-01.txt', yesterdayNoon, twoDaysAgo, '2026-12-31/'],
      }),
    },
  });
  // Left out are the two names from 30 December, 'a_2027-01-01_log' for its prefix,
  // '2027-01-01.txt' for its ending and '2026-12-31', which is a folder.
  expect(await collectOstraLogPaths()).toEqual([
    `${MINI_APPS}/kiv_mini_app_2027-01-01.txt`,
    `${OWN}/2026-12-31_log.old`,
    `${OWN}/2027-01-01`,
    `${OWN}/${yesterdayNoon}`,
  ]);
});

it.each([
  ['everything', () => 0, { success: true, results: 2, errors: [] }],
  ['a part', (path: string) => (path.includes('brant') ? -1 : 0), { success: true, results: 1, errors: [10003] }],
  ['nothing', () => -1, { success: false, results: 0, errors: [10003, 10003] }],
])('tells when %s has arrived', async (_, codeOf, expected) => {
  const uploadFile = vi.fn(async ({ path }: { path: string }) => ({ code: codeOf(path) }));
  const KivMaNativeApi = files({ [MINI_APPS]: ['kiv_mini_app_2027-01-01'], [OWN]: ['2027-01-01'] });
  const app = freshApp({ host: { KivMaNativeApi, KivNativeUtil: { uploadFile } }, answers });
  Global.pin = 'lin';
  const { success, data } = await uploadClientLog();
  expect({
    success,
    results: data?.results?.length ?? 0,
    errors: (data?.errors ?? []).map(({ code }) => code),
  }).toEqual(expected);
  // A file that fails doesn't keep the next one from being tried.
  expect(uploadFile).toHaveBeenCalledTimes(2);
  const saved = app.calls.filter(({ functionId }) => functionId === 'ostra.consume.logFile.save');
  expect(saved).toHaveLength(expected.results);
  for (const { params } of saved)
    expect(params).toMatchObject({ uploadUser: 'lin', ossUrl: expect.not.stringContaining('?') });
});

it('says when there is nothing to send', async () => {
  freshApp({ host: { KivMaNativeApi: files({}) } });
  expect(await uploadClientLog()).toEqual({ success: false, error: 'no log files' });
});

it('gives up when the host never says that a file has arrived', async () => {
  const uploadFile = () => new Promise(() => {});
  const KivMaNativeApi = files({ [OWN]: ['2027-01-01'] });
  freshApp({ host: { KivMaNativeApi, KivNativeUtil: { uploadFile } }, answers });
  // Faked anew with setTimeout, so that the minute of waiting can be skipped below.
  vi.useFakeTimers({ now: new Date(2027, 0, 1, 0, 30), toFake: ['Date', 'setTimeout', 'clearTimeout'] });
  const upload = uploadClientLog();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await upload).toMatchObject({ success: false });
});
