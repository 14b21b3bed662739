import type { LucideIcon } from 'lucide-react-native';
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right';
import Bike from 'lucide-react-native/icons/bike';
import BookOpen from 'lucide-react-native/icons/book-open';
import Building from 'lucide-react-native/icons/building-2';
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import ChartNoAxesCombined from 'lucide-react-native/icons/chart-no-axes-combined';
import ClipboardClock from 'lucide-react-native/icons/clipboard-clock';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import CreditCard from 'lucide-react-native/icons/credit-card';
import FilePen from 'lucide-react-native/icons/file-pen-line';
import FileSearch from 'lucide-react-native/icons/file-search';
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
import Store from 'lucide-react-native/icons/store';
import Tag from 'lucide-react-native/icons/tag';
import Target from 'lucide-react-native/icons/target';
import TicketCheck from 'lucide-react-native/icons/ticket-check';
import Trophy from 'lucide-react-native/icons/trophy';
import Truck from 'lucide-react-native/icons/truck';
import Users from 'lucide-react-native/icons/users';
import Wallet from 'lucide-react-native/icons/wallet';
import Warehouse from 'lucide-react-native/icons/warehouse';
import type { MenuRouter } from './menuRoutes';
import { miniAppIcons } from './miniAppIcons';
import type { MenuItem } from './powerInfoModel';

/** Icons of the menus, by the router that the permission back end gives them. */
const menuIcons: Readonly<Record<MenuRouter, LucideIcon>> = {
  'ProductListSearch/normal': ReceiptText,
  'ProductListSearch/prototype': PackageSearch,
  'ProductListSearch/toThePublic': Building,
  ClearanceProductList: Tag,
  SellOnCreditHome: HandCoins,
  AppleEduDiscounts: GraduationCap,
  ProductCollection: Heart,
  HandingOrder: ClipboardClock,
  OrderList: ClipboardList,
  OrderSearchView: FileSearch,
  RapidDeliveryOrderList: Bike,
  CashierOrderList: Receipt,
  Shipment: PackageCheck,
  OCRCamera: ScanText,
  VexaPaySet: Settings,
  swipingCardByScan: CreditCard,
  DepositDepositList: Wallet,
  PrestoreActivityList: PiggyBank,
  DeliveryDepositList: Truck,
  OldToNew: RefreshCw,
  SmartComfortHome: HousePlug,
  Operator: FilePen,
  TrackingListView: Users,
  CircleFriendManage: Handshake,
  SkuLeadSalesTrafficView: CalendarClock,
  PreciseCustomerAcquisition: Target,
  FrontCategory: Lightbulb,
  Cps: Share,
  VerifyCoupon: TicketCheck,
  GiftVerification: CalendarCheck,
  SaleableList: Warehouse,
  InternalDelivery: PackageOpen,
  TransferApplication: ArrowLeftRight,
  mobileApproval: Stamp,
  StaffPerformancePage: ChartColumn,
  SalesPerformanceView: ChartNoAxesCombined,
  EmployeePointsHome: Trophy,
  IdentityAuthentication: IdCard,
  GrowthCenter: BookOpen,
  SelfService: Headset,
  StoreGuide: Store,
};

/** What a menu is drawn with: a skin's picture, its own icon, or that of its mini-app. */
export const menuIconOf = ({ icon, pagePath = '', miniAppCode = '' }: MenuItem) =>
  icon ?? menuIcons[pagePath as MenuRouter] ?? miniAppIcons[miniAppCode];
