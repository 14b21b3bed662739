import { dropQuestions } from '#/components/dialog/dropQuestions';
import { toast } from '#/components/dialog/KivToast';
import { openPage } from '#/features/home/menuDispatch';
import { endSale } from '#/features/home/saleEnd';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { whyNoStore } from '#/features/permissions/maySell';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import type { ModuleOfApp } from '#/features/permissions/powerInfoModel';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { type MessageKey, t } from '#/i18n/i18n';
import { Actions, getCurrentRouteInfo } from '#/shell/Actions';
import { getHomeRoute, isNewHomeEnabled } from '#/shell/edition';
import { homePageEnum } from '#/shell/footerMenu';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { COMMON_MINI_APP_PAGE_ROUTE_NAME, cpos_uuid, ma_from_page_enum } from '#/shell/miniApps';
import { dispatch, type Effects } from '#/shell/store';
import type { JumpRecord, Launch } from './launchJump';
import { checkPermission, type PermissionResult } from './launchPermission';
import { isShown, propertiesFor } from './linkPages';
import { pageJumpTypeEnum } from './urlScheme';

const TAG = 'nativeModel/pageJumpHandle';

/** Goes to the home of the current edition. False when there is none, which ends the login. */
function jumpToHome(): boolean {
  const { currCode } = Global.identityInfo;
  if (!isNewHomeEnabled() && !currCode) {
    AppLog.e('nativeModel/jumpToHome', 'currCode为空');
    void dispatch({ type: 'login/logout' });
    return false;
  }
  void dispatch({ type: 'messageCenter/jumpToHomeHandle' });
  dropQuestions();
  endSale();
  // Alone: below it back would lead into the sign-in.
  Actions.resetTo({ routeName: getHomeRoute() });
  return true;
}

const refusals: Partial<Record<PermissionResult['type'], MessageKey>> = {
  allProductAppsNoMenu: 'accountNoMenuPermission',
  currentProductAppNoMenu: 'currentTenantNoMenuPermission',
  notForLinks: 'linkNotOpened',
};

function refuse(reason: PermissionResult['type']): void {
  const key = reason === 'noShopInfo' ? whyNoStore() : refusals[reason];
  if (key) toast(t(key), 3000);
  else AppLog.w(TAG, reason);
}

function openAppPage(jump: JumpRecord, menu: ModuleOfApp): void {
  const { multiProductAppPermissionConfig, pageRoute } = jump;
  const target = multiProductAppPermissionConfig ? menu.menuRouter : pageRoute;
  const top = getCurrentRouteInfo();
  if (target && top?.routeName === target && isShown(top.props, jump)) return;
  if (!jumpToHome()) return;
  if (!target) {
    AppLog.e(TAG, '缺少pageRoute');
    return;
  }
  const properties = propertiesFor(menu, jump);
  dispatch({ type: 'Common/setBusinessType', businessType: properties.page ?? '' });
  openPage(target, getLocalizedDisplayName(menu.powerName, menu.moduleNameKey), properties);
}

function openMiniApp(jump: JumpRecord, { miniAppCode: uuid = '' }: ModuleOfApp): void {
  const top = getCurrentRouteInfo();
  if (uuid === cpos_uuid) {
    if (top?.routeName !== homePageEnum.CPOS) jumpToHome();
    return;
  }
  const { extras } = (top?.props ?? {}) as { extras?: { uuid?: string } };
  if (top?.routeName === COMMON_MINI_APP_PAGE_ROUTE_NAME && extras?.uuid === uuid) return;
  if (!jumpToHome()) return;
  // Where closing leads is for the application to say, not for a link.
  const own = { uuid, fromPage: ma_from_page_enum.OtherPage, backInfo: undefined, customCloseHandle: undefined };
  jumpToMiniAppFunc({ ...jump.routerParams, ...own }, null, false);
}

/**
 * Opens what a launch asks for, above the home, when one of the menus grants it.
 * A refusal leaves a user who is at work where they are; during the login it leads home.
 */
export async function pageJumpHandle(
  { launchData, jump }: Launch,
  isReceiveNativeMessage: boolean,
  tools: Effects,
): Promise<void> {
  const result = await checkPermission(jump, {}, tools);
  const { cacheLaunchData, waitsFor } = tools.select((s) => s.nativeModel);
  // Whoever asked for it has signed out meanwhile.
  if (!cacheLaunchData) return;
  // They are about to work elsewhere and get it there, or another link was tapped since, which opens by itself.
  if (isReceiveNativeMessage && (waitsFor || cacheLaunchData !== launchData)) return;
  tools.put({ type: 'nativeModel/updateState', payload: { cacheLaunchData: null, launchStep: 'end' } });
  if (result.type !== 'pass') {
    refuse(result.type);
    if (!isReceiveNativeMessage && jumpToHome()) void dispatch({ type: 'messageCenter/getLocalPushData' });
    return;
  }
  // Notices may open from now on too. One that waits stays among the messages: this target was asked for.
  tools.put({ type: 'messageCenter/updateState', payload: { loginCompleteFlag: true, cachePushMessageArgs: null } });
  void KivNativeUtil.clearNotificationData();
  const open = jump.jumpType === pageJumpTypeEnum.OSTRA ? openMiniApp : openAppPage;
  open(jump, result.permissionData);
}
