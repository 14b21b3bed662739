/*
 * Registers the deposit feature with the shell: its models, its screens and the types of its
 * routes. Models are imported at once, while each screen listed here is imported inside a
 * function, so its module loads only when that function runs. The delivery part keeps its own
 * models and routes, which are merged in.
 */
import { defineFeature, screen } from '#/shell/feature';
import { depositApprovalDetails } from './daily/approvalDetailsModel';
import { depositSearchView } from './daily/search/basketModel';
import { depositSubmit } from './daily/submit/depositSubmitModel';
import { deliveryModels, deliveryRoutes } from './delivery/deliveryScreens';
import { prestoreSubmit } from './prestore/submit/prestoreSubmitModel';

/**
 * The keys are the names that pages pass as routeName, for example PrestoreActivityDetails from
 * the activity list, so a renamed key must change there too. The object has no type annotation,
 * because typeof below needs the exact keys. Delivery routes are spread last and would replace a
 * key of the same name.
 */
const routes = {
  DepositSearchView: screen(() => import('./daily/search/SearchView')),
  DepositSearchResultView: screen(() => import('./daily/search/SearchResultView')),
  DepositSubmitDeposit: screen(() => import('./daily/submit/SubmitDeposit')),
  DepositPayResult: screen(() => import('./daily/submit/PayResult'), { slidePopEnabled: false }),
  DepositDepositList: screen(() => import('./daily/list/DepositList')),
  DepositDepositDetails: screen(() => import('./daily/list/DepositDetails')),
  DepositRefundDepositList: screen(() => import('./daily/refund/RefundDepositList')),
  DepositRefundDepositDetails: screen(() => import('./daily/refund/RefundDepositDetails')),
  DepositApprovalDetails: screen(() => import('./daily/refund/ApprovalDetails')),

  PrestoreActivityList: screen(() => import('./prestore/activity/ActivityList')),
  PrestoreActivityDetails: screen(() => import('./prestore/activity/ActivityDetails')),
  PrestorePrestoreLevel: screen(() => import('./prestore/activity/PrestoreLevel')),
  PrestoreSubmitOrder: screen(() => import('./prestore/submit/SubmitOrder')),
  PrestoreOrderList: screen(() => import('./prestore/orders/OrderList')),
  PrestoreOrderDetails: screen(() => import('./prestore/orders/OrderDetails')),
  PrestoreApplyRefund: screen(() => import('./prestore/refund/ApplyRefund')),
  PrestoreRefundResult: screen(() => import('./prestore/refund/RefundResult'), { slidePopEnabled: false }),
  PrestoreRefundOrderList: screen(() => import('./prestore/refund/RefundOrderList')),
  PrestoreRefundOrderDetails: screen(() => import('./prestore/refund/RefundOrderDetails')),
  PrestoreApprovalDetails: screen(() => import('./prestore/refund/ApprovalDetails')),

  ...deliveryRoutes,
};

export const depositFeature = defineFeature({
  name: 'deposit',
  models: [depositApprovalDetails, depositSearchView, depositSubmit, prestoreSubmit, ...deliveryModels],
  routes,
});

/**
 * Merges into the shell's own interface, which lets the route types follow the object above
 * without a second list.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    deposit: typeof routes;
  }
}
