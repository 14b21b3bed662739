import { request } from '#/net/request';
import { inPages, type ListPage, type PageWanted } from '../goods/inPages';
import type { AlloInfo, GoodsCategory, OrderableGoods, PlanLine, PoPlan, PoPlanDetail } from './records';

const bigNumKeys = ['id', 'skuId', 'poPlanNo'];
const numKeys = ['pages', 'flwStatus', 'totalNum', 'skuPlanNum', 'stock', 'storeStock', 'onWayNum'];

const call =
  <T, P extends object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, bigNumKeys, numKeys, params });

const pages =
  <R, P extends object>(functionId: string) =>
  async (params: P & PageWanted) =>
    inPages(await call<ListPage<R>, P>(functionId)(params));

interface Asker {
  pin?: string;
  tenantId?: string;
  shopId?: number;
}

/** One of them is null: a code or a name is looked for. */
export interface GoodsSearch {
  skuId: string | null;
  skuName: string | null;
}

export interface Application {
  planBy?: string;
  createBy?: string;
  reason: string;
  tenantId?: string;
  applyTitle: string;
  submitUserType: '1';
  type: '1';
  poPlanType: '1';
  poPlanItems: readonly PlanLine[];
  /** The warehouse. */
  whid?: string;
  storeId?: number;
  src: '10';
}

export const getPoPlanList = pages<
  PoPlan,
  {
    poPlanNo: string;
    flwStatus?: string;
    pin?: string;
    shopId?: number;
    whId?: string;
    type: 1;
    submitUserType: '1';
  }
>('app.internalAllo.queryPoPlanByPage');
export const getPoPlanDetail = call<PoPlanDetail, { poPlanNo: string; shopId?: string | number }>(
  'app.internalAllo.queryPoPlanDetail',
);
export const getProductList = pages<OrderableGoods, Asker & GoodsSearch & { firstCategoryId: string; findPath: 2 }>(
  'app.internalAllo.findSkuDtoPageInfo',
);
export const getCategory = call<{ noBookList?: readonly GoodsCategory[] | null }, { shopId?: number }>(
  'app.internalAllo.category',
);
export const getAlloInfo = call<AlloInfo, Asker & { skuId: string; findPath: 2 }>('app.internalAllo.findDtoPageInfo');
export const saveApplyPoPlan = call<unknown, Application>('app.internalAllo.applyPoPlan');
