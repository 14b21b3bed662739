/*
 * Describes the tree of divisions, stores and franchise stores, and makes the two gateway requests
 * around it: one reads the tree, the other saves or resets the choice.
 */
import { request } from '#/net/request';

/** A franchise store is run by its own owner under a store of the tenant. */
export interface FranchiseStore {
  bStoreId: string;
  bStoreName: string;
}

export interface TenantStore {
  shopId: string;
  shopName: string;
  franchiseStoreList?: readonly FranchiseStore[];
}

export interface Division {
  divisionCode: string;
  divisionName: string;
  storeList?: readonly TenantStore[];
}

/**
 * The const assertion keeps the literal values, so StoreType is 1 | 2 and not just number.
 */
export const STORE_TYPE = { SUPER_STAR: 1, VEXA_ZHUAN: 2 } as const;
export type StoreType = (typeof STORE_TYPE)[keyof typeof STORE_TYPE];

export const SWITCH_STORE_UPDATE_FLAG = { SAVE: '1', RESET: '0' } as const;

/**
 * Every field may be missing: an account without a store of its own gets an empty object back.
 */
export interface SavedStore {
  shopId?: string | number | null;
  shopName?: string;
  divisionCode?: string;
  divisionName?: string;
}

/**
 * Only the flag is required, so a request may go out without a store.
 */
interface SaveRequest {
  updateFlag: string;
  shopId?: string;
  bStoreId?: string;
  storeType?: StoreType;
}

export const getUserDeptStores = (params: object = {}) =>
  request<Division[]>({ functionId: 'app.authPermissions.getUserDeptStores', method: 'GET', params });

export const saveSelectedShop = (params: SaveRequest) =>
  request<SavedStore>({ functionId: 'app.authPermissions.saveSelectedShop', method: 'POST', params });
