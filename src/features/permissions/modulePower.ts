import { plainAddress } from '#/components/webView/pageAddress';
import { webApps } from '#/shell/config';
import { daily_questions_uuid } from '#/shell/miniApps';
import { type JumpRecord, JumpTypeEnum } from './jumpRecord';
import { ALLOWED_MENU_ROUTERS } from './permissions';
import type { ModuleApp } from './powerRecords';

/** Pages that a kind of message may open for whoever holds the module, whatever their menus. */
const messageModules = [
  { moduleCode: 'M0009', type: 'User_Negotiation', page: 'ProductCart' },
  { moduleCode: 'M0021', type: 'service_potential_notice', page: 'TrackingListView' },
  { moduleCode: 'M0022', type: 'qy_update_notify', page: 'CircleFriendUpDetail' },
  { moduleCode: 'M0014', type: 'signature_receipt', page: 'MasterOrderDetail' },
];

/** Pages that another page's menu grants. */
const pageMenuMap: Partial<Record<string, string>> = { ProductCart: 'HandingOrder' };

/** They show whatever address or mini-app they are given, which has a check of its own. */
const containers: readonly string[] = ['CommonH5', 'CustomH5', 'CommonMiniApp'];

/** Mini-apps that need no menu. */
const skipPowerMap: Record<'ostra' | 'ostraDialog', readonly string[]> = {
  ostra: [],
  ostraDialog: [daily_questions_uuid],
};

/** Menus that grant the pages of web applications. */
const h5_page_path_map: ReadonlyArray<readonly [address: string, menuRouter: string]> = [
  [webApps.frontCategory, 'FrontCategory'],
  [webApps.selfService, 'SelfService'],
  [webApps.productWall, 'FrontCategory'],
];

/** The host of a page; of one that the gateway serves, its path. */
const siteOf = (address: string): string | undefined =>
  /^https?:\/\/([^/#]+)/.exec(address)?.[1] ?? /^\/\w[^?#]*/.exec(address)?.[0];

/** The menu that a web page needs; none for a page that belongs to no known application. */
function menuOfWebPage({ targetUrl = '', targetUrlDecode }: JumpRecord): string | undefined {
  const site = siteOf(plainAddress(targetUrl, targetUrlDecode));
  return site && h5_page_path_map.find(([address]) => siteOf(address) === site)?.[1];
}

/** Whether the menus of a staff member allow the target of a message or push notice. */
export function isHaveModulePower(
  modules: readonly ModuleApp[] | undefined,
  jump: JumpRecord,
  businessType?: string,
): boolean {
  const { jumpType, uuid = '', selvoMenuRouter, pageRoute = '' } = jump;
  const hasMenu = (router: string | undefined) => !!router && !!modules?.some((menu) => menu.menuRouter === router);

  switch (jumpType) {
    case JumpTypeEnum.h5:
      return hasMenu(menuOfWebPage(jump));
    case JumpTypeEnum.ostra:
    case JumpTypeEnum.ostraDialog:
      return (
        skipPowerMap[jumpType].includes(uuid) ||
        !!jump.isSkipPermission ||
        (!!uuid && !!modules?.some((menu) => menu.miniAppCode === uuid))
      );
    case JumpTypeEnum.smartComfortApp:
      return hasMenu(selvoMenuRouter || ALLOWED_MENU_ROUTERS.SmartComfortHome);
    case JumpTypeEnum.app:
      if (containers.includes(pageRoute)) return false;
      return (
        hasMenu(selvoMenuRouter || pageMenuMap[pageRoute] || pageRoute) ||
        mayMessageOpen(modules, pageRoute, businessType)
      );
    default:
      return !jump.flowKey || hasMenu('mobileApproval');
  }
}

const mayMessageOpen = (modules: readonly ModuleApp[] | undefined, pageRoute: string, businessType?: string) =>
  messageModules.some(
    ({ moduleCode, type, page }) =>
      type === businessType && page === pageRoute && !!modules?.some((module) => module.moduleCode === moduleCode),
  );
