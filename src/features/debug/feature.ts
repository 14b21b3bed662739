import { defineFeature } from '#/shell/feature';

const routes = {};

/** What test builds show to whoever looks into a fault. */
export const debugFeature = defineFeature({ name: 'debug', routes });

declare module '#/shell/feature' {
  interface FeatureRoutes {
    debug: typeof routes;
  }
}
