import { requestTarn } from '#/net/requestTarn';
import type { ContentGroup } from './localDataModel';

/** The content that a store may keep on its screens. */
export const queryManualCache = (params: { storeId?: string | number; businessCode: string }) =>
  requestTarn<Record<string, ContentGroup | null>>({ functionId: 'arvrQueryMaxelCacheList', method: 'GET', params });
