/*
 * Defines the footer tabs of the new home as constant records and picks the list that fits a
 * template. A tab pairs its type with a label key and, except for the centre one, an icon and a
 * route. Both lists share the same records and differ in the order tab alone.
 */
import type { LucideIcon } from 'lucide-react-native';
import ChartColumn from 'lucide-react-native/icons/chart-no-axes-column';
import House from 'lucide-react-native/icons/house';
import Newspaper from 'lucide-react-native/icons/newspaper';
import User from 'lucide-react-native/icons/user-round';
import type { MessageKey } from '#/i18n/i18n';
import { footerMenuTypeEnum } from '#/shell/footerMenu';
import { wob_ma_uuid } from '#/shell/miniApps';

/**
 * `as const` keeps the literals from widening to string, so that `type` in `FooterTab` takes none
 * but these values.
 */
export const newHomeTabTypeEnum = {
  HOME: footerMenuTypeEnum.HOME,
  NEWS: 'news',
  CREATE_ORDER: footerMenuTypeEnum.KAI_DAN,
  DATA: 'data',
  MINE: footerMenuTypeEnum.MY,
} as const;

interface FooterTab {
  type: (typeof newHomeTabTypeEnum)[keyof typeof newHomeTabTypeEnum];
  labelKey: MessageKey;
  icon?: LucideIcon;
  /** None for the tab in the middle, which opens an order. */
  pageRoute?: string;
  pageProps?: object;
  /** Routes that mark the tab as chosen, in place of its own. */
  matchRoutes?: readonly string[];
  isCenter?: boolean;
}

const home: FooterTab = {
  type: newHomeTabTypeEnum.HOME,
  labelKey: 'newHomeFooterHome',
  icon: House,
  pageRoute: 'HomeView',
};
/**
 * `CommonMiniApp` holds other mini-apps as well, so its route can't tell that this tab is chosen;
 * the two dashboard routes do.
 */
const data: FooterTab = {
  type: newHomeTabTypeEnum.DATA,
  labelKey: 'newHomeFooterData',
  icon: ChartColumn,
  pageRoute: 'CommonMiniApp',
  pageProps: { extras: { uuid: wob_ma_uuid, targetUuid: wob_ma_uuid, uriParams: { mix: 'true' } } },
  matchRoutes: ['DataDashboard', 'StoreSalesDashboard'],
};
const createOrder: FooterTab = {
  type: newHomeTabTypeEnum.CREATE_ORDER,
  labelKey: 'newHomeFooterCreateOrder',
  isCenter: true,
};
const news: FooterTab = {
  type: newHomeTabTypeEnum.NEWS,
  labelKey: 'newHomeFooterNews',
  icon: Newspaper,
  pageRoute: 'NewsDashboard',
};
const mine: FooterTab = {
  type: newHomeTabTypeEnum.MINE,
  labelKey: 'newHomeFooterMine',
  icon: User,
  pageRoute: 'PersonalCenterNew',
};

/**
 * The order tab has to stay third of five to be in the middle, as its `isCenter` says.
 */
const fiveTabConfig: readonly FooterTab[] = [home, data, createOrder, news, mine];
const fourTabConfig: readonly FooterTab[] = [home, data, news, mine];

/**
 * Typed as `unknown` so that `includes` accepts any string and null; a null template is not found
 * and gets four tabs.
 */
const sellingTemplates: readonly unknown[] = ['guide', 'manager', 'shopkeeper'];

/** The new home's tabs: only who sells gets the one that opens an order. */
export const getTabConfig = (templateType: string | null): readonly FooterTab[] =>
  sellingTemplates.includes(templateType) ? fiveTabConfig : fourTabConfig;
