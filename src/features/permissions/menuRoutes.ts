import type { LucideIcon } from 'lucide-react-native';
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right';
import BookOpen from 'lucide-react-native/icons/book-open';
import Building from 'lucide-react-native/icons/building-2';
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import ClipboardClock from 'lucide-react-native/icons/clipboard-clock';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import CreditCard from 'lucide-react-native/icons/credit-card';
import FilePen from 'lucide-react-native/icons/file-pen-line';
import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import HandCoins from 'lucide-react-native/icons/hand-coins';
import Handshake from 'lucide-react-native/icons/handshake';
import Headset from 'lucide-react-native/icons/headset';
import Heart from 'lucide-react-native/icons/heart';
import HousePlug from 'lucide-react-native/icons/house-plug';
import IdCard from 'lucide-react-native/icons/id-card';
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import PackageCheck from 'lucide-react-native/icons/package-check';
import PackageOpen from 'lucide-react-native/icons/package-open';
import PackageSearch from 'lucide-react-native/icons/package-search';
import PiggyBank from 'lucide-react-native/icons/piggy-bank';
import Receipt from 'lucide-react-native/icons/receipt';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import ScanText from 'lucide-react-native/icons/scan-text';
import Settings from 'lucide-react-native/icons/settings-2';
import Share from 'lucide-react-native/icons/share-2';
import Stamp from 'lucide-react-native/icons/stamp';
import Tag from 'lucide-react-native/icons/tag';
import Target from 'lucide-react-native/icons/target';
import TicketCheck from 'lucide-react-native/icons/ticket-check';
import Trophy from 'lucide-react-native/icons/trophy';
import Truck from 'lucide-react-native/icons/truck';
import Users from 'lucide-react-native/icons/users';
import Wallet from 'lucide-react-native/icons/wallet';
import Warehouse from 'lucide-react-native/icons/warehouse';

export interface MenuRouterParams {
  /** Kind of sale that the page begins. */
  page?: string;
  /** Tracking id of the menu. */
  eventId?: string;
  extras?: { targetUrl?: string };
  [name: string]: unknown;
}

export interface MenuRoute {
  icon: LucideIcon;
  /** Key of the screen. */
  router: string;
  routerParams?: MenuRouterParams;
  /** 1: only for stores that sell with the education discount. */
  needAppleEDU?: 0 | 1;
  pagePath?: string;
}

/** What a menu opens, by the router that the permission back end gives it. A feature adds a line for its menu here. */
export const menuRouteIconMap: Readonly<Partial<Record<string, MenuRoute>>> = {
  'ProductListSearch/normal': { icon: ReceiptText, router: 'ProductListSearch', routerParams: { page: 'normal' } },
  'ProductListSearch/prototype': {
    icon: PackageSearch,
    router: 'ProductListSearch',
    routerParams: { page: 'prototype' },
  },
  'ProductListSearch/toThePublic': {
    icon: Building,
    router: 'ProductListSearch',
    routerParams: { page: 'publicSales' },
  },
  ClearanceProductList: { icon: Tag, router: 'ClearanceProductList', routerParams: { page: 'clearance' } },
  SellOnCreditHome: { icon: HandCoins, router: 'SellOnCreditHome' },
  AppleEduDiscounts: { icon: GraduationCap, router: 'AppleEduDiscountsProductList', needAppleEDU: 1 },
  ProductCollection: { icon: Heart, router: 'ProductCollection' },
  HandingOrder: { icon: ClipboardClock, router: 'HandingOrder' },
  OrderList: { icon: ClipboardList, router: 'OrderList' },
  CashierOrderList: { icon: Receipt, router: 'CashierOrderList' },
  Shipment: { icon: PackageCheck, router: 'Shipment' },
  OCRCamera: { icon: ScanText, router: 'OCRCamera' },
  VexaPaySet: { icon: Settings, router: 'VexaPaySet' },
  swipingCardByScan: { icon: CreditCard, router: 'swipingCardByScan' },

  DepositDepositList: { icon: Wallet, router: 'DepositDepositList' },
  PrestoreActivityList: { icon: PiggyBank, router: 'PrestoreActivityList' },
  DeliveryDepositList: { icon: Truck, router: 'DeliveryDedOrderListView' },
  OldToNew: { icon: RefreshCw, router: 'OldToNew' },
  SmartComfortHome: { icon: HousePlug, router: 'SmartComfortHome' },
  Operator: { icon: FilePen, router: 'OperatorOrderList' },

  TrackingListView: { icon: Users, router: 'TrackingListView' },
  CircleFriendManage: { icon: Handshake, router: 'CircleFriendManage' },
  PreciseCustomerAcquisition: { icon: Target, router: 'PreciseCustomerAcquisition' },
  FrontCategory: { icon: Lightbulb, router: 'FrontCategory' },
  Cps: { icon: Share, router: 'Cps' },

  VerifyCoupon: { icon: TicketCheck, router: 'VerifyCoupon' },
  GiftVerification: { icon: CalendarCheck, router: 'GiftVerification' },
  SaleableList: { icon: Warehouse, router: 'SaleableList' },
  InternalDelivery: { icon: PackageOpen, router: 'InternalDelivery' },
  TransferApplication: { icon: ArrowLeftRight, router: 'TransferApplication' },
  mobileApproval: { icon: Stamp, router: 'FlowApprovalListPage' },

  EmployeePointsHome: { icon: Trophy, router: 'EmployeePointsHome' },
  IdentityAuthentication: { icon: IdCard, router: 'IdentityAuthentication' },
  GrowthCenter: { icon: BookOpen, router: 'GrowthCenter' },
  SelfService: { icon: Headset, router: 'SelfService' },
};
