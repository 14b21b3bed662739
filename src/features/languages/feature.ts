import { defineFeature, screen } from '#/shell/feature';
import { internationalization } from './internationalization';

const routes = {
  Internationalization: screen(() => import('./settings/InternationalizationView')),
  CommonAgreementPage: screen(() => import('./settings/CommonAgreementPageView')),
};

export const languagesFeature = defineFeature({ name: 'languages', models: [internationalization], routes });

declare module '#/shell/feature' {
  interface FeatureRoutes {
    languages: typeof routes;
  }
}
