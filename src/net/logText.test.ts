/*
 * Checks that `logText` drops secrets at any depth, keeps harmless fields and gives a text for
 * values that JSON can't express.
 */
import { expect, it } from 'vitest';
import { logText } from './logText';

it('leaves secrets out of the log, however deep they are', () => {
  const args = { functionId: 'app.base.user.login', riskData: { evToken: 'e1' }, header: { Cookie: 'wskey=w1' } };
  const answer = { data: { token: 't1', tenants: [{ tenantId: 'F0' }], loginTicket: 'l1' }, password: 'p1', a2: 'a1' };
  const text = logText({ args, answer });
  expect(text).not.toMatch(/e1|w1|t1|l1|p1|a1/);
  expect(text).toContain('"tenantId":"F0"');
});

it('never throws', () => {
  const endless: Record<string, unknown> = {};
  // A circular record makes `JSON.stringify` throw, so `String` gives the text instead.
  endless.self = endless;
  expect(logText(endless)).toBe('[object Object]');
  expect(logText(undefined)).toBe('undefined');
});
