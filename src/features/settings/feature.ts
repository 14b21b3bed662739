/*
 * Registers the settings screens and the state models behind them with the shell as one feature.
 * Views load on demand through dynamic imports, while the models are imported up front.
 */
import { defineFeature, screen } from '#/shell/feature';
import { setting } from './account/settingModel';
import { localData } from './localData/localDataModel';
import { personalCenter } from './personal/personalCenterModel';
import { themeChange } from './skins/themeChangeModel';

/**
 * The keys are the route names that pages pass to `Actions.push` and `Actions.popTo`, so renaming
 * one means changing its callers too.
 */
const routes = {
  PersonalCenter: screen(() => import('./personal/PersonalCenterView')),
  PersonalCenterNew: screen(() => import('./personal/PersonalCenterNewView')),
  Setting: screen(() => import('./account/SettingView')),
  PersonalCenterLandscape: screen(() => import('./localData/PersonalCenterLandscape')),
  LocalData: screen(() => import('./localData/LocalData')),

  ThemeSkinChange: screen(() => import('./skins/ThemeSkinChangeView')),
  VersionLogPage: screen(() => import('./versions/VersionLogPage')),
  VersionManualPdfPage: screen(() => import('./versions/VersionManualPdfPage')),
  About: screen(() => import('./about/AboutView')),
  ICPH5: screen(() => import('./about/ICPH5')),
  Feedback: screen(() => import('./feedback/Feedback')),
};

export const settingsFeature = defineFeature({
  name: 'settings',
  models: [personalCenter, setting, localData, themeChange],
  routes,
});

/**
 * Taken from `routes` itself, so a screen added above is typed here without a second list.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    settings: typeof routes;
  }
}
