/*
 * Checks that a change of address still under way ends up in the sale in which it began. The
 * service's answer is held back while the sale is left and another customer is set; once it is let
 * through, the old sale must have the address and the current one must not.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import type { CustomerAddress, OnAddress } from '#/features/customer/address/addressRecords';
import { Actions } from '#/shell/Actions';
import { SaleOfPage } from '#/shell/SaleOfPage';
import { useAlone } from '#/shell/useAlone';
import { useCartWays } from './useCartWays';

it('takes an address to the cart that it was chosen for, though a notice has led to another customer', async () => {
  let accept = () => {};
  // The promise stays open until `accept` is called, which gives the test time to change
  // customers.
  const answer = new Promise<object>((done) => {
    accept = () => done({ data: {} });
  });
  const { dispatch, getState, getSale, leaveSale } = freshApp({ answers: { 'app.cart.changeAddress': () => answer } });
  playRouter('ProductCart');
  dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'anna' });
  const owner = () => ({ cartType: 0, userPin: 'anna' });
  const cart = { tag: '', owner, load: async () => {}, isHeldBack: () => false };
  const { result } = renderHook(() => useCartWays({ ...cart, alone: useAlone() }), { wrapper: SaleOfPage });
  const push = vi.spyOn(Actions, 'push').mockReturnValue();
  result.current.chooseAddress();
  // `push` is mocked, so no list opens: the callback is taken from the props meant for it.
  const list = push.mock.lastCall?.[0].props as { changeCallBack: OnAddress } | undefined;

  // Kept before `leaveSale`, because `getState` is then expected to show a different cart.
  const sale = getSale();
  const address = { addressId: '7' } as CustomerAddress;
  list?.changeCallBack(address);
  leaveSale();
  dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'ben' });
  await act(async () => accept());
  await vi.waitFor(() => expect(sale.getState().ProductCart.checkAddress).toEqual(address));
  expect(getState().ProductCart.checkAddress).not.toEqual(address);
});
