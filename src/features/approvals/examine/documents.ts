import type { QuotationLine } from '#/features/order/quotationRecords';
import type { Declaration } from '#/features/results/declarationColumns';
import type { Amount } from '#/shell/utils/amounts';

/** A commission rule that a division wants. */
export interface CommissionRule {
  ruleName?: string;
  /** Why it is wanted. */
  ruleDesc?: string | null;
  startTime?: string;
  endTime?: string;
  branchRelations?: ReadonlyArray<{ branchName: string }> | null;
  /** Its products, with the figures of every scope. */
  declarations?: readonly Declaration[] | null;
  maxScopeColumn?: number;
}

/** What a store wants to pay out to its staff for a month. */
export interface CommissionPayOut {
  storeName?: string;
  branchName?: string;
  summaryDate?: string;
  totalAmount?: Amount;
  commissionCollectItems?: ReadonlyArray<{ typeName?: string; commissionAmount?: Amount }> | null;
}

/** What the store wants to take off a quotation by itself. */
export interface DiscountAudit {
  customerName?: string;
  /** Before and after the discount. */
  originalPrice?: Amount;
  discountPrice?: Amount;
  realPrice?: Amount;
  /** Below it the store earns nothing. */
  lowestPrice?: Amount;
  reason?: string | null;
}

export interface PartnerGoods {
  skuCode?: string;
  skuName?: string;
  quantity?: number;
  /** Of the goods, and of all pieces together. */
  redPrice?: Amount;
  price?: Amount;
  /** The part of it that goods of this category may bring; 0.25 is a quarter. */
  discountProportion?: Amount;
}

/** A discount that a company of another industry shares. */
export interface PartnerDiscount {
  activityName?: string;
  partnerName?: string;
  discountAmount?: Amount;
  /** What one sale may have without being asked for. */
  limitAmount?: Amount;
  skuList?: readonly PartnerGoods[] | null;
}

/** Goods of the quotation; in a deposit with the gifts that come with them. */
export interface QuotedGoods extends Partial<QuotationLine> {
  gifts?: readonly QuotationLine[];
}

/** The quotation that waits for a yes. */
export interface QuotedOrder {
  orderCode?: string;
  orderType?: number;
  realPrice?: Amount;
  totalOrderCoupon?: Amount;
  /** How many promotions count for single goods. */
  promotionNum?: number;
  /** The offer that gives coupons back. */
  activityName?: string;
  remainingAmount?: Amount;
  discountPrice?: Amount;
  /** How many such offers there are. */
  discountPriceNum?: number;
}
