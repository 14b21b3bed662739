/*
 * Plays a host whose broadcast status changes over time and checks what the recorder tells, with
 * fake timers in place of real waiting.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { broadcastRecorder } from './broadcastRecorder';

afterEach(() => void vi.useRealTimers());

it('notices a broadcast that begins after a second press, and asks no longer than anybody waits', async () => {
  vi.useFakeTimers();
  const getBroadcastStatus = vi.fn(async () => ({ status: 'starting' }));
  freshApp({ host: { KivScreenRecordModule: { startBroadcast: async () => {}, getBroadcastStatus } } });
  const tell = vi.fn();
  const recorder = broadcastRecorder(tell);
  await recorder.start({ sessionKey: 'S1' });
  // The host still says starting, so there is nothing to stop yet; the recorder must go on asking
  // all the same.
  expect(await recorder.stop()).toBe(false);
  getBroadcastStatus.mockResolvedValue({ status: 'recording' });
  await vi.advanceTimersByTimeAsync(500);
  expect(tell.mock.calls).toEqual([[{ status: 'started', outputPath: '' }]]);

  getBroadcastStatus.mockResolvedValue({ status: 'idle' });
  await recorder.start({ sessionKey: 'S2' });
  // Ten minutes and one second without a broadcast.
  await vi.advanceTimersByTimeAsync(601_000);
  // Forgets the calls so far but keeps the idle answer, so a single question in the next minute
  // would fail the test.
  getBroadcastStatus.mockClear();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(getBroadcastStatus).not.toHaveBeenCalled();
});
