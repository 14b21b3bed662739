/*
 * Defines the feature that offers `RouteList`, loaded on demand, and adds its routes to the
 * `FeatureRoutes` type.
 */
import { defineFeature, screen } from '../feature';

const routes = {
  RouteList: screen(() => import('./RouteListView')),
};

export const shellFeature = defineFeature({ name: 'shell', routes });

declare module '#/shell/feature' {
  interface FeatureRoutes {
    shell: typeof routes;
  }
}
