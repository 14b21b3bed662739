/** Small functions that every feature uses. */
export * from './utils/amounts';
export * from './utils/device';
export * from './utils/press';
export * from './utils/records';
export * from './utils/texts';

/** Where a product code was copied, in tracking events. */
export const EXTENDING_FIELD_ENUM = { DETAIL: 'detail', USER_TRACKING: 'userTracking' } as const;
