/*
 * Registers the home feature with the shell: its models and the pages it can open. The views are
 * brought in by dynamic imports inside functions, so importing this module doesn't load them yet.
 */
import type { MessageKey } from '#/i18n/i18n';
import { defineFeature, screen } from '#/shell/feature';
import { homeView, industrialHomeView, operateHomeView, shopkeeperHomeView, weather } from './homeModels';
import { newHome } from './newHomeModel';

/**
 * One screen stands behind seven route names, so a change to `HomeView` reaches every one of them.
 */
const home = screen(() => import('./HomeView'));

/** A page of the bottom bar whose feature isn't there yet. */
const comingTab = (titleKey: MessageKey) =>
  screen(async () => ({ default: (await import('./ComingSoonView')).comingTab(titleKey) }));

const routes = {
  HomeView: home,
  HKHomeView: home,
  OperateHomeView: home,
  ShopkeeperHomeView: home,
  IndustrialHomeView: home,
  CposHomeView: home,
  TovrinHomeView: home,

  ComingSoon: screen(() => import('./ComingSoonView')),
  MessageCenter: comingTab('footerMessages'),
  DataDashboard: comingTab('newHomeFooterData'),
  StoreSalesDashboard: comingTab('newHomeFooterData'),
  NewsDashboard: comingTab('newHomeFooterNews'),
};

export const homeFeature = defineFeature({
  name: 'home',
  models: [homeView, industrialHomeView, operateHomeView, shopkeeperHomeView, weather, newHome],
  routes,
});

/**
 * Adds the type of `routes` to the shell's own interface by declaration merging; it has no effect
 * at run time.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    home: typeof routes;
  }
}
