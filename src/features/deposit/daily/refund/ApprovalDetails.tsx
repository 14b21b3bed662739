/*
 * Fits a deposit refund into the common approval page. `DocumentApproval` gets two functions from
 * here: one fetches the refund by its number, the other turns the record into the facts and goods
 * to show.
 */
import type { ApprovalDocument } from '#/features/approvals/ApprovalBody';
import { GoodsLine } from '#/features/approvals/GoodsLine';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { times } from '#/shell/utils/amounts';
import { type ApprovalProps, DocumentApproval } from '../../documents/DocumentApproval';
import type { DepositRefund } from '../depositRecords';
import { getRefundDetails } from '../depositService';

/**
 * The refund may come without its deposit: the optional chaining then leaves the customer empty,
 * and the goods become an empty list. Name and phone are joined by two spaces, and a missing one
 * is dropped first, so a phone alone stands without leading spaces.
 */
function documentOf({ depositDetail: deposit, depositNum, refundReason }: DepositRefund): ApprovalDocument {
  return {
    facts: [
      [t('depositNumber'), depositNum],
      [t('customerInformation'), [deposit?.customerName, deposit?.customerPhone].filter(Boolean).join('  ')],
      [t('depositAmount'), moneyText(deposit?.totalAmount)],
      [t('approvalReason'), refundReason],
    ],
    goods: {
      rows: (deposit?.depositProductList ?? []).map(({ skuCode, skuName, skuImage, skuQuantity }) => (
        <GoodsLine
          key={skuCode}
          picture={skuImage}
          code={t('goodsCodeFormatted', [skuCode])}
          name={skuName}
          facts={[['', times(skuQuantity)]]}
        />
      )),
    },
  };
}

/** Whether a customer gets a deposit back. */
export default function ApprovalDetails(props: ApprovalProps) {
  return (
    <DocumentApproval
      {...props}
      title={t('depositRefund')}
      getDocument={(refundNum) => getRefundDetails({ refundNum })}
      documentOf={documentOf}
    />
  );
}
