/*
 * Writes an info entry with the event in its tag; the message joins the store's current pin, any
 * detail and the time.
 */
import { AppLog } from './log';
import { getStore } from './store';
import { timeFormat } from './time';

/** Who does something, and when, for the log. */
export function whoAndWhen(detail = ''): string {
  const { pin } = getStore().getState().Common.userInfo;
  return `操作人:${pin}${detail} 操作时间：${timeFormat(Date.now(), 'YYYY-MM-DD HH:mm:ss.SSS')}`;
}

export const logOperation = (event: string, detail?: string): void =>
  AppLog.i(`操作事件：${event}`, whoAndWhen(detail));
