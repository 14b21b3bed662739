/*
 * Checks that loggable masks logins and parameter values, and stays quick on long input.
 */
import { expect, it } from 'vitest';
import { leastTime } from '#/../tests/leastTime';
import { Global } from '#/shell/Global';
import { loggable } from './loggable';

it('shows of an address neither values nor the login, also where it is cut off', () => {
  Global.token = 'serial.proof';
  expect(loggable('https://a.test/?id=7&code=8#/b?c=9 serial.proof')).toBe(
    'https://a.test/?id=***&code=***#/b?c=*** ***',
  );
  // Moves the login's twelve characters across the cut at 2000: lengths 1989 to 1999 would split
  // it if cutting came before masking.
  for (let length = 1980; length < 2010; length += 1) {
    const shown = loggable(`${'x'.repeat(length)}serial.proof?code=8888`);
    expect(shown).not.toMatch(/serial|8/);
    expect(shown.length).toBeLessThan(2010);
  }
});

it.each(['?', '?a', '&a=', '?a&', 'phone'])('takes a long address of "%s" without delay', (piece) => {
  expect(leastTime(() => loggable(`https://a.test/${piece.repeat(200_000)}`))).toBeLessThan(500);
});
