/*
 * Declares the requests about orders to the warehouse, each by its method name and the types of
 * what it sends and gets. They share one callsOf, so its two lists of keys hold for them all.
 */
import { callsOf } from '../goods/inPages';
import type { AlloInfo, GoodsCategory, OrderableGoods, PlanLine, PoPlan, PoPlanDetail } from './deliveryRecords';

/**
 * Ids are listed apart from counts because the records hold them as strings. A JavaScript number
 * is exact only up to 2^53 - 1, so a longer id would lose digits as a number.
 */
const { call, pages } = callsOf({
  bigNumKeys: ['id', 'skuId', 'poPlanNo'],
  numKeys: ['pages', 'flwStatus', 'totalNum', 'skuPlanNum', 'stock', 'storeStock', 'onWayNum'],
});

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

/**
 * Four fields are fixed to one literal each, so another value doesn't compile. Here type is the
 * string '1', while the list request takes the number 1.
 */
interface Application {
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
/**
 * Asks for the figures of a single skuId and gets one record, hence call and not pages.
 */
export const getAlloInfo = call<AlloInfo, Asker & { skuId: string; findPath: 2 }>('app.internalAllo.findDtoPageInfo');
export const saveApplyPoPlan = call<unknown, Application>('app.internalAllo.applyPoPlan');
