import { AccountTypeEnum, ModuleSourceEnum } from '#/shell/enums';
import { cpos_uuid } from '#/shell/miniApps';
import type { ButtonMenu, ModuleApp } from './powerRecords';

/** Menus that the code asks for by name. */
export const ALLOWED_MENU_ROUTERS = {
  SmartComfortHome: 'SmartComfortHome',
  /** Carries buttons that belong to no feature; never shown as a tool. */
  GeneralMenu: 'TYQXCDPZ',
  ProductSales: 'ProductListSearch/normal',
  PrototypeSales: 'ProductListSearch/prototype',
  PublicSales: 'ProductListSearch/toThePublic',
  EduDiscount: 'AppleEduDiscounts',
  CreditSales: 'SellOnCreditHome',
  ClearanceSales: 'ClearanceProductList',
  DailyDeposit: 'DepositDepositList',
  DeliveryDeposit: 'DeliveryDepositList',
  Prestore: 'PrestoreActivityList',
  EmployeePointsHome: 'EmployeePointsHome',
} as const;

/** Codes of the buttons, as the permission back end has assigned them. */
export const PERMISSION_BUTTONS = {
  SwitchStore: 'Y2r6sf',
  SwitchVzStore: '7vNaAF',
  ProductSalesSubmit: 'BoUQhf',
  PrototypeSalesSubmit: 'dekzen',
  PublicSalesSubmit: 'OgffR6',
  EduDiscountSubmit: 'KhwTZu',
  CreditSalesSubmit: '7KnJYH',
  ClearanceSalesSubmit: 'nrlr99',
  DailyDepositSubmit: 'ke1rTY',
  DeliveryDepositSubmit: 'DuvRJA',
  PrestoreSubmit: 'kAhLOw',
  PointsIssue: 'GUPaLI',
  PointsDeduct: 'pyHRKB',
  PointsBasicOperation: 'hlPfbG',
} as const;

export const CARTTYPEEnum = {
  commonSale: 0,
  deliveryDeposit: 1,
  publicSale: 3,
  appleEducation: 4,
  /** A cart prepared with the customer. */
  synergy: 9,
} as const;

/** How a finished page returns to the home screen. */
export const ActionType = { popTo: 'popTo', replace: 'replace', push: 'push' } as const;
export type ActionType = (typeof ActionType)[keyof typeof ActionType];

/** @public */
export const PositionCodeEnum = {
  proposalManager: '1',
  proposalSpecialist: '2',
  seniorProposalSpecialist: '3',
  expertProposalSpecialist: '4',
  coBuildSupervisor: '5',
  coBuildGuide: '6',
} as const;

export const taskType = { single: 'single', multiple: 'multiple' } as const;

type PositionCode = string | number | null | undefined;
export const isProposalRole = (code: PositionCode): boolean => ['1', '2', '3', '4'].includes(String(code));
export const isCoBuildRole = (code: PositionCode): boolean => ['5', '6'].includes(String(code));

/** What the look-ups below read of menu groups. */
type GrantedGroups = ReadonlyArray<{ moduleAppList?: readonly ModuleApp[] | null }> | null;

function buttonsOf(groups: GrantedGroups | undefined, isMenu: (menu: ModuleApp) => boolean): readonly ButtonMenu[] {
  const menus = groups?.flatMap((group) => group.moduleAppList ?? []);
  return menus?.find(isMenu)?.childMenuList ?? [];
}

/** The buttons granted under the menu that opens a page. */
export const GetChildMenuList = (groups: GrantedGroups | undefined, menuRouter: string): readonly ButtonMenu[] =>
  menuRouter
    ? buttonsOf(groups, (menu) => menu.moduleSource === ModuleSourceEnum.source && menu.menuRouter === menuRouter)
    : [];

/** The buttons granted under the menu that opens a mini-app. */
export const GetMiniAppChildMenuList = (groups: GrantedGroups | undefined, uuid: string): readonly ButtonMenu[] =>
  uuid ? buttonsOf(groups, (menu) => menu.moduleSource === ModuleSourceEnum.ostra && menu.miniAppCode === uuid) : [];

export interface SettlementRequest {
  accountType?: number;
  businessType?: string;
  /** The page that started the sale. */
  from?: string;
  isClearance?: boolean;
  isPrototype?: boolean;
  isDeliveryDeposit?: boolean;
  isPrestore?: boolean;
  isDailyDeposit?: boolean;
  powerInfoList?: GrantedGroups;
}

type SaleMenu =
  | ('ProductSales' | 'PrototypeSales' | 'PublicSales' | 'EduDiscount' | 'CreditSales')
  | ('ClearanceSales' | 'DailyDeposit' | 'DeliveryDeposit' | 'Prestore');

/** The menu that a sale belongs to. The order decides where a sale is of several kinds. */
function saleMenuOf(sale: SettlementRequest): SaleMenu | undefined {
  const { businessType = '', from } = sale;
  if (from === 'AppleEduDiscountsProductDetail') return 'EduDiscount';
  if (businessType.includes('sellOnCredit')) return 'CreditSales';
  if (businessType === 'publicSales') return 'PublicSales';
  if (businessType === 'normal') return 'ProductSales';
  if (sale.isClearance || businessType === 'clearance') return 'ClearanceSales';
  if (sale.isPrototype || businessType === 'prototype') return 'PrototypeSales';
  if (sale.isDeliveryDeposit) return 'DeliveryDeposit';
  if (sale.isPrestore) return 'Prestore';
  return sale.isDailyDeposit ? 'DailyDeposit' : undefined;
}

/** Whether the account may submit a sale. Only headquarters accounts need the right of the sale's own menu. */
export function checkSettlementSubmitPermission(sale: SettlementRequest): boolean {
  if (sale.accountType !== AccountTypeEnum.headquarters) return true;
  const menu = saleMenuOf(sale);
  if (!menu) return true;
  const buttons = GetChildMenuList(sale.powerInfoList, ALLOWED_MENU_ROUTERS[menu]);
  return buttons.some((button) => button.menuCode === PERMISSION_BUTTONS[`${menu}Submit`]);
}

/** Whether the menu of a sale is granted. What the counter's mini-app sells is sold as usual. */
export function isSaleGranted({ salesScene, ...sale }: SettlementRequest & { salesScene?: string }): boolean {
  const menu = salesScene ? 'SmartComfortHome' : (saleMenuOf(sale) ?? 'ProductSales');
  const menus = sale.powerInfoList?.flatMap((group) => group.moduleAppList ?? []) ?? [];
  return menus.some(
    ({ menuRouter, miniAppCode }) =>
      menuRouter === ALLOWED_MENU_ROUTERS[menu] || (menu === 'ProductSales' && miniAppCode === cpos_uuid),
  );
}

interface StaffOfStore {
  accountType?: number;
}

/** The stores that a headquarters account may switch to: those of the tenant, or the maker's franchise stores. */
export function storeSwitchRights(user: StaffOfStore, powerInfoList: GrantedGroups | undefined) {
  const buttons =
    user.accountType === AccountTypeEnum.headquarters
      ? GetChildMenuList(powerInfoList, ALLOWED_MENU_ROUTERS.GeneralMenu)
      : [];
  const has = (code: string) => buttons.some((button) => button.menuCode === code);
  return { tenantStores: has(PERMISSION_BUTTONS.SwitchStore), franchiseStores: has(PERMISSION_BUTTONS.SwitchVzStore) };
}

/** Whether the home header offers another store. */
export function canSwitchStore(user: StaffOfStore, powerInfoList: GrantedGroups | undefined): boolean {
  const { tenantStores, franchiseStores } = storeSwitchRights(user, powerInfoList);
  return tenantStores || franchiseStores;
}
