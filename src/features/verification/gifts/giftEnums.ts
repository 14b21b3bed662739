/** Whose verifications are listed. */
export const verifyQueryScene = { person: 1, shop: 2 } as const;
export type VerifyQueryScene = (typeof verifyQueryScene)[keyof typeof verifyQueryScene];

/** State of a gift receipt and of its verification. */
export const verifyStatusEnum = { unverified: 'UNVERIFIED', verified: 'VERIFIED', invalid: 'INVALID' } as const;
export type VerifyStatus = (typeof verifyStatusEnum)[keyof typeof verifyStatusEnum];

/** A card is known by its number, goods by their IMEI or serial number. */
export const cardTypeEnum = { eCard: '1', gift: '2' } as const;
