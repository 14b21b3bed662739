import { defineModel, later } from '#/shell/store';

/** One lead, and the numbers through which its customers are called. */
export const trackingDetail = defineModel({
  namespace: 'trackingDetail',
  state: {},
  effects: later(() => import('./trackingDetailEffects')),
});

declare module '#/shell/store' {
  interface Models {
    trackingDetail: typeof trackingDetail;
  }
}
