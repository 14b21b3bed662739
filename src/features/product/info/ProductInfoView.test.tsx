import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Actions } from '#/shell/Actions';
import ProductInfoView from './ProductInfoView';

const own = '/gateway/pages/helpPrice?a=1';

function show(requestJumpToken: () => Promise<object>, viewUrl = own) {
  freshApp({ host: { KivVexaLoginModule: { initSDK: async () => ({ code: 0 }), requestJumpToken } } });
  return render(<ProductInfoView viewName="价格保护" viewUrl={viewUrl} needRequestJumpToken />);
}

beforeEach(() => {
  vi.useFakeTimers();
  for (const channel of ['info', 'warn'] as const) vi.spyOn(console, channel).mockReturnValue();
  return () => void vi.useRealTimers();
});

it('opens our own page with the login', async () => {
  show(async () => ({ code: 0, data: { url: '/gateway/pages/loginJump', token: 'J' } }));
  await act(() => vi.advanceTimersByTimeAsync(0));
  screen.getByTitle(`/gateway/pages/loginJump?wjmpkey=J&to=${encodeURIComponent(own)}`);
});

it("shows another company's page without it", async () => {
  const requestJumpToken = vi.fn();
  show(requestJumpToken, 'https://other.test/');
  await act(() => vi.advanceTimersByTimeAsync(0));
  screen.getByTitle('https://other.test/');
  expect(requestJumpToken).not.toHaveBeenCalled();
});

it('closes once without a login, and not at all when the user has left before', async () => {
  const pop = vi.spyOn(Actions, 'pop').mockReturnValue();
  const { unmount } = show(async () => ({ code: -1300 }));
  await act(() => vi.advanceTimersByTimeAsync(900));
  expect(pop).not.toHaveBeenCalled();
  await act(() => vi.advanceTimersByTimeAsync(2000));
  expect(pop).toHaveBeenCalledTimes(1);
  unmount();

  show(async () => ({ code: -1300 })).unmount();
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(pop).toHaveBeenCalledTimes(1);
});
