import { defineFeature } from '#/shell/feature';

const routes = {};

export const circleFriendsFeature = defineFeature({ name: 'circleFriends', routes, models: [] });

declare module '#/shell/feature' {
  interface FeatureRoutes {
    circleFriends: typeof routes;
  }
}
