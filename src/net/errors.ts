import { AppLog, KivLog } from '#/shell/log';
import { logText } from './logText';

/** What an HTTP client's error carries beside its message. */
interface RequestError {
  request?: unknown;
  response?: unknown;
}

/** Logs what a model effect or a service caught. The tag names the place: "cart的queryCart方法". */
export function handleCatchError(tag: string, error: unknown): void {
  KivLog.e(tag, error);
}

/** Logs a failed request with what was sent and what came back. */
export function recordRequestError(caller: string, error: unknown): void {
  const tag = `请求出错(${caller})`;
  const { request, response } = (error ?? {}) as RequestError;
  AppLog.e(tag, logText(error instanceof Error ? { ...error, message: error.message } : error));
  AppLog.e(tag, `错误request：${logText(request)}`);
  AppLog.e(tag, `错误response：${logText(response)}`);
}
