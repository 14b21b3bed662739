/*
 * Declares the home feature to the shell: its screens, its models and what runs at the start.
 * Screens are fetched by import() when asked for, while the models are imported along with this
 * module.
 */
import { defineFeature, screen } from '#/shell/feature';
import { homeView, industrialHomeView, operateHomeView, shopkeeperHomeView, weather } from './homeModels';
import { newHome } from './newHome/newHomeModel';
import { newHomeProductArea } from './newHome/products/productAreaModel';
import { managerTaskDashboard } from './newHome/tasks/taskModel';
import { endSalesAtHome } from './saleEnd';

/**
 * The keys are the route names by which screens are opened, so a changed spelling breaks
 * navigation: the workbench, for one, is reached as 'Workbenche'.
 */
const routes = {
  HomeView: screen(() => import('./HomeView')),
  HKHomeView: screen(() => import('./editions/HKHomeView')),
  OperateHomeView: screen(() => import('./editions/OperateHomeView')),
  ShopkeeperHomeView: screen(() => import('./editions/ShopkeeperHomeView')),
  IndustrialHomeView: screen(() => import('./editions/IndustrialHomeView')),
  CposHomeView: screen(() => import('./cpos/CposHomeView')),
  TovrinHomeView: screen(() => import('./editions/TovrinHomeView')),

  EditHome: screen(() => import('./newHome/menus/EditHomeView')),
  ManagerFrequently: screen(() => import('./newHome/menus/ManagerFrequentlyView')),
  Workbenche: screen(() => import('./workbench/WorkbencheView')),

  ComingSoon: screen(() => import('#/components/page/ComingSoonView')),
  DataDashboard: screen(() => import('./dashboards/DataDashboardView')),
  StoreSalesDashboard: screen(() => import('./dashboards/StoreSalesDashboardView')),
  NewsDashboard: screen(() => import('./dashboards/NewsDashboardView')),
};

/**
 * The Hong Kong and Tovrin homes bring no model of their own; both work on the HomeView slice.
 */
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
  start: endSalesAtHome,
});

/**
 * Merges the route names into the shell's own interface. This is for types only and registers
 * nothing at runtime.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    home: typeof routes;
  }
}
