import { defineFeature } from '#/shell/feature';
import { smartComfortHome } from './smartComfortHomeModel';

const routes = {};

export const comfortFeature = defineFeature({ name: 'comfort', models: [smartComfortHome], routes });

declare module '#/shell/feature' {
  interface FeatureRoutes {
    comfort: typeof routes;
  }
}
