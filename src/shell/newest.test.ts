/*
 * Checks which answers count when requests overlap, and which ending counts when several are told.
 */
import { expect, it } from 'vitest';
import { firstOnly, newestOnly } from './newest';

it('counts the newest request alone, and none from before a drop', () => {
  const { begin, drop } = newestOnly();
  const first = begin();
  const second = begin();
  // A line of its own: neither `second` nor the later `drop` touches it.
  const other = newestOnly().begin();
  expect([first(), second(), other()]).toEqual([false, true, true]);
  drop();
  const third = begin();
  expect([first(), second(), third(), other()]).toEqual([false, false, true, true]);
});

it('hears one end, whichever comes first and however often it is told', () => {
  const heard: string[] = [];
  // Both ways share one flag, so "a" silences "b" and the refusal alike.
  const [taken, refused] = firstOnly(
    (code: string) => heard.push(code),
    () => heard.push('refused'),
  );
  taken('a');
  taken('b');
  refused();
  expect(heard).toEqual(['a']);
});
