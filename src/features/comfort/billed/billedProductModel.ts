import { orderReducers } from '#/features/order/model/orderReducers';
import { noOrders, type OrdersState } from '#/features/order/model/orderState';
import { defineModel, later } from '#/shell/store';

/** What was ordered under a contract or an opportunity: quotations and orders, as in the list of sales. */
export const billedProduct = defineModel({
  namespace: 'BilledProduct',
  state: noOrders,
  effects: later(() => import('./billedProductEffects')),
  reducers: orderReducers<OrdersState>(),
});

declare module '#/shell/store' {
  interface Models {
    BilledProduct: typeof billedProduct;
  }
}
