/** What a settlement is for; the order that comes of it is of the same type. */
export const orderTypeEnum = {
  normal: 0,
  deliveryDeposit: 1,
  deliveryDepositTransfer: 2,
  Corporate: 3,
  AppleEducation: 4,
  CreditSaleNormal: 5,
  CreditSaleCorporate: 6,
  HomeDelivery: 7,
  CollaborationMiniProgram: 9,
  FranchiseStore: 10,
  SmartComfortOpportunity: 11,
  SmartComfortContract: 12,
} as const;

const type = orderTypeEnum;

/** Goods that are paid for now and delivered later: their deposit, and the sale that it becomes. */
export const deliveryDepositTypes: readonly number[] = [type.deliveryDeposit, type.deliveryDepositTransfer];

// What the checkout offers: to settlements of these types.
export const hasCoupon: readonly number[] = [type.normal, type.CreditSaleNormal];
export const hasDropPrice: readonly number[] = [type.normal, type.deliveryDepositTransfer, type.CreditSaleNormal];
export const hasDailyDeposit: readonly number[] = [type.normal, type.deliveryDeposit, type.AppleEducation];
export const hasReCoupon: readonly number[] = [type.normal, type.CreditSaleNormal];
/** The special invoice for companies. */
export const hasAddedTax: readonly number[] = [
  type.normal,
  type.Corporate,
  type.CreditSaleNormal,
  type.CreditSaleCorporate,
];
export const canUseVirtualAsset: readonly number[] = [type.normal, type.AppleEducation];
/** All others have the discount of several industries in its place. */
export const hasShopExclusiveDiscount: readonly number[] = [
  type.normal,
  type.FranchiseStore,
  type.SmartComfortOpportunity,
  type.SmartComfortContract,
];
/** @public */
export const hasCreditSales: readonly number[] = [type.CreditSaleNormal, type.CreditSaleCorporate];

/** The checkout's activities, in the order in which they show. */
export const floorConfig = ['tradeIn', 'dailyDeposit', 'rebate'] as const;
/** Invoices that an order with a trade-in can have. */
export const tradeInInvoiceTypeConfig = ['1', '2'] as const;

export const specialProcessType = { prePick: 1, govSubsidy: 2 } as const;
/** `VexaDelivery`: the maker delivers, at a time of its own. @public */
export const calendarTypeEnum = { normal: 0, VexaDelivery: 1 } as const;
/** @public */
export const shipmentSelectEnum = { delivery: 1, shopSelf: 0 } as const;
/** @public */
export const skuTypeEnum = { mainProduct: 0, gift: 1 } as const;
export const submitDiscountType = { ShopExclusive: 0, BundleDeal: 1 } as const;
export const sceneTypeEnum = { repeatOrder: 1 } as const;
