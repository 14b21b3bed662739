/*
 * Hands the smart comfort part of the app to the shell: its models, and a table from route names
 * to screens. The keys of that table are what code elsewhere in the feature passes to `Actions` as
 * `routeName`, for example `InformationFill`, so a renamed key has to be changed in those calls
 * too. The shell's route types are widened by the same table at the end.
 */
import { defineFeature, screen } from '#/shell/feature';
import { billedProduct } from './billed/billedProductModel';
import { smartComfortInformationFill } from './quick/informationFillModel';
import { quickServicesOrderCheck } from './quick/quickServicesModel';
import { quickSalesServiceProduct } from './quick/serviceProductModel';
import { smartComfortServiceOrder } from './serviceOrders/serviceOrderModel';
import { smartComfortContractOrderCheck } from './serviceOrders/settlement/contractOrderCheckModel';
import { smartComfortHome } from './smartComfortHomeModel';

/**
 * Each import stands inside a function, so a page's module is loaded when that function is called
 * and not when this table is built.
 */
const routes = {
  SmartComfortHomeContract: screen(() => import('./contracts/list/ContractListView')),
  SmartComfortHomeContractDetail: screen(() => import('./contracts/detail/ContractDetailView')),
  ModifyProduct: screen(() => import('./contracts/ModifyProductView')),
  BilledProduct: screen(() => import('./billed/BilledProductView')),

  ServiceGoodsOrderCheckout: screen(() => import('./serviceOrders/settlement/ServiceGoodsOrderCheckout')),
  ServiceGoodsPay: screen(() => import('./serviceOrders/pay/ServiceGoodsPay')),
  CashierPay: screen(() => import('./serviceOrders/pay/CashierPay')),
  BankTransferPay: screen(() => import('./serviceOrders/pay/BankTransferPay')),
  QRCodePay: screen(() => import('./serviceOrders/pay/QRCodePay')),
  OrderPaySuccessView: screen(() => import('./serviceOrders/pay/OrderPaySuccessView')),
  ServiceOrderDetail: screen(() => import('./serviceOrders/detail/ServiceOrderDetail')),

  ApplyRefund: screen(() => import('./refunds/ApplyRefund')),
  ServiceRefundOrderDetail: screen(() => import('./refunds/ServiceRefundOrderDetail')),

  QuickServicesOrderCheckout: screen(() => import('./quick/QuickServicesOrderCheckoutView')),
  InformationFill: screen(() => import('./quick/information/InformationFillView')),

  SmartComfortHome: screen(() => import('./home/SmartComfortHomeView')),
  SelectOpportunitiesView: screen(() => import('./home/SelectOpportunitiesView')),
};

export const comfortFeature = defineFeature({
  name: 'comfort',
  models: [
    billedProduct,
    smartComfortContractOrderCheck,
    smartComfortServiceOrder,
    smartComfortHome,
    smartComfortInformationFill,
    quickServicesOrderCheck,
    quickSalesServiceProduct,
  ],
  routes,
});

/**
 * Merges into the shell's own interface. `typeof routes` takes names from the table itself, so a
 * new route needs no second list kept in step.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    comfort: typeof routes;
  }
}
