/*
 * Decides which menus and buttons a post sees. One table holds the menus by group, each with the
 * roles and the device it is for; menuGroupsOf filters that table by role, device and what the
 * store offers, then takes away the buttons refused to the role. reachableFor runs the same filter
 * for both kinds of device and reduces the result to a test on targets, so a menu added to the
 * table reaches both. The first favourites are separate lists of codes from the same table, which
 * have to be kept in step with it by hand.
 */
import { PERMISSION_BUTTONS as buttons, ALLOWED_MENU_ROUTERS as routers } from '#/features/permissions/permissions';
import type { MenuGroup, MenuRecord } from '#/features/permissions/powerInfoAdapter';
import { zh_CN } from '#/i18n/packs/zh_CN';
import * as uuids from '#/shell/miniApps';
import { storeById } from '../../session/data/company';
import type { Post, Role } from '../../session/data/staff';

type TextKey = keyof typeof zh_CN;
/**
 * Inferring K makes the inner condition run for each text key by itself: "menu-points" gives
 * "points", other keys give never. Tested directly, the whole union would fail to match the
 * pattern and leave no names at all.
 */
type MenuName = TextKey extends infer K ? (K extends `menu-${infer Name}` ? Name : never) : never;

interface Menu extends MenuRecord {
  /**
   * Used for filtering only; menuGroupsOf strips it, together with the device, before a menu is
   * handed out.
   */
  roles: readonly Role[];
  /** Terminals alone have it, or all other devices. */
  device?: 'terminal' | 'other';
}

/**
 * Leaves out cpos, whose single menu is the counter. Adding cpos here would put order, stock and
 * points menus beside it.
 */
const all: readonly Role[] = ['guide', 'manager', 'headquarters', 'shopkeeper', 'operations'];
const sellers: readonly Role[] = ['guide', 'manager', 'headquarters', 'shopkeeper'];
const inStore: readonly Role[] = ['guide', 'manager', 'shopkeeper'];
const leaders: readonly Role[] = ['manager', 'headquarters', 'shopkeeper', 'operations'];

/**
 * Typing the name as MenuName means that a menu without a text in the language pack doesn't
 * compile. The key goes along with the Chinese text.
 */
const named = (menuCode: string, name: MenuName) => ({
  menuCode,
  menuNameKey: `menu-${name}`,
  menuName: zh_CN[`menu-${name}`],
});

/** A menu that opens a page of the application. */
const page = (
  code: string,
  name: MenuName,
  menuRouter: string,
  roles: readonly Role[],
  more?: Partial<Menu>,
): Menu => ({
  ...named(code, name),
  menuRouter,
  roles,
  ...more,
});

/** A menu that opens a mini-app; terminals run none. */
const app = (code: string, name: MenuName, miniAppCode: string, roles: readonly Role[]): Menu => ({
  ...named(code, name),
  miniAppCode,
  roles,
  device: 'other',
});

/**
 * Spread into a menu's extra fields. A menu that needs child buttons as well gets them through
 * sale or by spreading this beside its own childMenuList.
 */
const inShop = { checkShopFlag: true };
/** A sale, and the right to submit it. */
const sale = (button: string) => ({ ...inShop, childMenuList: [{ menuCode: button }] });
/** The button that shows the orders of the whole store. */
const STORE_ORDERS = 'oIgDlb';
/** The button that shows the smart-comfort contracts of the whole store. */
const STORE_CONTRACTS = 'CjfI2y';
/**
 * Without "as const" the device would widen to string and no longer fit the Menu type.
 */
const onTerminal = { ...inShop, device: 'terminal' as const };

/**
 * The order written here is the order shown: groupOrder and menuOrder are both taken from
 * positions, so moving a row moves the menu. A device is set only where a menu is limited to one
 * kind; rows without it appear on both.
 */
const groups: ReadonlyArray<[name: MenuName, menus: readonly Menu[]]> = [
  [
    'groupSales',
    [
      page('M0001', 'productSales', routers.ProductSales, sellers, sale(buttons.ProductSalesSubmit)),
      page('M0002', 'prototypeSales', routers.PrototypeSales, sellers, sale(buttons.PrototypeSalesSubmit)),
      page('M0003', 'publicSales', routers.PublicSales, sellers, sale(buttons.PublicSalesSubmit)),
      page('M0004', 'creditSales', routers.CreditSales, ['manager'], sale(buttons.CreditSalesSubmit)),
      page('M0005', 'education', routers.EduDiscount, inStore, sale(buttons.EduDiscountSubmit)),
      page('M0006', 'clearance', routers.ClearanceSales, inStore, sale(buttons.ClearanceSalesSubmit)),
      page('M0007', 'oldToNew', 'OldToNew', inStore, inShop),
      page('M0008', 'collection', 'ProductCollection', inStore),
      // The home of the counter, on terminals too.
      { ...app('M0051', 'counter', uuids.cpos_uuid, ['cpos']), device: undefined },
    ],
  ],
  [
    'groupOrders',
    [
      page('M0014', 'orderList', 'OrderList', all, { childMenuList: [{ menuCode: STORE_ORDERS }] }),
      page('M0025', 'orderSearch', 'OrderSearchView', inStore),
      page('M0027', 'rapidOrders', 'RapidDeliveryOrderList', inStore, inShop),
      page('M0009', 'handingOrder', 'HandingOrder', sellers, inShop),
      page('M0010', 'cashierOrders', 'CashierOrderList', inStore, onTerminal),
      page('M0026', 'voucherPhoto', 'OCRCamera', inStore, inShop),
      page('M0016', 'swipeCard', 'swipingCardByScan', inStore, onTerminal),
      page('M0017', 'paySettings', 'VexaPaySet', inStore, onTerminal),
      page('M0011', 'shipment', 'Shipment', ['manager', 'shopkeeper', 'operations'], inShop),
      page('M0012', 'dailyDeposit', routers.DailyDeposit, inStore, sale(buttons.DailyDepositSubmit)),
      page('M0013', 'deliveryDeposit', routers.DeliveryDeposit, inStore, sale(buttons.DeliveryDepositSubmit)),
      page('M0015', 'prestore', routers.Prestore, inStore, sale(buttons.PrestoreSubmit)),
    ],
  ],
  [
    'groupCustomers',
    [
      page('M0021', 'tracking', 'TrackingListView', inStore),
      page('M0022', 'circle', 'CircleFriendManage', inStore),
      page('M0029', 'goodsAppointments', 'SkuLeadSalesTrafficView', inStore, inShop),
      page('M0023', 'smartComfort', routers.SmartComfortHome, ['guide', 'manager'], {
        ...inShop,
        childMenuList: [{ menuCode: STORE_CONTRACTS }],
      }),
      app('M0028', 'survey', uuids.kiv_selvo_survey_order_management_uuid, inStore),
      page('M0024', 'operator', 'Operator', ['guide', 'manager'], inShop),
      page('M0097', 'frontCategory', 'FrontCategory', inStore),
      page('M0098', 'selfService', 'SelfService', inStore),
    ],
  ],
  [
    'groupStore',
    [
      page('M0031', 'saleable', 'SaleableList', all, inShop),
      page('M0038', 'storeGuide', 'StoreGuide', inStore, { device: 'other' }),
      page('M0032', 'transfer', 'TransferApplication', ['manager', 'operations'], inShop),
      page('M0039', 'internalOrder', 'InternalDelivery', [...inStore, 'operations'], inShop),
      page('M0033', 'verifyCoupon', 'VerifyCoupon', inStore, inShop),
      page('M0034', 'appointment', 'GiftVerification', inStore, inShop),
      page('M0035', 'approval', 'mobileApproval', leaders),
      app('M0036', 'storeTasks', uuids.store_tasks_ma_uuid, ['manager', 'operations']),
      app('M0037', 'dataBoard', uuids.wob_ma_uuid, leaders),
    ],
  ],
  [
    'groupOwn',
    [
      page('M0041', 'points', routers.EmployeePointsHome, all, {
        childMenuList: [buttons.PointsIssue, buttons.PointsDeduct, buttons.PointsBasicOperation].map((menuCode) => ({
          menuCode,
        })),
      }),
      page('M0046', 'staffPerformance', 'StaffPerformancePage', inStore),
      page('M0047', 'salesPerformance', 'SalesPerformanceView', inStore),
      app('M0042', 'commission', uuids.personnel_commision_ma_uuid, inStore),
      app('M0043', 'salesTarget', uuids.kiv_salesTarget_qz_uuid, all),
      app('M0044', 'growth', uuids.growth_center_ma_uuid, all),
      page('M0049', 'onlineClasses', 'GrowthCenter', inStore, { device: 'other' }),
      app('M0048', 'practice', uuids.ai_simulation_uuid, all),
      page('M0045', 'identityCheck', 'IdentityAuthentication', inStore),
    ],
  ],
  [
    'groupRights',
    [
      page('M0099', 'groupRights', routers.GeneralMenu, ['headquarters'], {
        hiddenFlag: true,
        childMenuList: [{ menuCode: buttons.SwitchStore }, { menuCode: buttons.SwitchVzStore }],
      }),
    ],
  ],
];

/** Buttons that some of those who have the menu don't get. */
const refused: Partial<Record<Role, readonly string[]>> = {
  guide: [buttons.PointsIssue, buttons.PointsDeduct, STORE_ORDERS, STORE_CONTRACTS],
  headquarters: [buttons.PrototypeSalesSubmit, buttons.PublicSalesSubmit],
};

/**
 * Not checked against roles: a guide begins with M0035 and M0037 too, though leaders leaves guides
 * out of both menus.
 */
const ofEverybody = ['M0001', 'M0014', 'M0009', 'M0021', 'M0031', 'M0033', 'M0035', 'M0037', 'M0041'];
/**
 * Added after the common codes, so a guide begins with 9 + 2 = 11 tools. Roles without an entry,
 * such as manager, and a missing role get the 9 common ones.
 */
const ofRoles: Partial<Record<Role, readonly string[]>> = {
  guide: ['M0002', 'M0034'],
  operations: ['M0011', 'M0032', 'M0036', 'M0043'],
  headquarters: ['M0002', 'M0003', 'M0043'],
};

/** The tools that staff begin with. */
export const firstFavourites = (role?: Role): string[] => [...ofEverybody, ...((role && ofRoles[role]) ?? [])];

/**
 * Keys of the table below are routers, not menu codes, so a condition holds for every menu that
 * opens the same page. A router without an entry is offered to any post.
 */
const onMainland = ({ tenantId }: Post) => tenantId !== 'T4';

/**
 * What only some stores have. Customers' coupons, banks and the collection of old products are those of the mainland,
 * the industrial company has nothing to prepay for, and franchise stores sell to companies as to everybody else.
 */
const conditions: Readonly<Partial<Record<string, (post: Post) => boolean>>> = {
  VerifyCoupon: onMainland,
  IdentityAuthentication: onMainland,
  OldToNew: onMainland,
  [routers.SmartComfortHome]: onMainland,
  // A bStoreId on the post is what marks a franchise store here, so choosing one takes public
  // sales away.
  [routers.PublicSales]: ({ bStoreId }) => !bStoreId,
  [routers.Prestore]: ({ tenantId }) => tenantId !== 'T1',
  // The strict comparison turns an unknown store, or one without the qualification field, into a
  // plain refusal instead of undefined, which isOffered would read as offered.
  [routers.EduDiscount]: ({ shopId }) => storeById(shopId)?.appleEduQualification === true,
};

/** Whether the store of a post has at all what a menu leads to. */
export const isOffered = (menuRouter: string, post: Post): boolean => conditions[menuRouter]?.(post) ?? true;

/** The menus of a post on a kind of device, as the new home gets them. */
export function menuGroupsOf(post: Post, isTerminal: boolean): MenuGroup[] {
  // With an edition's borrowed role this is not the role of the person: headquarters in the
  // operations edition is filtered, and refused buttons, as operations.
  const { role } = post;
  // Names the device to leave out rather than the one to keep, so that menus without a device pass
  // in both cases.
  const missing = isTerminal ? 'other' : 'terminal';
  // All three tests have to hold. Mini-app menus have no menuRouter; the default gives isOffered a
  // string to look up for them.
  const isGranted = ({ roles, device, menuRouter = '' }: Menu) =>
    roles.includes(role) && device !== missing && isOffered(menuRouter, post);
  // Groups are numbered before empty ones are dropped, so numbers can have gaps: operations has
  // nothing under sales or customers and gets groups 1, 3 and 4. Menus are numbered after
  // filtering and run on from 0. Refused buttons go last: of the three under M0041 a guide keeps
  // only PointsBasicOperation. A menu without children keeps childMenuList undefined.
  return groups
    .map(([name, menus], groupOrder) => ({
      groupCode: name,
      groupName: zh_CN[`menu-${name}`],
      groupNameKey: `menu-${name}`,
      groupOrder,
      menuList: menus.filter(isGranted).map(({ roles, device, childMenuList, ...menu }, menuOrder) => ({
        ...menu,
        menuOrder,
        childMenuList: childMenuList?.filter(({ menuCode }) => !refused[role]?.includes(menuCode)),
      })),
    }))
    .filter(({ menuList }) => menuList.length);
}

/** Tells whether the menus of a post, on any device, lead to a page or a mini-app. */
export function reachableFor(post: Post): (target: string) => boolean {
  // Both devices are asked because some menus exist on one alone, such as the cashier orders on
  // terminals. Menus with a hiddenFlag count as well, since the filter doesn't look at it.
  const menus = [false, true]
    .flatMap((isTerminal) => menuGroupsOf(post, isTerminal))
    .flatMap((group) => group.menuList);
  // Most menus have either a router or a mini-app code, so the set also holds undefined; that does
  // no harm, as targets are strings.
  const targets = new Set(menus.flatMap((menu) => [menu?.menuRouter, menu?.miniAppCode]));
  return (target) => targets.has(target);
}
