import { KivMiniAppUtil } from '#/host/KivMiniAppUtil';
import { SIGNING_TIME } from '#/net/signedForm';
import { within } from '#/shell/clock';
import { formText, send } from '#/shell/http';
import { parseRecord } from '#/shell/utils/records';
import { LOGIN_TYPE_DEFAULT } from './constants';
import { signHMAC256 } from './crypto';
import { ContentTypeEnum } from './enums';
import { Global } from './Global';

const TIMEOUT = 20000;

export interface SdkRequest {
  functionId: string;
  params?: object;
  /** Stands in place of `params`. */
  data?: object;
  /** "post" unless said otherwise, in either case. "download" posts and takes the answer as bytes. */
  method?: string;
  /** Over the standard headers. `Content-Type` "application/json" posts the parameters as JSON. */
  headers?: Readonly<Record<string, string>>;
  /** More fields of the signed form. */
  extraParams?: object;
  /** False keeps the call and its failure out of the log. */
  needLog?: boolean;
}

/** The gateway's answer as it came, or a failure. */
export interface SdkResult<T = unknown> {
  success: boolean;
  code?: string | number;
  message?: string;
  data?: T;
  [field: string]: unknown;
}

interface SignedCall {
  method: string;
  url: string;
  headers: Record<string, string>;
  form: Record<string, unknown>;
  /** The parameters, where they travel by themselves. */
  json?: string;
}

export const requestFailed = (): SdkResult<never> => ({ success: false, message: '请求出错' });

/**
 * The cookies of one call: the host's, or the account alone where no risk control was set up. A page's own go before
 * them, and the token of a verification that has just been passed stands for the last one.
 */
export async function buildTarnRequestCookie(ownCookies = '', passedToken = ''): Promise<string> {
  const { ilkoConfig, getPin } = Global;
  if (!ilkoConfig) {
    const pin = getPin?.();
    return pin ? `pin=${encodeURI(pin)};` : '';
  }
  const riskToken = passedToken || (await ilkoConfig.getVexaRiskHandleToken?.());
  const fingerprint = await ilkoConfig.getUnionFingerprint?.();
  const cookies =
    ownCookies + (riskToken ? `x-rp-evtoken=${riskToken};` : '') + (fingerprint ? `unionwsws=${fingerprint};` : '');
  return ilkoConfig.handleCookie ? ilkoConfig.handleCookie(cookies) : cookies;
}

async function sign(args: SdkRequest): Promise<SignedCall> {
  const { functionId, params = {}, data = params, method = 'post', extraParams } = args;
  const { host, version = '', tarnAppId, tarnSecret, getUuid } = Global;
  const headers = {
    Cookie: await buildTarnRequestCookie(),
    'Content-Type': ContentTypeEnum.formUrlencoded,
    ver: version,
    ...args.headers,
  };
  const defaults = await KivMiniAppUtil.getTarnDefaultParams();
  if (!getUuid) throw new Error('getUuid is missing');
  const uuid = getUuid();
  const form: Record<string, unknown> = {
    appid: tarnAppId,
    functionId,
    t: String(Date.now()),
    partner: '',
    loginType: LOGIN_TYPE_DEFAULT,
    body: JSON.stringify(data),
    uuid,
    openudid: uuid,
    build: defaults.clientVersionBuild,
    ...defaults,
    ...extraParams,
  };
  const isJson = headers['Content-Type'].includes(ContentTypeEnum.json);
  const json = isJson ? String(form.body) : undefined;
  if (isJson) delete form.body;
  form.sign = tarnSecret ? signHMAC256(form, tarnSecret) : await KivMiniAppUtil.hmacSha256(form);
  return { method: method.toLowerCase(), url: `${host}/`, headers, form, json };
}

/** Signs a call. Fails when the host doesn't do its part in time. */
export const signedCall = (args: SdkRequest): Promise<SignedCall> => within(SIGNING_TIME, sign(args));

/** Sends a signed call. Rejects when no answer comes, or none of the gateway. */
export async function sendCall<T>({ method, url, headers, form, json }: SignedCall): Promise<SdkResult<T>> {
  const text = formText(form);
  const call = { headers, timeout: TIMEOUT };
  if (method === 'download' && json === undefined) {
    return (await send({ ...call, method: 'POST', url, body: text, responseType: 'blob' })).data as SdkResult<T>;
  }
  const inQuery = json !== undefined || method === 'get';
  const { data } = await send({
    ...call,
    method: json === undefined ? method.toUpperCase() : 'POST',
    url: inQuery ? `${url}?${text}` : url,
    body: inQuery ? json : text,
  });
  const answer = parseRecord<SdkResult<T>>(String(data));
  if (!answer) throw new SyntaxError(`No record: ${String(data).slice(0, 80)}`);
  return answer;
}
