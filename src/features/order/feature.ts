import { defineFeature, screen } from '#/shell/feature';
import { orderManage } from './model/orderManageModel';

const routes = {
  CashierOrderList: screen(() => import('./counter/CashierOrderList')),
  MasterOrderDetail: screen(() => import('./detail/master/MasterOrderDetailView')),
  OrderList: screen(() => import('./list/OrderListView')),
  orderResult: screen(() => import('./submitted/OrderResultView'), { slidePopEnabled: false }),
  orderVirtual: screen(() => import('./submitted/OrderVirtualPropertyView'), { slidePopEnabled: false }),
  PrintReceipt: screen(() => import('./receipt/PrintReceiptView')),
  ProvisionalOrderDetail: screen(() => import('./quote/ProvisionalOrderDetailView')),
};

export const orderFeature = defineFeature({ name: 'order', models: [orderManage], routes });

declare module '#/shell/feature' {
  interface FeatureRoutes {
    order: typeof routes;
  }
}
