/*
 * Checks the guard that asks for an affiliate account before a sale begins. `start` sets up the
 * app with a tenant and a place for dialogs, and `guard` starts the guard with a `proceed` that
 * the tests count. Whatever the gateway says, `proceed` is expected once, unless a later press
 * replaces it or the login ends. The account id is kept in the store, where null means not known
 * and an empty string means none is bound.
 */
import { act, render, screen } from '@testing-library/react';
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivLoading } from '#/components/dialog/KivLoading';
import { OverlayHost } from '#/kit/Portal';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { ensureCpsPidInModel, shouldCheckCpsAuthBeforeNavigate, withCpsAuthGuard } from './cpsAuthGuard';

const PID = 'kiv.cps.user.queryUnionPid';
const ENCRYPT = 'kiv.cps.common.unionEncrypt';

let app: App;
const start = (answers: Parameters<typeof freshApp>[0] = {}) => {
  app = freshApp(answers);
  // Set after `freshApp`, since the guard depends on the tenant: F0 is asked for an account, T3 is
  // not.
  Global.identityInfo = { ...Global.identityInfo, currTenant: 'F0' };
  render(createElement(OverlayHost));
};
const asked = () => app.calls.map(({ functionId }) => functionId);
const pid = () => app.getState().CpsAuthorize.pid;
/**
 * `end` is the promise of the guard, handed out unawaited so that a test can press buttons while
 * it runs.
 */
const guard = (proceed = vi.fn()) => ({ proceed, end: withCpsAuthGuard(app.dispatch, proceed) });

beforeEach(() => {
  playRouter('Home');
  for (const channel of ['info', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
});

// The page path may stand in the menu or in its `fixObj`. In the third row both are given and the
// menu's own wins, so OrderList needs no account.
it.each([
  ['F0', { pagePath: 'ProductListSearch/normal' }, true],
  ['F0', { fixObj: { pagePath: 'ProductListSearch/normal' } }, true],
  ['F0', { pagePath: 'OrderList', fixObj: { pagePath: 'ProductListSearch/normal' } }, false],
  ['T3', { pagePath: 'ProductListSearch/normal' }, false],
])('for tenant %s, a menu %j asks for an account: %s', (currTenant, menu, expected) => {
  freshApp();
  Global.identityInfo = { ...Global.identityInfo, currTenant };
  expect(shouldCheckCpsAuthBeforeNavigate(menu as never)).toBe(expected);
});

it('asks the gateway once, and again after a failure', async () => {
  let isDown = true;
  start({ answers: { [PID]: () => (isDown ? { success: false } : { data: { pid: '7' } }) } });
  // Three rounds: the first fails, the second gets the pid, the third finds it in the store. That
  // makes two requests, yet each round proceeds.
  for (const down of [true, false, false]) {
    isDown = down;
    const { proceed, end } = guard();
    await end;
    expect(proceed).toHaveBeenCalledTimes(1);
  }
  expect(pid()).toBe('7');
  expect(asked()).toEqual([PID, PID]);
});

it('goes on when the binding page is left, and asks anew then: the account may be bound by now', async () => {
  const push = vi.spyOn(Actions, 'push');
  start({ answers: { [PID]: { data: {} }, [ENCRYPT]: { data: 'a+b' } } });
  const first = guard();
  await press('去绑定');
  await vi.waitFor(() => expect(push).toHaveBeenCalled());
  // With the binding page open the sale still waits; leaving the page is what lets it go on.
  expect(first.proceed).not.toHaveBeenCalled();
  const { authUrl, onClose } = { ...push.mock.lastCall?.[0].props } as { authUrl: string; onClose: () => void };
  expect(authUrl).toMatch(/\?p=a\+b$/);
  // The router takes the page away first, then its `onClose` is called by hand, as no real page is
  // rendered here.
  Actions.pop();
  onClose();
  await first.end;
  expect(first.proceed).toHaveBeenCalledTimes(1);

  // Nothing was bound, so the answer is an empty string. This question and the second guard add
  // one PID request between them.
  expect(await ensureCpsPidInModel()).toBe('');
  const second = guard();
  await press('暂不绑定');
  await second.end;
  expect(second.proceed).toHaveBeenCalledTimes(1);
  expect(asked()).toEqual([PID, ENCRYPT, PID]);
});

it('goes on at once without an address, and once for two presses', async () => {
  start({ answers: { [PID]: { data: {} }, [ENCRYPT]: { success: false } } });
  // Two presses before any answer: the second replaces the first, whose `proceed` is never called.
  const [first, second] = [guard(), guard()];
  await press('去绑定');
  await second.end;
  expect(first.proceed).not.toHaveBeenCalled();
  expect(second.proceed).toHaveBeenCalledTimes(1);
});

it('lets the sale begin when nobody answers, and nothing for someone who has signed out', async () => {
  vi.useFakeTimers();
  try {
    // A promise that never settles stands for a gateway that does not answer.
    start({ answers: { [PID]: () => new Promise<object>(() => {}) } });
    const slow = guard();
    // Another menu, pressed meanwhile, would lie below the sale.
    expect(KivLoading.isLoading()).toBe(true);
    // After 3100 ms the guard has stopped waiting and goes on without an account.
    await act(() => vi.advanceTimersByTimeAsync(3100));
    expect(slow.proceed).toHaveBeenCalledTimes(1);
    expect(KivLoading.isLoading()).toBe(false);
    const over = guard();
    // Signing out while the guard waits: the time runs out as before, but the sale must not begin
    // for nobody.
    Global.vexaLoginInfo = {};
    await act(() => vi.advanceTimersByTimeAsync(3100));
    expect(over.proceed).not.toHaveBeenCalled();
  } finally {
    vi.useRealTimers();
  }
});

it('keeps the answer about one login from the next, and a fresh binding from an older answer', async () => {
  let answer = (_: object) => {};
  // Keeps `resolve` in hand, so the test decides what happens between question and answer.
  start({ answers: { [PID]: () => new Promise<object>((resolve) => (answer = resolve)) } });
  const before = ensureCpsPidInModel();
  await vi.waitFor(() => expect(asked()).toHaveLength(1));
  // The login changes while the question is open. Its answer belongs to the earlier login, so it
  // is neither returned nor stored.
  Global.vexaLoginInfo = { pin: 'next' };
  answer({ data: { pid: 'of the one before' } });
  expect(await before).toBeNull();
  expect(pid()).toBeNull();

  const question = ensureCpsPidInModel();
  await vi.waitFor(() => expect(asked()).toHaveLength(2));
  // A binding made meanwhile is newer than the open question. The empty answer must not overwrite
  // the 8, and the question itself returns 8.
  app.dispatch({ type: 'CpsAuthorize/updateState', payload: { pid: '8' } });
  answer({ data: {} });
  expect(await question).toBe('8');
  expect(screen.queryByRole('dialog')).toBeNull();
});
