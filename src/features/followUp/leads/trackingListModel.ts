import { defineModel, mergeState } from '#/shell/store';

interface TrackingListState {
  /** What the sources of leads are called. */
  sourceTypeList: ReadonlyArray<{ type: number; name: string }>;
}

/** What the list of leads tells the pages that it opens. */
export const trackingList = defineModel({
  namespace: 'trackingList',
  state: { sourceTypeList: [] } as TrackingListState,
  reducers: { updateState: mergeState<TrackingListState> },
});

declare module '#/shell/store' {
  interface Models {
    trackingList: typeof trackingList;
  }
}
