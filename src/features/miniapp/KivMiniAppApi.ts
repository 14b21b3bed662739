/*
 * Uploads the client's log files and clears the folder of installed mini-apps. Each log passes
 * three steps in `uploadOne`: get a signed address, send the file there, record its metadata.
 * Failures come back as values with a code for the step, and `uploadLog` sorts the outcomes into
 * results and errors.
 */
import { KivMaNativeApi } from '#/host/KivMaNativeApi';
import type { UploadRequest, UploadResult } from '#/host/nativeUpload';
import type { NativeResult } from '#/host/resCode';
import { isANDROID } from '#/shell/platform';
import { generateLogUploadPreSignUrl, saveClientLogFile } from './miniAppService';

export interface LogUpload {
  path: string | readonly string[];
  uploadUser: string;
  deviceUuid: string;
  clientUuid?: string;
  clientVersion: string;
  extra?: string;
  nativeUpload: (request: UploadRequest) => Promise<UploadResult>;
}

export interface UploadedLog {
  path: string;
  /** Key of the object storage. */
  ossUrl: string;
}

export interface FailedLog {
  path: string;
  error: string;
  code: number;
}

/**
 * `success` is true as soon as one file got through, so a caller that needs all of them must look
 * at `data.errors` too.
 */
export interface LogUploadResult {
  success: boolean;
  error?: string;
  data?: { results?: UploadedLog[]; errors?: FailedLog[] };
}

const NO_ADDRESS = 10002;
const NOT_SENT = 10003;
const NOT_RECORDED = 10004;

const textOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

function refuse(error: string): LogUploadResult {
  console.error(error);
  return { success: false, error };
}

/**
 * Doesn't throw: a refused step returns at once, and a thrown error at any step becomes a
 * `FailedLog` with NOT_SENT.
 */
async function uploadOne(path: string, upload: LogUpload): Promise<UploadedLog | FailedLog> {
  const { clientUuid = '', uploadUser, clientVersion, deviceUuid, extra } = upload;
  const failed = (text: string, code: number, message = '未知错误') => ({ path, error: `${text}: ${message}`, code });
  try {
    const { success, data, message } = await generateLogUploadPreSignUrl({ clientUuid, originalFileName: path });
    if (!success || !data) return failed('获取预签名 URL 失败', NO_ADDRESS, message);
    const { preSignUrl, key } = data;
    const sent = await upload.nativeUpload({ url: preSignUrl, name: 'file', fileName: key, path, method: 'PUT' });
    if (sent.code !== 0) return failed('文件上传失败', NOT_SENT, sent.message);
    // Cuts off the query, which belongs to the signed request: `logs/a.zip?sign=1` is recorded as
    // `logs/a.zip`.
    const ossUrl = preSignUrl.replace(/\?.*$/s, '');
    const saved = await saveClientLogFile({ uploadUser, clientVersion, clientUuid, deviceUuid, ossUrl, extra });
    // The saved record holds the full address, while the caller gets the storage key under the
    // same name, `ossUrl`.
    return saved.success ? { path, ossUrl: key } : failed('保存日志元数据失败', NOT_RECORDED, saved.message);
  } catch (error) {
    return failed('上传异常', NOT_SENT, textOf(error));
  }
}

/** The platform of the mini-apps, as the application uses it. */
export const KivMiniAppApi = {
  /** Uploads log files, one after the other. A file that fails doesn't stop the others. */
  async uploadLog(upload: LogUpload): Promise<LogUploadResult> {
    // Makes a single path and a list alike and drops empty ones, so `['', 'a.log']` uploads one
    // file and `''` is refused below.
    const paths = [upload.path].flat().filter(Boolean);
    if (!upload.clientUuid) return refuse('uploadLog: clientUuid 不能为空');
    if (paths.length === 0) return refuse('uploadLog: path 不能为空');
    const results: UploadedLog[] = [];
    const errors: FailedLog[] = [];
    for (const path of paths) {
      const outcome = await uploadOne(path, upload);
      // Only an uploaded log has `ossUrl`, so its presence tells the two outcomes apart.
      if ('ossUrl' in outcome) results.push(outcome);
      else {
        console.error('uploadLog:', outcome.error);
        errors.push(outcome);
      }
    }
    if (errors.length === 0) return { success: true, data: { results } };
    if (results.length === 0) return { success: false, error: '所有文件上传失败', data: { errors } };
    return { success: true, data: { results, errors } };
  },

  /** Removes every installed mini-app; they are downloaded again when they next open. */
  async removeAllMaFile(): Promise<NativeResult> {
    const folder = `${KivMaNativeApi.getRootPath()}${isANDROID ? '/files/kiv_mini_app' : '/Documents/ostra'}`;
    const { exists } = await KivMaNativeApi.fileExistsAtPath(folder);
    // A folder that isn't there counts as removed, with code 0.
    return exists ? KivMaNativeApi.removeItemAtPath(folder) : { code: 0 };
  },
};
