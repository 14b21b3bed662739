/*
 * Describes the collection's records and sends its requests to the gateway. Reads go through `get`
 * and changes through `post`, both thin wrappers that fix the system and the HTTP method. Nothing
 * is stored or checked here: callers get the service result and must look at its `success`
 * themselves.
 */
import { request } from '#/net/request';
import type { Amount } from '#/shell/utils/amounts';
import type { BusinessTypes } from '../detail/productRecords';
import type { terminal } from './collectionConstants';

/**
 * Only `skuId` is certain to be there, and it is what lists and selections tell products apart by.
 */
export interface CollectedProduct {
  skuId: string;
  skuName?: string;
  /** Together with `mainPic` the picture's address. */
  imagePrefix?: string | null;
  mainPic?: string;
  priceResult?: { skuPrice?: Amount } | null;
  /** Handed to the product's page. */
  skuPrice?: Amount;
  /** Off the shelf when true. */
  isOffline?: boolean | null;
}

export interface CollectionGroup {
  id: number | string;
  groupName: string;
  collectProductCount?: number | null;
}

export interface CollectionSearch {
  page: number;
  size: number;
  /** Empty: all groups. */
  groupIdList: ReadonlyArray<number | string>;
  /** Name or code. */
  skuSearchParam: string;
}

/**
 * Each field may be missing. The query effect reads missing `content` as no products and a missing
 * `last` as more to come.
 */
interface CollectionPage {
  content?: readonly CollectedProduct[] | null;
  totalPages?: number;
  last?: boolean;
}

interface ProductToCollect {
  skuId?: string;
  skuName?: string;
  itemType?: number;
}

/**
 * `data` defaults to an empty object for queries without parameters, such as the one for the
 * groups.
 */
const get = <T>(url: string, data: object = {}) =>
  request<T>({ sys: 'tarnGW', url, method: 'GET', bigNumKeys: ['skuId'], data });
/**
 * The answer's data stays `unknown`, so a caller has to narrow it before use.
 */
const post = (url: string, data: object) => request<unknown>({ sys: 'tarnGW', url, method: 'POST', data });

export const productCollect = (params: ProductToCollect) => post('app.collect.product.collect', params);

export const cancelCollectProduct = (params: { skuIdList: readonly string[] }) =>
  post('app.collect.product.collect.cancel', params);

/**
 * The last two fields are not part of the stored search; the query effect adds them to each
 * request. `terminal` comes down to 1, 2 or 3.
 */
export const queryCollectProduct = (
  params: CollectionSearch & {
    businessTypes: BusinessTypes;
    terminal: (typeof terminal)[keyof typeof terminal];
  },
) => get<CollectionPage>('app.collect.product.query', params);

export const queryCollectProductGroup = () => get<readonly CollectionGroup[]>('app.collect.product.group.query');

export const addCollectProductGroup = (params: { groupName: string }) => post('app.collect.product.group.add', params);

export const updateCollectProductGroup = (params: object) => post('app.collect.product.group.update', params);

export const deleteCollectProductGroup = (params: object) => post('app.collect.product.group.delete', params);

/** Puts a product first. */
export const topUpCollectProduct = (params: { skuId: string }) => post('app.collect.product.topUp', params);

export const cancelTopUpCollectProduct = (params: { skuId: string }) =>
  post('app.collect.product.topUp.cancel', params);

/**
 * One call moves the whole list to a single group.
 */
export const moveGroupCollectProduct = (params: { skuIdList: readonly string[]; groupId: number | string }) =>
  post('app.collect.product.moveGroup', params);
