import { KivLog } from '#/shell/log';
import { appendResCode, type NativeResult } from './resCode';

export interface UploadRequest {
  url: string;
  /** Form field of the file. */
  name?: string;
  fileName?: string;
  /** A file of the device. */
  path?: string;
  /** "PUT" for a pre-signed address. */
  method?: string;
  mimeType?: string;
  headers?: Record<string, string>;
  /** Sent instead of a file when it isn't empty. */
  base64Str?: string;
}

export type UploadResult = NativeResult & { statusCode?: number };

const normalizeNativeUploadParams = (request: UploadRequest): UploadRequest => ({
  ...request,
  name: request.name || 'file',
  method: request.method || 'POST',
});

/** A pre-signed address carries its signature in the query. */
const maskUploadUrlForLog = (url = '') => url.replace(/[?#].*$/s, '?***');

const asText = (data: unknown) => (typeof data === 'string' ? data : (JSON.stringify(data) ?? ''));

function logNativeUploadFailure(method: string, request: UploadRequest, answer?: UploadResult, error?: unknown): void {
  const tag = `KivNativeUtil/nativeUpload/${method}`;
  if (error) KivLog.e(tag, error);
  const record = {
    functionId: method,
    method: request.method || 'POST',
    url: maskUploadUrlForLog(request.url),
    pathSuffix: request.path?.slice(-96) ?? '',
    fileName: request.fileName,
    mimeType: request.mimeType,
    hasBase64: Boolean(request.base64Str),
    code: answer?.code,
    resCode: answer?.resCode,
    statusCode: answer?.statusCode,
    description: answer?.description || answer?.message || '',
    dataPreview: answer?.data ? asText(answer.data).slice(0, 400) : '',
  };
  KivLog.e(tag, JSON.stringify(record));
}

/** Uploads through the host. A failure is logged and reaches the caller as it came. */
export async function invokeNativeUpload(
  method: 'uploadFile' | 'uploadBase64File',
  upload: (request: UploadRequest) => Promise<UploadResult>,
  params: UploadRequest,
): Promise<UploadResult> {
  const request = normalizeNativeUploadParams(params);
  let answer: UploadResult;
  try {
    answer = await upload(request);
  } catch (error) {
    logNativeUploadFailure(method, request, undefined, error);
    throw error;
  }
  const result: UploadResult = appendResCode(answer, 'code', method);
  if (result.code !== 0) logNativeUploadFailure(method, request, result);
  return result;
}
