/*
 * Turns a post and a client type into the product apps that its holder is offered, each filled
 * with menus. Tenant, role and device first select one or two editions. Each edition then asks
 * menuGroupsOf for its groups, under the edition's own role if it has one and the post's role
 * otherwise, and the groups are reshaped into modules. The account type is taken from the post's
 * role in either case, so a borrowed role changes the menus and nothing else.
 */
import type { MenuGroup } from '#/features/permissions/powerInfoAdapter';
import type { ModuleGroup, ProductApp } from '#/features/permissions/powerRecords';
import { zh_CN } from '#/i18n/packs/zh_CN';
import { AccountTypeEnum } from '#/shell/enums';
import type { Post, Role } from '../../session/data/staff';
import { menuGroupsOf } from './menus';

type EditionName = 'appSelvo' | 'appUlvar' | 'appShopKeeper' | 'appIndustrial' | 'appCpos' | 'appHK' | 'appTovrin';

interface Edition {
  /** The code that production knows it by. */
  code: string;
  name: EditionName;
  /** Whose menus it has, when not those of the post. */
  role?: Role;
}

/**
 * Shared by operations staff and by headquarters; the role here is what gives headquarters the
 * operations menus inside this edition.
 */
const ulvar: Edition = { code: 'P0013', name: 'appUlvar', role: 'operations' };

/**
 * The first match wins, so tenant checks have to stay above role checks: a shopkeeper of T4 gets
 * appHK, not appShopKeeper.
 */
function editionsOf({ tenantId, role }: Post, clientType: string): Edition[] {
  const isTerminal = clientType === 'PDA';
  if (tenantId === 'T1') return [{ code: isTerminal ? 'P0028' : 'P0027', name: 'appIndustrial' }];
  if (tenantId === 'T3') return [{ code: 'P0032', name: 'appTovrin' }];
  if (tenantId === 'T4') return [{ code: 'P0031', name: 'appHK' }];
  if (role === 'shopkeeper') return [{ code: 'P0024', name: 'appShopKeeper' }];
  if (role === 'operations') return [ulvar];
  if (role === 'cpos') return [{ code: 'P0029', name: 'appCpos' }];
  const own: Edition = { code: isTerminal ? 'P0011' : clientType === 'PAD' ? 'P0012' : 'P0010', name: 'appSelvo' };
  // Headquarters on a PAD gets P0012 with its own menus and then P0013; on a PDA it gets P0011
  // alone.
  return role === 'headquarters' && !isTerminal ? [own, ulvar] : [own];
}

/**
 * Being a full Record, this stops compiling when a role is added without an account type.
 */
const accountTypes: Record<Role, number> = {
  guide: AccountTypeEnum.guide,
  manager: AccountTypeEnum.manager,
  headquarters: AccountTypeEnum.headquarters,
  shopkeeper: AccountTypeEnum.manager,
  operations: AccountTypeEnum.manager,
  cpos: AccountTypeEnum.guide,
};

/** The same menus as they stand in an edition. */
const toModuleGroup = ({ groupCode = '', groupName, groupNameKey, menuList = [] }: MenuGroup): ModuleGroup => ({
  groupCode,
  groupName,
  groupNameKey,
  moduleAppList: menuList.map((menu) => ({
    moduleCode: menu.menuCode ?? '',
    moduleName: menu.menuName,
    moduleNameKey: menu.menuNameKey,
    moduleOrder: menu.menuOrder,
    checkShopFlag: menu.checkShopFlag,
    menuRouter: menu.menuRouter,
    miniAppCode: menu.miniAppCode,
    moduleSource: menu.miniAppCode ? 1 : 2,
    hiddenFlag: menu.hiddenFlag,
    childMenuList: menu.childMenuList,
  })),
});

/** The editions of a post, each with its menus. */
export const productAppsOf = (post: Post, clientType: string): ProductApp[] =>
  editionsOf(post, clientType).map(({ code, name, role = post.role }) => ({
    appCode: code,
    appName: zh_CN[name],
    appNameKey: name,
    appSlogan: zh_CN[`${name}Slogan`],
    appSloganKey: `${name}Slogan`,
    accountType: accountTypes[post.role],
    moduleGroups: menuGroupsOf({ ...post, role }, clientType === 'PDA').map(toModuleGroup),
  }));
