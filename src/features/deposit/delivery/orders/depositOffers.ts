import { masterOrderStateEnum } from '#/features/order/enums';
import type { MasterOrderRow } from '#/features/order/orderRecords';
import type { QuotationRow } from '#/features/order/quotationRecords';
import { type MasterOffer, masterOffers, masterOfferTexts } from '#/features/order/rules/masterOffers';
import type { QuotationOffer } from '#/features/order/rules/quotationOffers';
import { quotationStateEnum } from '#/features/order/rules/quotationStates';
import type { MessageKey } from '#/i18n/i18n';

/** What staff can do with a deposit order. */
export type DepositOffer = MasterOffer | 'convertToSales';

export const depositOfferTexts: Readonly<Record<DepositOffer, MessageKey>> = {
  ...masterOfferTexts,
  convertToSales: 'convertToSales',
};

const kept: readonly MasterOffer[] = ['deliveryInstallation', 'cancel', 'printReceipt', 'pay'];

/** It is paid, and no sale yet. */
export const isConvertible = ({ orderState, transferStatus }: Partial<MasterOrderRow>): boolean =>
  orderState === masterOrderStateEnum.COMPLETED && transferStatus === 0;

export const isConverted = ({ orderState, transferStatus }: Partial<MasterOrderRow>): boolean =>
  orderState === masterOrderStateEnum.COMPLETED && transferStatus === 1;

/** What a deposit order offers now, in the order of its buttons. Lists and details ask the same rule. */
export function depositOffers(
  order: Parameters<typeof masterOffers>[0] & Pick<MasterOrderRow, 'transferStatus'>,
  place: Parameters<typeof masterOffers>[1] = {},
): readonly DepositOffer[] {
  return [
    ...masterOffers(order, place).filter((offer) => kept.includes(offer)),
    ...(isConvertible(order) ? (['convertToSales'] as const) : []),
  ];
}

/** In lists only the approval shows; who wants to submit looks at the whole first. */
export const depositRowOffers = ({ orderState }: QuotationRow): readonly 'viewProcess'[] =>
  orderState === quotationStateEnum.IN_APPROVAL ? ['viewProcess'] : [];

/** An approved deposit is submitted, and paid then. Customers with an account are asked about what they have saved. */
export function depositQuotationOffers(
  order: Pick<QuotationRow, 'orderState' | 'isCommonPin'>,
): readonly QuotationOffer[] {
  if (order.orderState === quotationStateEnum.IN_APPROVAL) return ['viewProcess'];
  if (order.orderState !== quotationStateEnum.TO_SUBMIT) return [];
  return [order.isCommonPin ? 'submit' : 'chooseVirtualAsset'];
}
