import { comingSoon } from '#/components/common/comingSoon';
import { isNewHomeEnabled } from '#/shell/edition';
import { defineFeature, screen } from '#/shell/feature';
import { homeView, industrialHomeView, operateHomeView, shopkeeperHomeView, weather } from './homeModels';
import { newHome } from './newHome/newHomeModel';
import { newHomeProductArea } from './newHome/products/productAreaModel';
import { managerTaskDashboard } from './newHome/tasks/taskModel';

const home = screen(() => import('./HomeView'));

const routes = {
  HomeView: home,
  HKHomeView: home,
  OperateHomeView: home,
  ShopkeeperHomeView: home,
  IndustrialHomeView: home,
  CposHomeView: home,
  TovrinHomeView: home,

  EditHome: screen(() => import('./newHome/menus/EditHomeView')),
  ManagerFrequently: screen(() => import('./newHome/menus/ManagerFrequentlyView')),
  Workbenche: screen(() => import('./newHome/menus/WorkbencheView')),

  ComingSoon: screen(() => import('#/components/common/ComingSoonView')),
  MessageCenter: comingSoon('footerMessages', { isTab: () => !isNewHomeEnabled() }),
  DataDashboard: comingSoon('newHomeFooterData', { isTab: () => true }),
  StoreSalesDashboard: comingSoon('newHomeFooterData', { isTab: () => true }),
  NewsDashboard: comingSoon('newHomeFooterNews', { isTab: () => true }),
};

export const homeFeature = defineFeature({
  name: 'home',
  models: [
    homeView,
    industrialHomeView,
    operateHomeView,
    shopkeeperHomeView,
    weather,
    newHome,
    managerTaskDashboard,
    newHomeProductArea,
  ],
  routes,
});

declare module '#/shell/feature' {
  interface FeatureRoutes {
    home: typeof routes;
  }
}
