/*
 * Shows the shared quotation page for one deposit, telling it which store model to use, which
 * offers to make and how to show the approval.
 */
import { QuotationPage } from '#/features/order/quote/ProvisionalOrderDetailView';
import type { ProvisionalOrderDetailProps } from '#/features/order/quote/provisionalOrderProps';
import type { QuotationKind } from '#/features/order/quote/useQuotationOperations';
import { depositQuotationOffers } from './depositOffers';
import { showDepositApproval } from './showDepositApproval';

const deposits: QuotationKind = {
  model: 'DeliveryDedOrderManage',
  offersOf: depositQuotationOffers,
  showApproval: showDepositApproval,
  isDeposit: true,
};

/** A deposit on its way through approval, until it is submitted. */
export default function DedProvisionalOrderDetailView(props: ProvisionalOrderDetailProps) {
  // The kind comes after the spread, so nothing in the props can replace it.
  return <QuotationPage {...props} kind={deposits} />;
}
