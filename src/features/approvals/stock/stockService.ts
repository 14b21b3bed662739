/*
 * Reads the stock that can be sold, as a paged list and in detail for one product; both use the
 * same GET helper.
 */
import { request } from '#/net/request';
import { inPages, type ListPage, type PageWanted } from '../goods/inPages';
import type { SaleableDetail, SaleableRow, SaleableSearch } from './stockRecords';

const get = <T>(functionId: string, params: object) =>
  request<T>({
    functionId,
    method: 'GET',
    bigNumKeys: ['id', 'skuId'],
    numKeys: ['qtyAvailable', 'totalQtyAvailable', 'regionType', 'pages'],
    params,
  });

/**
 * The answer is passed through `inPages` for the list; the detail below is handed on as it came.
 */
export const getSaleableList = async (params: SaleableSearch & PageWanted) =>
  inPages(await get<ListPage<SaleableRow>>('app.stock.saleable.page', params));

/** `locTag` 1: what the store sells from its shelves; 4: everything else. */
export const getSaleableDetailList = (params: { whId?: number | null; locTag: 1 | 4; outSkuId: string } & PageWanted) =>
  get<SaleableDetail>('app.stock.saleable.detail', params);
