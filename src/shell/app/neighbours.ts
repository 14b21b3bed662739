import type { StaffUserInfo } from '../Global';
import { notBuilt } from '../notBuilt';
import { useSelect } from '../store';

export interface ShellUser extends StaffUserInfo {
  accountType?: number;
  /** 1 for the staff of a franchise store. */
  franchiseStoreRole?: number;
}

/** The theme's pictures by name; empty while no skin is chosen. */
export type ThemeImages = Readonly<Record<string, string | undefined>>;

export interface PageComponent {
  type: string;
  /** JSON text. */
  dataConfig?: string;
}

export interface SaleMenu {
  pagePath: string;
}

const nobody: ShellUser = {};
const noImages: ThemeImages = {};
const noComponents: readonly PageComponent[] = [];

/** What the navigation shell reads from features and asks of them. */
export const neighbours = {
  useUser: (): ShellUser => nobody,
  useThemeImages: (): ThemeImages => noImages,
  useUnreadMessageCount: (): number => 0,
  useScreenMetrics: () => useSelect((state) => state.commonModelStyles),
  /** The parts of the current event page. */
  usePageComponents: (): readonly PageComponent[] => noComponents,

  /** Loads the unread count and the message groups again. */
  refreshUnreadMessageCount(): void {},
  /** The staff member's menu that leads to a page, if they have one. */
  queryMenuWithPagePath: async (_pagePath: string): Promise<SaleMenu | undefined> => undefined,
  openMenu: (menu: SaleMenu): void => notBuilt(menu.pagePath),
  /** Whether the staff member may open the data mini-app; undefined while their menus are unknown. */
  mayOpenDataMiniApp: (): boolean | undefined => undefined,
  /** The mini-app of the yearly report. */
  yearlyReportUuid: '',
  openYearlyReport: (): void => notBuilt('CommonMiniApp'),
};
