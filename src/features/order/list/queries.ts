import { isTovrinAppPopSalesEnabled } from '#/i18n/tenant';
import { OrderListSuperOrderTypeSceneEnum } from '../enums';
import type { OrderFilterRecord } from '../filter/filterRecords';
import type { MasterOrderQuery, QuotationQuery } from '../model/orderService';
import type { OrderModel } from '../model/orderState';
import { shownQuotationStates } from '../rules/quotationStates';
import type { OrderPage } from './orderPages';

export const PAGE_SIZE = 10;

export type OrderFilter = Partial<MasterOrderQuery>;

export const orderFilterOf = (chosen: OrderFilterRecord): OrderFilter => ({
  isCorporateOrder: chosen.filterFlag,
  orderCreateTimeStart: chosen.orderCreateTimeStart,
  orderCreateTimeEnd: chosen.orderCreateTimeEnd,
  customerPhone: chosen.customerPhone,
  customerAreaCode: chosen.customerAreaCode,
  receipientPhone: chosen.receipientPhone,
  receipientAreaCode: chosen.receipientAreaCode,
  deliveryDateStart: chosen.deliveryDateStart || null,
  deliveryDateEnd: chosen.deliveryDateEnd || null,
  orderPayTimeStart: chosen.orderPayTimeStart || null,
  orderPayTimeEnd: chosen.orderPayTimeEnd || null,
  ...(chosen.orderTagCodes?.length && { orderTagCodes: chosen.orderTagCodes }),
  ...(chosen.isFollowVisited && { isFollowVisited: chosen.isFollowVisited }),
});

/** Whether a filter leaves any orders out. The country of a phone number says nothing without the number. */
export const isNarrowing = ({ customerAreaCode, receipientAreaCode, ...filter }: OrderFilter): boolean =>
  Object.values(filter).some((value) => value !== null && value !== undefined && value !== '');

/** Which orders a list shows. */
export interface Question {
  keyWord: string;
  filter: OrderFilter | null;
  /** States joined by ","; null for all. */
  status: string | number | null;
}

type ShopId = string | number | null | undefined;

/** One kind of sale, as its page of orders asks for it. */
export interface OrderBook {
  model: OrderModel;
  /** The page. */
  route: OrderPage | 'BilledProduct';
  /** The contract or opportunity that all its orders were placed under. */
  externalOrderCode?: string;
  quotations: (question: Question, pageNum: number, shopId: ShopId) => QuotationQuery;
  master: (question: Question, pageNum: number, shopId: ShopId) => MasterOrderQuery;
}

const searchOf = ({ keyWord, filter, status }: Question, pageNum: number) => ({
  searchKeyWord: keyWord.trim() || null,
  orderStateList: status === null ? [] : String(status).split(',').map(Number),
  pageNum,
  ...filter,
});

const superOrderTypeScene = OrderListSuperOrderTypeSceneEnum.COMMON;

export function masterQuery(question: Question, pageNum: number, shopId: ShopId): MasterOrderQuery {
  const search = searchOf(question, pageNum);
  return {
    ...search,
    ...(isTovrinAppPopSalesEnabled() && search.searchKeyWord && { venderShopName: search.searchKeyWord }),
    shopId,
    pageSize: PAGE_SIZE,
    queryScene: 1,
    superOrderTypeScene,
  };
}

export const storeQuery = (question: Question, pageNum: number): MasterOrderQuery => ({
  ...searchOf(question, pageNum),
  queryScene: 8,
  pageSize: PAGE_SIZE,
  superOrderTypeScene,
});

/** Quotations are found by their state alone. */
export const quotationQuery = ({ status }: Question, pageNum: number, shopId: ShopId): QuotationQuery => ({
  shopId,
  orderState: shownQuotationStates(status),
  pageDTO: { pageNum, pageSize: PAGE_SIZE },
});

/** What customers buy to have it now. */
export const salesBook: OrderBook = {
  model: 'OrderManage',
  route: 'OrderList',
  quotations: quotationQuery,
  master: masterQuery,
};
