/*
 * Feeds text to a speech queue with the chat's real segment policy and a fake player, and checks
 * which pieces are spoken, in which order, and how the queue ends. Cutting, retries and speaking
 * all run on fake timers, so promises are collected first, the clock is moved, and only then are
 * they awaited.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { aiSimulationSseTtsSegmentPolicy as segmentPolicy } from '../talk/chatSettings';
import { createSseTtsQueue } from './speechQueue';

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});

/** A player that speaks each piece in `ms`, unless told what else becomes of it. */
function played({ ms = 100, outcomes = [] as unknown[], isStopped = (): boolean => false } = {}) {
  const spoken: string[] = [];
  const stopTts = vi.fn(async () => true);
  const queue = createSseTtsQueue({
    sessionKey: 'talk',
    segmentPolicy,
    stopTts,
    shouldAbort: isStopped,
    playTtsText(text) {
      spoken.push(text);
      // Outcomes are used up one per attempt, retries included; after the last, every attempt
      // succeeds.
      const outcome = outcomes.shift() ?? true;
      if (outcome === 'never') return new Promise(() => {});
      return new Promise((resolve, reject) =>
        setTimeout(() => (outcome instanceof Error ? reject(outcome) : resolve(Boolean(outcome))), ms),
      );
    },
  });
  return { queue, spoken, stopTts };
}

const long = '字'.repeat(100);

it.each([
  ['a sentence at once', ['您好，欢迎来到演练场景。', '请'], 80, ['您好，欢迎来到演练场景。']],
  ['nothing of a short one', ['您好。'], 500, []],
  ['so much of a text without marks', [long], 80, [long.slice(0, 80)]],
  ['a weaker first piece after a while', ['您好吗，我想买一台'], 1900, ['您好吗，']],
  [
    'a whole first piece without marks after a longer while',
    ['您好我想买一台空调可以吗'],
    1900,
    ['您好我想买一台空调可以吗'],
  ],
  ['nothing at plain marks', ['Hello there. How are you? '], 500, []],
])('speaks %s while the reply arrives', async (_, chunks, ms, expected) => {
  const { queue, spoken } = played();
  // All chunks arrive at the same moment and the end is never told, so only the queue's own timers
  // can cut.
  for (const chunk of chunks) queue.onChunk(chunk);
  await vi.advanceTimersByTimeAsync(ms);
  expect(spoken).toEqual(expected);
});

it('speaks everything once, in order, though the end is told twice', async () => {
  const { queue, spoken } = played();
  queue.onChunk('您好，欢迎来到演练场景。');
  await vi.advanceTimersByTimeAsync(100);
  queue.onChunk('请问您');
  // The second `onDone` cuts nothing more; all three calls share one promise.
  const ends = [queue.onDone(), queue.onDone(), queue.waitFinish()];
  await vi.runAllTimersAsync();
  expect(await Promise.all(ends)).toEqual([true, true, true]);
  expect(spoken).toEqual(['您好，欢迎来到演练场景。', '请问您']);
});

it.each([
  [
    'tries a piece that fails once more, then goes on with the next',
    { outcomes: [false, new Error('no sound'), true] },
    ['您好，欢迎来到演练场景。', '您好，欢迎来到演练场景。', '请问您'],
  ],
  [
    'speaks nothing more of a reply once the voice hangs',
    { ms: 60_000, outcomes: [false] },
    ['您好，欢迎来到演练场景。'],
  ],
])('%s', async (_, player, expected) => {
  // In the second case the failure takes 60 s. The first piece has 12 characters, so its limit is
  // 15,000 + 12 × 500 = 21,000 ms; beyond that the voice counts as hung and the retry is dropped
  // too.
  const { queue, spoken } = played(player);
  queue.onChunk('您好，欢迎来到演练场景。');
  await vi.advanceTimersByTimeAsync(100);
  queue.onChunk('请问您');
  const end = queue.onDone();
  await vi.runAllTimersAsync();
  // True even with a hung voice: the reply was worked through, not cancelled.
  expect(await end).toBe(true);
  expect(spoken).toEqual(expected);
});

it('falls silent when it is cancelled, and leaves the voice of the next talk alone', async () => {
  // A piece that never ends keeps the player busy, so `cancel` has a voice to stop.
  const first = played({ outcomes: ['never'] });
  first.queue.onChunk('您好，欢迎来到演练场景。后面还有很多要说的话。');
  await vi.advanceTimersByTimeAsync(100);
  expect(await first.queue.cancel()).toBe(false);
  first.queue.onChunk('还有');
  expect([await first.queue.onDone(), first.stopTts.mock.calls.length]).toEqual([false, 1]);

  const silent = played();
  // Cancelled before any piece was cut, so the player has nothing of this reply.
  silent.queue.onChunk('您好');
  await silent.queue.cancel();
  expect(silent.stopTts).not.toHaveBeenCalled();
});

it('says nothing more once its talk was stopped', async () => {
  let isStopped = false;
  const { queue, spoken } = played({ isStopped: () => isStopped });
  queue.onChunk('您好，欢迎来到演练场景。');
  await vi.advanceTimersByTimeAsync(100);
  queue.onChunk('后面还有很多要说的话。');
  // Not awaited: the promise can't settle until the timers run.
  void queue.onDone();
  // Set while the first piece is being spoken; the queue notices before the second and cancels
  // itself.
  isStopped = true;
  await vi.runAllTimersAsync();
  expect(spoken).toEqual(['您好，欢迎来到演练场景。']);
  expect(await queue.waitFinish()).toBe(false);
});
