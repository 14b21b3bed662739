import { webApps } from '#/shell/config/hosts';
import type { RouteName } from '#/shell/feature';

export interface MenuRouterParams {
  /** Kind of sale that the page begins. */
  page?: string;
  /** Tracking id of the menu. */
  eventId?: string;
  extras?: { targetUrl?: string };
  [name: string]: unknown;
}

/** Menus without a screen: they open something of the host, or theirs is still to come. */
type OtherRouter = 'VexaPaySet' | 'swipingCardByScan' | 'PreciseCustomerAcquisition' | 'Cps';

export interface MenuRoute {
  /** Key of the screen. */
  router: RouteName | OtherRouter;
  routerParams?: MenuRouterParams;
  /** 1: only for stores that sell with the education discount. */
  needAppleEDU?: 0 | 1;
  pagePath?: string;
}

const menuRoutes = {
  'ProductListSearch/normal': { router: 'ProductListSearch', routerParams: { page: 'normal' } },
  'ProductListSearch/prototype': { router: 'ProductListSearch', routerParams: { page: 'prototype' } },
  'ProductListSearch/toThePublic': { router: 'ProductListSearch', routerParams: { page: 'publicSales' } },
  ClearanceProductList: { router: 'prototypeProductList', routerParams: { page: 'clearance' } },
  SellOnCreditHome: { router: 'SellOnCreditHome' },
  AppleEduDiscounts: { router: 'AppleEduDiscountsProductList', needAppleEDU: 1 },
  ProductCollection: { router: 'ProductCollection' },
  HandingOrder: { router: 'HandingOrder' },
  OrderList: { router: 'OrderList' },
  OrderSearchView: { router: 'OrderSearchView' },
  RapidDeliveryOrderList: { router: 'RapidDeliveryOrderList' },
  CashierOrderList: { router: 'CashierOrderList' },
  Shipment: { router: 'Shipment' },
  OCRCamera: { router: 'OCRCamera' },
  VexaPaySet: { router: 'VexaPaySet' },
  swipingCardByScan: { router: 'swipingCardByScan' },

  DepositDepositList: { router: 'DepositDepositList' },
  PrestoreActivityList: { router: 'PrestoreActivityList' },
  DeliveryDepositList: { router: 'DeliveryDedOrderListView' },
  OldToNew: { router: 'OldToNew' },
  SmartComfortHome: { router: 'SmartComfortHome' },
  Operator: { router: 'OperatorOrderList' },

  TrackingListView: { router: 'TrackingListView' },
  CircleFriendManage: { router: 'CircleFriendManage' },
  SkuLeadSalesTrafficView: { router: 'SkuLeadSalesTrafficView' },
  PreciseCustomerAcquisition: { router: 'PreciseCustomerAcquisition' },
  FrontCategory: { router: 'FrontCategory' },
  Cps: { router: 'Cps' },

  VerifyCoupon: { router: 'VerifyCoupon' },
  GiftVerification: { router: 'GiftVerification' },
  SaleableList: { router: 'SaleableList' },
  InternalDelivery: { router: 'InternalDelivery' },
  TransferApplication: { router: 'TransferApplication' },
  mobileApproval: { router: 'FlowApprovalListPage' },

  StaffPerformancePage: { router: 'StaffPerformancePage' },
  SalesPerformanceView: { router: 'SalesPerformanceView' },
  EmployeePointsHome: { router: 'EmployeePointsHome' },
  IdentityAuthentication: { router: 'IdentityAuthentication' },
  GrowthCenter: { router: 'GrowthCenter' },
  SelfService: { router: 'SelfService' },
  StoreGuide: { router: 'CommonH5', routerParams: { extras: { targetUrl: webApps.storeGuide } } },
} satisfies Record<string, MenuRoute>;

/** The menus that open a page of the application. */
export type MenuRouter = keyof typeof menuRoutes;

/** What a menu opens, by the router that the permission back end gives it. */
export const menuRouteIconMap: Readonly<Partial<Record<string, MenuRoute>>> = menuRoutes;
