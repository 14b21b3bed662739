import { dailyDepositHKTagIcon, dailyDepositTagIcon } from '#/components/images/orderCheckout';
import type { MessageKey } from '#/i18n/i18n';
import { configFunction, type TenantTable } from '#/i18n/tenant';

const invoiceRemarks: TenantTable<{ title: MessageKey; maxLength: number }> = {
  T4: { title: 'remark', maxLength: 100 },
  default: { title: 'invoiceRemarks', maxLength: 60 },
};
export const getInvoiceRemarkMaxLengthByTenant = (): number => configFunction(invoiceRemarks).maxLength;
/** Message key of what the remark is called. */
export const getRemarkTitleByTenant = (): MessageKey => configFunction(invoiceRemarks).title;

/** Goods can be partly rebuilt for the customer. */
export const partialRemodelConfig: TenantTable<boolean> = { F0: true, default: false };
export const isPartialRemodelSupportedByTenant = (): boolean => configFunction(partialRemodelConfig);

const depositCards: TenantTable<typeof dailyDepositTagIcon> = {
  T4: dailyDepositHKTagIcon,
  default: dailyDepositTagIcon,
};
/** What a daily deposit is drawn on. */
export const getDailyDepositBackgroundImageByTenant = () => configFunction(depositCards);
