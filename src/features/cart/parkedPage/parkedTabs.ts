import { CARTTYPEEnum, isSaleGranted } from '#/features/permissions/permissions';
import type { MessageKey } from '#/i18n/i18n';
import { configFunction, isPhoneCorrectByTenant, type TenantTable } from '#/i18n/tenant';
import { getStore } from '#/shell/store';
import type { ParkedName } from '../parked/handingOrderModel';
import type { ParkedSearch } from '../parked/handingOrderService';

/** A kind of parked carts. */
export interface ParkedTab {
  title: MessageKey;
  /** The model that holds its list. */
  list: ParkedName;
  cartType: number;
  /** What can be searched for. */
  placeholder: MessageKey;
}

const { commonSale, deliveryDeposit, synergy } = CARTTYPEEnum;

const inStore: ParkedTab = {
  title: 'storePendingOrder',
  list: 'handingOrder',
  cartType: commonSale,
  placeholder: 'searchByCustomerName',
};
/** Carts that customers have sent to the store, to negotiate prices. */
const negotiations: ParkedTab = {
  title: 'customerNegotiationOrder',
  list: 'handingOrder',
  cartType: synergy,
  placeholder: 'searchByCustomerPinOrPhoneNumber',
};
const deposits: ParkedTab = {
  ...inStore,
  title: 'parkedDeposits',
  list: 'DeliveryHandingOrder',
  cartType: deliveryDeposit,
};

const tabsByTenant: TenantTable<readonly ParkedTab[]> = {
  T1: [inStore],
  T3: [inStore],
  default: [inStore, negotiations],
};

/** The kinds of parked carts that the tenant has on this device, and the staff member deals with. */
export function getHangingOrderTabByTenant(isPosDevice: boolean): readonly ParkedTab[] {
  const { powerInfoList } = getStore().getState().PowerInfo;
  const tabs = isPosDevice ? [inStore] : configFunction(tabsByTenant);
  return isSaleGranted({ isDeliveryDeposit: true, powerInfoList }) ? [...tabs, deposits] : tabs;
}

export const isNegotiation = ({ cartType }: ParkedTab): boolean => cartType === synergy;
export const isDeposit = ({ cartType }: ParkedTab): boolean => cartType === deliveryDeposit;

/** What a tab asks for, with what was typed into its search field. */
export function parkedSearch(tab: ParkedTab, typed?: string | null): ParkedSearch {
  const query = { cartType: tab.cartType };
  if (!typed) return query;
  if (!isNegotiation(tab)) return { ...query, customerName: typed };
  return { ...query, [isPhoneCorrectByTenant(typed) ? 'customerPhone' : 'customerPin']: typed };
}
