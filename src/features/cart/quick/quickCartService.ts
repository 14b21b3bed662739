import { request } from '#/net/request';
import type { Choosable } from './choice';

/** The customer's cart of this kind. */
export const QUICK_CART = 13;

export interface ServiceChange {
  /** Of the services on sale; empty when there is none. */
  batchCode: string;
  category?: string;
  productCode: string;
  /** `invert`: takes the choice back. */
  updateSceneEnum: 'select' | 'invert' | 'update' | 'del';
  /** With `update`: what happens to the quantity, and by how many; `set` gives the quantity itself. */
  operationType?: 'increase' | 'decrease' | 'set';
  quantity?: number;
}

interface GoodsSearch {
  searchKeyWord?: string;
  type: 1;
  provinceCode?: string;
  cityCode?: string;
  countyCode?: string;
  townCode?: string;
  page: number;
  size: number;
}

/** A product that can be looked up for a quick sale. */
export interface FoundProduct extends Choosable {
  /** Its category. */
  attrCode?: string;
  /** 1: a set that is sold as one. */
  virtualSuit?: number;
}

interface FoundGoods {
  content?: readonly FoundProduct[] | null;
  totalPages?: number;
  totalElements?: number;
}

export const updateServiceProduct = (params: ServiceChange) =>
  request({ functionId: 'app.cart.quick.updateServiceProduct', method: 'POST', params });

export const getProductSelectList = (params: GoodsSearch) =>
  request<FoundGoods>({
    functionId: 'app.cart.quick.getProductSelectList',
    method: 'POST',
    numKeys: ['virtualSuit', 'totalPages', 'totalElements'],
    params,
  });
