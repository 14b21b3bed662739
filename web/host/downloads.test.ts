/*
 * Tests downloads against the file store with a `fetch` that answers only after `arrive` is
 * called, so a test can act while a download is under way. Deleting the group before each test
 * clears what the previous one stored.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { deleteGroup, download, downloadedFiles } from './downloads';
import { fileStore } from './fileStore';

const task = (name: string, savePath = `/selvo/scene/3/${name}`) => ({
  id: name,
  url: 'https://selvo.example/room.bmp',
  savePath,
  group: '3',
});
const kept = async () => (await fileStore()).pathsIn('/selvo/scene');

let arrive: () => void;
beforeEach(async () => {
  await deleteGroup('3');
  const hold = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  vi.stubGlobal(
    'fetch',
    vi.fn(async () => {
      await hold;
      return new Response('content');
    }),
  );
});

it('keeps one file of each address, however often it is asked for', async () => {
  const both = [download(task('a')), download(task('b'))];
  arrive();
  await Promise.all(both);
  // The second request joined the first, so its own path, ending in b, was never written.
  expect([vi.mocked(fetch).mock.calls.length, await kept()]).toEqual([1, ['/selvo/scene/3/a']]);
  await download(task('c'));
  expect(await kept()).toEqual(['/selvo/scene/3/c']);
  expect(await downloadedFiles()).toMatchObject([{ savePath: '/selvo/scene/3/c', size: 7 }]);
});

it('removes a group with what is still on its way', async () => {
  const late = download(task('a')).catch(() => 'stopped');
  const removed = deleteGroup('3');
  // The stubbed `fetch` ignores the abort signal, so the download ends only after this. Awaiting
  // `removed` earlier would hang, since `deleteGroup` waits for that end.
  arrive();
  expect([await late, await removed, await kept(), await downloadedFiles()]).toEqual(['stopped', true, [], []]);
});

it.each(['/selvo/scene/../miniapps/x', '/etc/passwd'])('writes nothing to %s', async (savePath) => {
  arrive();
  await expect(download(task('a', savePath))).rejects.toThrow('No place');
  expect(await downloadedFiles()).toEqual([]);
});
