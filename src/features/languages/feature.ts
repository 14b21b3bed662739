/*
 * Defines the languages feature with its three screens, each loaded by a dynamic import, and adds
 * their routes to the shared FeatureRoutes type.
 */
import { defineFeature, screen } from '#/shell/feature';

const routes = {
  Internationalization: screen(() => import('./settings/InternationalizationView')),
  Regions: screen(() => import('./settings/Regions')),
  CommonAgreementPage: screen(() => import('./settings/CommonAgreementPageView')),
};

export const languagesFeature = defineFeature({ name: 'languages', routes });

declare module '#/shell/feature' {
  interface FeatureRoutes {
    languages: typeof routes;
  }
}
