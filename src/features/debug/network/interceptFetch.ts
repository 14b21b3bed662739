/*
 * Replaces the global `fetch` by a function that reports each request outside the blacklist to a
 * `Watcher`. It calls `begin` before sending and `end` with the same id after the answer or the
 * failure. The caller still gets the original response or error. While the original `fetch` is
 * being called, a shared flag tells the XHR interceptor to leave out the request object that may
 * lie beneath.
 */
import { withoutSecrets } from '#/shell/secrets';
import { cut, LONGEST, plain } from '../readable';
import { extractFunctionId } from './functionId';
import { endOf, newId, type RequestRecord, recordOf } from './requestRecords';

export interface Watcher {
  isInBlacklist: (functionId: string | null) => boolean;
  begin: (record: RequestRecord) => void;
  /**
   * Takes the id given to `begin`, with the fields that have become known since.
   */
  end: (id: number, fields: Partial<RequestRecord>) => void;
}

/** Devices answer `fetch` by a request object, which is no request of its own then. */
let isFetching = false;
export const isWithinFetch = (): boolean => isFetching;

/**
 * `Headers` accepts a plain object, pairs, another `Headers` or `undefined`, and gives the names
 * in lower case.
 */
const namesOf = (headers: HeadersInit | undefined): Record<string, string> => {
  const names: Record<string, string> = {};
  new Headers(headers).forEach((value, name) => {
    names[name] = value;
  });
  return names;
};

/** Streams never end, and files would lie in the memory as text. */
async function answerOf(response: Response): Promise<unknown> {
  const type = response.headers.get('content-type') ?? '';
  // `application/json; charset=utf-8` is read, `image/png` is noted as `[image/png]`, and an event
  // stream is left unread although its type begins with `text/`.
  if (!/json|^text\//.test(type) || /event-stream|ndjson/.test(type)) return `[${type || '无类型'}]`;
  try {
    // A body can be read only once, so the copy is read and the caller's response stays unused.
    const text = await response.clone().text();
    // JSON beyond `LONGEST` isn't parsed: it is cut and kept as text.
    if (!type.includes('json') || text.length > LONGEST) return withoutSecrets(cut(text));
    return plain(JSON.parse(text));
  } catch {
    return '无法解析响应';
  }
}

/** Records what goes through `fetch`. Answers how to end that. */
export function interceptFetch({ isInBlacklist, begin, end }: Watcher): () => void {
  const original = globalThis.fetch;
  // The flag is up only during the synchronous call, not until the answer comes. Otherwise
  // unrelated XHRs opened in the meantime would be missed.
  const ask = (...args: Parameters<typeof fetch>) => {
    isFetching = true;
    try {
      return original.apply(globalThis, args);
    } finally {
      isFetching = false;
    }
  };
  const recorded = async (...args: Parameters<typeof fetch>) => {
    const [target, options] = args;
    const url = target instanceof Request ? target.url : String(target);
    const { method = 'GET', headers, body } = options ?? {};
    const functionId = extractFunctionId(url, body);
    if (isInBlacklist(functionId)) return ask(...args);
    const [id, startTime] = [newId(), new Date()];
    begin(recordOf({ id, url, method, headers: namesOf(headers), body, functionId, startTime, type: 'fetch' }));
    // Runs when no response came at all; a 404 or 500 resolves and is noted as `completed` below.
    // The error is thrown again so that the caller sees the failure as usual.
    const response = await ask(...args).catch((error) => {
      const message = withoutSecrets(String(error?.message ?? error));
      end(id, { ...endOf(startTime), status: 'failed', error: message });
      throw error;
    });
    const fields = {
      ...endOf(startTime),
      status: 'completed' as const,
      statusCode: response.status,
      statusText: response.statusText,
      responseHeaders: withoutSecrets(namesOf(response.headers)),
    };
    // The caller has the answer at once, whatever becomes of its copy.
    void answerOf(response).then((answer) => end(id, { ...fields, response: answer }));
    return response;
  };
  globalThis.fetch = recorded as typeof fetch;
  return () => {
    globalThis.fetch = original;
  };
}
