/*
 * Defines what is kept of a request and builds it at both ends of its life. `recordOf` makes the
 * pending record from what an interceptor has gathered, masking address, headers, body and
 * parameters on the way. `endOf` gives the times that the interceptors merge in when the request
 * is over.
 */
import { withoutSecrets } from '#/shell/secrets';
import { cut, maskedPairs, plain } from '../readable';
import { extractUrlParams } from './functionId';

/** One request, without what is secret in it. */
export interface RequestRecord {
  id: number;
  url: string;
  method: string;
  headers: Record<string, string>;
  body?: unknown;
  /**
   * Null when the address has no query or one that can't be decoded.
   */
  params: Record<string, string> | null;
  functionId: string | null;
  startTime: Date;
  status: 'pending' | 'completed' | 'failed';
  type: 'fetch' | 'xhr';
  /**
   * Missing while pending and after a failed `fetch`; 0 for a broken XHR.
   */
  statusCode?: number;
  statusText?: string;
  responseHeaders?: Record<string, string>;
  response?: unknown;
  /** In ms. */
  duration?: number;
  endTime?: Date;
  error?: string;
}

export type Sent = Pick<
  RequestRecord,
  'id' | 'url' | 'method' | 'headers' | 'body' | 'functionId' | 'startTime' | 'type'
>;

/**
 * The random fraction tells apart requests begun in the same millisecond.
 */
export const newId = (): number => Date.now() + Math.random();

/**
 * Matches `a.b[0]=1` but not `{"a":1}`, which begins with a brace.
 */
const isForm = /^[\w.[\]-]+=/;

function shownBody(body: unknown): unknown {
  if (typeof body !== 'string') return plain(body);
  const text = cut(body);
  return isForm.test(text) ? maskedPairs(text) : withoutSecrets(text);
}

/** The record of a request on its way. */
export function recordOf({ url, headers, body, ...sent }: Sent): RequestRecord {
  // A second question mark survives: `/p?a=1?b=2` splits into `/p`, `a=1` and `b=2`, and the parts
  // are masked one by one and joined again.
  const [path = '', ...query] = url.split('?');
  return {
    ...sent,
    url: withoutSecrets([path, ...query.map(maskedPairs)].join('?')),
    headers: withoutSecrets(headers),
    body: shownBody(body),
    params: withoutSecrets(extractUrlParams(url)),
    status: 'pending',
  };
}

/** What is noted at the end of every request. */
export function endOf(startTime: Date): Pick<RequestRecord, 'duration' | 'endTime'> {
  const endTime = new Date();
  return { endTime, duration: endTime.getTime() - startTime.getTime() };
}
