import { defineFeature } from '#/shell/feature';

const routes = {};

export const practiceFeature = defineFeature({ name: 'practice', routes, models: [] });

declare module '#/shell/feature' {
  interface FeatureRoutes {
    practice: typeof routes;
  }
}
