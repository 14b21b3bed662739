import { defineModel, later } from '#/shell/store';

/** Sales by month, day and order under one role. It keeps nothing: whoever asks gets the answer. */
export const salesPerformance = defineModel({
  namespace: 'SalesPerformance',
  state: {},
  effects: later(() => import('./salesPerformanceEffects')),
});

declare module '#/shell/store' {
  interface Models {
    SalesPerformance: typeof salesPerformance;
  }
}
