import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import type { ContextType } from 'react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { pressBack } from '#/../web/backKey';
import { Actions, type Router, setActions } from '#/shell/Actions';
import GovSubsidyTipView from './GovSubsidyTipView';
import PrePickTipView from './PrePickTipView';

test.each([
  ['goods that are picked first', () => <PrePickTipView />, '拣货完成后即可支付'],
  ['goods of the maker', () => <PrePickTipView sceneType={4} />, '请在订单管理中录入序列号'],
  ['a subsidy', () => <GovSubsidyTipView />, '国家补贴核验通过后即可支付'],
])('an order with %s leads home, never back to its checkout', async (_, View, tip) => {
  const { dispatch, getState } = freshApp();
  dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'anna' });
  let returns = 0;
  const router: Partial<Router> = { getCurrentRoutes: () => [], popTo: () => void returns++ };
  setActions(router as Router);
  let isOnTop = true;
  const page = { isFocused: () => isOnTop } as ContextType<typeof NavigationContext>;
  render(
    <NavigationContext value={page}>
      <View />
    </NavigationContext>,
  );
  expect(screen.getByText(tip)).toBeTruthy();
  await press('返回首页');
  expect(getState().Common.currentCpin).toBeNull();
  act(() => void pressBack());
  expect(returns).toBe(2);
  const push = vi.spyOn(Actions, 'push').mockReturnValue();
  await press('查看订单');
  expect([push.mock.lastCall, getState().OrderManage.orderTye]).toEqual([[{ routeName: 'OrderList' }], 2]);
  // The list of orders stands above.
  isOnTop = false;
  act(() => void pressBack());
  expect(returns).toBe(2);
});
