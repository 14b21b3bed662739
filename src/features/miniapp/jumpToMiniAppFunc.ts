import { toast } from '#/components/dialog/KivToast';
import { type MessageKey, t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { COMMON_MINI_APP_PAGE_ROUTE_NAME, ma_uuid_enum } from '#/shell/miniApps';
import { dispatch } from '#/shell/store';
import { KivMa } from '#/shell/track';

/** A mini-app to open. What isn't named here goes to its container as it is. */
interface MiniAppJump {
  uuid: string;
  path?: string;
  uriParams?: Record<string, unknown>;
  /** Where it is opened from, a `ma_from_page_enum` value as a rule. */
  fromPage?: string;
  /** The route to return to, with a refresh. */
  backInfo?: { routeName: string; params?: object };
  /** Runs in place of closing the page. */
  customCloseHandle?: () => void;
  menuName?: string;
  isMenuClick?: boolean;
  /** Opens in the panel that covers half of the screen. */
  jumpToHalfMiniApp?: boolean;
  [extra: string]: unknown;
}

type MiniAppMenus = ReadonlyArray<{ miniAppCode?: string }> | null;

function refusalOf(uuid: string, menus: MiniAppMenus, checkPermission: boolean): MessageKey | undefined {
  if (checkPermission && !menus?.some((menu) => menu.miniAppCode === uuid)) return 'noAccessPermission';
  if (Global.isPosDevice) return 'checkDetailsToApp';
  // A message or a banner may name none.
  return uuid ? undefined : 'errorAccessing';
}

/** Opens a mini-app. With `checkPermission` only when one of the menus grants it; terminals run none. */
export function jumpToMiniAppFunc(
  item: MiniAppJump,
  menus: MiniAppMenus,
  checkPermission = true,
  replace = false,
): void {
  const { fromPage, backInfo, customCloseHandle, menuName, isMenuClick, ...rest } = item;
  const { uuid } = item;
  const refusal = refusalOf(uuid, menus, checkPermission);
  if (refusal) {
    toast(t(refusal));
    return;
  }
  const config = Object.hasOwn(ma_uuid_enum, uuid) ? ma_uuid_enum[uuid] : undefined;
  KivMa.recordWithModel('click', {
    cls: `W_Selvo_${config?.name || uuid}`,
    clp: menuName || '跳转Ostra应用',
    ...(isMenuClick && { extra: { clickType: 'menu' } }),
  });
  const extras = { ...ma_uuid_enum.defaultConfig.extras, ...config?.extras, ...rest, targetUuid: uuid };
  const props = { fromPage, backInfo, customCloseHandle, extras };
  if (rest.jumpToHalfMiniApp === true) {
    dispatch({ type: 'CommonHalfMiniAppPanel/updateState', payload: { extrasInfo: props, panelVisible: true } });
  } else Actions[replace ? 'replace' : 'push']({ routeName: COMMON_MINI_APP_PAGE_ROUTE_NAME, props });
}
