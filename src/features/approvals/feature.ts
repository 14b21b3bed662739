/*
 * Gathers the approvals screens and their models under one name and hands them to `defineFeature`.
 * A route holds a function around its `import()`, so this module names the screens without
 * importing them statically, while the four models come along with it at once. The module
 * augmentation at the end takes its types from the same route table, so the names exist in one
 * place.
 */
import { defineFeature, screen } from '#/shell/feature';
import { internalDelivery } from './delivery/internalDeliveryModel';
import { examineAndApproveCommision } from './examine/examineModel';
import { flowApproval } from './list/flowApprovalModel';
import { transferApplication } from './transfer/transferApplicationModel';

/**
 * `flowKeyRouteTable` names some of these keys as plain strings, `ApprovalHandOutDeclare` or
 * `TransferApplicationFlow` for instance. The compiler doesn't tie the two together, so a key
 * renamed here has to be renamed there too.
 */
const routes = {
  FlowApprovalListPage: screen(() => import('./list/FlowApprovalListPage')),

  ApprovalCommisRuleDeclare: screen(() => import('./examine/ApprovalCommisRuleDeclare')),
  ApprovalHandOutDeclare: screen(() => import('./examine/ApprovalHandOutDeclare')),
  ApprovalStraightDown: screen(() => import('./examine/ApprovalStraightDown')),
  ApprovalFullReturn: screen(() => import('./examine/ApprovalFullReturn')),
  ApprovalSellOnCredit: screen(() => import('./examine/ApprovalSellOnCredit')),
  ApprovalDiscountsDifferentBusinesses: screen(() => import('./examine/ApprovalDiscountsDifferentBusinesses')),
  ResultPage: screen(() => import('./ResultPage')),
  InternalDeliveryFlow: screen(() => import('./moves/InternalDeliveryFlow')),
  TransferApplicationFlow: screen(() => import('./moves/TransferApplicationFlow')),

  SaleableList: screen(() => import('./stock/SaleableListView')),
  SaleableDetail: screen(() => import('./stock/SaleableDetailView')),
  InternalDelivery: screen(() => import('./delivery/InternalDeliveryView')),
  InternalDeliveryDetail: screen(() => import('./delivery/InternalDeliveryDetailView')),
  InternalDeliveryApply: screen(() => import('./delivery/InternalDeliveryApplyView')),
  InternalDeliveryProducts: screen(() => import('./delivery/InternalDeliveryProductsView')),
  InternalDeliveryApplyDetail: screen(() => import('./delivery/InternalDeliveryApplyDetailView')),
  TransferApplication: screen(() => import('./transfer/TransferApplicationView')),
  TransferDetail: screen(() => import('./transfer/TransferDetailView')),
  AddTransfer: screen(() => import('./transfer/AddTransferView')),
  AddTransferProduct: screen(() => import('./transfer/AddTransferProductView')),
};

export const approvalsFeature = defineFeature({
  name: 'approvals',
  models: [flowApproval, examineAndApproveCommision, internalDelivery, transferApplication],
  routes,
});

declare module '#/shell/feature' {
  interface FeatureRoutes {
    /**
     * As `typeof routes`, the entry follows the table by itself: a screen added above is known to
     * the shell's types without another edit.
     */
    approvals: typeof routes;
  }
}
