import { request } from '#/net/request';
import type { FilterConditions, ProductItem, SearchAnswer, SearchRequest } from './searchRecords';

const numKeys = ['itemType', 'skuType', 'searchSkuType', 'inventoryType', 'presellType', 'qljqsp', 'pages', 'field'];

const bigNumKeys = ['skuId', 'brandId', 'cateId', 'attrId'];

const get = <T>(url: string, data: object) =>
  request<T>({ sys: 'tarnGW', url, method: 'GET', numKeys, bigNumKeys, data });

export const getProductList = (params: SearchRequest) =>
  get<SearchAnswer>('app.production.product.searchForPage', params);

export const getFiltrate = (params: SearchRequest & { checkSkuSearchParam?: boolean }) =>
  get<FilterConditions>('app.production.product.searchConditions', params);

/** What a price tag stands for: the address of a product, with its sku code as "skuId". */
export const getRealUrl = (params: { priceTag: string; client: string }) =>
  get<string>('app.production.product.getRealUrl', params);

/** The products of a bar code. */
export const queryByScanParam = (params: { scanParam: string; shopId: number | string }) =>
  get<readonly ProductItem[]>('app.production.product.queryByScanParam', params);
