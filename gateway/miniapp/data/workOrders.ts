/*
 * Keeps the work orders that staff send to the support, oldest first in one stored list, and gives
 * each person their own with the newest on top.
 */
import { stored } from '../../core/store';

interface WorkOrder {
  code: string;
  pin: string;
  type: string;
  description: string;
  createTime: string;
  /** Of the call that went wrong. */
  responseId?: string;
  /** What the support has answered. */
  reply?: string;
}

const workOrders = stored<WorkOrder[]>('workOrders', () => [
  {
    code: 'W1001',
    pin: 'lin_xia',
    type: '1',
    description: '价签打印出来缺一行促销价',
    createTime: '2026-12-18 15:20:00',
    reply: '打印模板已更新，请重新打印',
  },
]);

export const workOrdersOf = (pin: string): WorkOrder[] =>
  workOrders.value.filter((order) => order.pin === pin).toReversed();

export const addWorkOrder = (order: Omit<WorkOrder, 'code'>): string =>
  workOrders.change((all) => {
    // Numbers follow the length of the list: with the one example in it, the next is W1002. They
    // stay unique only as long as no entry is removed.
    const code = `W${1001 + all.length}`;
    all.push({ code, ...order });
    return code;
  });
