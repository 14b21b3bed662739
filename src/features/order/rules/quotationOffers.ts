import { shouldDisableVirtualAsset } from '#/features/cart/merchant/composition';
import type { MessageKey } from '#/i18n/i18n';
import type { PlaceOrderConfig } from '../orderRecords';
import type { QuotationRow } from '../quotationRecords';
import { quotationStateEnum } from './quotationStates';

/** What staff can do with a quotation. `chooseVirtualAsset` submits it too, after a question to the customer. */
export type QuotationOffer = 'cancel' | 'delete' | 'viewProcess' | 'fillInCode' | 'submit' | 'chooseVirtualAsset';

export const quotationOfferTexts: Readonly<Record<QuotationOffer, MessageKey>> = {
  cancel: 'cancelOrder',
  delete: 'delete',
  viewProcess: 'viewProcess',
  fillInCode: 'orderQRCode',
  submit: 'submitOrder',
  chooseVirtualAsset: 'submitOrder',
};

/** The gateway's switch for one order; null when it has none. */
const findOrderConfig = (
  order: { supportPlaceOrderConfig?: PlaceOrderConfig | null } | null | undefined,
  itemCode: string,
): string | null =>
  order?.supportPlaceOrderConfig?.items?.find((item) => item.itemCode === itemCode)?.itemValue ?? null;

type Quotation = Pick<
  QuotationRow,
  'orderState' | 'orderType' | 'useVirtualAsset' | 'rapidFlag' | 'supportPlaceOrderConfig' | 'isCommonPin'
>;

/** Types of quotations. */
const SAMPLE = 2;
const TRANSFER = 4;
const CLEARANCE = 10;
const withoutAssets: readonly unknown[] = [5, 7, 8];
const RAPID = 2;

const { CANCELLED, IN_APPROVAL, TO_SUBMIT, SUBMISSION_FAILED } = quotationStateEnum;

/** The customer takes it over on a phone. */
const isForCustomer = ({ orderType, useVirtualAsset }: Quotation) =>
  orderType === SAMPLE || orderType === CLEARANCE || useVirtualAsset === 1;

/** Customers with an account of their own are asked about what they have saved up there. */
const submission = (quotation: Quotation): QuotationOffer =>
  shouldDisableVirtualAsset(quotation) || quotation.isCommonPin || withoutAssets.includes(quotation.orderType)
    ? 'submit'
    : 'chooseVirtualAsset';

function offersToSubmit(quotation: Quotation): readonly QuotationOffer[] {
  const offered = (offer: QuotationOffer): readonly QuotationOffer[] => {
    if (quotation.rapidFlag !== RAPID) return ['cancel', offer];
    return offer === 'fillInCode' ? [offer] : [];
  };
  const setting = findOrderConfig(quotation, 'useVirtualAsserts');
  if (!setting) {
    if (quotation.orderType === TRANSFER) return [];
    return offered(isForCustomer(quotation) ? 'fillInCode' : submission(quotation));
  }
  if (setting === '1' || quotation.useVirtualAsset === 1) return offered('fillInCode');
  if (setting === '0') return offered('submit');
  return setting === '2' ? offered('chooseVirtualAsset') : [];
}

/** What a quotation offers now, in the order of its buttons. Lists and details ask the same rule. */
export function quotationOffers(quotation: Quotation): readonly QuotationOffer[] {
  switch (quotation.orderState) {
    case IN_APPROVAL:
      return quotation.rapidFlag === RAPID ? ['viewProcess'] : ['cancel', 'viewProcess'];
    case CANCELLED:
    case SUBMISSION_FAILED:
      return ['delete'];
    case TO_SUBMIT:
      return offersToSubmit(quotation);
    default:
      return [];
  }
}

/** Why a quotation doesn't go on by itself. */
export function quotationNote(quotation: Quotation): MessageKey | undefined {
  if (quotation.orderState === IN_APPROVAL) return 'processUnderReview';
  return quotation.orderState === TO_SUBMIT && isForCustomer(quotation)
    ? 'customerPickUpOrderVexaMiniProgram'
    : undefined;
}
