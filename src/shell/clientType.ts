/**
 * Gives each kind of client its code; the type is the union of those codes.
 */
export const ClientTypeEnum = {
  phone: 'APP',
  pos: 'PDA',
  pad: 'PAD',
  pad2: 'PAD2',
  largeScreen: 'LARGE_SCREEN',
} as const;
export type ClientTypeEnum = (typeof ClientTypeEnum)[keyof typeof ClientTypeEnum];
