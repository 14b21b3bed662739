import { orderReducers } from '#/features/order/model/orderReducers';
import { noOrders, type OrdersState } from '#/features/order/model/orderState';
import { defineModel, keeping, later } from '#/shell/store';
import type { DepositChild } from './depositSaleRecords';

interface State extends OrdersState {
  /** What can become a sale, of the deposit order that was checked last. */
  dedSubOrderList: readonly DepositChild[];
}

const initialState: State = { ...noOrders, dedSubOrderList: [] };

/** Deposits for goods that are delivered later: quotations and orders, as in the list of sales. */
export const deliveryDedOrderManage = defineModel({
  namespace: 'DeliveryDedOrderManage',
  state: initialState,
  effects: later(() => import('./depositOrdersEffects')),
  reducers: {
    ...orderReducers<State>(),
    setDedSubOrderList: keeping<State>()('dedSubOrderList'),
  },
});

declare module '#/shell/store' {
  interface Models {
    DeliveryDedOrderManage: typeof deliveryDedOrderManage;
  }
}
