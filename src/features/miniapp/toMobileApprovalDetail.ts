import { env } from '#/shell/config';
import { ma_from_page_enum, mobile_approval_ma_uuid } from '#/shell/miniApps';
import { jumpToMiniAppFunc } from './jumpToMiniAppFunc';

/** The kind of approval that each approval screen stands for; one without an entry is a plain notice. */
const flowKeysRouteMap: Readonly<Partial<Record<typeof env, Readonly<Record<string, string>>>>> = {
  pre: {
    ApprovalHandOutDeclare: 'flow_pre_salesCommissionFlowTest',
    ApprovalCommisRuleDeclare: 'flow_pre_commissionReportFlowTest',
    ApprovalStraightDown: 'flow_pre_storeDirectDiscountFlowTest',
    ApprovalFullReturn: 'flow_pre_fullRebateFlowTest',
    TransferApplicationFlow: 'flow_pre_maxelReplWorkFlow',
    InternalDeliveryFlow: 'flow_pre_MaxelIbApplyFlow',
    DepositApprovalDetails: 'flow_pre_dailyDepositRefundFlowTest',
    PrestoreApprovalDetails: 'flow_pre_preUnuseReverseOrderFlowTest',
    CircleFriendApprove: 'flow_pre_friendsUpgradeFlowTest',
    CircleFriendUpDetail: 'flow_pre_friendsUpgradeFlowTest',
    DeliveryApprovalDelivery: 'flow_pre_deliveryDepositFlowTest',
    OperatorApprovalDetails: 'flow_pre_operatorIssueCouponFlowTest',
    AppleEduDiscountsApprovalDetails: 'flow_pre_appleEducationOfferFlowTest',
  },
  prd: {
    ApprovalHandOutDeclare: 'salesCommissionFlow',
    ApprovalCommisRuleDeclare: 'commissionReportFlow',
    ApprovalStraightDown: 'storeDirectDiscountFlow',
    ApprovalFullReturn: 'fullRebateFlow',
    TransferApplicationFlow: 'maxelReplWorkFlow',
    InternalDeliveryFlow: 'MaxelIbApplyFlow',
    DepositApprovalDetails: 'dailyDepositRefundFlow',
    PrestoreApprovalDetails: 'preUnuseReverseOrderFlow',
    CircleFriendApprove: 'friendsUpgradeFlow',
    DeliveryApprovalDelivery: 'deliveryDepositFlow',
    OperatorApprovalDetails: 'operatorIssueCouponFlow',
    AppleEduDiscountsApprovalDetails: 'appleEducationOfferFlow',
  },
};

export interface ApprovalTarget {
  instanceId?: string;
  flowKey?: string;
  /** The screen that stands for this kind of approval, where the key isn't known. */
  routeName?: string;
  fromPage?: string;
  backInfo?: { routeName: string; params?: object };
}

/** Shows an approval in the mini-app of approvals. */
export function toMobileApprovalDetail(target: ApprovalTarget): void {
  const { instanceId = '', routeName = '', fromPage = ma_from_page_enum.OtherPage, backInfo } = target;
  const flowKey = target.flowKey || flowKeysRouteMap[env]?.[routeName] || 'Approval_notice';
  const uriParams = { flowKey, instanceId };
  const uuid = mobile_approval_ma_uuid;
  jumpToMiniAppFunc({ fromPage, uuid, backInfo, uriParams, path: '/processDetails' }, null, false);
}
