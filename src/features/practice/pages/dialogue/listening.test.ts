/*
 * Checks with a fake recorder that `resumeAsrSafely` tries no further step once the talk is
 * stopped, not even the fallback to `startAsr`.
 */
import { expect, it, vi } from 'vitest';
import type { Recorder } from '../../camera/recorderRecords';
import { resumeAsrSafely } from './listening';

it('opens the microphone no more once the talk was stopped', async () => {
  vi.spyOn(console, 'info').mockReturnValue();
  let isStopped = false;
  const startAsr = vi.fn(async () => true);
  // Stops the talk from within the first step and fails, which would otherwise lead on to
  // `startAsr`.
  const resumeAsr = vi.fn(async () => {
    isStopped = true;
    return false;
  });
  const recorder = { resetConversation() {}, resumeAsr, startAsr } as unknown as Recorder;
  for (const _ of [1, 2]) await resumeAsrSafely(recorder, () => isStopped);
  // The second round asks the recorder for neither step, as the talk is stopped before it begins.
  expect([resumeAsr.mock.calls.length, startAsr.mock.calls.length]).toEqual([1, 0]);
});
