/** `discountTypeCode` of a discount activity. */
export const ActDiscountTypeEnum = { variousMatesDiscount: '0', shopExclusive: '1', bundleDeal: '2' } as const;

/** How the subsidy for old goods is given. */
export const discountTypeEnum = { InstantDiscount: '0', CashBack: '1' } as const;
