/*
 * Runs exam uploads through the real queue and store, with the sending itself replaced by scripted
 * answers. One item's video fails for good, is retried and arrives; another item's video is
 * overtaken by a newer one while its attempt is still open.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { today } from '#/shell/days';
import { dispatch } from '#/shell/store';
import { enqueueAssessUploadTask, queryAssessUploadStatuses, retryAssessUploadTasks } from './examUploads';
import type { AttemptAnswer } from './queue';
import { processors } from './uploads';

beforeEach(() => {
  freshApp();
  dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'lin', tenantId: 'F0' } });
});

/**
 * The path carries today's date and the session key, so it passes as a fresh recording of that
 * session. An empty key makes the call fail as incomplete.
 */
const hand = (sessionKey: string, itemCode = 'i1') => {
  const localVideoPath = `/selvo/camera_record/${today()}/${sessionKey}.mp4`;
  return enqueueAssessUploadTask({ paperCode: 'p', itemCode, sessionKey, localVideoPath, durationSec: 8 });
};

it('sends the newest video of an item, and failed ones again when asked to', async () => {
  const answers: AttemptAnswer[] = [];
  // The queue looks the processor up at each attempt, so the spy takes effect although the queue
  // already exists. Once the scripted answers run out, each attempt succeeds.
  const sent = vi.spyOn(processors, 'exam').mockImplementation(async () => answers.shift() ?? { success: true });
  const refused = { success: false, errorMessage: 'full' };
  // Three refusals use up the three attempts, so the first video ends as failed.
  answers.push(refused, refused, refused);
  expect([await hand(''), await hand('a')]).toMatchObject([{ success: false }, { success: true }]);
  expect(await hand('a')).toEqual({ success: true, alreadyInQueue: true });
  const failed = { itemCode: 'i1', status: 'failed', errorMessage: 'full', retryCount: 3, maxRetryTimes: 3 };
  const failureContext = { paperCode: 'p', itemCode: 'i1', sessionKey: 'a' };
  await vi.waitFor(async () =>
    expect(await queryAssessUploadStatuses('p')).toMatchObject([{ ...failed, failureContext }]),
  );

  // Nothing was handed in for i2, so it is left out of the answer without making the call fail.
  expect(await retryAssessUploadTasks('p', ['i1', 'i2'])).toEqual({ success: true, retried: ['i1'] });
  await vi.waitFor(async () => expect(await queryAssessUploadStatuses('p')).toMatchObject([{ status: 'success' }]));
  expect([await hand('a'), await retryAssessUploadTasks('p', ['i1'])]).toEqual([
    { success: true, alreadyUploaded: true },
    { success: true, retried: [] },
  ]);

  // A slow video is overtaken by the next one of its item, and doesn't come back.
  let answer = (_: AttemptAnswer) => {};
  const slow = new Promise<AttemptAnswer>((resolve) => {
    answer = resolve;
  });
  sent.mockReturnValueOnce(slow);
  await hand('b', 'i2');
  // The attempt for b must have begun before c comes in; otherwise b would be dropped unsent and
  // the overtaking wouldn't be tested.
  await vi.waitFor(() => expect(sent.mock.lastCall?.[0].sessionKey).toBe('b'));
  await hand('c', 'i2');
  answer(refused);
  const rows = () => queryAssessUploadStatuses('p', 'i2');
  // One row with no failed attempts: the refusal of b is not charged to c.
  await vi.waitFor(async () => expect(await rows()).toMatchObject([{ status: 'success', retryCount: 0 }]));
  expect(sent.mock.calls.slice(-2).map(([{ sessionKey }]) => sessionKey)).toEqual(['b', 'c']);
});
