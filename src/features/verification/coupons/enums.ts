export const platformInfoChannelIdEnum = { DOUYIN: '20', DIANPING: '30' } as const;

/** State of a verification record. */
export const verifyStatusEnum = { VERIFIED: '10', REVOKED: '20' } as const;
export type VerifyStatus = (typeof verifyStatusEnum)[keyof typeof verifyStatusEnum];

/** State of the maker's coupon that a verification gave. */
export const VexacouponStatusCodeEnum = {
  STALED: '-1',
  EXPIRED: '0',
  UNUSED: '2',
  USED: '3',
  DELETED: '100',
} as const;

/** What a verification gave the customer. */
export const activityTypeCodeEnum = { EQUITY: 'equity', VEXACOUPON: 'vexaCoupon' } as const;

export const equityStatusCodeEnum = {
  UNUSED: '0',
  PARTIALUSED: '1',
  USED: '2',
  CANCELED: '3',
  STALED: '4',
} as const;

export const equityTypeEnum = { NEW: 1, EXPERIENCE: 2 } as const;

/** Ordinary electronic, and special for value-added tax. */
export const invoiceTypeEnum = { electron: '23', addedTax: '24' } as const;

export const invoiceStatusCodeEnum = {
  failToApply: '-1',
  waiting: '0',
  succeeded: '1',
  rejected: '2',
  successToWriteOff: '3',
  failToWriteOff: '4',
} as const;
