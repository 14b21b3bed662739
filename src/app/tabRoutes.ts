import { homePageEnum, homePageRoutes, MESSAGE_ROUTE, MY_ROUTE } from '#/shell/footerMenu';

/** Screens with the bar at the foot. */
export const classicTabRoutes: readonly string[] = [...homePageRoutes, MESSAGE_ROUTE, MY_ROUTE];
export const newHomeTabRoutes: readonly string[] = [
  homePageEnum.DEFAULT,
  'DataDashboard',
  'StoreSalesDashboard',
  'NewsDashboard',
  'PersonalCenterNew',
];

export const isTab = (name: string): boolean => classicTabRoutes.includes(name) || newHomeTabRoutes.includes(name);

/** Screens with a dark head, under which the status bar needs light signs. */
export const lightContentRoutes: readonly string[] = [
  'Login',
  'VexaMallScanCodeLogin',
  MY_ROUTE,
  'ScanPage',
  'ScanPageV2',
  'ScanPageV3',
  'Shipment',
  'HomeView',
  'OperateHomeView',
  'ShopkeeperHomeView',
  'IndustrialHomeView',
  'HKHomeView',
  'TovrinHomeView',
];
