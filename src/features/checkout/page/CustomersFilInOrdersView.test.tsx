/*
 * Plays the page on a fresh store with a stack of route names. One table checks where the way back
 * ends and that the customer is gone, the other which notice an order type brings.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { getHomeRoute } from '#/shell/edition';
import CustomersFilInOrdersView from './CustomersFilInOrdersView';

const HOME = 'the home';

test.each([
  [['OrderCheckout'], HOME],
  [['OrderCheckout', 'orderVirtual'], HOME],
  [['AddressList', 'orderVirtual'], 'AddressList'],
  [['ProductCart'], 'ProductCart'],
])('over %j the way back leads to %s, without the customer', async (below, end) => {
  // The address carries an id on purpose, so that the test can see it vanish together with the
  // customer.
  const { dispatch, getState } = freshApp();
  const regionalAddress = { provinceId: '1', addressId: '7' };
  dispatch({ type: 'Common/updateState', payload: { currentCpin: 'anna', isPublicPin: true, regionalAddress } });
  const routes = playRouter(getHomeRoute(), ...below, 'CustomersFilInOrders');
  render(<CustomersFilInOrdersView />);
  await press(screen.getByLabelText('返回'));
  expect(routes.at(-1)).toBe(end === HOME ? getHomeRoute() : end);
  expect(getState().Common).toMatchObject({ currentCpin: null, isPublicPin: false, customerInfo: {} });
  expect(getState().Common.regionalAddress.addressId).toBeUndefined();
});

// The type comes as text or as a number, and '2' has to be read like 2.
test.each([
  ['2', /^请顾客扫码确认订单.*抵扣$/],
  [10, /^请顾客扫码确认订单.*抵扣$/],
  [5, /^请顾客扫码确认订单.*到订单管理$/],
])('an order of type %j is announced with %s', async (orderType, text) => {
  freshApp();
  render(<CustomersFilInOrdersView orderType={orderType} />);
  await screen.findByText(text);
});
