/*
 * Drives the upload queue by hand: each attempt stays open until the test answers it, so that
 * sign-outs, restarts and status changes can fall in the middle of one. The cases cover the order
 * and number of attempts, the separation of accounts, and answers that come too late. Storage is
 * emptied before each case, because a new queue loads what an earlier one has saved.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { today } from '#/shell/days';
import { type AttemptAnswer, createUploadQueue, type UploadTask } from './queue';

beforeEach(() => localStorage.clear());

/**
 * The queue asks for the account again and again, so assigning this variable acts as a sign-out
 * and sign-in.
 */
let account = 'lin';
const video = (sessionKey: string) => ({
  mode: 'practice' as const,
  sessionKey,
  localVideoPath: `/selvo/camera_record/${today()}/${sessionKey}.mp4`,
  durationSec: 9,
});

/** Begins as the application does. Each attempt waits for its answer. */
function start() {
  const attempts: { sessionKey: string; answer: (answer: AttemptAnswer) => void }[] = [];
  const attempt = ({ sessionKey }: UploadTask) =>
    new Promise<AttemptAnswer>((answer) => void attempts.push({ sessionKey, answer }));
  const queue = createUploadQueue({ account: () => account, attempt, failure: () => 'failed' });
  // Waits for the next attempt and takes it off the list, so whatever is left in `attempts` at the
  // end is one the test didn't expect.
  const next = async () => {
    await vi.waitFor(() => expect(attempts).not.toEqual([]));
    const { sessionKey, answer } = attempts.shift() as (typeof attempts)[number];
    return { sessionKey, answer };
  };
  const rows = () => queue.own().map((task) => [task.sessionKey, task.status, task.retryCount, task.errorMessage]);
  return { queue, attempts, next, rows };
}

it('tries one video three times before the next', async () => {
  account = 'lin';
  const { queue, next, rows } = start();
  await queue.load();
  queue.enter(video('a'));
  queue.enter(video('b'));
  // The third failure gives no message, so the queue's own text 'failed' is what remains in the
  // row.
  for (const errorMessage of ['slow', 'slower', undefined]) {
    const { sessionKey, answer } = await next();
    expect(sessionKey).toBe('a');
    answer({ success: false, errorMessage });
  }
  const { sessionKey, answer } = await next();
  // By now a has failed for good and b is being sent, which is why only the second task is under
  // way.
  expect([sessionKey, queue.own().map((task) => queue.isUnderWay(task))]).toEqual(['b', [false, true]]);
  answer({ success: true });
  await vi.waitFor(() =>
    expect(rows()).toEqual([
      ['a', 'failed', 3, 'failed'],
      ['b', 'success', 0, ''],
    ]),
  );
  // The failed task is replaced in its old place with a fresh count, so a is still the first row.
  queue.enter(video('a'));
  expect(rows()[0]).toEqual(['a', 'in_progress', 0, '']);
  expect((await next()).sessionKey).toBe('a');
});

it("keeps a colleague's video waiting, over a sign-out and a restart", async () => {
  account = 'lin';
  const first = start();
  await first.queue.load();
  first.queue.enter(video('a'));
  const left = await first.next();
  account = 'zhou';
  // Work is tracked by account, so b starts at once although the attempt for a is still open.
  first.queue.enter(video('b'));
  const own = await first.next();
  expect([own.sessionKey, first.rows()]).toEqual(['b', [['b', 'in_progress', 0, '']]]);
  // It counts for nobody any more.
  left.answer({ success: false, errorMessage: 'signed out' });
  // The late answer for a was skipped because its owner is no longer signed in. It stays in
  // progress with no failed attempt and can be sent later.
  own.answer({ success: true });
  await vi.waitFor(() => expect(first.rows()).toEqual([['b', 'success', 0, '']]));

  // A second queue stands for the restarted application; it knows only what the first has stored.
  const second = start();
  await second.queue.load();
  // Nothing of zhou's is left to send, and lin's video isn't touched until lin is back.
  second.queue.resume();
  account = 'lin';
  second.queue.resume();
  const again = await second.next();
  expect([again.sessionKey, second.rows()]).toEqual(['a', [['a', 'in_progress', 0, '']]]);
  again.answer({ success: true });
  await vi.waitFor(() => expect(second.rows()).toEqual([['a', 'success', 0, '']]));
  // Just a was sent after the restart; b had arrived and wasn't sent again.
  expect(second.attempts).toEqual([]);
});

it('leaves a video that was given up meanwhile as it is', async () => {
  account = 'lin';
  const { queue, next, rows, attempts } = start();
  await queue.load();
  queue.enter(video('a'));
  const { answer } = await next();
  const [task] = queue.own();
  // Marks the task failed while its attempt is open, as happens when the recording turns out to be
  // gone.
  if (task) queue.change(task, 'failed', 'gone');
  answer({ success: true });
  queue.enter(video('b'));
  expect((await next()).sessionKey).toBe('b');
  // The success that came afterwards changed neither the status nor the text, no failed attempt
  // was counted, and the queue still went on to b.
  expect([rows()[0], attempts]).toEqual([['a', 'failed', 0, 'gone'], []]);
});
