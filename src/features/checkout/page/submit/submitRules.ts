import type { MessageKey } from '#/i18n/i18n';
import type { CheckoutState } from '../../model/checkoutModel';
import type { Settlement } from '../../settlementRecords';
import { productsOf } from '../goods/settledGoods';
import { invoiceTypeConfig, invoiceTypeOf, missingInInvoice } from '../invoiceRules';
import { sendTypeOf, sendTypes } from '../sale';
import type { CheckoutTerms } from '../terms';
import type { Choices } from '../useChoices';
import { isRecycleOffered } from './orderRequest';

/** Of a service that customers have to accept terms for. */
const WITH_AGREEMENT = 1;

/** Whether the goods have nowhere to go. */
export const lacksAddress = (settlement: Settlement, { checkAddress }: CheckoutState, terms?: CheckoutTerms): boolean =>
  !checkAddress && !terms?.deposit && (terms !== undefined || sendTypeOf(settlement) !== sendTypes.pickUp);

export const lacksRecycleTerms = (settlement: Settlement, { recycleFlag, isTermsAgreed }: Choices): boolean =>
  isRecycleOffered(settlement) && recycleFlag === 1 && !isTermsAgreed;

/** What is wrong with the invoice. */
export function invoiceMistake(
  settlement: Settlement,
  checkout: CheckoutState,
  { thirdPayConfigs }: Choices,
): MessageKey | undefined {
  const { invoiceInfo } = checkout;
  const isAllowed = invoiceTypeConfig(settlement, thirdPayConfigs).includes(invoiceTypeOf(invoiceInfo));
  return isAllowed ? missingInInvoice(invoiceInfo, checkout) : 'invoiceNotAllowed';
}

/** Whether the customer has to accept the terms of a service first. With a deposit they were accepted, too. */
export const needsAgreement = ({ cartVO }: Settlement, terms?: CheckoutTerms): boolean =>
  !terms?.deposit &&
  productsOf(cartVO?.productInfos)
    .flatMap(({ serviceSkuList }) => serviceSkuList ?? [])
    .some((service) => Number((service as { serviceType?: number | string }).serviceType) === WITH_AGREEMENT);
