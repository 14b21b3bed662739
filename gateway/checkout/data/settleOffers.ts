export const DISCOUNT = { ofPartner: '0', ofStore: '1', bundle: '2' } as const;

/** A discount of a partner, or the store's own. */
export interface DiscountOffer {
  activityId: string;
  discountTypeCode: typeof DISCOUNT.ofPartner | typeof DISCOUNT.ofStore;
  /** Of the activity, or of the partner. */
  name: string;
  /** The sum of the store's own goods from which it counts. */
  from: number;
  /** A partner's; of the store's own discount the highest share. */
  amount?: number;
  share?: number;
  /** All places are taken; that shows only when someone asks for one. */
  isFull?: boolean;
}

export const discountOffers: readonly DiscountOffer[] = [
  { activityId: '71001', discountTypeCode: DISCOUNT.ofPartner, name: '云栖银行', from: 300, amount: 30 },
  { activityId: '71002', discountTypeCode: DISCOUNT.ofPartner, name: '江畔物业', from: 5000, amount: 200 },
  { activityId: '71003', discountTypeCode: DISCOUNT.ofPartner, name: '拾光旅行', from: 0, amount: 50, isFull: true },
  { activityId: '72001', discountTypeCode: DISCOUNT.ofStore, name: '门店周年庆', from: 0, share: 0.05 },
  { activityId: '72002', discountTypeCode: DISCOUNT.ofStore, name: '老顾客回馈', from: 3000, share: 0.08 },
];

export interface BundleOffer {
  activityId: string;
  activityName: string;
  /** One of `bundleDealTypeEnum`: 1 an amount, 2 a share, 3 an amount each time. */
  taoGouDiscountType: 1 | 2 | 3;
  tiers: ReadonlyArray<{ threshold: number; discount?: number; proportion?: number; limitDiscount?: number }>;
}

export const bundleOffers: readonly BundleOffer[] = [
  {
    activityId: '73001',
    activityName: '新居焕新季',
    taoGouDiscountType: 1,
    tiers: [
      { threshold: 3000, discount: 100 },
      { threshold: 5000, discount: 200 },
      { threshold: 10_000, discount: 500 },
      { threshold: 20_000, discount: 1200 },
    ],
  },
  {
    activityId: '73002',
    activityName: '厨电搭配购',
    taoGouDiscountType: 2,
    tiers: [{ threshold: 300, proportion: 0.95, limitDiscount: 300 }],
  },
  {
    activityId: '73003',
    activityName: '周末加码',
    taoGouDiscountType: 3,
    tiers: [{ threshold: 1000, discount: 20, limitDiscount: 200 }],
  },
];

/** What a package brings back: the sum of its goods from which, and the coupon. */
export const packageReturns = [
  { activityKey: '61202-1', from: 5000, amount: 300, left: 20_000 },
  { activityKey: '61202-2', from: 10_000, amount: 800, left: 6000 },
] as const;
export const PACKAGE_RETURN = '61202';

export const singleReturn = { activityId: '61201', from: 2000, amount: 100, left: 36 } as const;
