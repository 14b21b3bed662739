import { defineFeature, screen } from '#/shell/feature';
import { trackingDetail } from './lead/trackingDetailModel';
import { trackingList } from './leads/trackingListModel';

const routes = { TrackingListView: screen(() => import('./leads/TrackingListView')) };

export const followUpFeature = defineFeature({ name: 'followUp', routes, models: [trackingDetail, trackingList] });

declare module '#/shell/feature' {
  interface FeatureRoutes {
    followUp: typeof routes;
  }
}
