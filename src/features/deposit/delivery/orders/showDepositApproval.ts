/*
 * Finds the approval that belongs to a deposit and opens it, or says that the deposit is under
 * review.
 */
import { toast } from '#/components/dialog/KivToast';
import { toMobileApprovalDetail } from '#/features/miniapp/toMobileApprovalDetail';
import { QUOTATIONS } from '#/features/order/list/lists';
import type { QuotationRow } from '#/features/order/quotationRecords';
import { t } from '#/i18n/i18n';

const OF_DEPOSIT = 2;
const routeName = 'DeliveryApprovalDelivery';

/** The approval that a deposit waits for. */
export function depositApprovalOf({ flowInfoList, depositProcessId }: QuotationRow) {
  const [flow] = flowInfoList ?? [];
  // The process number counts only when there is no flow at all.
  if (!flow) return depositProcessId ? { instanceId: depositProcessId, routeName } : undefined;
  const { flowIdStr: instanceId, flowKey, flowType } = flow;
  // A first flow of another type gives undefined, even if depositProcessId is set.
  return instanceId && flowType === OF_DEPOSIT ? { instanceId, flowKey, routeName } : undefined;
}

export function showDepositApproval(order: QuotationRow): void {
  const approval = depositApprovalOf(order);
  // The current time gives each way back a new needReloadId.
  const params = { needReloadId: Date.now(), refreshOrderTyeFlag: QUOTATIONS };
  if (approval) toMobileApprovalDetail({ ...approval, backInfo: { routeName: 'DeliveryDedOrderListView', params } });
  // Approvals of other kinds are only for those who decide.
  else toast(t('processUnderReview'));
}
