import { expect, it } from 'vitest';
import { newestOnly } from './newest';

it('counts the newest request alone, and none from before a drop', () => {
  const { begin, drop } = newestOnly();
  const first = begin();
  const second = begin();
  const other = newestOnly().begin();
  expect([first(), second(), other()]).toEqual([false, true, true]);
  drop();
  const third = begin();
  expect([first(), second(), third(), other()]).toEqual([false, false, true, true]);
});
