/*
 * Shows one refund, looked up by its number alone. The record is loaded through `useDetail`, again
 * on return or when the user asks for a reload, and then laid out as the document that the shared
 * page draws.
 */
import { useDetail } from '#/components/page/useDetail';
import { t } from '#/i18n/i18n';
import { timeFormat } from '#/shell/time';
import { useReturn } from '#/shell/useReturn';
import { iconOfRefund } from '../../daily/depositLook';
import { customerOfPrestore } from '../../documents/customers';
import { DocumentPage } from '../../documents/DocumentPage';
import { gradeText } from '../gradeText';
import { getRefundDetails } from '../prestoreService';

/** Prepaid money on its way back to the customer. */
export default function RefundOrderDetails({ refundNum }: { refundNum: string }) {
  const { detail, isFailed, load } = useDetail(() => getRefundDetails({ refundNum }), 'requestFailed', 2000);
  useReturn(() => void load());
  // Stays empty until there is a record. The number comes from the prop, not from the answer, so
  // it is the one that was asked for. A missing `createTime` is passed on as it is and never
  // formatted.
  const document = detail && {
    number: refundNum,
    stateName: detail.statusName,
    icon: iconOfRefund(detail.statusCode),
    amountName: t('depositRefundAmount'),
    amount: detail.refundAmount,
    customer: customerOfPrestore(detail),
    facts: [
      [t('prestoreNumber'), detail.depositNum],
      [t('prestoreActivity'), detail.activityName],
      [t('prestoreGrades'), gradeText(detail)],
      [t('applicationTime'), detail.createTime && timeFormat(detail.createTime, 'YYYY-MM-DD HH:mm')],
      [t('refundReason'), detail.refundReason],
    ] as const,
  };
  return (
    <DocumentPage title={t('prestoreRefund')} document={document} isFailed={isFailed} onReload={() => void load()} />
  );
}
