/*
 * Registers the internationalization model and two screens, given as dynamic imports, and adds the
 * types of their routes to the shell's `FeatureRoutes`.
 */
import { defineFeature, screen } from '#/shell/feature';
import { internationalization } from '../internationalization';

const routes = {
  Internationalization: screen(() => import('./InternationalizationView')),
  CommonAgreementPage: screen(() => import('./CommonAgreementPageView')),
};

export const internationalFeature = defineFeature({ name: 'international', models: [internationalization], routes });

declare module '#/shell/feature' {
  interface FeatureRoutes {
    international: typeof routes;
  }
}
