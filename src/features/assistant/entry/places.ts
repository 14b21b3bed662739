import { useSyncExternalStore } from 'react';
import { getCurrentRouteInfo } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import type { RouteName } from '#/shell/feature';
import { Global } from '#/shell/Global';
import {
  COMMON_MINI_APP_PAGE_ROUTE_NAME,
  cps_ma_uuid,
  personnel_commision_ma_uuid,
  virtual_shelf_ma_uuid,
} from '#/shell/miniApps';

/** Where the agent's mini-app is offered. */
const routeWhiteList: readonly RouteName[] = ['HomeView', 'PersonalCenter', 'Workbenche', 'IndustrialHomeView'];

/** Where the chat is offered. */
const newAIRouteWhiteListMap: readonly RouteName[] = [
  'HomeView',
  'Workbenche',
  'PersonalCenter',
  'IndustrialHomeView',
  'ProductListSearch',
  'ProductDetail',
  'CommonMiniApp',
  'OrderList',
  'DepositDepositList',
  'SmartComfortHome',
  'PrestoreActivityList',
];

/** Mini-apps over which the chat is offered. */
const commonMiniAppWhiteListMap: readonly string[] = [virtual_shelf_ma_uuid, cps_ma_uuid, personnel_commision_ma_uuid];

/** Tenants with the chat; all others have the agent's mini-app. */
const canUserNewAIAssitant: Readonly<Partial<Record<string, boolean>>> = { F0: true, T4: false };

const isIn = (names: readonly string[], name: unknown) => typeof name === 'string' && names.includes(name);

/** Which assistant belongs on the page that is on top, if any. */
export function assistantHere(): 'chat' | 'agent' | undefined {
  const { routeName, props } = getCurrentRouteInfo() ?? {};
  if (!canUserNewAIAssitant[Global.identityInfo.currTenant])
    return isIn(routeWhiteList, routeName) ? 'agent' : undefined;
  const { targetUuid } = (props?.extras ?? {}) as { targetUuid?: string };
  const belongs =
    isIn(newAIRouteWhiteListMap, routeName) &&
    (routeName !== COMMON_MINI_APP_PAGE_ROUTE_NAME || isIn(commonMiniAppWhiteListMap, targetUuid));
  return belongs ? 'chat' : undefined;
}

function subscribe(redraw: () => void): () => void {
  EventEmitter.addEventListener(eventNameList.moved, redraw);
  return () => EventEmitter.removeEventListener(eventNameList.moved, redraw);
}

export const useAssistantHere = () => useSyncExternalStore(subscribe, assistantHere);

/** Lists whose rows have their buttons where the icon floats: there it waits half behind the edge. */
const listsWithButtons: readonly RouteName[] = [
  'OrderList',
  'DepositDepositList',
  'SmartComfortHome',
  'PrestoreActivityList',
];
const isOverButtons = () => isIn(listsWithButtons, getCurrentRouteInfo()?.routeName);

export const useOverButtons = () => useSyncExternalStore(subscribe, isOverButtons);
