import type { UploadRequest, UploadResult } from '#/host/nativeUpload';
import { launchOptions } from './launchOptions';

/** An address that takes one file, with what the local gateway is to do wrong there. */
function putAddress(url: string): string {
  const { slow, fail } = launchOptions;
  const faults = new URLSearchParams({ ...(slow && { slow }), ...(fail && { fail }) });
  return faults.size ? `${url}&${faults}` : url;
}

/** Sends a file: as it is with PUT, else as the field of a form. */
export async function uploadBlob(file: Blob, request: UploadRequest): Promise<UploadResult> {
  const { url, method = 'POST', name = 'file', fileName = 'file', mimeType, headers } = request;
  const typed = new Blob([file], { type: mimeType || file.type });
  const form = new FormData();
  form.append(name, typed, fileName);
  const isPut = method.toUpperCase() === 'PUT';
  const response = await fetch(isPut ? putAddress(url) : url, { method, headers, body: isPut ? typed : form });
  const data = await response.text();
  const { ok, status: statusCode, statusText: description } = response;
  return { code: ok ? 0 : -1, statusCode, description, data };
}
