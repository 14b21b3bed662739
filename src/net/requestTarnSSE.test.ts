/*
 * Streams answers from the local gateway to `requestTarnSSE` and checks the payloads, the
 * callbacks and the reason given at the end. Before each test the application is built, connected
 * and signed in. `answerWith` registers `test.stream` with the pieces to send and the way the
 * stream ends, and `call` starts the request with spies as callbacks, so the answer has to be set
 * first. Further tests cover logins that expire and a device that puts its own words into a broken
 * answer.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { functions } from '#/../gateway/core/functions';
import { freshApp } from '#/../tests/freshApp';
import { connect, serveGateway, signIn } from '#/../tests/localGateway';
import { isLoginExpiredShown, unlockLoginExpiredLock } from '#/components/dialog/loginExpiredDialog';
import { t } from '#/i18n/i18n';
import { getHost } from '#/shell/config';
import { Global } from '#/shell/Global';
import { requestTarnSSE, type SseRequest } from './requestTarnSSE';

serveGateway();
beforeEach(() => {
  freshApp();
  connect();
  signIn();
});

/**
 * The gap between two pieces, so that they can arrive separately instead of as one text.
 */
const pause = () => new Promise((resolve) => setTimeout(resolve, 30));

/** Answers with these pieces, one after the other, and then ends, breaks or says nothing more. */
function answerWith(
  pieces: Array<string | Uint8Array>,
  end: 'close' | 'break' | 'stall' = 'close',
  init?: ResponseInit,
) {
  functions['test.stream'] = () =>
    new Response(
      new ReadableStream({
        async start(controller) {
          for (const piece of pieces) {
            controller.enqueue(typeof piece === 'string' ? new TextEncoder().encode(piece) : piece);
            await pause();
          }
          // With 'stall' neither line applies: the stream stays open, and only the caller or a
          // limit can end the call.
          if (end === 'close') controller.close();
          if (end === 'break') controller.error(new Error('broken'));
        },
      }),
      { headers: { 'content-type': 'text/event-stream' }, ...init },
    );
}

function call(args: Partial<SseRequest> = {}) {
  const told = { onOpen: vi.fn(), onData: vi.fn(), onDone: vi.fn(), onError: vi.fn() };
  // `args` comes last, so a test can replace a callback or the host.
  return { told, result: requestTarnSSE({ functionId: 'test.stream', baseURL: getHost(), ...told, ...args }) };
}

it('hands on each payload, wherever the pieces are cut', async () => {
  // 你 takes bytes 6 to 8 and 👋 bytes 12 to 15, so the cuts at 8 and 14 both fall inside a
  // character. The empty `data:` and the `event:` line yield no payload, and the last line has no
  // line break to end it.
  const bytes = new TextEncoder().encode('data: 你好👋\r\n\ndata:\nevent: x\ndata: 3');
  answerWith(['data: 1\ndata', ': 2\n', bytes.slice(0, 8), bytes.slice(8, 14), bytes.slice(14)]);
  const { told, result } = call();
  expect(await result).toEqual({ success: true, events: ['1', '2', '你好👋', '3'] });
  expect(told.onData.mock.calls.flat()).toEqual(['1', '2', '你好👋', '3']);
  expect([told.onOpen, told.onDone, told.onError].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 0]);
});

it('delivers no half character when the answer ends in the middle of one', async () => {
  // 好 has three bytes and the last is missing. The unfinished line is dropped, while the call
  // still counts as a success.
  answerWith(['data: 1\n', new TextEncoder().encode('data: 好').slice(0, -1)]);
  expect(await call().result).toEqual({ success: true, events: ['1'] });
});

it('ends with the payload that completes it', async () => {
  // 'more' comes in the same piece as 'end' and must not be delivered. As the stream then stalls,
  // nothing but `shouldComplete` can end this call.
  answerWith(['data: 1\ndata: end\ndata: more\n'], 'stall');
  const { told, result } = call({ shouldComplete: (payload) => payload === 'end' });
  expect(await result).toEqual({ success: true, events: ['1', 'end'] });
  expect(told.onDone).toHaveBeenCalledOnce();
});

/**
 * Long enough not to run out during a test; each row lowers just the one limit it is about.
 */
const limits = { firstChunkMs: 5000, idleMs: 5000, totalMs: 5000 };

// A limit of 0 has run out by the first look of the watchdog. The last two rows do arrive as an
// event stream and are told apart by their text alone, ' Timeout' regardless of case and blanks.
it.each([
  ['stalls', 'IDLE_TIMEOUT', () => answerWith(['data: 1\n'], 'stall'), { timeout: { ...limits, idleMs: 100 } }],
  ['never starts', 'FIRST_CHUNK_TIMEOUT', () => answerWith([], 'stall'), { timeout: { ...limits, firstChunkMs: 0 } }],
  ['takes too long', 'TOTAL_TIMEOUT', () => answerWith(['data: 1\n'], 'stall'), { timeout: { ...limits, totalMs: 0 } }],
  ['is no longer wanted', 'CANCELLED', () => answerWith(['data: 1\n'], 'stall'), { shouldAbort: () => true }],
  ['breaks off', 'HTTP_ERROR', () => answerWith(['data: 1\n'], 'break'), {}],
  ['is refused', 'HTTP_ERROR', () => answerWith(['no'], 'close', { status: 500 }), {}],
  ['is a record instead', 'JSON_FAILURE', () => answerWith(['{"message":"满员"}']), {}],
  ['says only "timeout"', 'GATEWAY_TIMEOUT', () => answerWith([' Timeout\n']), {}],
] as const)('tells once when the stream %s', async (_, sseEndReason, answer, args) => {
  answer();
  const { told, result } = call(args);
  const texts = { JSON_FAILURE: '满员', GATEWAY_TIMEOUT: t('fetchAiReplyFailedTip') } as Record<string, string>;
  const resCodeToMessage = texts[sseEndReason] ?? t('requestError');
  expect(await result).toEqual({ success: false, sseEndReason, resCodeToMessage });
  // Leaves time for a late event, such as the one `xhr.abort()` sets off, to report a second time.
  await pause();
  expect(told.onError.mock.calls).toEqual([[expect.objectContaining({ functionId: 'test.stream', sseEndReason })]]);
  expect(told.onDone).not.toHaveBeenCalled();
});

// The last column says whether the login dialog must appear. A header of '0' means that the login
// is in order, and the end reason is the same in all rows.
it.each([
  ['the gateway refuses the login', { code: '401' }, {}, true],
  ['a header tells of it', {}, { 'x-api-wl-message': '1' }, true],
  ['the organization has ended', { resCode: 'RA0306' }, {}, true],
  ['something else is refused', { code: '500' }, { 'x-api-wl-message': '0' }, false],
])('leads to the login when %s', async (_, body, headers, leads) => {
  unlockLoginExpiredLock();
  functions['test.stream'] = () => Response.json({ success: false, ...body }, { headers });
  expect(await call().result).toMatchObject({ success: false, sseEndReason: 'JSON_FAILURE' });
  expect(isLoginExpiredShown()).toBe(leads);
});

it('says nothing of the login of somebody who has signed in since', async () => {
  unlockLoginExpiredLock();
  functions['test.stream'] = async () => {
    await pause();
    return Response.json({ success: false, code: '401' });
  };
  const { result } = call();
  // Half of the 30 ms that the answer takes: the call has begun under the old login, and its 401
  // arrives under the new one.
  await new Promise((resolve) => setTimeout(resolve, 15));
  Object.assign(Global, { vexaLoginInfo: {}, token: 'of the next' });
  await result;
  expect(isLoginExpiredShown()).toBe(false);
});

it('takes nothing from a device that reaches the end of a broken stream with its own words', async () => {
  answerWith(['data: 1\ndata: half'], 'break');
  class DeviceRequest extends XMLHttpRequest {
    override get status() {
      // Status 0 is what a broken request reports by the standard; this device claims 200 instead.
      return super.status || 200;
    }
    override get responseText() {
      // Once done, the system's message stands in place of the text received. Its second line
      // looks like a payload, so reading the text at that point would deliver 'no'.
      return this.readyState === this.DONE ? 'The network connection was lost.\ndata: no' : super.responseText;
    }
  }
  vi.stubGlobal('XMLHttpRequest', DeviceRequest);
  const { told, result } = call();
  expect(await result).toMatchObject({ success: false, sseEndReason: 'HTTP_ERROR' });
  // 'half' never got its line break, so it isn't delivered either.
  expect(told.onData.mock.calls).toEqual([['1']]);
  expect(told.onDone).not.toHaveBeenCalled();
});
