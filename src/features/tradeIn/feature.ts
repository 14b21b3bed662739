import { defineFeature, screen } from '#/shell/feature';
import { oldToNew } from './oldToNewModel';

const routes = {
  Compass1: screen(() => import('./Compass1')),
  Compass2: screen(() => import('./Compass2')),
  Compass3: screen(() => import('./Compass3')),
  RecycleAgreementPage: screen(() => import('./RecycleAgreementPage')),
};

export const tradeInFeature = defineFeature({ name: 'tradeIn', models: [oldToNew], routes });

declare module '#/shell/feature' {
  interface FeatureRoutes {
    tradeIn: typeof routes;
  }
}
