import { defineModel, later, mergeState } from '#/shell/store';

interface MiniAppState {
  /** Where developers serve the mini-app that they work on. */
  debugUri: string | null;
}

/** Keeps the mini-apps ready that the tenant uses. */
export const miniApp = defineModel({
  namespace: 'miniApp',
  state: { debugUri: null } as MiniAppState,
  effects: later(() => import('./miniAppEffects')),
  reducers: {
    updateState: mergeState<MiniAppState>,
  },
});

declare module '#/shell/store' {
  interface Models {
    miniApp: typeof miniApp;
  }
}
