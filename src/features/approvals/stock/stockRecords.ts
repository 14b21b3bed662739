import type { StockOf } from '#/features/tradeIn/stockState';
import type { Pictured } from '../transfer/transferRecords';

/** What is to be had of a product. */
export interface SaleableRow extends Pictured {
  skuId: string;
  skuName?: string;
  qtyAvailable?: number;
}

/** What the list of stock asks for. It travels as it is. */
export interface SaleableSearch {
  shopId?: number | null;
  sourceType: StockOf;
  clientSource: string;
  /** A name or a code. */
  skuSearchParam: string;
  /** 1: only what is there; null: everything. */
  hasStock?: 1 | null;
  firstCategoryId?: string;
  secondCategoryId?: string;
  thirdCategoryId?: string;
  /** Joined by ",". */
  brandIds?: string;
}

/** Where some pieces lie. */
export interface StockLocation {
  /** Area of the warehouse. */
  parName?: string;
  locName?: string;
  qtyAvailable?: number;
}

/** 1: front of the store; 2: back. */
export const regionTypeEnum = { front: 1, back: 2 } as const;

export interface SaleableDetail extends Pictured {
  skuId: string;
  skuName?: string;
  totalQtyAvailable?: number;
  regionQtyList?: ReadonlyArray<{ regionType?: number; qtyAvailable?: number }> | null;
  stockInfoList?: readonly StockLocation[] | null;
  pages?: number;
}
