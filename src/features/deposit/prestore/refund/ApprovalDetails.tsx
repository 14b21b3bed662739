/*
 * Shows a refund request for approval by fitting prepayment refunds into the shared approval page.
 * It supplies what differs from other documents: how to fetch the record by its number, and how to
 * turn it into the facts on display.
 */
import type { ApprovalDocument } from '#/features/approvals/ApprovalBody';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { type ApprovalProps, DocumentApproval } from '../../documents/DocumentApproval';
import { gradeText } from '../gradeText';
import type { PrestoreRefund } from '../prestoreRecords';
import { getRefundDetails } from '../prestoreService';

/**
 * An empty name or phone drops out before joining, so no stray spaces remain. It needs nothing
 * from the component and so stays the same function between renders.
 */
const documentOf = (refund: PrestoreRefund): ApprovalDocument => ({
  facts: [
    [t('prestoreNumber'), refund.depositNum],
    [t('customerInformation'), [refund.customerName, refund.customerPhone].filter(Boolean).join('  ')],
    [t('prestoreActivity'), refund.activityName],
    [t('prestoreGrades'), gradeText(refund)],
    [t('depositRefundAmount'), moneyText(refund.refundAmount)],
    [t('refundReason'), refund.refundReason],
  ],
});

/** Whether a customer gets prepaid money back. */
export default function ApprovalDetails(props: ApprovalProps) {
  return (
    <DocumentApproval
      {...props}
      title={t('prestoreRefund')}
      getDocument={(refundNum) => getRefundDetails({ refundNum })}
      documentOf={documentOf}
    />
  );
}
