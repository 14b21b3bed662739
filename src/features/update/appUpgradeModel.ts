import { defineModel, keeping, later, mergeState } from '#/shell/store';

/** A new package of the whole application. */
export interface NewVersionInfo {
  /** Without it the application can't be used any longer. */
  forceUpdate: boolean;
  /** Where it lies; POS terminals and iPhones find it themselves. */
  apkUrl?: string;
  apkMd5?: string;
}

interface AppUpgradeState {
  /** The package to offer. Each search that finds one offers it anew. */
  newVersionInfo: NewVersionInfo | null;
}

const state: AppUpgradeState = { newVersionInfo: null };

/** Finds, loads and applies new versions of the application. */
export const appUpgrade = defineModel({
  namespace: 'appUpgrade',
  state,
  effects: later(() => import('./appUpgradeEffects')),
  reducers: {
    updateState: mergeState<AppUpgradeState>,
    setNewVersionInfo: keeping<AppUpgradeState>()('newVersionInfo'),
  },
});

declare module '#/shell/store' {
  interface Models {
    appUpgrade: typeof appUpgrade;
  }
}
