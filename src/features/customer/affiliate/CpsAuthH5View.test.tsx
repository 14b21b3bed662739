/*
 * Plays the binding page from opening to closing, with a fake web view, host module and gateway.
 * `show` renders the page above Home, `leadTo` acts as the platform moving on to an address, and
 * `tick` drives the fake clock. The cases cover a finished binding, a page left before the answer,
 * and the ways in which opening or binding fails. The list `open` tells which pages remain.
 */
import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import type { HostWebViewProps } from '#/components/webView/HostWebView';
import { OverlayHost } from '#/kit/Portal';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import CpsAuthH5View from './CpsAuthH5View';

/**
 * Hoisted, because `vi.mock` is moved above the imports and its factory needs this object. It
 * keeps the latest props of the web view, through which the tests read the address and send
 * events.
 */
const { platform } = vi.hoisted(() => ({ platform: { props: undefined as HostWebViewProps | undefined } }));
vi.mock('#/components/webView/HostWebView', () => ({
  HostWebView(props: HostWebViewProps) {
    platform.props = props;
    return null;
  },
}));

const DECRYPT = 'kiv.cps.common.unionDecrypt';
/**
 * The bare plus matters: read as a query it would turn into a space.
 */
const authUrl = '/gateway/pages/affiliate?p=a+b';
/**
 * The parameters stand behind the hash, and `p` is percent-encoded; the gateway is expected to get
 * it decoded, as `c=d`.
 */
const result = 'https://union.test/#/allianceTransferPage?x=1&p=c%3Dd';
const login = { code: 0, data: { url: '/gateway/pages/loginJump', token: 'JUMP' } };

let app: App;
let open: readonly string[];
const requestJumpToken = vi.fn(async (_: string): Promise<object> => login);
const tick = (milliseconds = 0) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
const leadTo = (url: string) =>
  act(async () => {
    // The answer may never come.
    platform.props?.onHeldLoad?.({ nativeEvent: { url } } as never);
  });

async function show(answer: () => object | Promise<object>, address = authUrl) {
  app = freshApp({
    host: { KivVexaLoginModule: { initSDK: async () => ({ code: 0 }), requestJumpToken } },
    answers: { [DECRYPT]: answer },
  });
  open = playRouter('Home', 'CpsAuthH5');
  // Cleared, so that a test can tell whether this render has drawn a web view at all.
  platform.props = undefined;
  const onClose = vi.fn();
  const view = render(
    <>
      <CpsAuthH5View authUrl={address} onClose={onClose} />
      <OverlayHost />
    </>,
  );
  await tick();
  return { ...view, onClose };
}

beforeEach(() => {
  vi.useFakeTimers();
  requestJumpToken.mockClear().mockResolvedValue(login);
  for (const channel of ['info', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
  // Vitest runs the returned function after the test, which brings the real clock back.
  return () => void vi.useRealTimers();
});

it('opens with the login, keeps the id that the platform hands back, and closes', async () => {
  const { onClose, unmount } = await show(() => ({ data: { pid: '7' } }));
  const { to } = JSON.parse(requestJumpToken.mock.lastCall?.[0] ?? '');
  // `URLSearchParams` reads a bare plus as a space, so getting `a+b` back proves that the plus was
  // encoded on the way.
  expect(new URLSearchParams(to.split('?')[1]).get('p')).toBe('a+b');
  expect(platform.props?.source.uri).toContain('?wjmpkey=JUMP&to=');
  await leadTo(result);
  // The platform may lead there twice; one decrypt call and one closing are expected all the same.
  await leadTo(result);
  await tick();
  expect(app.calls.map(({ params }) => params.encryptBody)).toEqual(['c=d']);
  expect(app.getState().CpsAuthorize.pid).toBe('7');
  expect(platform.props?.heldPart).toBeUndefined();
  expect(open).toEqual(['Home']);
  unmount();
  expect(onClose).toHaveBeenCalledTimes(1);
  const logged = JSON.stringify([vi.mocked(console.info).mock.calls, vi.mocked(console.warn).mock.calls]);
  expect(logged).toContain('Intercepted');
  expect(logged).not.toMatch(/JUMP|c%3Dd/);
});

it('left by a swipe, it takes a late answer, and closes nothing that has opened since', async () => {
  let answer = (_: object) => {};
  const late = () =>
    new Promise<object>((resolve) => {
      answer = resolve;
    });
  const { onClose, unmount } = await show(late);
  await leadTo(result);
  await tick();
  // The router drops the page without the page's own `close`, as a swipe does.
  Actions.pop();
  unmount();
  expect(onClose).toHaveBeenCalledTimes(1);
  Actions.push({ routeName: 'ProductList' });
  answer({ data: { pid: '7' } });
  // Long enough for a delayed closing to show, which would take ProductList away.
  await tick(5000);
  expect(app.getState().CpsAuthorize.pid).toBe('7');
  expect(open).toEqual(['Home', 'ProductList']);

  const next = await show(late);
  await leadTo(result);
  await tick();
  next.unmount();
  // Another login has taken over before the answer, so the pid must not be stored for it.
  Global.vexaLoginInfo = { pin: 'next' };
  answer({ data: { pid: '7' } });
  await tick();
  expect(app.getState().CpsAuthorize.pid).toBeNull();
});

it.each([
  ['the login is refused', authUrl, { code: -1300 }],
  ['the page is not our own', 'https://union.test/', login],
])('closes when %s', async (_, address, answer) => {
  requestJumpToken.mockResolvedValue(answer);
  await show(() => ({}), address);
  expect(open).toHaveLength(2);
  // The page is still open before this and gone after 1100 ms: it closes with a delay, not at
  // once.
  await tick(1100);
  expect(open).toEqual(['Home']);
  expect(platform.props).toBeUndefined();
  // An address that is not our own never gets as far as asking for a login token.
  expect(requestJumpToken).toHaveBeenCalledTimes(address === authUrl ? 1 : 0);
});

it.each([
  ['授权回调参数异常', 'https://union.test/allianceTransferPage?q=1', {}],
  ['授权失败', result, { data: {} }],
])('says "%s" and closes', async (text, address, answer) => {
  await show(() => answer);
  await leadTo(address);
  await tick();
  screen.getByText(text);
  expect(open).toEqual(['Home']);
});
