/*
 * Patches three methods of `XMLHttpRequest.prototype` so that requests are recorded across their
 * separate steps. `open` stores what is known under the request object, `setRequestHeader` adds to
 * it, and `send` begins the record and ends it on `loadend`. Each patched method passes its call
 * on to the original with the same `this`. Requests opened inside `fetch` get no entry and pass
 * through unrecorded.
 */
import { withoutSecrets } from '#/shell/secrets';
import { cut } from '../readable';
import { extractFunctionId } from './functionId';
import { isWithinFetch, type Watcher } from './interceptFetch';
import { endOf, newId, recordOf, type Sent } from './requestRecords';

/**
 * Weak keys let a request object be collected once the application drops it. Opening the same
 * object again replaces its entry.
 */
const opened = new WeakMap<XMLHttpRequest, Sent>();

function headersOf(xhr: XMLHttpRequest): Record<string, string> {
  // The text ends with a line break, so the last piece is empty, has length 1 and is filtered out
  // below.
  const lines = (xhr.getAllResponseHeaders() || '').split('\r\n').map((line) => line.split(': '));
  return Object.fromEntries(
    lines.filter(({ length }) => length === 2).map(([name = '', value = '']) => [name.toLowerCase(), value]),
  );
}

const files: Partial<Record<XMLHttpRequestResponseType, string>> = {
  blob: '[Blob数据]',
  arraybuffer: '[ArrayBuffer数据]',
  document: '[Document数据]',
};

/**
 * Reading `responseText` throws unless the response type is empty or `text`, so binary types get a
 * label and `json` is turned back into text first.
 */
function answerOf(xhr: XMLHttpRequest): string {
  try {
    const type = xhr.responseType;
    if (files[type]) return files[type];
    const text = type === 'json' ? JSON.stringify(xhr.response ?? '') : xhr.responseText;
    return withoutSecrets(cut(text || ''));
  } catch (error) {
    return `[无法获取响应数据: ${(error as Error).message}]`;
  }
}

/** Records what request objects send. Answers how to end that. */
export function interceptXHR({ isInBlacklist, begin, end }: Watcher): () => void {
  const proto = XMLHttpRequest.prototype;
  const { open, setRequestHeader, send } = proto;

  proto.open = function (this: XMLHttpRequest, method: string, url: string | URL, ...rest: unknown[]) {
    const sent = { id: newId(), url: String(url), method, headers: {}, startTime: new Date(), type: 'xhr' as const };
    // Only the address is known at this point. The body comes with `send`, which looks there for
    // the function if this gave null.
    if (!isWithinFetch()) opened.set(this, { ...sent, functionId: extractFunctionId(sent.url) });
    return Reflect.apply(open, this, [method, url, ...rest]);
  };

  proto.setRequestHeader = function (name, value) {
    const sent = opened.get(this);
    if (sent) sent.headers[name] = value;
    return setRequestHeader.call(this, name, value);
  };

  proto.send = function (body) {
    const sent = opened.get(this);
    // With no `functionId` in the address, a body of `functionId=abc` gives `abc` here, in time
    // for the blacklist check.
    const functionId = sent?.functionId ?? extractFunctionId(sent?.url ?? '', body);
    if (!sent || isInBlacklist(functionId)) return send.call(this, body);
    const { id, startTime } = sent;
    begin(recordOf({ ...sent, functionId, body }));
    // On devices a broken request has a good status, until its error is told.
    let isBroken = false;
    // These events come before `loadend`, so `isBroken` is settled when the record is completed.
    for (const event of ['error', 'timeout', 'abort']) {
      this.addEventListener(event, () => {
        isBroken = true;
      });
    }
    this.addEventListener('loadend', () => {
      // A broken request counts as 0, falls outside 200 to 299 and is noted as `failed`, whatever
      // `status` says.
      const statusCode = isBroken ? 0 : this.status;
      end(id, {
        ...endOf(startTime),
        status: statusCode >= 200 && statusCode < 300 ? 'completed' : 'failed',
        statusCode,
        statusText: this.statusText,
        responseHeaders: withoutSecrets(headersOf(this)),
        response: answerOf(this),
      });
    });
    return send.call(this, body);
  };

  // Puts the three originals back. Requests already sent keep their listeners and still complete
  // their records.
  return () => void Object.assign(proto, { open, setRequestHeader, send });
}
