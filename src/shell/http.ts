import { hostModule } from './hostModule';
import { busyWith } from './whenIdle';

export interface HttpRequest {
  method: string;
  url: string;
  headers?: Record<string, string>;
  body?: XMLHttpRequestBodyInit;
  /** In ms; none waits for ever. */
  timeout?: number;
  responseType?: XMLHttpRequestResponseType;
}

export interface HttpResponse {
  status: number;
  /** Newer servers send none. */
  statusText: string;
  /** By lower-case name. */
  headers: Record<string, string>;
  /** Text, or bytes where the request asked for them. */
  data: unknown;
}

export interface HttpError extends Error {
  request: Pick<HttpRequest, 'method' | 'url'>;
  response?: HttpResponse;
}

/** A browser lets no script set the header of cookies: its host names another one. */
export interface BrowserCookies {
  cookieHeader: string;
}

/** Field order is kept; a field without a value (undefined) is left out. */
export function formText(form: Record<string, unknown>): string {
  const pairs: string[] = [];
  for (const name in form) {
    const value = form[name];
    if (value !== undefined) pairs.push(`${encodeURIComponent(name)}=${encodeURIComponent(`${value ?? ''}`)}`);
  }
  return pairs.join('&');
}

export function setHeaders(xhr: XMLHttpRequest, headers: Record<string, string>): void {
  const { cookieHeader = 'Cookie' } = hostModule<BrowserCookies>('KivBrowserHost') ?? {};
  for (const name in headers) xhr.setRequestHeader(name === 'Cookie' ? cookieHeader : name, headers[name] ?? '');
}

/** Sends one request. Rejects with an `HttpError` when no answer comes, or one outside 200 to 299. */
export const send = (request: HttpRequest): Promise<HttpResponse> => busyWith(exchange(request));

function exchange(request: HttpRequest): Promise<HttpResponse> {
  return new Promise((resolve, reject) => {
    const { method, url, headers = {}, body, timeout = 0, responseType = '' } = request;
    const xhr = new XMLHttpRequest();
    const fail = (message: string, response?: HttpResponse) =>
      reject(Object.assign(new Error(message), { request: { method, url: url.split('?')[0] }, response }));

    xhr.open(method, url);
    xhr.timeout = timeout;
    xhr.responseType = responseType;
    // The cookies travel in a header of their own.
    xhr.withCredentials = false;
    setHeaders(xhr, headers);
    xhr.onload = () => {
      const { status, statusText } = xhr;
      const response = { status, statusText, headers: readHeaders(xhr), data: xhr.response };
      if (status >= 200 && status < 300) resolve(response);
      else fail(`http ${status}`, response);
    };
    xhr.onerror = () => fail('network error');
    xhr.ontimeout = () => fail(`timeout of ${timeout}ms exceeded`);
    xhr.onabort = () => fail('aborted');
    xhr.send(body);
  });
}

function readHeaders(xhr: XMLHttpRequest): Record<string, string> {
  const headers: Record<string, string> = {};
  for (const line of xhr.getAllResponseHeaders().split('\r\n')) {
    const colon = line.indexOf(':');
    if (colon > 0) headers[line.slice(0, colon).toLowerCase()] = line.slice(colon + 1).trim();
  }
  return headers;
}
