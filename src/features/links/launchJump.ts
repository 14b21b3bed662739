/*
 * Turns what the app was launched with into a jump record, and finds the menus that grant such a
 * jump. A shortcut is looked up in a fixed table, an address is parsed from its text, and both
 * give the same kind of record. That record, together with the account's menus, then goes to
 * `getPermissionDataArray`, which matches by a single key. Nothing is kept between the two steps.
 */
import { type AppShortcut, type LaunchOptions, launchOptionKeyEnum } from '#/host/KivAppUtil';
import { type ProductAppType, productAppTypeEnum } from '#/shell/edition';
import { cpos_uuid, wob_ma_uuid } from '#/shell/miniApps';
import { shortcutKeyEnum } from './shortcuts';
import { type LaunchJump, pageJumpTypeEnum, parseUrlSchemeLaunchData } from './urlScheme';

const permissionCheckKeyEnum = {
  miniAppCode: 'miniAppCode',
  moduleCode: 'moduleCode',
  menuRouter: 'menuRouter',
} as const;
/**
 * These keys are also the property names under which a menu is read, so they must stay equal to
 * the menu's fields.
 */
type PermissionCheckKey = keyof typeof permissionCheckKeyEnum;

/** Any menu that holds one of the values under the key grants the jump. */
interface MultiProductAppPermissionConfig {
  permissionCheckKey: PermissionCheckKey;
  /** By edition. */
  permissionCheckValue: Partial<Record<ProductAppType, string>>;
}

export interface JumpRecord extends LaunchJump {
  /** Takes the place of the usual match for a target that differs by edition. */
  multiProductAppPermissionConfig?: MultiProductAppPermissionConfig;
}

/** What was tapped, and what it opens. */
export interface Launch {
  launchData: LaunchOptions;
  jump: JumpRecord;
}

/**
 * `menuRouter` is what the menus are matched by and `pageRoute` is what opens; they may differ, as
 * in `ProductListSearch/normal` and `ProductListSearch`. The mini-app's entry lists a value for
 * each edition, because one of them has another mini-app in its place.
 */
export const shortcutJumpConfig: Readonly<Record<string, JumpRecord>> = {
  [shortcutKeyEnum.PRODUCT_SALES]: {
    jumpType: pageJumpTypeEnum.APP_PAGE,
    menuRouter: 'ProductListSearch/normal',
    pageRoute: 'ProductListSearch',
    routerParams: { businessType: 'normal' },
  },
  [shortcutKeyEnum.ORDER_MANAGER]: {
    jumpType: pageJumpTypeEnum.APP_PAGE,
    menuRouter: 'OrderList',
    pageRoute: 'OrderList',
  },
  [shortcutKeyEnum.PRE_STORED]: {
    jumpType: pageJumpTypeEnum.APP_PAGE,
    menuRouter: 'PrestoreActivityList',
    pageRoute: 'PrestoreActivityList',
  },
  [shortcutKeyEnum.WOB_ICON]: {
    jumpType: pageJumpTypeEnum.OSTRA,
    miniAppCode: wob_ma_uuid,
    routerParams: {},
    multiProductAppPermissionConfig: {
      permissionCheckKey: permissionCheckKeyEnum.miniAppCode,
      permissionCheckValue: {
        [productAppTypeEnum.SELVO]: wob_ma_uuid,
        [productAppTypeEnum.ULVAR]: wob_ma_uuid,
        [productAppTypeEnum.CPOS]: cpos_uuid,
      },
    },
  },
};

/**
 * Asks for own keys only: a key such as `constructor` would otherwise return an inherited function
 * as a jump.
 */
const parseShortcutLaunchData = ({ key }: AppShortcut): JumpRecord | undefined =>
  Object.hasOwn(shortcutJumpConfig, key) ? shortcutJumpConfig[key] : undefined;

/** What a launch opens, if anything. A shortcut wins over an address. */
export function parseLaunchData(launchData: LaunchOptions): JumpRecord | undefined {
  const shortcut = launchData[launchOptionKeyEnum.shortcut];
  // Returns even when the key is unknown, so an address that came along is not tried then.
  if (shortcut) return parseShortcutLaunchData(shortcut);
  const opened = launchData[launchOptionKeyEnum.url];
  return opened && parseUrlSchemeLaunchData(opened);
}

type Granting = Partial<Record<PermissionCheckKey, string>>;

/** The menus that grant a jump; undefined when the jump lacks what they are matched by. */
export function getPermissionDataArray<M extends Granting>(
  jump: Omit<JumpRecord, 'pageRoute' | 'routerParams'> & { moduleApps?: readonly M[] },
): M[] | undefined {
  const { jumpType, menuRouter, moduleCode, miniAppCode, multiProductAppPermissionConfig, moduleApps = [] } = jump;
  // A menu without the field counts as an empty text. The matches by `miniAppCode`, `moduleCode`
  // and `menuRouter` are reached only with a value that isn't empty, so such a menu can't match
  // there.
  const having = (key: PermissionCheckKey, ...values: string[]) =>
    moduleApps.filter((menu) => values.includes(menu[key] ?? ''));
  // `void` makes the result undefined, so `return refuse(…)` both logs the reason and tells the
  // caller that the jump can't be matched.
  const refuse = (reason: string, detail = '') => void console.error(reason, detail);

  // Has to come before the match by type, which would look for the jump's own `miniAppCode` only.
  // The values of all editions count here, whichever is current; narrowing to one edition is left
  // to the caller.
  if (multiProductAppPermissionConfig) {
    const values = Object.values(multiProductAppPermissionConfig.permissionCheckValue);
    if (values.length) return having(multiProductAppPermissionConfig.permissionCheckKey, ...values);
    return refuse('multiProductAppPermissionConfig中的permissionCheckValue配置缺失');
  }
  if (jumpType === pageJumpTypeEnum.OSTRA) {
    return miniAppCode ? having('miniAppCode', miniAppCode) : refuse('OSTRA类型跳转缺少miniAppCode参数');
  }
  if (jumpType === pageJumpTypeEnum.APP_PAGE) {
    // The module code decides alone: with `M1` and `OrderList` given, only menus of `M1` are
    // returned, and if there are none the list is empty rather than matched by router.
    if (moduleCode) return having('moduleCode', moduleCode);
    if (menuRouter) return having('menuRouter', menuRouter);
    return refuse('APP_PAGE类型跳转缺少moduleCode，或者menuRouter参数');
  }
  return refuse('不支持的跳转类型', jumpType);
}
