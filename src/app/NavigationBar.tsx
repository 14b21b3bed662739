/*
 * Decides which of three footers the current route gets, if any, and passes it what it draws.
 * useTabs supplies the route, the selected tab and the handlers that carry out a press;
 * `neighbours` supplies user, unread count, skin and bar height. The new home is tried first, then
 * cpos, and the classic menu takes the rest.
 */
import type { NavigationState } from '@react-navigation/native';
import { useLanguage } from '#/i18n/i18n';
import type { Router } from '#/shell/Actions';
import { getProductAppTypeByCode, isNewHomeEnabled, productAppTypeEnum } from '#/shell/edition';
import { AccountTypeEnum } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { ClassicMenu, type ClassicMenuKey } from './ClassicMenu';
import { HomeFooter } from './HomeFooter';
import { NewHomeFooter } from './NewHomeFooter';
import { neighbours } from './neighbours';
import { classicTabRoutes, newHomeTabRoutes } from './tabRoutes';
import { useTabs } from './useTabs';
import { YearlyReport } from './YearlyReport';

/**
 * The order of the keys is the order on screen. A guide on a terminal, in an edition other than
 * ULVAR, gets home, kaiDan and personalCenter.
 */
function classicMenuKeys(edition: string | undefined, accountType: number | undefined): ClassicMenuKey[] {
  const keys: ClassicMenuKey[] = edition === productAppTypeEnum.ULVAR ? ['home'] : ['home', 'kaiDan'];
  // A guide's terminal gets no messages.
  if (!Global.isPosDevice || accountType !== AccountTypeEnum.guide) keys.push('messageCenter');
  return [...keys, 'personalCenter'];
}

interface Props {
  router: Router;
  navState: NavigationState;
}

/** The bar at the foot of the home screens. Which one it is depends on the edition; other screens have none. */
export function NavigationBar({ router, navState }: Props) {
  const { routeName, selectedTab, onChangeMenu, onMenuPress } = useTabs(router, navState);
  const { accountType } = neighbours.useUser();
  const unreadMessageCount = neighbours.useUnreadMessageCount();
  const themeImageInfo = neighbours.useThemeImages();
  const { bottomBarHeight } = neighbours.useScreenMetrics();
  // The labels follow it, also while nobody moves.
  useLanguage();

  const { isCposOnlyUser, identityInfo, homeTemplateType } = Global;
  // A cpos-only user keeps the cpos footer even where the new home is enabled.
  const isNewHome = isNewHomeEnabled() && !isCposOnlyUser;
  // Each kind of home has its own list, so a route found only in the other list gets no bar, and
  // no YearlyReport either. The hooks stand above this return because React needs the same ones at
  // every render.
  if (!(isNewHome ? newHomeTabRoutes : classicTabRoutes).includes(routeName)) return null;

  const edition = getProductAppTypeByCode(identityInfo.currCode);
  const shared = { bottomBarHeight, selectedTab };
  // The new home's footer is given neither the unread count nor the skin.
  const classic = { ...shared, unreadMessageCount, themeImageInfo };
  return (
    <>
      {isNewHome ? (
        <NewHomeFooter {...shared} templateType={homeTemplateType} onChangeTab={onChangeMenu} />
      ) : isCposOnlyUser || edition === productAppTypeEnum.CPOS ? (
        <HomeFooter {...classic} currentProductAppType="cpos" onChangeMenu={onChangeMenu} />
      ) : (
        <ClassicMenu {...classic} keys={classicMenuKeys(edition, accountType)} onMenuPress={onMenuPress} />
      )}
      <YearlyReport />
    </>
  );
}
