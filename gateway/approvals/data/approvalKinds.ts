/** Who is asked: the leaders of the store, or headquarters. */
export type Approver = 'store' | 'head';

interface ApprovalKind {
  name: string;
  /** One after the other; the store's leaders alone, unless said otherwise. */
  approvers?: readonly Approver[];
  /** What the approval agent thinks of it: to pass at once, or to look at this first. */
  advice?: { isPassable: true; because?: string } | { isPassable: false; look: string };
}

/** What somebody can ask for, by workflow key. */
export const approvalKinds: Readonly<Record<string, ApprovalKind>> = {
  storeDirectDiscountFlow: { name: '门店立减申请', advice: { isPassable: false, look: '建议核对底价' } },
  fullRebateFlow: { name: '返券活动申请' },
  CreditSalesOrder: { name: '赊销申请', approvers: ['store', 'head'] },
  DiffDiscountLimitUse: { name: '异业折扣申请' },
  commissionReportFlow: { name: '佣金规则申报' },
  salesCommissionFlow: { name: '佣金发放申报' },
  maxelReplWorkFlow: { name: '门店间调货申请' },
  MaxelIbApplyFlow: { name: '门店内部订货' },
  deliveryDepositFlow: { name: '发货定金申请' },
  dailyDepositRefundFlow: { name: '日常订金退款' },
  preUnuseReverseOrderFlow: { name: '预存退款' },
  serviceRefundFlow: { name: '服务退款' },
  operatorIssueCouponFlow: { name: '运营商单据申请' },
  appleEducationOfferFlow: { name: '教育优惠申请' },
  friendsUpgradeFlow: { name: '圈友升级申请', approvers: ['store', 'head'] },
  samplePrice: { name: '样机调价申请', advice: { isPassable: true, because: '降幅在权限内' } },
  customerReturn: { name: '顾客退货申请' },
  clearance: { name: '样机出清申请', advice: { isPassable: true } },
  overtime: { name: '周末加班申请' },
};
