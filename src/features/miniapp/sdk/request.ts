import { type HttpResponse, send } from '#/shell/http';
import { KivMiniAppConsole } from './console';
import { ContentTypeEnum } from './enums';
import { addQuery, getQueryString } from './query';
import { requestFailed, type SdkRequest, type SdkResult, sendCall, signedCall } from './transport';

export type { SdkRequest, SdkResult } from './transport';

/** Calls a gateway function for the mini-apps' platform. Never rejects; no code of the answer is looked at. */
export async function request<T = unknown>(args: SdkRequest): Promise<SdkResult<T>> {
  const { needLog = true } = args;
  try {
    const call = await signedCall(args);
    if (needLog) KivMiniAppConsole.log('paramsUrl', { ...call, headers: { ...call.headers, Cookie: '***' } });
    return await sendCall<T>(call);
  } catch (error) {
    if (needLog) KivMiniAppConsole.warn('请求出错:', error);
    return requestFailed();
  }
}

/** Unsigned calls to any address, which carry no login. */
const plain = (method: string, url: string, body?: object): Promise<HttpResponse> =>
  send({
    method,
    url,
    timeout: 2000,
    ...(body && { headers: { 'Content-Type': ContentTypeEnum.json }, body: JSON.stringify(body) }),
  });

/** @public */
export const GET = (url: string, params?: Readonly<Record<string, unknown>>) =>
  plain('GET', params ? addQuery(url, getQueryString(params)) : url);
/** @public */
export const Post = (url: string, body?: object) => plain('POST', url, body);
/** @public */
export const Put = (url: string, body?: object) => plain('PUT', url, body);
/** @public */
export const Del = (url: string, body?: object) => plain('DELETE', url, body);
