import type { MessageKey } from '#/i18n/i18n';
import { getStore } from '#/shell/store';
import type { OrderManageState, OrdersState } from '../model/orderState';

/** The three lists, by their number as the tab on show. */
export const QUOTATIONS = 1;
export const MASTER_ORDERS = 2;
export const STORE_ORDERS = 3;

export const orderManage = (): OrderManageState => getStore().getState().OrderManage;

/** Not every kind of sale has a list of the whole store. */
type Orders = OrdersState & Partial<Pick<OrderManageState, 'storePage' | 'storeTotalPage'>>;

interface OrderList {
  title: MessageKey;
  /** The last page that is there, and how many there are. */
  pages: (state: Orders) => [page: number, total: number];
  /** Name of the operation that loads a further page, for the log. */
  more: string;
}

export const orderLists: Readonly<Record<number, OrderList>> = {
  [QUOTATIONS]: {
    title: 'quotationOrders',
    pages: (state) => [state.proPage, state.proTotalPage],
    more: 'getMoreProvisionalOrderList',
  },
  [MASTER_ORDERS]: {
    title: 'salesOrders',
    pages: (state) => [state.masPage, state.masTotalPage],
    more: 'getMoreMasterOrderList',
  },
  [STORE_ORDERS]: {
    title: 'storeOrders',
    pages: (state) => [state.storePage ?? 1, state.storeTotalPage ?? 0],
    more: 'getMoreStoreOrderList',
  },
};
