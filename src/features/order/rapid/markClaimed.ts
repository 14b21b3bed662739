/*
 * Switches the claim flag of one order in the stored list, without asking the service. Rows that
 * don't change keep their identity.
 */
import { dispatch, getStore } from '#/shell/store';
import { ClaimFlagEnum } from './rapidEnums';

/** The row of an order that somebody has claimed no longer offers it. */
export function markClaimed(innerOrderId: string): void {
  const { orderList, totalPage, pageNum } = getStore().getState().RapidDeliveryOrder;
  const isOpen = (order: (typeof orderList)[number]) =>
    order.innerOrderId === innerOrderId && order.claimFlag !== ClaimFlagEnum.CLAIMED;
  // Nothing is dispatched when the order isn't listed or is marked already.
  if (!orderList.some(isOpen)) return;
  const marked = orderList.map((order) => (isOpen(order) ? { ...order, claimFlag: ClaimFlagEnum.CLAIMED } : order));
  // Leaves out loadingState, so the reducer keeps the current one.
  dispatch({ type: 'RapidDeliveryOrder/setOrderList', payload: { orderList: marked, totalPage, pageNum } });
}
