import type { NativeResult } from './resCode';

export type MaFileResult<T = unknown> = NativeResult<T>;

/** Answers a call without a path, which never reaches the host. */
export const parameterErrorResult = { code: -2, message: '参数异常' };

type FileLog = Pick<Console, 'log' | 'warn' | 'error'>;
let fileLog: FileLog = console;

/** Files are worked on below the mini-apps, which keep a log of their own: it hears of files too once they run. */
export function logFilesTo(log: FileLog): void {
  fileLog = log;
}

export const failedFile = (level: 'warn' | 'error', text: string, reason?: unknown): void =>
  fileLog[level](text, reason);

export const noteFile = (text: string, ...details: unknown[]): void => fileLog.log(text, ...details);

/** Calls the host. What it throws becomes a result too; `told` is for work that is worth a line when it succeeds. */
export async function tryFile<T>(
  failure: string,
  work: () => Promise<MaFileResult<T>>,
  told?: { before?: string; after: string },
): Promise<MaFileResult<T>> {
  if (told?.before) noteFile(told.before);
  let result: MaFileResult<T>;
  try {
    result = (await work()) ?? { code: -1, message: '返回值为空' };
  } catch (error) {
    result = { code: -1, message: String(error) };
  }
  if (result.code !== 0) failedFile(told ? 'warn' : 'error', failure, result);
  else if (told) noteFile(told.after, result.data);
  return result;
}
