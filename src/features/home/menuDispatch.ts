import { toast } from '#/components/dialog/KivToast';
import { shouldCheckCpsAuthBeforeNavigate, withCpsAuthGuard } from '#/features/customer/affiliate/cpsAuthGuard';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { whyNoStore } from '#/features/permissions/maySell';
import type { MenuRouterParams } from '#/features/permissions/menuRoutes';
import { ALLOWED_MENU_ROUTERS } from '#/features/permissions/permissions';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { type MessageKey, t } from '#/i18n/i18n';
import { Actions, isRoute, notePage } from '#/shell/Actions';
import { ModuleSourceEnum } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { ma_from_page_enum } from '#/shell/miniApps';
import { newestOnly } from '#/shell/newest';
import { type Dispatch, dispatch, getStore } from '#/shell/store';
import { KivMa } from '#/shell/track';
import { scanSwipeCard } from './swipeCardScan';

const refuse = (text: string) => toast(text, 1500);
const notAvailable = () => toast(t('stayTuned'));

/** Opens a page, or one in its place that says it isn't there yet. */
export function openPage(routeName: string, title: string, props?: object): void {
  if (isRoute(routeName)) Actions.push({ routeName, props });
  else Actions.push({ routeName: 'ComingSoon', props: { title } });
}

async function hasStore(dispatch: Dispatch): Promise<boolean> {
  const shop = await dispatch({ type: 'Common/getShopInfoCache' });
  return Object.keys(shop ?? {}).length > 0;
}

/** On a slow line a menu waits for its store, and another one may be pressed meanwhile. */
const presses = newestOnly();

/** Whether nobody has pressed another menu since, or opened anything else. */
function beginPress(): () => boolean {
  const isNewest = presses.begin();
  const isStillOnTop = notePage();
  return () => isNewest() && isStillOnTop();
}

/** Refuses a menu that is not granted or lacks its store. */
async function mayOpen(menu: MenuItem, dispatch: Dispatch): Promise<boolean> {
  const isWanted = beginPress();
  if (menu.hasAuth === false) {
    refuse(t('noMenuPermission'));
    return false;
  }
  if (menu.fixObj?.needShop !== 1) return true;
  const isReady = await hasStore(dispatch);
  if (isWanted() && !isReady) refuse(t(whyNoStore()));
  return isWanted() && isReady;
}

/** Undefined when it can't be known, or nobody waits for it any more. */
async function hasEducationDiscount(dispatch: Dispatch): Promise<boolean | undefined> {
  const isWanted = beginPress();
  const isQualified = await dispatch({ type: 'Common/getStoreDetail' });
  return isWanted() ? isQualified : undefined;
}

/** Menus that open no page. */
const ownOpeners: Readonly<Partial<Record<string, (dispatch: Dispatch) => void>>> = {
  VexaPaySet: (dispatch) => void dispatch({ type: 'Pay/openVexaPaySet' }),
  swipingCardByScan: scanSwipeCard,
};

/** What else happens when a menu opens its page. */
interface Steps {
  recordClick?: () => void;
  /** Right before the page, which begins another sale. */
  beforePage?: () => Promise<unknown>;
}

/** Opens the page of a menu; some menus do something of their own instead. */
async function openAppPage(
  menu: MenuItem,
  params: MenuRouterParams,
  dispatch: Dispatch,
  { recordClick, beforePage }: Steps,
): Promise<void> {
  const { routeName, fixObj } = menu;
  const title = getLocalizedDisplayName(menu.powerName, menu.moduleNameKey);
  if (!routeName) return notAvailable();
  if (routeName === 'GiftVerification') return openPage('MarketingActivitiesVerification', title);
  const openOwn = ownOpeners[routeName];
  if (!openOwn && fixObj?.needAppleEDU === 1) {
    const isQualified = await hasEducationDiscount(dispatch);
    if (isQualified === false) refuse(t('storeNoEducationDiscountPermission'));
    if (!isQualified) return;
  }
  recordClick?.();
  if (openOwn) return openOwn(dispatch);
  if (params.extras?.targetUrl) return openPage('CommonH5', title, params);
  const open = async () => {
    await beforePage?.();
    dispatch({ type: 'Common/setBusinessType', businessType: params.page ?? '' });
    openPage(routeName, title, params);
  };
  if (shouldCheckCpsAuthBeforeNavigate(menu)) await withCpsAuthGuard(dispatch, open);
  else await open();
}

interface TileProps {
  dispatch: Dispatch;
  Common: { userInfo: { pin?: string } };
}

/** What a press on a menu tile does. */
export async function homeMenuItemClick(menu: MenuItem, { dispatch, Common }: TileProps): Promise<void> {
  void dispatch({ type: 'Common/clearSmartComfortInfo' });
  if (!(await mayOpen(menu, dispatch))) return;
  const params = menu.fixObj?.routerParams ?? {};
  if (menu.moduleSource === ModuleSourceEnum.ostra) {
    const { miniAppCode, moduleName } = menu;
    if (!miniAppCode) return notAvailable();
    // What shopkeepers open is counted by name.
    const menuName = Global.identityInfo.isShopKeeper ? moduleName : undefined;
    const jump = { fromPage: ma_from_page_enum.HomeView, uuid: miniAppCode, isMenuClick: true, menuName };
    return jumpToMiniAppFunc(jump, null, false);
  }
  await openAppPage(menu, params, dispatch, {
    recordClick: () =>
      KivMa.recordWithModel('click', {
        cls: params.eventId ?? '',
        pin: Common.userInfo.pin ?? '',
        clp: menu.powerName ?? '',
        extra: { clickType: 'menu' },
      }),
  });
}

/** Opens the staff member's menu for normal sales, which begin with the product search; without one, says so. */
export async function openSale(refusal: MessageKey): Promise<void> {
  const pagePath = ALLOWED_MENU_ROUTERS.ProductSales;
  const menu = await dispatch({ type: 'PowerInfo/queryMenuWithPagePath', payload: { pagePath } });
  if (menu) await homeMenuItemClick(menu, { dispatch, Common: getStore().getState().Common });
  else toast(t(refusal));
}

interface AssistantOptions {
  dispatch: Dispatch;
  extraParams?: Record<string, unknown>;
  fromPage?: string;
  totalModuleApps?: ReadonlyArray<{ miniAppCode?: string }> | null;
}

/**
 * Opens a menu that the assistant has chosen, with parameters of its own. The assistant may be asked in the middle of a
 * sale, which goes on once its page is back.
 */
export async function homeMenuItemClickForAI(
  menu: MenuItem | null | undefined,
  options: AssistantOptions,
): Promise<void> {
  const { extraParams = {}, fromPage = 'AI_HELPER', totalModuleApps = null } = options;
  const { dispatch } = options;
  if (!menu) return refuse(t('noMenuPermission'));
  if (!(await mayOpen(menu, dispatch))) return;
  const beforePage = () => dispatch({ type: 'Common/interruptSale' });
  if (menu.moduleSource === ModuleSourceEnum.ostra) {
    const { miniAppCode } = menu;
    if (!miniAppCode) return notAvailable();
    // Terminals run none.
    if (!Global.isPosDevice) await beforePage();
    const jump = { fromPage: ma_from_page_enum.HomeView, uuid: miniAppCode, ...extraParams };
    return jumpToMiniAppFunc(jump, totalModuleApps, false);
  }
  await openAppPage(menu, { ...menu.fixObj?.routerParams, from: fromPage, ...extraParams }, dispatch, { beforePage });
}
