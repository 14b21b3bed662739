/** The bank's ways to pay, by the keys of their pages. */
export const tppPayWayEnum = { CCBAggregatedPay: 4, CCBLifePay: 0 } as const;
export type TppPayWay = (typeof tppPayWayEnum)[keyof typeof tppPayWayEnum];

export const payStatuEnum = { finishPay: 2 } as const;

/** The cashier's name for an order of goods. */
export const payTypeEnum = { XSDD: 'XSDD' } as const;

/** How far a union payment is. */
export const vexaPayStatusEnum = { UNKNOWN: -1, PAYING: 0, SUCCESS: 1, FAILED: 2 } as const;
export type VexaPayStatus = (typeof vexaPayStatusEnum)[keyof typeof vexaPayStatusEnum];
