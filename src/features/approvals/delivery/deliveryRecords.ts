import type { Amount } from '#/shell/utils/amounts';

/** A group of goods; an order holds goods of one of them. */
export interface GoodsCategory {
  id: string;
  name: string;
}

/** What can be ordered from the store's warehouse. */
export interface OrderableGoods {
  id: string;
  skuId: string;
  skuName?: string;
  /** Address of the picture. */
  completeMainPic?: string | null;
  skuPrice?: Amount;
}

/** Goods in an order. */
export interface PlanLine extends OrderableGoods {
  /** How many are wanted. */
  skuPlanNum?: number;
  /** How many the warehouse has. */
  stock?: number;
}

/** Codes of `flwStatus`. */
export const planStatusEnum = { pending: 1, approved: 2, rejected: 3 } as const;

/** An order to the store's warehouse, as lists show it. */
export interface PoPlan {
  poPlanNo: string;
  /** One of `planStatusEnum`. */
  flwStatus?: number;
  flwStatusStr?: string;
  planDate?: string;
  totalNum?: number;
  poPlanItemDtoList?: readonly PlanLine[] | null;
}

/** What the list's record tells too needn't stand here. */
export interface PoPlanDetail extends Partial<PoPlan> {
  shopName?: string;
  firstCategoryName?: string;
  planByName?: string;
  reason?: string | null;
  /** What was said when it was decided. */
  approveRemark?: string | null;
}

/** Where one product is to be had. */
export interface AlloInfo {
  /** In the warehouse. */
  stock?: number;
  storeStock?: number;
  /** On its way to the store. */
  onWayNum?: number;
}
