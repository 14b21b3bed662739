/*
 * Turns what a page asks into one HTTP call, sends it, and trims the answer for the page. `callOf`
 * joins the call's own options with the defaults of its mini-app and then goes one of two ways: a
 * call marked `isTarn` is completed and signed for the gateway, any other must have an address
 * open to pages and may upload a file. The defaults stay in a map of this module until
 * `forgetDefaults` empties it, so a call's result can depend on those before it.
 */
import { readQuery } from '#/components/webView/pageAddress';
import { ContentTypeEnum } from '#/net/headers';
import { SIGNING_TIME } from '#/net/signedForm';
import { within } from '#/shell/clock';
import { formText, type HttpRequest, type HttpResponse, send } from '#/shell/http';
import { isRecord } from '#/shell/utils/records';
import { RequestType } from '../sdk/enums';
import { Global } from '../sdk/Global';
import { uriToBlob } from '../sdk/pages';
import { isGateway, isOpenToPages } from './address';
import { contentTypeOf, type Fields, flat, type Headers, headerOf, withoutHeader, withQuery } from './fields';
import { loginHeaders, signedForm } from './gatewayCall';
import type { H5Options, H5Request } from './h5Request';
import { filesOf } from './pageFiles';

interface Call extends HttpRequest {
  headers: Headers;
}

const methods = new Set(['get', 'delete', 'head', 'post', 'put', 'patch']);
const defaults = new Map<string, H5Options>();

export const forgetDefaults = (): void => defaults.clear();

/** What a mini-app has set for its calls. Other pages have no name to keep it under. */
function defaultsOf({ miniAppUid, httpDefaults }: H5Request): H5Options {
  // New defaults replace kept ones option by option, not deeply: new `headers` drop all the
  // headers kept before.
  const all = { ...(miniAppUid && defaults.get(miniAppUid)), ...httpDefaults };
  if (miniAppUid && httpDefaults) defaults.set(miniAppUid, all);
  return all;
}

/**
 * The scheme may be missing: '//a.example/b' is absolute too and gets no base.
 */
const isAbsolute = (url: string) => /^(?:[a-z][a-z\d+.-]*:)?\/\//i.test(url);
const addressOf = (url: string, base = '') =>
  base && !isAbsolute(url) ? `${base.replace(/\/+$/, '')}/${url.replace(/^\/+/, '')}` : url;

/**
 * GET has no body, so its parameters go into the address whatever the content type says. For JSON
 * the type header is written anew under one spelling, with the page's own value if it gave one, so
 * it can't go out twice.
 */
function withParams(call: Call, params: unknown, isForm: boolean): Call {
  if (call.method === 'GET') return { ...call, url: withQuery(call.url, params) };
  if (isForm) return { ...call, body: formText(flat(params)) };
  if (typeof params === 'string') return { ...call, body: params };
  const type = headerOf(call.headers, 'content-type') || ContentTypeEnum.json;
  const headers = { ...withoutHeader(call.headers, 'content-type'), 'Content-Type': type };
  return { ...call, headers, body: JSON.stringify(params) };
}

/** Completes and signs a call of the gateway. */
async function signed(call: Call, params: Fields, isForm: boolean, { riskData, miniAppUid }: H5Request): Promise<Call> {
  // It carries the login, so it goes nowhere else.
  if (!isGateway(call.url)) throw new Error('签名请求只能发往网关');
  const isJson = contentTypeOf(call.headers) === ContentTypeEnum.json;
  const { form, json } = await signedForm(params, isJson, miniAppUid);
  const login = await loginHeaders(headerOf(call.headers, 'cookie'), riskData);
  // The page's cookie was handed to `loginHeaders` above, so its own header goes, however it is
  // spelled. Without an `ilkoConfig` nothing takes its place.
  const headers = { ...withoutHeader(call.headers, 'cookie'), ...login };
  // With JSON the signed fields go into the address and only the text of `body` is sent, as a POST
  // whatever method the page named.
  return json === undefined
    ? withParams({ ...call, headers }, form, isForm)
    : { ...call, headers, method: 'POST', url: withQuery(call.url, form), body: json };
}

const failedUpload = (errorMsg: string) => Object.assign(new Error(errorMsg), { errorMsg });

async function fileOf(params: unknown, miniAppUid?: string): Promise<Blob> {
  const path = isRecord(params) && params.filePath;
  if (!path) throw failedUpload('需要传入文件路径');
  // A path that the mini-app may not read and one that fails to load end in the same error below.
  const file = filesOf(miniAppUid).mayRead(path) ? await uriToBlob(String(path)).catch(() => undefined) : undefined;
  if (!file) throw failedUpload('获取文件失败');
  return file;
}

async function callOf(asked: H5Request): Promise<Call> {
  const { url = '', type, params: given = {}, ...rest } = asked.httpParams;
  const name = asked.httpMethod?.toLowerCase() ?? '';
  const method = methods.has(name) ? name.toUpperCase() : 'GET';
  // A missing or unknown method becomes a GET without its config, so such a call is never signed.
  const config = (methods.has(name) && rest.config) || {};
  const usual = defaultsOf(asked);
  // Only the boolean counts, and only on the call itself; `isTarn` among the defaults does
  // nothing.
  const isTarn = config.isTarn === true;
  const isUpload = type === RequestType.uploadToVexaOss;
  const base = config.baseURL ?? usual.baseURL ?? (isTarn ? Global.host : '');
  // An address of the gateway is left whole, or with the host '/gateway' the web would turn
  // '/gateway/a' into '/gateway/gateway/a'.
  const call = {
    method,
    url: isUpload || isGateway(url) ? url : addressOf(url, base),
    headers: { ...usual.headers, ...config.headers },
    timeout: config.timeout ?? usual.timeout,
  };

  const contentType = contentTypeOf(call.headers);
  // JSON for the gateway counts as a form here because signing needs fields: parameters given as
  // text must first be read as a query.
  const isForm = contentType === ContentTypeEnum.formUrlencoded || (isTarn && contentType === ContentTypeEnum.json);
  const isQuery = typeof given === 'string' && (isForm || method === 'GET');
  const read = isQuery ? Object.fromEntries(readQuery(given)) : given;
  // The uuid comes last and so replaces one that the page sent. Lists and texts get none.
  const params = isRecord(read) ? { ...read, uuid: Global.getUuid?.() } : read;

  if (isTarn) {
    // Headers among the mini-app's defaults aren't enough; the call must bring its own, if only an
    // empty record.
    if (!config.headers) throw new Error('网关请求缺少headers');
    return within(SIGNING_TIME, signed(call, params as Fields, isForm, asked));
  }
  // Stands before `fileOf`, so no file is read for an address that is refused.
  if (!isOpenToPages(call.url)) throw new Error('请求地址不可用');
  const open = { ...call, url: withQuery(call.url, config.params) };
  return isUpload ? { ...open, body: await fileOf(params, asked.miniAppUid) } : withParams(open, params, isForm);
}

/** What a page gets of an answer: a record where it is one, and none of the cookies. */
export function forPage({ headers, data, ...response }: HttpResponse) {
  let body = data;
  try {
    // Any valid JSON is parsed, not just records: the text '12' reaches the page as a number.
    body = JSON.parse(String(data));
  } catch {
    // Any other text stays one.
  }
  return { ...response, headers: withoutHeader(headers, 'set-cookie'), data: body };
}

export type H5Response = ReturnType<typeof forPage>;

/** Sends a page's call once. Rejects when no answer comes, or one outside 200 to 299. */
export const fetchRequest = async (asked: H5Request): Promise<H5Response> => forPage(await send(await callOf(asked)));
