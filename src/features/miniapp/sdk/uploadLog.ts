import type { UploadRequest, UploadResult } from '#/host/nativeUpload';
import { KivMiniAppConsole } from './console';
import { generateLogUploadPreSignUrl, saveClientLogFile } from './services';

export interface LogUpload {
  path: string | readonly string[];
  uploadUser: string;
  deviceUuid: string;
  clientUuid?: string;
  clientVersion: string;
  extra?: string;
  nativeUpload: (request: UploadRequest) => Promise<UploadResult>;
}

interface UploadedLog {
  path: string;
  /** Key of the object storage. */
  ossUrl: string;
}

interface FailedLog {
  path: string;
  error: string;
  code: number;
}

export interface LogUploadResult {
  success: boolean;
  error?: string;
  data?: { results?: UploadedLog[]; errors?: FailedLog[] };
}

const NO_ADDRESS = 10002;
const NOT_SENT = 10003;
const NOT_RECORDED = 10004;

const textOf = (error: unknown) => (error instanceof Error && error.message) || String(error);

function refuse(error: string): LogUploadResult {
  KivMiniAppConsole.error(error);
  return { success: false, error };
}

async function uploadOne(path: string, upload: LogUpload): Promise<UploadedLog | FailedLog> {
  const { clientUuid = '', uploadUser, clientVersion, deviceUuid, extra } = upload;
  const failed = (text: string, code: number, message?: string) => ({
    path,
    error: `${text}: ${message || '未知错误'}`,
    code,
  });
  try {
    const { success, data, message } = await generateLogUploadPreSignUrl({ clientUuid, originalFileName: path });
    if (!success || !data) return failed('获取预签名 URL 失败', NO_ADDRESS, message);
    const { preSignUrl, key } = data;
    const sent = await upload.nativeUpload({ url: preSignUrl, name: 'file', fileName: key, path, method: 'PUT' });
    if (sent.code !== 0) return failed('文件上传失败', NOT_SENT, sent.message);
    const ossUrl = preSignUrl.replace(/\?.*$/s, '');
    const saved = await saveClientLogFile({ uploadUser, clientVersion, clientUuid, deviceUuid, ossUrl, extra });
    return saved.success ? { path, ossUrl: key } : failed('保存日志元数据失败', NOT_RECORDED, saved.message);
  } catch (error) {
    return failed('上传异常', NOT_SENT, textOf(error));
  }
}

/** Uploads log files, one after the other. A file that fails doesn't stop the others. */
export async function uploadLog(upload: LogUpload): Promise<LogUploadResult> {
  const paths = [upload.path].flat().filter(Boolean);
  if (!upload.clientUuid) return refuse('uploadLog: clientUuid 不能为空');
  if (paths.length === 0) return refuse('uploadLog: path 不能为空');
  if (typeof upload.nativeUpload !== 'function') return refuse('uploadLog: nativeUpload 必须是一个函数');
  const results: UploadedLog[] = [];
  const errors: FailedLog[] = [];
  for (const [index, path] of paths.entries()) {
    KivMiniAppConsole.log(`uploadLog: 开始上传第 ${index + 1}/${paths.length} 个文件`, path);
    const outcome = await uploadOne(path, upload);
    if ('ossUrl' in outcome) {
      KivMiniAppConsole.log(`uploadLog: 第 ${index + 1}/${paths.length} 个文件上传成功`);
      results.push(outcome);
    } else {
      KivMiniAppConsole.error('uploadLog:', outcome.error);
      errors.push(outcome);
    }
  }
  if (errors.length === 0) {
    KivMiniAppConsole.log('uploadLog: 所有文件上传成功');
    return { success: true, data: { results } };
  }
  if (results.length === 0) return { success: false, error: '所有文件上传失败', data: { errors } };
  KivMiniAppConsole.warn(`uploadLog: 部分上传成功，成功 ${results.length} 个，失败 ${errors.length} 个`);
  return { success: true, data: { results, errors } };
}
