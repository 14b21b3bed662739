import { configFunction, type TenantTable } from '#/i18n/tenant';
import { Global } from '#/shell/Global';

interface CartLink {
  /** Cart and detail lead to one another and back. */
  enableProductCarToDetail: boolean;
  /** A detail that the cart has opened offers the cart. */
  showProductCarEntranceInDetail: boolean;
}

const cartLinks: TenantTable<CartLink> = {
  T4: { enableProductCarToDetail: true, showProductCarEntranceInDetail: false },
  default: { enableProductCarToDetail: false, showProductCarEntranceInDetail: true },
};
export const getProductCarToDeatilByTenantConfig = (): CartLink => configFunction(cartLinks);

const recycleService: TenantTable<boolean> = { T4: true, default: false };
/** Whether old machines are collected; terminals don't offer it. */
export const isRecycleServiceEnabledByTenant = (): boolean => !Global.isPosDevice && configFunction(recycleService);

const preOccupy: TenantTable<boolean> = { F0: true, default: false };
/** Whether goods can be held for a customer before they are in stock. */
export const isPreOccupyEnabledByTenant = (): boolean => configFunction(preOccupy);
