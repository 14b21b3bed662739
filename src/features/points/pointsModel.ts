import { defineModel, later } from '#/shell/store';

/** What staff do with points. The screens keep what they are shown. */
export const userPoints = defineModel({
  namespace: 'UserPoints',
  state: {},
  effects: later(() => import('./pointsEffects')),
});

declare module '#/shell/store' {
  interface Models {
    UserPoints: typeof userPoints;
  }
}
