/*
 * Loads one refund by its number and lays it out as a document page. The record comes from
 * `useDetail`, is reshaped on each render, and is fetched again by the page's reload or through
 * `useReturn`.
 */
import { useEffect } from 'react';
import { useDetail } from '#/components/page/useDetail';
import { t } from '#/i18n/i18n';
import { timeFormat } from '#/shell/time';
import { setRefundDepositDetails } from '#/shell/tracks/deposits';
import { useReturn } from '#/shell/useReturn';
import { customerOfRefund } from '../../documents/customers';
import { DocumentPage } from '../../documents/DocumentPage';
import { iconOfRefund } from '../depositLook';
import { getRefundDetails } from '../depositService';
import { goodsRows } from '../goodsRows';

/** A deposit on its way back to the customer. */
export default function RefundDepositDetails({ refundNum }: { refundNum: string }) {
  const { detail, isFailed, load } = useDetail(() => getRefundDetails({ refundNum }), 'requestFailed', 2000);
  useEffect(() => setRefundDepositDetails(), []);
  useReturn(() => void load());
  const deposit = detail?.depositDetail;
  // Until a record is there, `document` is as empty as `detail`, and `DocumentPage` gets it that
  // way. The refund's own amount goes before the deposit's total, and `??` lets a 0 stand: with 0
  // and 300 the page shows 0, with no refund amount it shows 300.
  const document = detail && {
    number: refundNum,
    stateName: detail.statusName,
    icon: iconOfRefund(detail.statusCode),
    amountName: t('depositRefundAmount'),
    amount: detail.refundAmount ?? deposit?.totalAmount,
    customer: customerOfRefund(detail),
    goods: goodsRows(deposit?.depositProductList),
    facts: [
      [t('depositNumber'), detail.depositNum],
      [t('applicationTime'), detail.createTime && timeFormat(detail.createTime, 'YYYY-MM-DD HH:mm')],
      [t('approvalReason'), detail.refundReason],
    ] as const,
  };
  return (
    <DocumentPage title={t('depositRefund')} document={document} isFailed={isFailed} onReload={() => void load()} />
  );
}
