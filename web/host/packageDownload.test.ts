/*
 * Checks how downloadPackage retries and cancels, against a stubbed fetch whose answers can fail,
 * fall silent or be whole.
 */
import { expect, it, vi } from 'vitest';
import { cancelDownload, downloadPackage } from './packageDownload';

/**
 * Timeouts are in seconds, so a silent stream is given up after 50 ms.
 */
const settings = {
  toPath: '/a',
  requestId: 'r',
  retryCount: 2,
  connectTimeout: 1,
  readTimeout: 0.05,
  minProgressStep: 5,
};
const download = (more = {}) => downloadPackage({ url: '/a.zip', ...settings, ...more });
const whole = () => new Response(new Uint8Array([1, 2, 3]));
/** Begins and falls silent, until it is given up. */
const silent = (signal: AbortSignal) => {
  const start = (controller: ReadableStreamDefaultController) => {
    controller.enqueue(new Uint8Array([1]));
    // A hand-made response isn't tied to the signal, so the abort has to be passed on to the
    // stream, or the pending read would never end.
    signal.addEventListener('abort', () => controller.error(signal.reason));
  };
  return new Response(new ReadableStream({ start }));
};

it('tries again when a download fails or falls silent, as often as it is told to', async () => {
  const answers = [
    () => new Response('', { status: 500 }),
    ({ signal }: { signal: AbortSignal }) => silent(signal),
    whole,
  ];
  // Each call uses up the next answer; once the list is empty, the whole file is served.
  const fetch = vi.fn(async (_: string, options: { signal: AbortSignal }) => (answers.shift() ?? whole)(options));
  vi.stubGlobal('fetch', fetch);
  expect([...(await download())]).toEqual([1, 2, 3]);
  // The 500, the silent stream and the whole file: a retryCount of 2 allows just these three
  // tries.
  expect(fetch).toHaveBeenCalledTimes(3);
  answers.push(() => new Response('', { status: 404 }));
  await expect(download({ retryCount: 0 })).rejects.toThrow('404');
});

it('ends a cancelled download for good', async () => {
  const fetch = vi.fn(async (_: string, { signal }: { signal: AbortSignal }) => silent(signal));
  vi.stubGlobal('fetch', fetch);
  // A long read timeout leaves the cancelling as the only thing that ends this download.
  const cancelled = download({ readTimeout: 60 });
  await vi.waitFor(() => expect(fetch).toHaveBeenCalled());
  cancelDownload('r');
  await expect(cancelled).rejects.toThrow('cancelled');
  // A single call shows that cancelling used neither of the two retries.
  expect(fetch).toHaveBeenCalledOnce();
});
