import { KivLog } from '#/shell/log';
import { setOrderManageLog } from '#/shell/tracks/orders';

/** Notes a step on the order list, for the log and for whoever looks after its use. */
export function logOrderList(event: string, data?: Record<string, string | number>): void {
  if (data) KivLog.i(event, JSON.stringify(data));
  else KivLog.i('OrderListView', event);
  setOrderManageLog(data ?? {}, event);
}
