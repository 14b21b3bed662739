/*
 * Renders the page under fake timers, with a host whose answer to the token request each test
 * picks, and checks which address the web view gets or when the page closes. `show` builds a fresh
 * app before it renders, so the host modules are in place when the view's effect asks for a token.
 * Tests without a login move the clock by hand, because closing waits on a timer.
 */
import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivLoading } from '#/components/dialog/KivLoading';
import { Actions } from '#/shell/Actions';
import ProductInfoView from './ProductInfoView';

const own = '/gateway/pages/helpPrice?a=1';

/**
 * `host` is spread last, so a test can add a module or put its own in place of the login module.
 */
function show(requestJumpToken: () => Promise<object>, viewUrl = own, host = {}) {
  freshApp({ host: { KivVexaLoginModule: { initSDK: async () => ({ code: 0 }), requestJumpToken }, ...host } });
  return render(<ProductInfoView viewName="价格保护" viewUrl={viewUrl} needRequestJumpToken />);
}

beforeEach(() => {
  vi.useFakeTimers();
  for (const channel of ['info', 'warn'] as const) vi.spyOn(console, channel).mockReturnValue();
  return () => void vi.useRealTimers();
});

/** The page loads when it is first shown. */
const pageAt = (title: string) =>
  vi.waitFor(async () => {
    // A step of zero runs what is already due and lets promises settle, inside `act` so that React
    // has drawn the result.
    await act(() => vi.advanceTimersByTimeAsync(0));
    return screen.getByTitle(title);
  });

it('opens our own page with the login', async () => {
  show(async () => ({ code: 0, data: { url: '/gateway/pages/loginJump', token: 'J' } }));
  await pageAt(`/gateway/pages/loginJump?wjmpkey=J&to=${encodeURIComponent(own)}`);
});

it("shows another company's page without it", async () => {
  const requestJumpToken = vi.fn();
  show(requestJumpToken, 'https://other.test/');
  await pageAt('https://other.test/');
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

  // Unmounted in the same tick, before the answer can arrive, so no timer may start and the count
  // stays at one.
  show(async () => ({ code: -1300 })).unmount();
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(pop).toHaveBeenCalledTimes(1);
});

it('lets users leave though the host never answers', async () => {
  const pop = vi.spyOn(Actions, 'pop').mockReturnValue();
  const never = () => new Promise<object>(() => {});
  // Neither promise ever settles, so only time limits outside the view can end the loading and let
  // it close.
  show(never, own, { KivNetworkModule: { clearAll: never } });
  expect(KivLoading.isLoading()).toBe(true);
  await act(() => vi.advanceTimersByTimeAsync(15_500));
  expect(KivLoading.isLoading()).toBe(false);
  await act(() => vi.advanceTimersByTimeAsync(3000));
  expect(pop).toHaveBeenCalledTimes(1);
});
