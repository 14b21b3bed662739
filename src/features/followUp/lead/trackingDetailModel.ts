import { defineModel, keeping, later, mergeState } from '#/shell/store';
import type { FollowUpRecord, Lead } from '../followUpRecords';

interface TrackingDetailState {
  trackingDetail: Partial<Lead>;
  /** Those of its customers who are still to be called, or want to buy. */
  trackDetailItems: readonly FollowUpRecord[];
  /** Plain phone numbers, by customer of the lead. */
  realNumberInfo: Readonly<Record<string, string>>;
}

/** Made anew each time, so that whoever waits sees that the lead has closed meanwhile. */
const initState = (): TrackingDetailState => ({ trackingDetail: {}, trackDetailItems: [], realNumberInfo: {} });

const keep = keeping<TrackingDetailState>();

/** The lead that is open, and the numbers through which customers are called. */
export const trackingDetail = defineModel({
  namespace: 'trackingDetail',
  ofSale: true,
  state: initState(),
  effects: later(() => import('./trackingDetailEffects')),
  reducers: {
    initState,
    updateState: mergeState<TrackingDetailState>,
    setTrackingDetail: keep('trackingDetail'),
    setTrackDetailItems: keep('trackDetailItems'),
  },
});

declare module '#/shell/store' {
  interface Models {
    trackingDetail: typeof trackingDetail;
  }
}
