/*
 * Checks that one log entry reaches the console and both host logs, and how values become text.
 * The log modules are real; only their outlets are replaced, by two mocks and the list `printed`.
 * Every case relies on `beforeEach` emptying these and setting up the host anew, since they are
 * shared by the whole file.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { AppLog, KivLog } from './log';

const println = vi.fn();
const plomb = vi.fn();
const printed: string[] = [];

beforeEach(() => {
  println.mockClear();
  plomb.mockClear();
  printed.length = 0;
  for (const channel of ['log', 'info', 'warn', 'error'] as const) {
    // Keeps the first argument alone, so `printed` shows the tag and never the message.
    vi.spyOn(console, channel).mockImplementation((text) => void printed.push(`${channel}: ${text}`));
  }
  freshApp({ host: { KivLogModule: { println }, KivPlombModule: { plomb } } });
});

describe('log', () => {
  // Level "e" is not in this table because it turns its message into text first, so the hosts
  // would not get the record `{ a: 1 }`.
  it.each([
    ['v', 'verbose', 'log'],
    ['d', 'debug', 'log'],
    ['i', 'info', 'info'],
    ['w', 'warn', 'warn'],
  ] as const)('writes "%s" to the console and both logs of the host', (level, logType, channel) => {
    KivLog[level]('tag', { a: 1 });
    expect(printed).toEqual([`${channel}: tag`]);
    expect(println.mock.calls).toEqual([[level, 'tag', { a: 1 }]]);
    expect(plomb.mock.calls).toEqual([[{ logType, tag: 'tag', message: { a: 1 } }]]);
  });

  it('refuses an entry without a tag', () => {
    KivLog.i('   ', 'message');
    expect(printed).toEqual(['warn: KivBrant.i() 的 tag 必须是非空字符串']);
    expect([println, plomb].some((log) => log.mock.calls.length)).toBe(false);
  });

  it('leaves out the operations log when asked, and a log that the host lacks', () => {
    // The switch is a variable of the log's module and outlasts a test, so it is set back before
    // anything can fail; left on, later cases would miss their `plomb` call.
    KivLog.switchPlomb(true);
    AppLog.w('tag');
    KivLog.switchPlomb(false);
    expect(println.mock.calls).toEqual([['w', 'tag', undefined]]);
    expect(plomb).not.toHaveBeenCalled();
    freshApp({ host: { KivLogModule: undefined, KivPlombModule: {} } });
    expect(() => AppLog.e('tag', new Error('no'))).not.toThrow();
  });

  it('goes on when a log of the host breaks', () => {
    println.mockImplementationOnce(() => {
      throw new Error('disk full');
    });
    KivLog.i('tag', 'text');
    expect(plomb).toHaveBeenCalledOnce();
  });

  it('puts errors into words', () => {
    const error = new TypeError('no');
    // These fields sit on the prototype, so plain serialization gives `{}` and they are fetched by
    // name; `status` is 0 and therefore dropped.
    const hidden = Object.create({ message: 'timed out', code: 408, status: 0 });
    const endless: Record<string, unknown> = {};
    endless.self = endless;
    const format = KivLog.formatErrorMessage;
    expect([undefined, '', 0, 'text', 7].map(format)).toEqual([...Array(3).fill('Unknown error'), 'text', '7']);
    expect(JSON.parse(format(error))).toEqual({ name: 'TypeError', message: 'no', stack: error.stack });
    expect(format({ a: 1 })).toBe('{\n  "a": 1\n}');
    expect(JSON.parse(format({ data: { token: 't1' } }))).toEqual({ data: { token: '***' } });
    expect(JSON.parse(format(hidden))).toEqual({ message: 'timed out', code: 408 });
    expect(format(endless)).toBe('Error serialization failed: [object Object]');
  });
});
