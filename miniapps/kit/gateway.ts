import { ask } from './bridge';
import { common } from './texts';

interface Body {
  success?: boolean;
  data?: unknown;
  message?: string;
  resCodeToMessage?: string;
}

interface Exchange {
  success?: { data?: Body };
  error?: { data?: Body };
}

/** In ms. */
const PATIENCE = 15_000;

const send = (httpMethod: string, httpParams: object) =>
  ask<Exchange | undefined>('request', { params: { httpMethod, httpParams } });

/** Calls a gateway function. Rejects with a text for the staff member. */
export async function call<T>(functionId: string, params: object = {}): Promise<T> {
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
  const answer = await send('post', {
    url: '',
    params: { functionId, body: JSON.stringify(params) },
    config: { isTarn: true, headers, timeout: PATIENCE },
  });
  const body = answer?.success?.data;
  if (body?.success) return body.data as T;
  throw new Error(body?.resCodeToMessage || body?.message || common('failed'));
}

/** Calls what can be done only once. Where no answer came, a look tells whether it is done. */
export const callOnce = (functionId: string, params: object, isDone: () => Promise<unknown>): Promise<unknown> =>
  call(functionId, params).catch(async (error: unknown) => {
    if (!(await isDone())) throw error;
  });

/** Brings a file of the device to an address that takes it. */
export async function upload(url: string, path: string): Promise<void> {
  const file = { url, path, method: 'PUT', mimeType: 'image/jpeg' };
  const { code } = await ask<{ code: number }>('uploadFile', { params: file });
  if (code !== 0) throw new Error(common('uploadFailed'));
}

const pictures = new Map<string, Promise<string | null>>();

async function load(url: string): Promise<string | null> {
  const base64Prefix = url.endsWith('.svg') ? 'data:image/svg+xml;base64,' : undefined;
  const { data } = await ask<{ data: string | null }>('getBase64ByUrl', { params: { url, base64Prefix } });
  return data;
}

/** A picture of the application's servers, which pages reach through it alone. */
export function picture(url: string): HTMLElement {
  const image = document.createElement('img');
  image.alt = '';
  if (url && !pictures.has(url)) pictures.set(url, load(url));
  void pictures.get(url)?.then((data) => {
    if (data) image.src = data;
    else pictures.delete(url);
  });
  return image;
}
