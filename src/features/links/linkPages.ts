import { menuRouteIconMap } from '#/features/permissions/menuRoutes';
import { isHaveModulePower } from '#/features/permissions/modulePower';
import type { ModuleOfApp } from '#/features/permissions/powerInfoModel';
import { isRecord } from '#/shell/utils/records';
import type { JumpRecord } from './launchJump';

interface LinkPage {
  /** The menu's page that it lies below, where it is none of its own. */
  below?: string;
  /** What a link may tell it. */
  properties: readonly string[];
}

const WEB_PAGE = 'CommonH5';

/** Anybody can write a link. Beside these it opens the pages of menus, and tells them nothing. */
const linkPages: Readonly<Partial<Record<string, LinkPage>>> = {
  OrderList: { properties: ['initialMasterStatus'] },
  ProductDetail: { below: 'ProductListSearch', properties: ['skuId'] },
  MasterOrderDetail: { below: 'OrderList', properties: ['masterOrderId'] },
};

const menuRouteOf = ({ menuRouter = '' }: ModuleOfApp) =>
  Object.hasOwn(menuRouteIconMap, menuRouter) ? menuRouteIconMap[menuRouter] : undefined;
const linkPageOf = (pageRoute: string) => (Object.hasOwn(linkPages, pageRoute) ? linkPages[pageRoute] : undefined);

/** The web page that a link names itself, and not its menu. */
function webPageOf({ pageRoute, routerParams }: JumpRecord) {
  const extras = pageRoute === WEB_PAGE && isRecord(routerParams?.extras) ? routerParams.extras : {};
  const { targetUrl, targetUrlDecode } = extras;
  return typeof targetUrl === 'string' ? { targetUrl, targetUrlDecode: targetUrlDecode === true } : undefined;
}

/** A link names both its page and the menu that grants it: the menu must lead there. */
export function leadsTo(menu: ModuleOfApp, jump: JumpRecord): boolean {
  const { pageRoute } = jump;
  if (!pageRoute) return true;
  const webPage = webPageOf(jump);
  if (webPage) return isHaveModulePower([menu], { jumpType: 'h5', ...webPage });
  const router = menuRouteOf(menu)?.router;
  return router === pageRoute || (router !== undefined && linkPageOf(pageRoute)?.below === router);
}

/** What the link may tell its page, by name. */
function toldBy({ pageRoute = '', routerParams = {} }: JumpRecord): [string, unknown][] {
  const isText = (name: string) => ['string', 'number'].includes(typeof routerParams[name]);
  const told = linkPageOf(pageRoute)?.properties.filter(isText) ?? [];
  return told.map((name) => [name, routerParams[name]]);
}

/** Whether the link's page, open with these properties, already shows what the link names. */
export const isShown = (props: Readonly<Record<string, unknown>>, jump: JumpRecord): boolean =>
  toldBy(jump).every(([name, value]) => String(props[name]) === String(value));

/** What a page is opened with: what its menu gives it, and what the link may add. */
export function propertiesFor(menu: ModuleOfApp, jump: JumpRecord): { page?: string; [name: string]: unknown } {
  const webPage = webPageOf(jump);
  if (webPage) return { extras: webPage };
  return { ...menuRouteOf(menu)?.routerParams, ...Object.fromEntries(toldBy(jump)) };
}
