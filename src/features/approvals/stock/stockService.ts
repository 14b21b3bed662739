import { request } from '#/net/request';
import type { SaleableDetail, SaleableRow, SaleableSearch } from './records';

const get = <T>(functionId: string, params: object) =>
  request<T>({
    functionId,
    method: 'GET',
    bigNumKeys: ['skuId'],
    numKeys: ['qtyAvailable', 'totalQtyAvailable', 'regionType', 'pages'],
    params,
  });

interface Paged {
  /** From 1. */
  pageNum: number;
  pageSize: number;
}

export const getSaleableList = (params: SaleableSearch & Paged) =>
  get<{ list?: readonly SaleableRow[] | null; pages?: number }>('app.stock.saleable.page', params);

/** `locTag` 1: what the store sells from its shelves; 4: everything else. */
export const getSaleableDetailList = (params: { whId?: number | null; locTag: 1 | 4; outSkuId: string } & Paged) =>
  get<SaleableDetail>('app.stock.saleable.detail', params);
