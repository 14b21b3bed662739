/*
 * Checks that a text is made only once, even when the browser refuses to store it.
 */
import { expect, it, vi } from 'vitest';
import { keptText } from './keptText';

it('stays the same while the page lives, also without room in the browser', () => {
  let count = 0;
  const read = () => keptText('sessionStorage', 'test', () => `text ${++count}`);
  // The first call makes `text 1` before storing throws; the second finds it in the module's map,
  // so `count` stays at 1.
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  expect([read(), read()]).toEqual(['text 1', 'text 1']);
});
