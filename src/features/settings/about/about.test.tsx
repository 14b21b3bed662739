/*
 * Opens an edition's overlay while its code is pending, and checks that the image appears once the
 * host answers.
 */
import { act, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import AboutView from './AboutView';

it('shows a code that is made only after it was asked for', async () => {
  freshApp();
  // Replaced by the promise's resolver below. The mocked calls share that one promise, so a single
  // finish answers them together.
  let finish = (_: string) => {};
  vi.spyOn(KivNativeUtil, 'createQRCodeImage').mockReturnValue(
    new Promise((resolve) => {
      finish = resolve;
    }),
  );
  render(<AboutView />);
  await press(screen.getByRole('button', { name: '大屏版 下载二维码' }));
  expect(screen.queryByAltText('下载二维码')).toBeNull();
  await act(async () => finish('data:image/png;base64,AA=='));
  expect(screen.getByAltText('下载二维码')).toBeTruthy();
});
