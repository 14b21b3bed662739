/*
 * Runs the download queue and the installer on the browser's own file functions, with only the
 * download replaced. Packages are zipped in memory and kept by address; the fake download writes
 * the chosen one where the installer expects it, and the tests then read the installed page to see
 * which package won. The addresses and the queue are shared by all tests, so the setup refills the
 * packages, clears the list of requests and removes what is installed.
 */
import { strToU8, zipSync } from 'fflate';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivMaNativeApi } from '#/host/KivMaNativeApi';
import type { HostDownload, KivMaNativeApiModule } from '#/host/maFileModule';
import { hostModule } from '#/shell/hostModule';
import { DownloadTaskQueue } from './DownloadTaskQueue';
import { getOstraCurEnterPath, getOstraPath, ostraRootPath, tmpPath } from './paths';

const packageOf = (files: Record<string, string>) =>
  zipSync(Object.fromEntries(Object.entries(files).map(([name, text]) => [name, strToU8(text)])));

/** What the platform sends, by address; nothing for a download that breaks off. */
const sent: Record<string, Uint8Array | undefined> = {};
/**
 * Addresses in the order in which their downloads reach the host, which shows how the queue sorted
 * them.
 */
const asked: string[] = [];

function startHost(more: object = {}) {
  freshApp();
  // Taken from a plain app first, so that the fake can build on the browser's functions. Entries
  // in more come last and win over both.
  const browser = hostModule<KivMaNativeApiModule>('KivMaNativeApi') as KivMaNativeApiModule;
  const downloadFile = async ({ url, toPath }: HostDownload) => {
    asked.push(url);
    // Never settles, so only the installer's own limit on silence can end it.
    if (url === '/stuck') return new Promise<never>(() => {});
    const bytes = sent[url];
    if (!bytes) return { code: 1, message: 'broken off' };
    // The installer names the file from the cache folder on, as /kiv_mini_app/a_1_disk.zip. This
    // puts the front part of the path back. A function as replacement keeps a $ in a name from
    // being read as a pattern.
    return browser.base64ToFile(
      btoa(String.fromCharCode(...bytes)),
      tmpPath.replace('/kiv_mini_app', () => toPath),
    );
  };
  freshApp({ host: { KivMaNativeApi: { ...browser, downloadFile, ...more } } });
}

const queue = new DownloadTaskQueue();
const install = async (uid: string, version: string, resourceUrl = '/good', priority?: number) =>
  (await queue.add({ uid, version, resourceUrl, resourceStatus: 1, applicationType: 0 }, priority)).success;

async function page(uid: string, version: string): Promise<string | undefined> {
  const { data } = await KivMaNativeApi.fileToBase64(getOstraCurEnterPath(uid, version));
  return data && atob(data);
}

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  asked.length = 0;
  // The damaged package lacks its last 30 bytes, and with them the end record of the zip. In
  // noPage the page lies outside dist. The second entry of outside climbs from a/1/cur up to the
  // root folder and aims at the page of app b.
  Object.assign(sent, {
    '/good': packageOf({ 'dist/index.html': 'good' }),
    '/newer': packageOf({ 'dist/index.html': 'newer' }),
    '/damaged': packageOf({ 'dist/index.html': 'damaged'.repeat(99) }).slice(0, -30),
    '/noPage': packageOf({ 'index.html': 'elsewhere' }),
    '/outside': packageOf({ 'dist/index.html': 'evil', '../../../b/1/cur/dist/index.html': 'evil' }),
    '/broken': undefined,
  });
  startHost();
  await KivMaNativeApi.removeItemAtPath(ostraRootPath);
});

it('installs versions beside each other, and one that is asked for twice', async () => {
  expect(await install('a', '1')).toBe(true);
  expect(await Promise.all([install('a', '2', '/newer'), install('a', '2', '/newer')])).toEqual([true, true]);
  expect([await page('a', '1'), await page('a', '2')]).toEqual(['good', 'newer']);
  // A backup that wasn't tidied up would show here beside cur, and a leftover zip in the next
  // check.
  expect((await KivMaNativeApi.contentsOfDirectoryAtPath(getOstraPath('a', '2'))).data).toEqual(['cur']);
  expect((await KivMaNativeApi.contentsOfDirectoryAtPath(tmpPath)).data).toEqual([]);
});

it.each(['/broken', '/damaged', '/noPage', '/outside'])('keeps what is installed when %s comes', async (address) => {
  await install('a', '1');
  await install('b', '1');
  // A broken download stops before the installed files are touched. The other packages fail after
  // these were moved aside, so the page has to come back from the backup.
  expect(await install('a', '1', address)).toBe(false);
  expect(await install('c', '1', address)).toBe(false);
  expect([await page('a', '1'), await page('b', '1'), await page('c', '1')]).toEqual(['good', 'good', undefined]);
  // A failed try must not leave anything behind that blocks the next one.
  expect(await install('a', '1', '/newer')).toBe(true);
  expect(await page('a', '1')).toBe('newer');
});

it('keeps what is installed when the storage is full', async () => {
  await install('a', '1');
  // What was installed outlasts the new host; only unpacking is replaced.
  startHost({ unZipFile: async () => ({ code: 1, message: 'QuotaExceededError' }) });
  expect(await install('a', '1', '/newer')).toBe(false);
  expect(await page('a', '1')).toBe('good');
});

it('leaves nothing of a package that a device could unpack only in part', async () => {
  // Writes the page and still reports a failure, so finding the file isn't enough to call it
  // installed.
  const unZipFile = async (_: string, folder: string) => {
    await KivMaNativeApi.writeStringToFile('half', `${folder}/dist/index.html`);
    return { code: 1, message: 'damaged' };
  };
  startHost({ unZipFile });
  expect(await install('a', '1')).toBe(false);
  expect(await page('a', '1')).toBeUndefined();
});

it('gives up a package that never arrives, so that the others come', async () => {
  const cancelDownload = vi.fn(async () => {});
  startHost({ cancelDownload });
  // Only these two are faked, so that whatever else the file functions wait for goes on in real
  // time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const installed = Promise.all([install('a', '1', '/stuck'), install('b', '1')]);
  // Packages are fetched one after the other, so the request for /good shows that the stuck one
  // was given up.
  while (!asked.includes('/good')) await vi.advanceTimersByTimeAsync(1000);
  vi.useRealTimers();
  expect(cancelDownload).toHaveBeenCalledOnce();
  expect(await installed).toEqual([false, true]);
});

it('has no name that leads out of the folder of mini-apps', async () => {
  // A name of nothing but dots becomes _, and each slash becomes _ too, so ../../x turns into the
  // single name .._.._x.
  expect(getOstraPath('..', '../../x')).toBe(`${ostraRootPath}/_/.._.._x`);
});

it('takes the most urgent package first, and those that are alike in their order', async () => {
  const order = ['/running', '/normal', '/high', '/high2', '/urgent', '/three'];
  const priorities = [0, 0, 5, 5, 9, 3];
  const waiting = order.map((address, i) => install('q', address, address, priorities[i]));
  // The first task has started already and no longer counts as waiting, which leaves five
  // priorities for six tasks.
  expect(queue.getStatus()).toMatchObject({ processing: true, priorities: [9, 5, 5, 3, 0] });
  await Promise.all(waiting);
  // No package exists at these addresses, so each download fails, and the queue has to go on
  // regardless.
  expect(asked).toEqual(['/running', '/urgent', '/high', '/high2', '/three', '/normal']);
  expect(queue.getStatus()).toEqual({ queueLength: 0, processing: false, priorities: [], nextTask: null });
});
