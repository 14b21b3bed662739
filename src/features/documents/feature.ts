/*
 * Registers the screens of the carrier papers and of the education discount as one feature,
 * `documents`. Pages are imported inside functions, so registering them doesn't load them yet.
 */
import { defineFeature, screen } from '#/shell/feature';

/**
 * The keys are the names that pages navigate by, as plain strings such as in `toApplyList`: rename
 * one and those must follow.
 */
const routes = {
  OperatorSubmit: screen(() => import('./carrier/submit/Submit')),
  OperatorResult: screen(() => import('./carrier/Result'), { slidePopEnabled: false }),
  OperatorOrderList: screen(() => import('./carrier/OrderList')),
  OperatorDetails: screen(() => import('./carrier/Details')),
  OperatorApprovalDetails: screen(() => import('./carrier/ApprovalDetails')),

  AppleEduDiscountsProductList: screen(() => import('./education/ProductList')),
  AppleEduDiscountsApplyList: screen(() => import('./education/ApplyList')),
  AppleEduDiscountsApplyDetails: screen(() => import('./education/ApplyDetails')),
  AppleEduDiscountsApprovalDetails: screen(() => import('./education/ApprovalDetails')),
  AppleEduDiscountsApplyProductList: screen(() => import('./education/ApplyProductList')),
  AppleEduDiscountsSubmitApply: screen(() => import('./education/SubmitApply')),
  AppleEduDiscountsResult: screen(() => import('./education/Result'), { slidePopEnabled: false }),
};

export const documentsFeature = defineFeature({ name: 'documents', models: [], routes });

/**
 * Derived from `routes`, so a new screen is typed without a second entry here.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    documents: typeof routes;
  }
}
