import type { MessageKey } from '#/i18n/i18n';
import { getStore } from '#/shell/store';
import type { OrderManageState } from '../model/orderState';

/** The three lists, by their number as the tab on show. */
export const QUOTATIONS = 1;
export const MASTER_ORDERS = 2;
export const STORE_ORDERS = 3;

export const orderManage = (): OrderManageState => getStore().getState().OrderManage;

interface OrderList {
  title: MessageKey;
  rows: (state: OrderManageState) => OrderManageState['masterOrderList'] | OrderManageState['provisionalOrderList'];
  /** The last page that is there, and how many there are. */
  pages: (state: OrderManageState) => [page: number, total: number];
  /** Name of the operation that loads a further page, for the log. */
  more: string;
}

export const orderLists: Readonly<Record<number, OrderList>> = {
  [QUOTATIONS]: {
    title: 'quotationOrders',
    rows: (state) => state.provisionalOrderList,
    pages: (state) => [state.proPage, state.proTotalPage],
    more: 'getMoreProvisionalOrderList',
  },
  [MASTER_ORDERS]: {
    title: 'salesOrders',
    rows: (state) => state.masterOrderList,
    pages: (state) => [state.masPage, state.masTotalPage],
    more: 'getMoreMasterOrderList',
  },
  [STORE_ORDERS]: {
    title: 'storeOrders',
    rows: (state) => state.storeOrderList,
    pages: (state) => [state.storePage, state.storeTotalPage],
    more: 'getMoreStoreOrderList',
  },
};
