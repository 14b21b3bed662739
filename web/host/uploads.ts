import type { UploadRequest, UploadResult } from '#/host/nativeUpload';

/** Sends a file: as it is with PUT, else as the field of a form. */
export async function uploadBlob(file: Blob, request: UploadRequest): Promise<UploadResult> {
  const { url, method = 'POST', name = 'file', fileName = 'file', mimeType, headers } = request;
  const typed = new Blob([file], { type: mimeType || file.type });
  const form = new FormData();
  form.append(name, typed, fileName);
  const response = await fetch(url, { method, headers, body: method.toUpperCase() === 'PUT' ? typed : form });
  const data = await response.text();
  const { ok, status: statusCode, statusText: description } = response;
  return { code: ok ? 0 : -1, statusCode, description, data };
}
