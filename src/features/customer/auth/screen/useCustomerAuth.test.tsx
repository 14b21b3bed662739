/*
 * Runs the hook of the authorization page where a second page is involved: once a notice that
 * opens above it as the customer agrees, once an older visit that left its code in the store. A
 * played router stands in for navigation and canned answers for the server.
 */
import { NavigationContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { Actions } from '#/shell/Actions';
import { useCustomerAuth } from './useCustomerAuth';

it('hands a customer on only when staff are back from the notice that opened as they agreed', async () => {
  const open = playRouter('ProductList', 'CustomerAuth');
  const { subscribe, getState, calls } = freshApp({
    host: { KivNativeUtil: { createQRCodeImage: async () => 'code' } },
    answers: {
      'app.qrcode.getWxMiniprogramQRCode': { data: { qrCodeUuid: 'code', base64Image: 'AAAA', qrCodeContent: 'code' } },
      'app.authorize.getBindResultByQrCodeUuid': {
        data: [{ qrCodeUuid: 'code', successFlag: true, customerPin: 'su_wan' }],
      },
    },
  });
  // Opens the notice at the very moment the store takes the customer on, which is before the hook
  // checks whether it is on top. `stop` comes first, so that later changes of the store don't open
  // a second one.
  const stop = subscribe(() => {
    if (getState().Common.currentCpin !== 'su_wan') return;
    stop();
    Actions.push({ routeName: 'MessageCenter' });
  });
  // The navigation object below raises no events itself; its listeners are kept here, so that the
  // test can call them by hand.
  const heard: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => true,
    getState: () => ({ routes: [] }),
    addListener(event: string, listener: () => void) {
      heard[event] = listener;
      return () => {};
    },
  } as unknown as ComponentProps<typeof NavigationContext>['value'];
  // Pops a page as a real caller might. Called too early, it would close the notice instead of the
  // code page, and the comparison of the routes would fail.
  const callback = vi.fn(() => Actions.pop());
  const scene = { businessTypeCode: '1', authorizedScene: 4, content: '' };
  renderHook(() => useCustomerAuth(scene, callback), {
    wrapper: ({ children }) => <NavigationContext value={navigation}>{children}</NavigationContext>,
  });
  await vi.waitFor(() => expect(open).toContain('MessageCenter'));
  // They are served when they are found, and once more when the page takes over.
  const served = () => calls.filter(({ functionId }) => functionId === 'app.userInfo.getBasicInfoByPinWithMask');
  await vi.waitFor(() => expect(served()).toHaveLength(2));
  expect([open, callback.mock.calls]).toEqual([['ProductList', 'CustomerAuth', 'MessageCenter'], []]);

  // Coming back makes the hook take up the pin it had put aside. It is on top now and calls back,
  // and that pop closes the code page too.
  heard.blur?.();
  Actions.pop();
  heard.focus?.();
  await vi.waitFor(() => expect(callback.mock.calls).toEqual([['su_wan']]));
  expect(open).toEqual(['ProductList']);
});

it('never shows the code of another visit, which waits below, while its own is on its way', async () => {
  playRouter('ProductList', 'CustomerAuth');
  // This request doesn't settle, so an empty code can come only from the reset and not from an
  // answer.
  const { dispatch, getState } = freshApp({
    answers: { 'app.qrcode.getWxMiniprogramQRCode': () => new Promise<never>(() => {}) },
  });
  dispatch({ type: 'CustomerAuth/setQRCode', qrcode: 'code of the visit below' });
  renderHook(() => useCustomerAuth({ businessTypeCode: '1', authorizedScene: 4, content: '' }));
  expect(getState().CustomerAuth.qrcode).toBe('');
});
