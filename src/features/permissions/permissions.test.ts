/*
 * Checks which menus and buttons let an account submit sales and switch stores. Small menu groups
 * are built in memory and handed to the look-ups, so no store or server takes part. Headquarters
 * accounts are the ones that need buttons, so most cases pair such an account with a granted list,
 * a list with another button, or no list.
 */
import { expect, test } from 'vitest';
import {
  ALLOWED_MENU_ROUTERS,
  canSwitchStore,
  checkSettlementSubmitPermission,
  GetChildMenuList,
  GetMiniAppChildMenuList,
  isCoBuildRole,
  isProposalRole,
  PERMISSION_BUTTONS,
} from './permissions';
import type { ModuleApp } from './powerRecords';

/**
 * The mini-app code is filled for source 1 only, so a page menu can never match the mini-app
 * look-up by its router.
 */
const menu = (moduleSource: number, menuRouter: string, ...codes: string[]): ModuleApp => ({
  moduleCode: menuRouter,
  moduleSource,
  menuRouter,
  miniAppCode: moduleSource === 1 ? menuRouter : '',
  childMenuList: codes.map((menuCode) => ({ menuCode })),
});
/**
 * The leading group with a null list makes every look-up pass over a group without menus first.
 */
const groups = (...moduleAppList: ModuleApp[]) => [{ moduleAppList: null }, { moduleAppList }];

test('buttons belong to the first menu of the right kind', () => {
  // All three share one router. The page look-up passes over the first because of its source and
  // stops at the second, so 'c' is never reached.
  const menus = groups(menu(1, 'OrderList', 'a'), menu(2, 'OrderList', 'b'), menu(2, 'OrderList', 'c'));
  expect(GetChildMenuList(menus, 'OrderList')).toEqual([{ menuCode: 'b' }]);
  expect(GetMiniAppChildMenuList(menus, 'OrderList')).toEqual([{ menuCode: 'a' }]);
  expect(GetChildMenuList(menus, 'Shipment')).toEqual([]);
  expect(GetChildMenuList(undefined, 'OrderList')).toEqual([]);
});

const headquarters = { accountType: 3 };
// Rows with several marks pin the order of the checks: 'normal' with isClearance counts as
// ProductSales, because the business type is tested before the flag.
test.each([
  [{ businessType: 'normal-sellOnCredit' }, 'CreditSales'],
  [{ businessType: 'publicSales-sellOnCredit' }, 'CreditSales'],
  [{ businessType: 'normal', from: 'AppleEduDiscountsProductDetail' }, 'EduDiscount'],
  [{ businessType: 'normal', isClearance: true }, 'ProductSales'],
  [{ businessType: 'publicSales' }, 'PublicSales'],
  [{ isClearance: true, isPrototype: true }, 'ClearanceSales'],
  [{ businessType: 'prototype' }, 'PrototypeSales'],
  [{ isDeliveryDeposit: true }, 'DeliveryDeposit'],
  [{ isPrestore: true }, 'Prestore'],
  [{ isDailyDeposit: true }, 'DailyDeposit'],
] as const)('headquarters submit %o with the button of %s', (sale, key) => {
  const router = ALLOWED_MENU_ROUTERS[key];
  const submit = { ...headquarters, ...sale };
  // The key names both sides: 'CreditSales' gives the router and, as 'CreditSalesSubmit', the
  // button code.
  const granted = groups(menu(2, router, PERMISSION_BUTTONS[`${key}Submit`]));
  expect(checkSettlementSubmitPermission({ ...submit, powerInfoList: granted })).toBe(true);
  expect(checkSettlementSubmitPermission({ ...submit, powerInfoList: groups(menu(2, router, 'other')) })).toBe(false);
  // Without powerInfoList the buttons are an empty list, which refuses the sale instead of
  // throwing.
  expect(checkSettlementSubmitPermission(submit)).toBe(false);
});

test('other accounts and other sales need no button', () => {
  expect(checkSettlementSubmitPermission({ accountType: 2, businessType: 'normal' })).toBe(true);
  expect(checkSettlementSubmitPermission({ businessType: 'normal' })).toBe(true);
  // A sale of no known kind has no menu, so there is no button to ask for.
  expect(checkSettlementSubmitPermission(headquarters)).toBe(true);
});

test('only headquarters accounts with one of the two buttons switch stores', () => {
  const general = (code: string) => groups(menu(2, ALLOWED_MENU_ROUTERS.GeneralMenu, code));
  expect(canSwitchStore(headquarters, general(PERMISSION_BUTTONS.SwitchVzStore))).toBe(true);
  expect(canSwitchStore(headquarters, general(PERMISSION_BUTTONS.SwitchStore))).toBe(true);
  // The button is granted here, yet the account type alone empties the list before any code is
  // compared.
  expect(canSwitchStore({ accountType: 1 }, general(PERMISSION_BUTTONS.SwitchStore))).toBe(false);
  expect(canSwitchStore(headquarters, general('other'))).toBe(false);
});

test('position codes come as numbers or texts', () => {
  // Codes are compared as text, so 1 matches '1', while undefined becomes 'undefined' and matches
  // nothing.
  expect([1, '4', '5', undefined].map(isProposalRole)).toEqual([true, true, false, false]);
  expect([6, '5', '4', null].map(isCoBuildRole)).toEqual([true, true, false, false]);
});
