/*
 * Registers the settings feature: its models, three real pages and five routes that share one
 * placeholder page. The placeholder is built by `coming`, which wraps the common view with a title
 * of its own for each route.
 */
import { createElement } from 'react';
import { type MessageKey, t } from '#/i18n/i18n';
import { defineFeature, screen } from '#/shell/feature';
import { setting } from './account/settingModel';
import { commonModelStyles } from './commonModelStyles';
import { personalCenter } from './personal/personalCenterModel';

/** A page that isn't there yet. */
const coming = (titleKey: MessageKey) =>
  screen(async () => {
    // Imported inside the loader, so the placeholder's module isn't loaded with this list. `t`
    // runs when the page renders, not when the routes are defined, so the title follows the
    // language in use by then.
    const { default: ComingSoonView } = await import('#/home/ComingSoonView');
    return { default: () => createElement(ComingSoonView, { title: t(titleKey) }) };
  });

const routes = {
  PersonalCenter: screen(() => import('./personal/PersonalCenterView')),
  PersonalCenterNew: screen(() => import('./personal/PersonalCenterNewView')),
  Setting: screen(() => import('./account/SettingView')),

  ThemeSkinChange: coming('personalCcenter-themeSkinChange'),
  PushSetting: coming('personalCcenter-notification'),
  VersionLogPage: coming('personalCcenter-version'),
  About: coming('personalCcenter-about'),
  ICPH5: coming('icpFiling'),
};

export const settingsFeature = defineFeature({
  name: 'settings',
  models: [commonModelStyles, personalCenter, setting],
  routes,
});

/**
 * Adds the route names to the shared type, placeholders included.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    settings: typeof routes;
  }
}
