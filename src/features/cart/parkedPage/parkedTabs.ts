import { CARTTYPEEnum } from '#/features/permissions/permissions';
import { type MessageKey, t } from '#/i18n/i18n';
import { configFunction, type TenantTable } from '#/i18n/tenant';
import { isPhoneNumberCorrect } from '#/shell/utils';
import type { ParkedSearch } from '../parked/handingOrderService';

const getStorePendingTab = (): string[] => [t('storePendingOrder')];
const getDefaultTabs = (): string[] => [t('storePendingOrder'), t('customerNegotiationOrder')];

const tabsByTenant: TenantTable<() => string[]> = {
  T1: getStorePendingTab,
  T3: getStorePendingTab,
  default: getDefaultTabs,
};

/** The kinds of parked carts that the tenant has on this device. */
export const getHangingOrderTabByTenant = (isPosDevice: boolean): string[] =>
  isPosDevice ? getStorePendingTab() : configFunction(tabsByTenant)();

/** Tab of the carts that customers have sent to the store, to negotiate prices. */
export const NEGOTIATIONS = 1;

const { commonSale, synergy } = CARTTYPEEnum;
export const placeholders = [
  'searchByCustomerName',
  'searchByCustomerPinOrPhoneNumber',
] as const satisfies MessageKey[];

/** What a tab asks for, with what was typed into its search field. */
export function parkedSearch(tab: number, typed?: string | null): ParkedSearch {
  const query = { cartType: tab === NEGOTIATIONS ? synergy : commonSale };
  if (!typed) return query;
  if (tab !== NEGOTIATIONS) return { ...query, customerName: typed };
  return { ...query, [isPhoneNumberCorrect(typed) ? 'customerPhone' : 'customerPin']: typed };
}
