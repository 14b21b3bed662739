/*
 * Checks the mini-apps' log at its three exits: the console, the host's files and the gateway.
 * `start` plays the last two, gathering saved lines in `lines` and gateway calls in `app.calls`.
 * Sending is asynchronous, so the tests wait for calls but read `lines` at once.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import type { Answers } from '#/../tests/playedGateway';
import { KivMiniAppConsole } from './console';
import { Global } from './Global';

const lines: string[] = [];
beforeEach(() => {
  // Emptied in place, because the default `saveLog` below writes to this same array.
  lines.length = 0;
  KivMiniAppConsole.setIsDebug(false);
});

const start = (
  saveLog = (line: string) => void lines.push(line),
  answers: Answers = { 'ostra.consume.recordLogs': {} },
) =>
  freshApp({
    host: { KivMiniAppUtil: { saveLog, getTarnDefaultParams: async () => ({}), hmacSha256: async () => '' } },
    answers,
  });

it('keeps a line on the device and at the platform, with one call that adds no line', async () => {
  const app = start();
  Object.assign(Global, { clientUid: 'client', getPin: () => 'lin' });
  KivMiniAppConsole.log('opened', { uid: 'a' }, 3);
  await vi.waitFor(() => expect(app.calls).toHaveLength(1));
  expect(lines).toEqual([
    expect.stringMatching(
      /^LOG \d{4}-\d\d-\d\d \d\d:\d\d:\d\d\.\d{3} opened {"uid":"a"} 3 clientInfo:{"clientUid":"client",/,
    ),
  ]);
  expect(app.calls[0]).toEqual({
    functionId: 'ostra.consume.recordLogs',
    params: { type: 'INFO', message: lines[0] },
  });
});

it('shows of files only the beginning, of secrets nothing, and ends circles', () => {
  start();
  const child = { name: 'child' };
  // The prefix has 22 signs, which with 4978 letters makes the 5000 that the shortened text names.
  const picture = `data:image/png;base64,${'A'.repeat(4978)}`;
  // `a` and `b` are one object, and the expected text has it only under `a`: a repeated reference
  // is left out, which also ends circles.
  KivMiniAppConsole.log('x wskey=abc.def;', { a: child, b: child, deep: [{ picture }], token: 'abc.def' }, picture);
  const [line = ''] = lines;
  expect(line).toContain(
    `{"a":{"name":"child"},"deep":[{"picture":"data:image/png;base64,${'A'.repeat(100)}...[截断,原长度:5000]"}],`,
  );
  // Passed as an argument of its own and not as a field of a record, the picture stays whole.
  expect(line).toContain(picture);
  expect(line).not.toContain('abc.def');
});

it('prints news for developers only to them, and never throws', async () => {
  const print = vi.spyOn(console, 'log').mockReturnValue();
  const app = start(() => {
    throw new Error('disk full');
  });
  // Not printed, yet still kept: its failing `saveLog` causes the single ERROR call expected
  // below. The `debug` lines are never kept and so add none.
  KivMiniAppConsole.log('quiet');
  KivMiniAppConsole.debug('quiet');
  expect(print).not.toHaveBeenCalled();
  KivMiniAppConsole.setIsDebug(true);
  KivMiniAppConsole.debug('loud');
  expect(print).toHaveBeenCalledOnce();
  await vi.waitFor(() => expect(app.calls).toHaveLength(1));
  expect(app.calls[0]?.params).toEqual({ type: 'ERROR', message: '"日志记录出错了：" Error: disk full' });
});

it('sends one line after the other, so that what the user waits for gets through', async () => {
  const answer: (() => void)[] = [];
  // Each call stays open until the test answers it.
  const recordLogs = () => new Promise((done) => answer.push(() => done({})));
  const app = start(undefined, { 'ostra.consume.recordLogs': recordLogs });
  for (const line of ['first', 'second']) KivMiniAppConsole.log(line);
  await vi.waitFor(() => expect(answer).toHaveLength(1));
  // Gives the second line time to go out too early, if nothing held it back.
  await new Promise((done) => setTimeout(done, 20));
  expect(app.calls).toHaveLength(1);
  answer[0]?.();
  await vi.waitFor(() => expect(answer).toHaveLength(2));
  answer[1]?.();
});
