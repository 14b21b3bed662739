/*
 * Registers the screens and models of following up under one name. Each screen sits behind its own
 * `import()`, so its module is loaded only once that function is called.
 */
import { defineFeature, screen } from '#/shell/feature';
import { trackingDetail } from './lead/trackingDetailModel';
import { trackingList } from './leads/trackingListModel';
import { trackingVisit } from './visit/trackingVisitModel';

const routes = {
  CustomerInfoView: screen(() => import('./customer/portrait/CustomerInfoView')),
  SkuLeadSalesTrafficView: screen(() => import('./appointments/SkuLeadSalesTrafficView')),
  TrackingDetailView: screen(() => import('./lead/TrackingDetailView')),
  TrackingListView: screen(() => import('./leads/TrackingListView')),
  TrackingSummary: screen(() => import('./summary/TrackingSummary')),
  TrackingVisitView: screen(() => import('./visit/TrackingVisitView')),
};

export const followUpFeature = defineFeature({
  name: 'followUp',
  routes,
  models: [trackingDetail, trackingList, trackingVisit],
});

/**
 * Adds the routes to the types of the shell; it has no effect at runtime.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    followUp: typeof routes;
  }
}
