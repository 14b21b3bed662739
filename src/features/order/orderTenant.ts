import { configFunction, type TenantTable } from '#/i18n/tenant';

interface DistributeDetail {
  /** A display sample's distribution has pages of its own. */
  canViewDistributeDetail: boolean;
}

const distributeDetails: TenantTable<DistributeDetail> = {
  T4: { canViewDistributeDetail: true },
  default: { canViewDistributeDetail: false },
};
export const getDistributeDetailConfigByTenant = (): DistributeDetail => configFunction(distributeDetails);

const onlyHK: TenantTable<boolean> = { T4: true, default: false };
/** Whether the remark of an order can be scanned. */
export const isOrderRemarkScanCodeVisibleByTenant = (): boolean => configFunction(onlyHK);

const onlyQuorla: TenantTable<boolean> = { F0: true, default: false };
/** Whether orders tell what is sold and not picked up, and can be filtered by it. */
export const showAlreadySoldNotPickedInfo = (): boolean => configFunction(onlyQuorla);
export const showAlreadySoldNotPickedFilter = (): boolean => configFunction(onlyQuorla);
/** Goods can be partly rebuilt for the customer. */
export const isPartialRemodelSupportedByTenant = (): boolean => configFunction(onlyQuorla);
