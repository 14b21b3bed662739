/*
 * Decides whether the account may follow a jump, and by which menu. The menus in the store are
 * narrowed step by step: those that match the jump, those that lead to its page, those of the
 * current edition. The first step that leaves nothing names the result, so the order of the checks
 * decides which reason the caller gets.
 */
import type { ModuleOfApp } from '#/features/permissions/powerInfoModel';
import { isMenuBelongToCurrentIdentity } from '#/shell/edition';
import type { Effects } from '#/shell/store';
import { getPermissionDataArray, type JumpRecord } from './launchJump';
import { leadsTo } from './linkPages';

const checkPermissionResultEnum = {
  PASS: 'pass',
  CURRENT_PRODUCT_APP_NO_MENU: 'currentProductAppNoMenu',
  ALL_PRODUCT_APPS_NO_MENU: 'allProductAppsNoMenu',
  NO_SHOP_INFO: 'noShopInfo',
  EXCEPTION: 'exception',
  NOT_FOR_LINKS: 'notForLinks',
} as const;
type Result = typeof checkPermissionResultEnum;

export type PermissionResult =
  /** With the menu that grants the jump. */
  { type: Result['PASS']; permissionData: ModuleOfApp } | { type: Exclude<Result[keyof Result], Result['PASS']> };

interface CheckOptions {
  /** False: a menu of any edition of the account will do. */
  isCheckCurrentProductApp?: boolean;
  isAllowCheckShop?: boolean;
}

/** Whether one of the account's menus grants a jump. */
export async function checkPermission(
  jump: JumpRecord,
  { isCheckCurrentProductApp = true, isAllowCheckShop = true }: CheckOptions,
  { put, select }: Effects,
): Promise<PermissionResult> {
  const moduleApps = select((s) => s.PowerInfo.totalModuleApps);
  const matching = getPermissionDataArray({ ...jump, moduleApps });
  // Undefined means that the jump lacks what it is matched by; an empty list means that no menu
  // has it.
  if (!matching) return { type: 'exception' };
  if (!matching.length) return { type: 'allProductAppsNoMenu' };
  const granting = matching.filter((menu) => leadsTo(menu, jump));
  const [first] = granting;
  if (!first) return { type: 'notForLinks' };
  // A jump with values by edition goes on to the edition check even if the caller waived it.
  if (!isCheckCurrentProductApp && !jump.multiProductAppPermissionConfig)
    return { type: 'pass', permissionData: first };

  // Of several menus the last one wins here, while the return above takes the first.
  const own = granting.filter(isMenuBelongToCurrentIdentity).at(-1);
  if (!own) return { type: 'currentProductAppNoMenu' };
  if (isAllowCheckShop && own.checkShopFlag) {
    // Awaited, and the store is read again afterwards, so the check sees what the lookup left
    // there. Missing and empty shop info count the same.
    await put({ type: 'Common/getShopInfoCache' });
    if (!Object.keys(select((s) => s.Common.shopInfo) ?? {}).length) return { type: 'noShopInfo' };
  }
  return { type: 'pass', permissionData: own };
}
