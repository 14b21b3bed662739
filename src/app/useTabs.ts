/*
 * Keeps the mark on the bottom tabs and turns a tab change into router calls. onChangeMenu serves
 * both its callers and the switchTab event, while onMenuPress takes presses on the classic menu
 * and moves by its own shorter paths. Where a path leads to a tab, the mark is set first, then the
 * router moves, then the route change is announced. The navigation state also sets the mark, so it
 * follows moves that did not start here.
 */
import type { NavigationState } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { openSale } from '#/features/home/menuDispatch';
import { isWobMixAll } from '#/features/session/identityRules';
import { notePage, type Router, sendJumpToRouteChange, sendResetToRouteChange } from '#/shell/Actions';
import { EventEmitter, eventNameList, type TabTarget } from '#/shell/EventEmitter';
import { getHomeRoute, isNewHomeEnabled } from '#/shell/edition';
import { footerMenuTypeEnum, homePageEnum, MESSAGE_ROUTE, MY_ROUTE } from '#/shell/footerMenu';
import { newestOnly } from '#/shell/newest';
import { useThrottled } from '#/shell/throttle';
import type { ClassicMenuKey } from './ClassicMenu';
import { neighbours } from './neighbours';
import { isTab } from './tabRoutes';

const openOrder = () => openSale('noSaleMenuPermission');

/** The chosen tab of the bottom bar, and what a press on a tab does. */
export function useTabs(router: Router, navState: NavigationState) {
  const user = neighbours.useUser();
  const [selectedTab, setSelectedTab] = useState<string | undefined>(homePageEnum.DEFAULT);
  const routeName = navState.routes[navState.index]?.name ?? '';

  // A layout effect, so the mark is right before the screen is painted. When the top route is no
  // tab, the last mark stays.
  useLayoutEffect(() => {
    const top = navState.routes[navState.index]?.name ?? '';
    if (isTab(top)) setSelectedTab(top);
  }, [navState]);

  // Passed uncalled, as an initialiser: calls of onChangeMenu from different renders share one
  // object.
  const [changes] = useState(newestOnly);

  /** Opens the data page this staff member may see; false when nothing is left to announce. */
  async function openData(pageRoute: string, pageProps: object | undefined, isWanted: () => boolean): Promise<boolean> {
    // This role gets its own dashboard whatever page was asked for, and the false keeps
    // onChangeMenu from announcing pageRoute.
    if (user.franchiseStoreRole === 1) {
      router.jumpTo({ routeName: 'StoreSalesDashboard' });
      return false;
    }
    if (!neighbours.mayOpenDataMiniApp()) {
      router.jumpTo({ routeName: 'DataDashboard', props: pageProps });
      return true;
    }
    const isMixAll = await isWobMixAll(user.vexaErp);
    // The wait above may outlast the press. If a newer change or page has come meanwhile, the late
    // answer must neither jump nor announce.
    if (!isWanted()) return false;
    if (isMixAll) router.jumpTo({ routeName: 'DataDashboard', props: { ...pageProps, isMixAll } });
    else router.jumpTo({ routeName: pageRoute, props: pageProps });
    return true;
  }

  async function onChangeMenu({ type, pageRoute, pageProps }: TabTarget): Promise<void> {
    // Taken before any wait and for each type of tab, so a change to another tab outdates a data
    // lookup that is still open.
    const isNewest = changes.begin();
    const isStillOnTop = notePage();
    // The data tab is marked by the pages that it leads to.
    setSelectedTab(type === 'data' ? 'DataDashboard' : pageRoute);
    // A target without a pageRoute ends here too, and no route change is announced.
    if (type === footerMenuTypeEnum.KAI_DAN || !pageRoute) return openOrder();
    if (type === 'data') {
      if (!(await openData(pageRoute, pageProps, () => isNewest() && isStillOnTop()))) return;
    } else if (type === footerMenuTypeEnum.MESSAGE || type === footerMenuTypeEnum.MY) {
      router.jumpTo({ routeName: pageRoute });
    } else if (type === 'news') {
      // An article that is open there makes room for the list.
      router.jumpTo({ routeName: pageRoute, props: { path: undefined, pageParams: undefined, ...pageProps } });
    } else {
      if (!isNewHomeEnabled()) neighbours.refreshUnreadMessageCount();
      router.resetTo({ routeName: pageRoute });
    }
    sendResetToRouteChange(pageRoute);
  }

  // Lets the listener below be registered once and still run onChangeMenu with the router and user
  // of the latest render.
  const switchTab = useEffectEvent(onChangeMenu);
  useEffect(() => {
    // Held in a constant because the removal must name the same function that was added.
    const change = (tab: TabTarget) => void switchTab(tab);
    EventEmitter.addEventListener(eventNameList.switchTab, change);
    return () => EventEmitter.removeEventListener(eventNameList.switchTab, change);
  }, []);

  const onChangeToHome = useThrottled(() => {
    neighbours.refreshUnreadMessageCount();
    const home = getHomeRoute();
    setSelectedTab(home);
    router.resetTo({ routeName: home });
    sendResetToRouteChange(home);
  }, 1500);

  function jumpTo(route: string): void {
    setSelectedTab(route);
    router.jumpTo({ routeName: route });
    sendJumpToRouteChange(route);
  }

  // A home press passes this throttle and then the longer one of onChangeToHome.
  const onMenuPress = useThrottled((key: ClassicMenuKey) => {
    if (key === 'messageCenter') jumpTo(MESSAGE_ROUTE);
    else if (key === 'personalCenter') jumpTo(MY_ROUTE);
    else if (key === 'kaiDan') void openOrder();
    else onChangeToHome();
  }, 500);

  return { routeName, selectedTab, onChangeMenu, onMenuPress };
}
