/*
 * Registers the mini-app feature with the shell: its store models, its routes, its two overlays
 * and the link by which a mini-app is opened. The shell calls `start`, after which
 * `links.jumpToMiniApp` leads to this feature's jump function.
 */
import { defineFeature, screen } from '#/shell/feature';
import { links } from '#/shell/links';
import { AgentLayer } from './agent/AgentLayer';
import { jumpToMiniAppFunc } from './jumpToMiniAppFunc';
import { HalfMiniAppLayer } from './panel/HalfMiniAppLayer';
import { CommonHalfMiniAppPanel } from './panel/halfPanelModel';
import { CommonMiniApp } from './sdk/commonMiniAppModel';
import { miniApp } from './sdk/miniAppModel';

/**
 * Each screen is imported by a function, so its module loads when that function is called and not
 * with this file.
 */
const routes = {
  CommonH5: screen(() => import('./h5/CommonH5View')),
  PdfPreviewPage: screen(() => import('./pdf/PdfPreviewPage')),
  CommonMiniApp: screen(() => import('./container/CommonMiniApp')),
  FrontCategory: screen(() => import('./pages/FrontCategoryView')),
  SelfService: screen(() => import('./pages/SelfServiceView')),
  GrowthCenter: screen(() => import('./pages/GrowthCenterView')),
  CustomH5: screen(() => import('./pages/CustomH5View')),
  TolkH5: screen(() => import('./pages/TolkH5View')),
  CustomerAcquisitionH5: screen(() => import('./pages/CustomerAcquisitionH5View')),
  ScenarizationH5: screen(() => import('./scenarization/ScenarizationH5View')),
};

export const miniAppFeature = defineFeature({
  name: 'miniapp',
  models: [miniApp, CommonMiniApp, CommonHalfMiniAppPanel],
  routes,
  overlays: { aiAgent: AgentLayer, halfMiniApp: HalfMiniAppLayer },
  start() {
    // The spread hands over a shallow copy, so members set on it don't reach the caller's
    // `target`.
    links.jumpToMiniApp = (target, menus, checkPermission) => jumpToMiniAppFunc({ ...target }, menus, checkPermission);
  },
});

/**
 * Merges the route names into the shell's interface, so the types follow `routes` without a second
 * list.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    miniapp: typeof routes;
  }
}
