/*
 * Checks where staff end up when they leave a tip page that follows an order. One scenario runs
 * for three pages: it plays a router with a form below, sells, and leaves by the back key, by the
 * button for the list of orders and by the one for home. The view is rendered once and serves both
 * sales, so the steps depend on their order.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import type { ContextType } from 'react';
import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { pressBack } from '#/../web/backKey';
import { interruptSale } from '#/features/session/waitingSales';
import { Actions } from '#/shell/Actions';
import GovSubsidyTipView from './GovSubsidyTipView';
import PrePickTipView from './PrePickTipView';

test.each([
  ['goods that are picked first', () => <PrePickTipView />, '拣货完成后即可支付'],
  ['goods of the maker', () => <PrePickTipView sceneType={4} />, '请在订单管理中录入序列号'],
  ['a subsidy', () => <GovSubsidyTipView />, '国家补贴核验通过后即可支付'],
])('an order with %s leads home, or to the form that waits below, never back to its checkout', async (_, View, tip) => {
  const { dispatch, getState } = freshApp();
  const open = playRouter('HomeView', 'RenewOrderSubmit');
  interruptSale();
  const sell = () => {
    dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'anna' });
    for (const routeName of ['OrderCheckout', 'PrePickTipView'] as const) Actions.push({ routeName });
  };
  sell();
  let isOnTop = true;
  // isFocused reads the variable at each call, so setting isOnTop later changes the answer without
  // a new render.
  const page = { isFocused: () => isOnTop } as ContextType<typeof NavigationContext>;
  render(
    <NavigationContext value={page}>
      <View />
    </NavigationContext>,
  );
  expect(screen.getByText(tip)).toBeTruthy();
  act(() => void pressBack());
  expect([open, getState().Common.currentCpin]).toEqual([['HomeView', 'RenewOrderSubmit'], null]);
  sell();
  await press('查看订单');
  expect([open.at(-1), getState().OrderManage.orderTye]).toEqual(['OrderList', 2]);
  // The list of orders stands above.
  isOnTop = false;
  // The page is still mounted but no longer focused, so the key must leave OrderList where it is.
  act(() => void pressBack());
  expect(open.at(-1)).toBe('OrderList');
  await press('返回首页');
  // This button clears the form too, where the back key had left RenewOrderSubmit open.
  expect([open, getState().Common.currentCpin]).toEqual([['HomeView'], null]);
});
