import { defineModel, later, mergeState } from '#/shell/store';

/** A file of the store's content, as the gateway offers it. */
interface ContentFile {
  id: string;
  url: string;
}

export interface ContentGroup {
  /** In MB. */
  totalSize: number | string;
  list?: readonly ContentFile[];
}

export type ContentGroups = Readonly<Record<string, ContentGroup>>;

interface LocalDataState {
  /** The store whose content this is. */
  storeId?: string | number;
  /** What can be downloaded, by content category. */
  manualCacheData: ContentGroups;
  totalManualCacheData: number;
  /** What lies on the device, by download group. */
  cleanCacheData: ContentGroups;
  totalCleanCacheData: number;
}

const state: LocalDataState = {
  manualCacheData: {},
  totalManualCacheData: 0,
  cleanCacheData: {},
  totalCleanCacheData: 0,
};

/** The store's content: what there is, and what the device holds of it. */
export const localData = defineModel({
  namespace: 'localData',
  state,
  effects: later(() => import('./localDataEffects')),
  reducers: {
    updateState: mergeState<LocalDataState>,
  },
});

declare module '#/shell/store' {
  interface Models {
    localData: typeof localData;
  }
}
