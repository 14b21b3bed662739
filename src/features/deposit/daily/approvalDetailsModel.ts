import { defineModel, later } from '#/shell/store';

/** The approval of a deposit's refund. Its decision serves the approvals of stock, too. */
export const depositApprovalDetails = defineModel({
  namespace: 'DepositApprovalDetails',
  state: {},
  effects: later(() => import('./approvalDetailsEffects')),
});

declare module '#/shell/store' {
  interface Models {
    DepositApprovalDetails: typeof depositApprovalDetails;
  }
}
