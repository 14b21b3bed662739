/*
 * Reads the pin from the global store at the moment of the call and writes one log entry, timed to
 * the millisecond.
 */
import { AppLog } from '#/shell/log';
import { getStore } from '#/shell/store';
import { timeFormat } from '#/shell/time';

/** Notes who has done something, and when. */
export function logOperation(event: string, detail = ''): void {
  const { pin } = getStore().getState().Common.userInfo;
  const time = timeFormat(Date.now(), 'YYYY-MM-DD HH:mm:ss.SSS');
  AppLog.i(`操作事件：${event}`, `操作人:${pin}${detail} 操作时间：${time}`);
}
