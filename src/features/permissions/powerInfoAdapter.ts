/*
 * Turns permission answers into the menu groups that screens show. normalizePowerInfoResponse
 * recognises an answer for the whole account and has it sorted, filled with defaults and renamed
 * into the older module shape; other answers pass through as they are. handleModuleGroups is the
 * second step: it takes modules in that older shape and adds the ids, display names and children
 * that menus carry. Nothing here keeps state, and the input is never changed.
 */
import { tText } from '#/i18n/i18n';
import type { HomeTemplate } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import type { ButtonMenu, ModuleApp, ModuleGroup, PowerGroup, PowerItem } from './powerRecords';

const homeTemplateEnum = {
  GUIDE: 'guide',
  MANAGER: 'manager',
  SHOPKEEPER: 'shopkeeper',
  OPERATE: 'operate',
  NON_OPERATE: 'nonOperate',
} as const satisfies Record<string, HomeTemplate>;

/**
 * Partial makes a look-up possibly undefined, so the type checker insists on a fallback for codes
 * that are not listed.
 */
const templatesByCode: Partial<Record<string, HomeTemplate>> = {
  ht01: homeTemplateEnum.GUIDE,
  ht02: homeTemplateEnum.MANAGER,
  ht03: homeTemplateEnum.SHOPKEEPER,
  ht04: homeTemplateEnum.OPERATE,
  ht05: homeTemplateEnum.NON_OPERATE,
};

export interface MenuRecord {
  menuCode?: string;
  menuName?: string;
  menuNameKey?: string;
  menuRouter?: string;
  miniAppCode?: string;
  menuIcon?: string;
  /**
   * Sorts the menu within its group; a missing value counts as 0.
   */
  menuOrder?: number;
  checkShopFlag?: boolean;
  hiddenFlag?: boolean;
  childMenuList?: readonly ButtonMenu[];
}

export interface MenuGroup {
  groupCode?: string;
  groupName?: string;
  groupNameKey?: string;
  groupOrder?: number;
  menuList?: readonly MenuRecord[];
}

/** The menus of the whole account, as the newer permission service answers them. */
export interface MenuPermissions {
  menuGroups: readonly MenuGroup[];
  homeTemplateCode?: string;
  pageCode?: string;
}

/** The same in the shape that the editions have. */
interface AdaptedPermissions {
  moduleGroups: ModuleGroup[];
  homeTemplateType: HomeTemplate;
  homeTemplateCode: string;
  pageCode: string;
}

/**
 * Never fails: 'ht02' gives 'manager', while an unlisted or empty code is logged and gives
 * 'guide'.
 */
export function mapTemplateCode(code: string): HomeTemplate {
  const template = templatesByCode[code];
  if (!template) KivLog.w(`[powerInfoAdapter] 未识别的 homeTemplateCode: ${code}，降级为 GUIDE`);
  return template ?? homeTemplateEnum.GUIDE;
}

/**
 * Copies before sorting, because sort works in place and the list belongs to the answer. A missing
 * order counts as 0 and ties keep their sequence, so orders 2, none, 2 come out as none, 2, 2. A
 * missing list gives an empty one.
 */
const sorted = <T>(list: readonly T[] | undefined, orderOf: (item: T) => number | undefined): T[] =>
  [...(list ?? [])].sort((a, b) => (orderOf(a) ?? 0) - (orderOf(b) ?? 0));

/**
 * Fills every gap, so later code meets no undefined field. The router is stored as both pagePath
 * and menuRouter. The source follows from the mini-app code: a non-empty one gives 1, an empty or
 * missing one gives 2, and the button look-ups depend on that number.
 */
const adaptMenu = (menu: MenuRecord): ModuleApp & { pagePath: string; powerName: string } => ({
  pagePath: menu.menuRouter ?? '',
  powerName: menu.menuName ?? '',
  moduleName: menu.menuName ?? '',
  moduleNameKey: menu.menuNameKey ?? '',
  moduleCode: menu.menuCode ?? '',
  menuRouter: menu.menuRouter ?? '',
  miniAppCode: menu.miniAppCode ?? '',
  checkShopFlag: menu.checkShopFlag ?? false,
  moduleOrder: menu.menuOrder ?? 0,
  childMenuList: menu.childMenuList ?? [],
  hiddenFlag: menu.hiddenFlag ?? false,
  moduleIcon: menu.menuIcon ?? '',
  moduleSource: menu.miniAppCode ? 1 : 2,
});

function adaptMenuGroups(menuGroups: unknown): ModuleGroup[] {
  // The value is typed unknown because it comes from outside; anything but an array counts as no
  // groups.
  if (!Array.isArray(menuGroups)) return [];
  return sorted(menuGroups as MenuGroup[], (group) => group.groupOrder).map((group) => ({
    groupCode: group.groupCode ?? '',
    groupName: group.groupName ?? '',
    groupNameKey: group.groupNameKey ?? '',
    moduleAppList: sorted(group.menuList, (menu) => menu.menuOrder).map(adaptMenu),
  }));
}

/**
 * Works all or nothing: an error in a single group, such as a null entry, gives up the whole
 * answer. The caller then gets no groups and the guide template, and the error goes to the log
 * instead of being thrown.
 */
export function adaptNewPermissionsResponse(answer: MenuPermissions): AdaptedPermissions {
  try {
    const { menuGroups, homeTemplateCode = '', pageCode = '' } = answer;
    const homeTemplateType = mapTemplateCode(homeTemplateCode);
    const moduleGroups = adaptMenuGroups(menuGroups);
    KivLog.i(
      '[powerInfoAdapter] 新接口适配完成',
      `templateCode=${homeTemplateCode}, pageCode=${pageCode}, templateType=${homeTemplateType}, groups=${moduleGroups.length}`,
    );
    return { moduleGroups, homeTemplateType, homeTemplateCode, pageCode };
  } catch (error) {
    KivLog.e('[powerInfoAdapter] 新接口数据适配异常', error);
    return { moduleGroups: [], homeTemplateType: homeTemplateEnum.GUIDE, homeTemplateCode: '', pageCode: '' };
  }
}

/** Whether an answer lists the menus of the whole account instead of editions. */
export function isNewPowerInfoStructure(answer: object): answer is MenuPermissions {
  const { menuGroups, productApps } = answer as { menuGroups?: unknown; productApps?: unknown };
  // An empty productApps array is truthy, so an answer that has one is still treated as listing
  // editions.
  return Array.isArray(menuGroups) && !productApps;
}

/** Brings the newer answer into the older shape, so that menus have one form from here on. @public */
export function normalizePowerInfoResponse<T extends object>(
  answer: T | null | undefined,
): T | AdaptedPermissions | null | undefined {
  // Null, undefined and answers with editions come back as the very same value, not as a copy.
  return answer && isNewPowerInfoStructure(answer) ? adaptNewPermissionsResponse(answer) : answer;
}

/** The text of a thing that the server names: by its message key, where there is a text for it. */
export function getLocalizedDisplayName(name: string | undefined, key: string | undefined): string {
  const text = key ? tText(key, '') : '';
  // An empty text and one that merely repeats the key both mean that there is no translation. Then
  // the server's name is used, or '' if that is missing too.
  return text && text !== key ? text : (name ?? '');
}

/**
 * The module is spread first, so the fields below win over any of the same name. The id is the
 * module code, which is also what favourites are saved by.
 */
const toPowerItem = (module: ModuleApp, groupCode: string): PowerItem => ({
  ...module,
  id: module.moduleCode,
  powerId: module.moduleCode,
  parentPower: groupCode,
  isShowShop: module.checkShopFlag,
  powerName: module.moduleName,
  displayPowerName: getLocalizedDisplayName(module.moduleName, module.moduleNameKey),
  powerIcon: module.moduleIcon,
  sortNum: module.moduleOrder,
  pagePath: module.menuRouter,
});

/** Turns an edition's modules into the menus that screens show. */
export function handleModuleGroups(moduleGroups: readonly ModuleGroup[] | undefined): PowerGroup[] | undefined {
  return moduleGroups?.map((group) => {
    // The one list serves as both moduleAppList and children, so a change made through one shows
    // in the other. It stays undefined for a group without modules.
    const items = group.moduleAppList?.map((module) => toPowerItem(module, group.groupCode));
    return {
      ...group,
      moduleAppList: items,
      id: group.groupCode,
      powerName: group.groupName,
      displayPowerName: getLocalizedDisplayName(group.groupName, group.groupNameKey),
      children: items,
    };
  });
}
