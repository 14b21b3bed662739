import { comingSoon } from '#/components/common/comingSoon';
import { defineFeature, screen } from '#/shell/feature';
import { setting } from './account/settingModel';
import { personalCenter } from './personal/personalCenterModel';

const routes = {
  PersonalCenter: screen(() => import('./personal/PersonalCenterView')),
  PersonalCenterNew: screen(() => import('./personal/PersonalCenterNewView')),
  Setting: screen(() => import('./account/SettingView')),

  ThemeSkinChange: comingSoon('personalCcenter-themeSkinChange'),
  VersionLogPage: comingSoon('personalCcenter-version'),
  About: comingSoon('personalCcenter-about'),
  ICPH5: comingSoon('icpFiling'),
};

export const settingsFeature = defineFeature({
  name: 'settings',
  models: [personalCenter, setting],
  routes,
});

declare module '#/shell/feature' {
  interface FeatureRoutes {
    settings: typeof routes;
  }
}
