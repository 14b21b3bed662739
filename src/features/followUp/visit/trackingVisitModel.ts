import { defineModel, later } from '#/shell/store';

/** Notes what the customers of a lead said. */
export const trackingVisit = defineModel({
  namespace: 'trackingVisit',
  state: {},
  effects: later(() => import('./trackingVisitEffects')),
});

declare module '#/shell/store' {
  interface Models {
    trackingVisit: typeof trackingVisit;
  }
}
