/*
 * Runs the file operations against a fake host, once as Android and once as iOS, and checks both
 * directions: the arguments that reach the host and the common form in which answers come back.
 * Most fake methods record their arguments in `called`, which is emptied along the way so that
 * later checks see only their own calls.
 */
import { expect, it, vi } from 'vitest';
import { onSystem } from '#/../tests/onSystem';

const load = async () => ({ ...(await import('./KivMaNativeApi')), ...(await import('./maDownloads')) });

it.each(['android', 'ios'] as const)('speaks to the files of %s as it wants to be spoken to', async (os) => {
  // Some failures are provoked on purpose; the silenced console keeps their log lines out of the
  // test's output.
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  const { host, KivMaNativeApi, DownloadPress } = await onSystem(os, load);
  const isIOS = os === 'ios';
  const called: unknown[][] = [];
  const answering =
    (answer: unknown) =>
    async (...args: unknown[]) => {
      called.push(args);
      return answer;
    };
  const existence = { exists: true, isDirectory: false };
  // iOS answers with the bare value and Android wraps it in a record, yet both must read the same
  // to the caller.
  host.KivMaNativeApi = {
    fileExistsAtPath: answering(isIOS ? existence : { code: 0, data: existence }),
    fileSize: answering(isIOS ? 5 : { code: 0, data: 5 }),
    moveItemAtPath: answering({ code: 0 }),
    writeStringToFile: answering({ code: 0 }),
    // A rejection by the host has to come back as a record with code -1, not as an exception.
    removeItemAtPath: async () => {
      throw new Error('locked');
    },
    downloadFile: answering({ code: 0 }),
  };
  expect(await KivMaNativeApi.fileExistsAtPath('/a')).toEqual(existence);
  expect(await KivMaNativeApi.fileSize('/a')).toBe(5);
  await KivMaNativeApi.moveItemAtPath('/a', '/b');
  await KivMaNativeApi.writeStringToFile('text', '/a');
  const text = { content: 'text', path: '/a', atomically: true, append: false };
  expect(called.splice(0)).toEqual([
    ['/a'],
    ['/a'],
    isIOS ? ['/a', '/b'] : ['/a', '/b', true],
    isIOS ? ['text', '/a', true] : [text],
  ]);
  expect(await KivMaNativeApi.removeItemAtPath('/a')).toMatchObject({ code: -1, message: 'Error: locked' });

  // Blank parameters must be refused before the host is asked, which is why `called` stays empty.
  const wrong = { code: -2, message: '参数异常' };
  expect(await KivMaNativeApi.removeItemAtPath(' ')).toEqual(wrong);
  expect(await KivMaNativeApi.unZipFile('/a', '')).toEqual(wrong);
  expect(await KivMaNativeApi.downloadFile({ url: '', toPath: '/a' })).toEqual(wrong);
  expect(await KivMaNativeApi.fileExistsAtPath('')).toEqual({ exists: false, isDirectory: false });
  expect(called).toEqual([]);

  const heard = vi.fn();
  await KivMaNativeApi.downloadFile({ url: 'https://x/a?key=1', toPath: '/a', readTimeout: 9, more: 1 }, heard);
  const [[request]] = called as [[{ requestId: string }]];
  // The given read timeout of 9 wins over the default, the other two values are defaults, and the
  // unknown field `more` is passed on.
  const times = { connectTimeout: 10, readTimeout: 9, minProgressStep: 5 };
  expect(request).toMatchObject({ url: 'https://x/a?key=1', toPath: '/a', retryCount: 0, ...times, more: 1 });
  const { requestId } = request;
  const tell = (totalBytesRead: number, id = requestId) =>
    DownloadPress.downloadProgressFun({ requestId: id, totalBytesRead, contentLength: 9 });
  tell(3);
  tell(3, 'other');
  tell(9);
  tell(9);
  // The report for another request and the repeated 9 are not heard, which leaves 3 and 9.
  expect(heard.mock.calls.map(([{ totalBytesRead }]) => totalBytesRead)).toEqual([3, 9]);
});
