/*
 * Presses the buttons of a drawn NavigationBar and checks what reaches the host and the router.
 * The module for jumps is replaced in one test and put back after each, so that tests don't share
 * it.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { NativeModules, Text } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import deployment from '#deployment';
import { NavigationBar } from './NavigationBar';
import { RouterContext } from './RouterContext';

const browsers = NativeModules.VexaKitServices;
afterEach(() => {
  NativeModules.VexaKitServices = browsers;
});

const openMenu = () => fireEvent.click(screen.getByRole('button', { name: '更多按钮' }));

test('the menu leads into the shopping app, unless its caller sees to an entry', () => {
  const jumpToOpenapp = vi.fn();
  NativeModules.VexaKitServices = { jumpToOpenapp };
  render(<NavigationBar showMoreNav onMoreNavItemClick={(index) => index === 0} />);
  openMenu();
  fireEvent.click(screen.getByText('消息'));
  // Entry 0 was answered with true: no jump, and the menu is still open, as the cart entry can be
  // found.
  expect([jumpToOpenapp.mock.calls.length, screen.queryByText('购物车') === null]).toEqual([0, false]);
  fireEvent.click(screen.getByText('购物车'));
  // The keys stand in the order in which NavMoreButton spreads them, category first; another order
  // fails the comparison.
  const fields = '{"category":"jump","des":"cartB","skuId":"0","skuNum":"0"}';
  const link = `${deployment.customerService.shoppingApp}//virtual?params=${fields}`;
  expect([jumpToOpenapp.mock.calls, screen.queryByText('购物车')]).toEqual([[[link]], null]);
});

test('the back button asks the router, and the more button stands behind those of the page', () => {
  const goBack = vi.fn();
  const buttons = ['分享', '收藏'].map((name) => <Text key={name}>{name}</Text>);
  const { container } = render(
    <RouterContext value={{ goBack }}>
      <NavigationBar Title="商品" RightButton={() => buttons} showMoreNav moreNavList={null} />
    </RouterContext>,
  );
  fireEvent.click(screen.getByRole('button', { name: '返回按钮' }));
  expect([goBack.mock.calls.length, container.textContent]).toEqual([1, '商品分享收藏']);
  const more = screen.getByRole('button', { name: '更多按钮' });
  // The position is seen from the last page button: the more button comes later in the document,
  // and neither holds the other.
  expect(screen.getByText('收藏').compareDocumentPosition(more)).toBe(Node.DOCUMENT_POSITION_FOLLOWING);
});
