import { QuotationPage } from '#/features/order/shared/quote/ProvisionalOrderDetailView';
import type { ProvisionalOrderDetailProps } from '#/features/order/shared/quote/provisionalOrderProps';
import type { QuotationKind } from '#/features/order/shared/quote/useQuotationOperations';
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
  return <QuotationPage {...props} kind={deposits} />;
}
