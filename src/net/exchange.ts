import { within } from '#/shell/clock';
import { getHost } from '#/shell/config';
import { formText, type HttpRequest, type HttpResponse, send } from '#/shell/http';
import { readBlob } from '#/shell/readBlob';
import { isRecord, quoteNumbers } from '#/shell/utils/records';
import type { GatewayBody } from './answer';
import { ContentTypeEnum, callCookies, swimLaneHeader, versionHeaders } from './headers';
import { NotSent } from './result';
import { bodyText, SIGNING_TIME, signedForm } from './signedForm';

const DEFAULT_TARN_TIMEOUT = 20000;

export interface TarnRequest {
  /** Gateway function id, such as "app.base.user.login". */
  functionId: string;
  params?: object;
  /** "post" unless said otherwise, in either case. "download" posts and takes the answer as bytes. */
  method?: string;
  /** Over the standard headers. `Content-Type` "application/json" sends the parameters as JSON. */
  header?: Record<string, string>;
  /** The name that other clients have for it, which would be overlooked here. */
  headers?: undefined;
  /** More signed fields of the form. */
  extraParams?: object;
  /**
   * Keys of the answer whose whole numbers arrive as text, also in lists: what is compared with texts, or handed to
   * the host. Those that are too long for a number do so under any key.
   */
  bigNumKeys?: readonly string[];
  /**
   * Keys of the answer whose numbers may arrive as text. They come out as numbers, and what is none as undefined.
   * "!key" leaves everything below that key as it is.
   */
  numKeys?: readonly string[];
  responseType?: 'arraybuffer' | 'blob';
  /** With `responseType`: the answer's bytes are the result. */
  rawResponse?: boolean;
  baseURL?: string;
  /** In ms. */
  timeout?: number;
  /** For calls that also run before a login. */
  disableTarnLoginCheck?: boolean;
  /** Of a request that is sent again after a passed risk verification. */
  riskData?: { evToken?: string; xRpExt?: { evToken?: string; rpId?: string } };
}

export interface TarnAnswer extends HttpResponse {
  data: GatewayBody;
  /** What came where bytes were asked for, unless it was a record after all. */
  bytes?: ArrayBuffer | Blob;
}

/** Signs and sends a call and reads its answer. Rejects when there is none that can be read. */
export async function exchange(args: TarnRequest): Promise<TarnAnswer> {
  const signed = await within(SIGNING_TIME, signedRequest(args)).catch((cause: Error) => {
    throw new NotSent(cause.message, { cause });
  });
  const response = await send(signed);
  const { data, headers } = response;
  if (typeof data === 'string') return { ...response, data: parseBody(data, args) };
  const bytes = data as ArrayBuffer | Blob;
  // An error comes as a record, also where a picture or speech was asked for.
  if (!headers['content-type']?.includes('json')) return { ...response, data: {}, bytes };
  return { ...response, data: parseBody(await textOf(bytes), args) };
}

async function signedRequest(args: TarnRequest): Promise<HttpRequest> {
  const { functionId, params, extraParams, riskData, responseType } = args;
  const baseURL = args.baseURL || getHost();
  const url = `${baseURL}/`;
  const timeout = typeof args.timeout === 'number' && args.timeout > 0 ? args.timeout : DEFAULT_TARN_TIMEOUT;
  const method = (args.method || 'post').toLowerCase();
  const json = args.header?.['Content-Type'] === ContentTypeEnum.json;
  const body = bodyText(params);
  if (!json && !formMethods.has(method)) {
    return { method, url, timeout, headers: { 'Content-Type': ContentTypeEnum.json }, body: JSON.stringify(params) };
  }

  const headers: Record<string, string> = {
    Cookie: await callCookies(baseURL, riskData?.evToken),
    'Content-Type': ContentTypeEnum.formUrlencoded,
    ...versionHeaders(),
    ...args.header,
    ...swimLaneHeader(),
    ...(riskData?.xRpExt && { 'X-Rp-Ext': JSON.stringify(riskData.xRpExt) }),
  };
  const form = formText(await signedForm(functionId, json ? undefined : body, extraParams));
  const call = { url, timeout, headers };
  if (json) return { ...call, method: 'POST', url: `${url}?${form}`, body, responseType };
  if (method === 'get') return { ...call, method: 'GET', url: `${url}?${form}` };
  if (method === 'download') return { ...call, method: 'POST', body: form, responseType: 'blob' };
  return {
    ...call,
    method: method.toUpperCase(),
    body: form,
    responseType: method === 'post' ? responseType : undefined,
  };
}

const formMethods = new Set(['get', 'post', 'put', 'patch', 'delete', 'head', 'download']);

/** Any other answer than a record, or none at all, is no answer of the gateway. */
function parseBody(text: string, { bigNumKeys = [], numKeys = [] }: TarnRequest): GatewayBody {
  const json = quoteNumbers(text, bigNumKeys);
  const body: unknown = json.trim() ? JSON.parse(json) : {};
  if (!isRecord(body)) throw new SyntaxError(`No record: ${text.slice(0, 80)}`);
  return readValue(body, '', numKeys) as GatewayBody;
}

const isThere = (item: unknown) => item !== null && item !== undefined;

/** How many items lists came with that had holes. */
const sentLengths = new WeakMap<object, number>();

/** How many rows were sent, holes included: a page that was sent whole isn't the last one. */
export const sentLength = (rows: readonly unknown[]): number => sentLengths.get(rows) ?? rows.length;

/** Lists come without holes, and numbers as numbers: nobody behind this has to ask. */
export function readValue(value: unknown, key: string, numKeys: readonly string[]): unknown {
  if (Array.isArray(value)) {
    const items = value.map((item) => readValue(item, key, numKeys)).filter(isThere);
    if (items.length < value.length) sentLengths.set(items, value.length);
    return items;
  }
  if (isRecord(value)) {
    const below = numKeys.includes(`!${key}`) ? [] : numKeys;
    for (const name of Object.keys(value)) value[name] = readValue(value[name], name, below);
  } else if (numKeys.includes(key) && (typeof value === 'string' || value === null)) {
    const number = value?.trim() ? Number(value) : Number.NaN;
    return Number.isNaN(number) ? undefined : number;
  }
  return value;
}

/** `TextDecoder` and `Blob.text` are missing on some host engines. */
async function textOf(bytes: ArrayBuffer | Blob): Promise<string> {
  if ('byteLength' in bytes) {
    const escaped = Array.from(new Uint8Array(bytes), (byte) => `%${byte.toString(16).padStart(2, '0')}`);
    return decodeURIComponent(escaped.join(''));
  }
  return readBlob(bytes, 'readAsText');
}
