import { getStore } from '#/shell/store';
import { timeFormat } from '#/shell/time';

/** For the log of a sale. */
export const whoAndWhen = (): string =>
  `操作人:${getStore().getState().Common.userInfo.pin} 操作时间：${timeFormat(Date.now(), 'YYYY-MM-DD HH:mm:ss.SSS')}`;
