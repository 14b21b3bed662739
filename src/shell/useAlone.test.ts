/*
 * Checks which work runs, in which order, and that a failure frees the lock.
 */
import { expect, it } from 'vitest';
import { oneAtATime } from './useAlone';

it('does one thing at a time, and a confirmation once what it confirms is done', async () => {
  const alone = oneAtATime();
  const done: string[] = [];
  const work = (name: string) => async () => {
    await Promise.resolve();
    done.push(name);
  };
  // All four start before any work ends: the second choice meets the lock, and the second
  // confirmation finds one already waiting.
  await Promise.all([
    alone(work('choose')),
    alone(work('choose again')),
    alone.afterwards(work('confirm')),
    alone.afterwards(work('confirm again')),
  ]);
  expect(done).toEqual(['choose', 'confirm']);

  const fail = () => {
    throw new Error('failed');
  };
  const failed = alone(fail);
  // The failure reaches its own caller, but not the work waiting behind it.
  await Promise.all([expect(failed).rejects.toThrow(), alone.afterwards(work('go on'))]);
  expect(done.at(-1)).toBe('go on');
  expect(alone.isLocked()).toBe(false);
});
