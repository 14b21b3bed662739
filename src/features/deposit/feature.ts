import { defineFeature, screen } from '#/shell/feature';
import { depositApprovalDetails } from './daily/approvalDetailsModel';
import { depositSearchView } from './daily/search/basketModel';
import { depositSubmit } from './daily/submit/depositSubmitModel';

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
};

export const depositFeature = defineFeature({
  name: 'deposit',
  models: [depositApprovalDetails, depositSearchView, depositSubmit],
  routes,
});

declare module '#/shell/feature' {
  interface FeatureRoutes {
    deposit: typeof routes;
  }
}
