/** The keys that one kind of approval has in production and in both test environments. */
const prefixed = (name: string) => [name, `flow_pre_${name}`, `flow_pre_${name}Test`];
/**
 * Puts the environment behind the name: `CreditSalesOrder` also gives `CreditSalesOrder-TST` and
 * `CreditSalesOrder-PRE`.
 */
const tagged = (name: string) => [name, `${name}-TST`, `${name}-PRE`];

/**
 * Written from screen to keys and turned round below, so that `fullRebateFlow` leads to
 * `ApprovalFullReturn`. A key must stand under one screen only, because the map would keep just
 * the later one. Lookup is exact, including upper and lower case. Keys that don't come in all
 * three forms are spelled out, as for `AppleEduDiscountsApprovalDetails`, which has two.
 */
const keysOfRoutes: Readonly<Record<string, readonly string[]>> = {
  ApprovalHandOutDeclare: prefixed('salesCommissionFlow'),
  ApprovalCommisRuleDeclare: prefixed('commissionReportFlow'),
  ApprovalStraightDown: prefixed('storeDirectDiscountFlow'),
  ApprovalFullReturn: prefixed('fullRebateFlow'),
  ApprovalSellOnCredit: tagged('CreditSalesOrder'),
  ApprovalDiscountsDifferentBusinesses: tagged('DiffDiscountLimitUse'),
  TransferApplicationFlow: [
    ...prefixed('maxelReplWorkFlow'),
    ...['flow_pre_maxelReplDeptWorkFlow', 'maxelReplDeptWorkFlow'],
  ],
  InternalDeliveryFlow: prefixed('MaxelIbApplyFlow'),
  DepositApprovalDetails: prefixed('dailyDepositRefundFlow'),
  PrestoreApprovalDetails: prefixed('preUnuseReverseOrderFlow'),
  CircleFriendApprove: [...prefixed('friendsUpgradeFlow'), ...tagged('CircleFriendsUpgradeFlow')],
  DeliveryApprovalDelivery: prefixed('deliveryDepositFlow'),
  OperatorApprovalDetails: prefixed('operatorIssueCouponFlow'),
  AppleEduDiscountsApprovalDetails: ['flow_pre_appleEducationOfferFlowTest', 'appleEducationOfferFlow'],
};

/** The screen of each kind of approval, by workflow key. */
export const flowKeyRouteTable: ReadonlyMap<string, string> = new Map(
  Object.entries(keysOfRoutes).flatMap(([route, keys]) => keys.map((key) => [key, route] as const)),
);
