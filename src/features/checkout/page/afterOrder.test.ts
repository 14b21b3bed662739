/*
 * Checks where the app goes after an order, by playing a stack of routes and comparing what is
 * left of it. The first table covers the branches of continueWith, the other tests the replacement
 * of the checkout by a list.
 */
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import type { SubmittedOrder } from '../settlementRecords';
import { continueWith, payBackMasterList, showQuotations } from './afterOrder';

// Columns are the case, the tenant, the order's fields, the page expected on top and, optionally,
// the props of that page. The first row also carries type 2, which shows that prePickGoods is
// tested before the subsidy. The '2' in the second shows that types may come as strings.
test.each<[string, string, Partial<SubmittedOrder>, string, object?]>([
  ['picked before it is paid for', 'F0', { prePickGoods: true, specialProcessTypes: [2] }, 'PrePickTipView'],
  ['subsidised', 'F0', { specialProcessTypes: ['2' as never] }, 'GovSubsidyTipView'],
  ['free', 'F0', { zeroPriceFlag: true }, 'OrderList'],
  ["a merchant's", 'T3', { orderComposition: 'POP' }, 'OrderList', { initialMasterStatus: '1' }],
  ['of several sellers, on a device that sells for none of them', 'F0', { orderComposition: 'MIXED' }, 'OrderList'],
  ["a merchant's and free", 'T3', { orderComposition: 'POP', zeroPriceFlag: 1 }, 'OrderList', {}],
])('an order that is %s (%s) goes on where it belongs', async (_, tenant, order, page, props) => {
  const { calls } = freshApp();
  Global.identityInfo = { ...Global.identityInfo, currTenant: tenant };
  const routes = playRouter('home', 'OrderCheckout');
  const replace = vi.spyOn(Actions, 'replace');
  await continueWith({ mainOrderId: 'M1', ...order }, null);
  expect(routes.at(-1)).toBe(page);
  expect(calls.map(({ functionId }) => functionId)).not.toContain('app.order.pay.detail');
  if (props) expect(replace).toHaveBeenCalledWith({ routeName: page, props });
});

// The number is the orderTye expected in the store: 2 for sales, 1 for quotations. ProductCart
// lies below the checkout and has to survive.
test.each([
  ['sales', payBackMasterList, 2],
  ['quotations', showQuotations, 1],
])('the list of %s stands in place of the checkout and all pages above it', (_, open, tab) => {
  const { getState } = freshApp();
  const routes = playRouter('home', 'ProductCart', 'OrderCheckout', 'SubmitOrderResult');
  open();
  expect(routes).toEqual(['home', 'ProductCart', 'OrderList']);
  expect(getState().OrderManage.orderTye).toBe(tab);
});

// Of two checkouts only the upper one gives way to the list; closing from the lower one would
// leave just home below it.
test('a checkout that waits below stays, with the sale that it is for', () => {
  freshApp();
  const routes = playRouter('home', 'OrderCheckout', 'MessageCenter', 'OrderCheckout');
  payBackMasterList();
  expect(routes).toEqual(['home', 'OrderCheckout', 'MessageCenter', 'OrderList']);
});
