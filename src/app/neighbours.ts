import type { PageComponent } from '#/features/assistant/pageAssistantModel';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { isHaveModulePower } from '#/features/permissions/modulePower';
import type { UserInfo } from '#/features/session/sessionRecords';
import { ma_from_page_enum, wob_ma_uuid, yearly_report_ma_uuid } from '#/shell/miniApps';
import { dispatch, getStore, useSelect } from '#/shell/store';

/** The theme's pictures by name; empty while no skin is chosen. */
export type ThemeImages = Readonly<Record<string, string | undefined>>;

const noComponents: readonly PageComponent[] = [];

/** What the navigation shell reads from features and asks of them. */
export const neighbours = {
  useUser: (): UserInfo => useSelect((state) => state.Common.userInfo),
  useThemeImages: (): ThemeImages => useSelect((state) => state.ThemeChange.themeImageInfo),
  useUnreadMessageCount: (): number => useSelect((state) => state.messageCenter.unreadMessageCountAll),
  useScreenMetrics: () => useSelect((state) => state.commonModelStyles),
  /** The parts of the current event page. */
  usePageComponents: (): readonly PageComponent[] =>
    useSelect((state) => state.PageAssistant.pageAssistantData.componentList) ?? noComponents,

  /** Loads the unread count and the message groups again. */
  refreshUnreadMessageCount: (): void => void dispatch({ type: 'messageCenter/jumpToHomeHandle' }),
  mayOpenDataMiniApp: (): boolean =>
    isHaveModulePower(getStore().getState().PowerInfo.totalModuleApps, { jumpType: 'ostra', uuid: wob_ma_uuid }),
  /** The mini-app of the yearly report. */
  yearlyReportUuid: yearly_report_ma_uuid,
  openYearlyReport: (): void =>
    jumpToMiniAppFunc({ fromPage: ma_from_page_enum.HomeView, uuid: yearly_report_ma_uuid }, null, false),
};
