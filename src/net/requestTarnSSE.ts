/*
 * Signs a gateway call, sends it as a POST and hands on the payloads of the streamed answer while
 * it is still arriving. `followCall` holds the state of one call: progress and load events go
 * through `take`, which passes new text on to `deliver`, while a watchdog compares the clock with
 * the limits. Success and failure both pass through `end`, and the flag `ended` lets the first
 * outcome stand. The callback for the outcome runs before the promise resolves.
 */
import { t } from '#/i18n/i18n';
import { within } from '#/shell/clock';
import { getHost, isPrdEnv, TARN_SSE_PRD_HOST } from '#/shell/config';
import { formText, setHeaders } from '#/shell/http';
import { AppLog, KivLog } from '#/shell/log';
import { expiryTeller, tellExpiryIn } from './expiry';
import { ContentTypeEnum, streamCookies, swimLaneHeader, versionHeaders } from './headers';
import { logText } from './logText';
import { bodyText, SIGNING_TIME, signedForm } from './signedForm';
import { parseSseDataLines, pieceReader, tryParseJsonBody } from './sse';

/** Limits in ms. */
const DEFAULT_SSE_TIMEOUT = { firstChunkMs: 10000, idleMs: 15000, totalMs: 90000 };
/**
 * Limits are checked only this often, so a call may outlast its limit by about half a second.
 */
const WATCHDOG_MS = 500;

/**
 * The first four come from the watchdog. 'HTTP_ERROR' is a bad status or a failed transfer,
 * 'EXCEPTION' an error thrown while opening or sending, 'JSON_FAILURE' a record in place of a
 * stream, and 'GATEWAY_TIMEOUT' a body with only that word.
 */
export type SseEndReason =
  | 'CANCELLED'
  | 'TOTAL_TIMEOUT'
  | 'FIRST_CHUNK_TIMEOUT'
  | 'IDLE_TIMEOUT'
  | 'HTTP_ERROR'
  | 'EXCEPTION'
  | 'JSON_FAILURE'
  | 'GATEWAY_TIMEOUT';

interface Details {
  message: string;
  /**
   * If left out, the result gets the general error text, but `onError` gets the failure without
   * this field.
   */
  resCodeToMessage?: string;
  xhrStatus?: number;
  error?: unknown;
}

interface SseFailure extends Details {
  functionId: string;
  sseEndReason: SseEndReason;
}

export interface SseRequest {
  functionId: string;
  params?: object;
  baseURL?: string;
  /** A field left out counts as 0. */
  timeout?: Partial<typeof DEFAULT_SSE_TIMEOUT> | null;
  /** Asked twice a second; true cancels the call. */
  shouldAbort?: () => boolean;
  /** Asked after each payload; true ends the call as a success. */
  shouldComplete?: (payload: string) => boolean;
  /**
   * Called once, when the first text has arrived, not when the headers have.
   */
  onOpen?: () => void;
  onData?: (payload: string) => void;
  onDone?: () => void;
  onError?: (failure: SseFailure) => void;
}

type SseResult =
  { success: true; events: string[] } | { success: false; sseEndReason: SseEndReason; resCodeToMessage: string };

export const getTarnSseHost = (): string => (isPrdEnv ? TARN_SSE_PRD_HOST : getHost());

/**
 * Calls a gateway function that answers with a stream of events.
 * Rejects only when the call can't be signed; from then on every outcome is a result.
 */
export async function requestTarnSSE(args: SseRequest): Promise<SseResult> {
  // Taken before signing, so the time spent on it counts towards the first-chunk and total limits.
  const start = Date.now();
  // Also taken before anything is awaited, so that a later expiry is tied to the login under which
  // the call was made.
  const tellExpired = expiryTeller();
  const baseURL = args.baseURL || getTarnSseHost();
  const body = bodyText(args.params);
  // Signing and cookies are awaited outside the promise below: a failure here rejects, and no
  // callback hears of it.
  const url = `${baseURL}/?${formText(await within(SIGNING_TIME, signedForm(args.functionId)))}`;
  const headers = {
    Cookie: await within(SIGNING_TIME, streamCookies(baseURL)),
    Accept: 'text/event-stream',
    'Content-Type': ContentTypeEnum.json,
    ...versionHeaders(),
    ...swimLaneHeader(),
  };
  return new Promise((resolve) => {
    const xhr = new XMLHttpRequest();
    const call = followCall(args, { start, tellExpired }, xhr, resolve);
    try {
      xhr.open('POST', url);
      xhr.withCredentials = false;
      setHeaders(xhr, headers);
      xhr.onreadystatechange = call.progress;
      xhr.onload = call.finish;
      for (const event of ['error', 'timeout', 'abort'] as const) {
        // `abort` leads here too, even when this module aborts the request itself. That is
        // harmless only because the call has been ended before, and `fail` then does nothing.
        xhr[`on${event}`] = () => call.fail('HTTP_ERROR', { message: `xhr on${event}`, xhrStatus: xhr.status });
      }
      xhr.send(body);
    } catch (error) {
      call.fail('EXCEPTION', { message: (error instanceof Error && error.message) || 'exception', error });
    }
  });
}

/** Hands on what arrives and ends the call once, whatever happens first. */
function followCall(
  args: SseRequest,
  { start, tellExpired }: { start: number; tellExpired: (message?: string) => void },
  xhr: XMLHttpRequest,
  resolve: (result: SseResult) => void,
) {
  const { functionId } = args;
  // A `timeout` that is given replaces the defaults as a whole. With `{ idleMs: 100 }` the total
  // limit is 0, and the first look of the watchdog ends the call as 'TOTAL_TIMEOUT'.
  const { firstChunkMs = 0, idleMs = 0, totalMs = 0 } = args.timeout ?? DEFAULT_SSE_TIMEOUT;
  const totalDeadline = start + totalMs;
  let idleDeadline = totalDeadline;
  const events: string[] = [];
  const reader = pieceReader();
  let buffer = '';
  let ended = false;

  const log = (outcome: string, details: object) => {
    const counts = { elapsedMs: Date.now() - start, gotFirstAny: reader.any(), eventCount: events.length };
    KivLog.i(`requestTarnSSE/sse_transport_${outcome}`, logText({ functionId, ...counts, ...details }));
  };

  const end = (result: SseResult, tell: () => void) => {
    // Set before the callbacks run, so that nothing they set off can end the call again. The
    // `finally` resolves the promise even if a callback throws.
    ended = true;
    clearInterval(watchdog);
    try {
      tell();
    } finally {
      resolve(result);
    }
  };

  // Has no check of `ended`: both callers come here only while the call is still open.
  const succeed = (details: object = {}) =>
    end({ success: true, events }, () => {
      log('ok', details);
      args.onDone?.();
    });

  const fail = (sseEndReason: SseEndReason, details: Details) => {
    if (ended) return;
    const resCodeToMessage = details.resCodeToMessage ?? t('requestError');
    end({ success: false, sseEndReason, resCodeToMessage }, () => {
      log(sseEndReason === 'JSON_FAILURE' ? 'json_failure' : 'fail', { sseEndReason, ...details });
      AppLog.e('请求出错(requestTarnSSE)', logText({ functionId, sseEndReason, ...details }));
      args.onError?.({ functionId, sseEndReason, ...details });
    });
  };

  const deliver = (chunk: string) => {
    const parsed = parseSseDataLines({ chunk, buffer });
    // The unfinished line waits here for the next piece: 'data: 1\ndata' delivers '1' and keeps
    // 'data'.
    buffer = parsed.buffer;
    for (const { payloadText } of parsed.events) {
      events.push(payloadText);
      args.onData?.(payloadText);
      if (args.shouldComplete?.(payloadText)) {
        succeed();
        // Aborted only after the success is recorded, or the abort event would turn it into a
        // failure. Payloads left in this chunk are dropped.
        xhr.abort();
        return;
      }
    }
  };

  /** Takes what has come since the last time. False once the call has ended. */
  const take = (): boolean => {
    if (ended) return false;
    const { status, responseText: text } = xhr;
    // Status 0 means that no answer came at all, hence the separate message.
    if (status < 200 || status >= 400) {
      fail('HTTP_ERROR', { message: status ? text || `http ${status}` : 'xhr network error', xhrStatus: status });
      return false;
    }
    const first = !reader.any();
    const piece = reader.next(text);
    if (first && reader.any()) args.onOpen?.();
    // Moves the idle limit on with each progress: text at second 4 with 15000 ms allowed sets it
    // to second 19.
    if (reader.any()) idleDeadline = Date.now() + idleMs;
    // A JSON body is no stream; it is kept back until `finish` can read it whole.
    if (piece && !isJson()) deliver(piece);
    return !ended;
  };

  const isJson = () => Boolean(xhr.getResponseHeader('Content-Type')?.includes('application/json'));

  /** A request that breaks off reaches "done" too, on devices with status 200 and the system's message as its text. */
  const progress = () => {
    if (xhr.readyState === XMLHttpRequest.LOADING && xhr.status) take();
  };

  const finish = () => {
    // Collects what came after the last progress event, and stops if that has ended the call.
    if (!take()) return;
    const text = xhr.responseText;
    const json = tryParseJsonBody(text);
    // One that isn't a record is left to the time-outs.
    if (isJson() && !json) return;
    // A last line without a line break is still in the buffer; this completes it, so that a
    // closing 'data: 3' is delivered. It may be the payload that ends the call, hence the check
    // after it.
    if (!isJson()) deliver('\n');
    if (ended) return;
    // Any record counts as a failure, whatever its content type says, since a stream was asked
    // for.
    if (json) {
      tellExpiryIn(json, xhr, tellExpired);
      const message = json.message ? String(json.message) : '';
      fail('JSON_FAILURE', { message, resCodeToMessage: message || t('requestError') });
    } else if (/^\s*timeout\s*$/i.test(text) && !events.length) {
      fail('GATEWAY_TIMEOUT', { message: 'gateway timeout', resCodeToMessage: t('fetchAiReplyFailedTip') });
    } else {
      succeed({ status: xhr.status, length: text.length, tail: text.slice(-120) });
    }
  };

  const watchdog = setInterval(() => {
    const now = Date.now();
    const reason = stopReason(now);
    if (!reason) return;
    // Must come before the abort, whose event would otherwise end the call as 'HTTP_ERROR' and
    // hide the real reason.
    fail(...reason);
    xhr.abort();
  }, WATCHDOG_MS);

  // The first match wins, so a cancelled call is reported as such even if a limit has run out too.
  // The idle limit applies only once text has arrived; until then the first-chunk limit does.
  const stopReason = (now: number): [SseEndReason, Details] | undefined => {
    if (args.shouldAbort?.()) return ['CANCELLED', { message: 'shouldAbort' }];
    if (now > totalDeadline) return ['TOTAL_TIMEOUT', { message: 'total timeout' }];
    if (!reader.any() && now > start + firstChunkMs) return ['FIRST_CHUNK_TIMEOUT', { message: 'first chunk timeout' }];
    if (reader.any() && now > idleDeadline) return ['IDLE_TIMEOUT', { message: 'idle timeout' }];
    return undefined;
  };

  return { progress, finish, fail };
}
