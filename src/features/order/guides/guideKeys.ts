/** Where it is kept that a guide has been seen. */
export const REORDER_GUIDE_STORAGE_KEY = {
  PROVISIONAL_ORDER: 'isFirstShowReorderGuide_Provisional',
  MASTER_ORDER: 'isFirstShowReorderGuide_Master',
  ORDER_LIST: 'isFirstShowFilterGuide_OrderList',
} as const;
export type GuideStorageKey = (typeof REORDER_GUIDE_STORAGE_KEY)[keyof typeof REORDER_GUIDE_STORAGE_KEY];
