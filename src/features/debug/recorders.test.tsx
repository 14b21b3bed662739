/*
 * Tests the console logger and the network monitor from the outside: they write to the console or
 * send requests, then look at the records and, for the console, at the panel. Most checks ask the
 * same two things, that a record holds what happened and that no secret gets into it. Both
 * recorders outlive a single test, so the hooks and the ends of some tests put back what was
 * changed. Panels hear of records with a delay, which is why the console test waits a frame before
 * it looks.
 */
import { act, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { connect, serveGateway } from '#/../tests/localGateway';
import { press } from '#/../tests/press';
import { ConsoleLogger } from './console/ConsoleLogger';
import { ConsoleView } from './console/ConsoleView';
import { extractFunctionId } from './network/functionId';
import { NetworkMonitor } from './network/NetworkMonitor';
import { type RequestRecord, recordOf } from './network/requestRecords';
import { bodyText } from './network/shownText';

serveGateway();
/**
 * Copied while the module loads, before a spy or the logger takes the place of a method, so that
 * afterEach can put the real ones back.
 */
const own = { ...console };
beforeEach(() => {
  freshApp();
  // The spies call nothing through, which keeps the test output quiet.
  for (const name of ['log', 'info', 'warn', 'error', 'debug', 'group', 'groupEnd'] as const) {
    vi.spyOn(console, name).mockReturnValue();
  }
});
afterEach(() => {
  NetworkMonitor.restore();
  Object.assign(console, own);
});

/**
 * Recorder waits 16 ms before it tells its listeners, so 40 ms is enough, and act lets the
 * resulting state changes reach the screen.
 */
const frame = () => act(() => new Promise((resolve) => setTimeout(resolve, 40)));

const drawn = vi.fn();
/**
 * Writes to the console in the middle of its own drawing. A logger that told the panel right then
 * would change one component's state while another is being drawn.
 */
function Chatty() {
  drawn();
  console.warn('drawn');
  return null;
}

it('keeps what is written to the console, also in the middle of drawing, without secrets', async () => {
  ConsoleLogger.start();
  const round: Record<string, unknown> = { password: 'selvo123', text: 'call 13800001111' };
  // A value that contains itself, on which JSON.stringify alone would throw.
  round.itself = round;
  // The last secret is an argument of its own, and only the "token:" before it gives it away.
  console.log('a', round, undefined, 10n, new Map([['ticket', 'selvo123']]), 'token:', 'selvo123');
  console.debug('one\ntwo\nthree');
  console.error('one\ntwo\nthree\nfour');
  render(
    <>
      <ConsoleView />
      <Chatty />
    </>,
  );
  await frame();
  expect(drawn).toHaveBeenCalledTimes(1);
  // The four are the log, the debug, the error and the warning from Chatty; debug counts only
  // towards the total among these buttons.
  for (const name of ['全部 (4)', 'Log (1)', 'Warn (1)', 'Error (1)']) screen.getByRole('button', { name });
  expect(screen.getAllByText('点击查看详情...')).toHaveLength(2);
  const texts = ConsoleLogger.getLogs().map(({ text }) => text);
  expect(texts.join()).not.toMatch(/selvo123|13800001111/);
  await press('清空');
  await frame();
  screen.getByText('暂无日志');
});

// A name from the query or a form is decoded, so "app.a%2Eb" gives "app.a.b", while one from JSON
// stays as written. A broken percent code gives null instead of an error.
it.each([
  ['/gateway/?a=1&functionId=app.a%2Eb&c=2', undefined, 'app.a.b'],
  ['/gateway/', 'functionId=app.first&b=1', 'app.first'],
  ['/gateway/', 'a=1&functionId=app.later', 'app.later'],
  ['/gateway/', '{"functionId":"app.%2E"}', 'app.%2E'],
  ['/gateway/', 'plain text', null],
  ['/gateway/?functionId=%E4%', undefined, null],
])('finds the function that %s calls with %s', (url, body, functionId) => {
  expect(extractFunctionId(url, body)).toBe(functionId);
});

const sent = { id: 1, method: 'POST', headers: {}, functionId: null, startTime: new Date(), type: 'xhr' as const };

it('keeps a hundred photo uploads small, and no secret of theirs', () => {
  const photo = 'A'.repeat(2_000_000);
  const form = new FormData();
  form.append('file', new Blob([photo], { type: 'image/jpeg' }), 'a.jpg');
  const bodies = [photo, { photo }, form, new Blob([photo])];
  // Kept whole, these bodies would come to millions of characters. The limit below is less than
  // four texts of 50,000, the length at which cut stops.
  const records = bodies.map((body) => recordOf({ ...sent, url: '/upload', body }));
  expect(JSON.stringify(records).length).toBeLessThan(200_000);
  expect(JSON.stringify(records[2]?.body)).toContain('image/jpeg 2000000');

  // A file part has no string and is kept as it is; the other part is reduced to its text, then
  // masked because of its name.
  const file = { fieldName: 'file', uri: 'file:///a.jpg' };
  const onDevice = Object.assign(new FormData(), { getParts: () => [file, { fieldName: 'ticket', string: 'hidden' }] });
  expect(recordOf({ ...sent, url: '/upload', body: onDevice }).body).toEqual({ file, ticket: '***' });
});

it.each([
  { body: `a=1&body=${encodeURIComponent('{"pwd":"hidden","note":"13800001111"}')}` },
  { body: `body=${encodeURIComponent(JSON.stringify({ inner: JSON.stringify({ ticket: 'hidden' }) }))}` },
  { body: '{"smsCode":"hidden","remark":"13800001111"}' },
  { url: '/gateway/?token=hidden&note=%2213800001111%22' },
  { headers: { Cookie: 'pin=hidden', authorization: 'hidden' } },
])('shows no secret of a request: %o', ({ url = '/gateway/', ...rest }) => {
  const record = recordOf({ ...sent, url, ...rest });
  // The text made for the panel is searched as well as the record, since unpacking a body could
  // bring a nested secret back to light.
  expect(`${JSON.stringify(record)}${bodyText(record.body)}`).not.toMatch(/hidden|13800001111/);
});

function ask(url: string): Promise<XMLHttpRequest> {
  return new Promise((resolve) => {
    const xhr = new XMLHttpRequest();
    xhr.open('GET', url);
    xhr.setRequestHeader('X-Ticket', 'hidden');
    // The end of loading comes after success and failure alike, so a 404 resolves too and the test
    // can go on to its record.
    xhr.onloadend = () => resolve(xhr);
    xhr.send();
  });
}

it('records requests while it is on, and none of the blacklist', async () => {
  connect();
  // Held from before the monitor starts, to prove later that switching it off puts back this very
  // function.
  const { open } = XMLHttpRequest.prototype;
  const shown = () => NetworkMonitor.getRequests().map(({ url, status, statusCode }) => [url, status, statusCode]);
  // Two starts at once must count as one; otherwise requests could be recorded twice and the exact
  // list below would not match.
  await Promise.all([NetworkMonitor.init(), NetworkMonitor.init()]);
  NetworkMonitor.setBlacklist(['app.silent', ' ', 5], false);
  await ask('/gateway/address');
  await ask('/gateway/nowhere');
  await ask('/gateway/?functionId=app.silent');
  // The newest comes first, so the later request for nowhere leads.
  const recorded = [
    ['/gateway/nowhere', 'failed', 404],
    ['/gateway/address', 'completed', 200],
  ];
  expect(shown()).toEqual(recorded);
  expect((NetworkMonitor.getRequests()[0] as RequestRecord).headers).toEqual({ 'X-Ticket': '***' });

  NetworkMonitor.setEnabled(false);
  expect(XMLHttpRequest.prototype.open).toBe(open);
  await ask('/gateway/address');
  expect(shown()).toEqual(recorded);

  for (const wrong of [0, 1001, 'many']) NetworkMonitor.setMaxRequests(wrong);
  expect(NetworkMonitor.getMaxRequests()).toBe(100);
  // Text is accepted and cut to a whole number: 1.7 becomes 1, and only the newest record stays.
  NetworkMonitor.setMaxRequests('1.7');
  expect(shown()).toEqual(recorded.slice(0, 1));
  NetworkMonitor.setMaxRequests(100);
  NetworkMonitor.clear();
});

it('hands an answer on at once, also one without an end', async () => {
  // This body never closes, so waiting for its end before handing the answer on would hang the
  // test. Its record therefore names only the content type.
  const endless = new Response(new ReadableStream(), { headers: { 'content-type': 'text/event-stream' } });
  vi.stubGlobal('fetch', async (url: string) => {
    if (url === '/broken') throw new TypeError('no network');
    return url === '/stream' ? endless : Response.json({ phone: '13800001111', list: [1] }, { status: 404 });
  });
  // The stub has to be in place before the start; set afterwards, it would push aside what the
  // monitor had put around fetch.
  await NetworkMonitor.init();
  expect(await fetch('/stream')).toBe(endless);
  // The caller still gets the real number; only the record shows "***".
  expect(await (await fetch('/json')).json()).toMatchObject({ phone: '13800001111' });
  await expect(fetch('/broken')).rejects.toThrow('no network');
  await vi.waitFor(() =>
    expect(NetworkMonitor.getRequests()).toMatchObject([
      { url: '/broken', status: 'failed', error: 'no network' },
      { url: '/json', status: 'completed', statusCode: 404, response: { phone: '***', list: [1] } },
      { url: '/stream', status: 'completed', response: '[text/event-stream]' },
    ]),
  );
});
