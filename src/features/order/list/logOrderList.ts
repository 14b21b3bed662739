import { KivLog } from '#/shell/log';
import { setOrderManageLog } from '#/shell/tracks/orders';

/** Notes a step on the order list, for the log and for whoever looks after its use. */
export function logOrderList(event: string, data: Record<string, string | number> = {}, tag = 'OrderListView'): void {
  KivLog.i(tag, Object.keys(data).length ? `${event} ${JSON.stringify(data)}` : event);
  setOrderManageLog(data, event);
}
