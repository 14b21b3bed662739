/*
 * Checks the customer service screen: its signed-in address, the treatment of links that the web
 * view holds back, and closing after a refused login. The web view is a stub that keeps its latest
 * props, so a test plays a held link by calling onHeldLoad. Each test sets the login module's
 * answer with start before it renders, because the screen asks for the login by itself.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import { Linking } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import type { HostWebViewProps } from '#/components/webView/HostWebView';
import { t } from '#/i18n/i18n';
import { OverlayHost } from '#/kit/Portal';
import { Actions } from '#/shell/Actions';
import TolkH5View from './TolkH5View';

/**
 * Comes from vi.hoisted because the mock below is moved to the top of the module, ahead of
 * ordinary constants.
 */
const { platform } = vi.hoisted(() => ({ platform: { props: undefined as HostWebViewProps | undefined } }));
vi.mock('#/components/webView/HostWebView', () => ({
  HostWebView(props: HostWebViewProps) {
    platform.props = props;
    return null;
  },
}));

let open: readonly string[];
/**
 * Setting up the SDK succeeds in each test and only the jump token varies: code 0 lets the login
 * through, the 5 used below refuses it.
 */
const start = (requestJumpToken: () => Promise<object>) =>
  freshApp({ host: { KivVexaLoginModule: { initSDK: async () => ({ code: 0 }), requestJumpToken } } });
const lead = (url: string) => act(async () => platform.props?.onHeldLoad?.({ nativeEvent: { url } } as never));

beforeEach(() => {
  open = playRouter('Home', 'TolkH5');
  platform.props = undefined;
  render(<OverlayHost />);
  for (const channel of ['log', 'info', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
});

it('opens signed in, and hands links of other applications to the system', async () => {
  start(async () => ({ code: 0, data: { url: 'https://login.selvo.example', token: 'T' } }));
  render(<TolkH5View tolkParams={{ venderId: 2, order: '7' }} />);
  await vi.waitFor(() => expect(platform.props).toBeDefined());
  const { searchParams } = new URL(platform.props?.source.uri ?? '');
  expect(searchParams.get('wjmpkey')).toBe('T');
  // The chat's address travels as one parameter of the login address, and searchParams has already
  // decoded it.
  expect(searchParams.get('to')).toMatch(/\?venderId=2&entry=.*&siteId=227&order=7$/);

  const openURL = vi.spyOn(Linking, 'openURL').mockResolvedValue(true as never);
  await lead('tel:123');
  expect(openURL).toHaveBeenCalledWith('tel:123');
  // Beside the plain form these are variants that a simple prefix check would miss: a control
  // character in front, a tab within the scheme, a leading space with capitals, and a path with no
  // scheme.
  for (const url of ['javascript:alert(1)', '\u0001java\tscript:alert(1)', ' File:///data/login.db', '/data/login.db'])
    await lead(url);
  await screen.findByText(t('openOtherAppFailed'));
  await lead('vexaapp://home');
  await screen.findByText(t('openVexaApp'));
  // The one call is still that for tel:. The refused links never reached the system, and the
  // shopping app waits for the confirmation.
  expect(openURL).toHaveBeenCalledTimes(1);
  await press(t('confirmation'));
  expect(openURL).toHaveBeenLastCalledWith('vexaapp://home');
});

it('closes by itself when the login is refused', async () => {
  start(async () => ({ code: 5, message: 'no' }));
  render(<TolkH5View />);
  await screen.findByText(t('loginStateFailed'));
  await vi.waitFor(() => expect(open).toEqual(['Home']));
  expect(platform.props).toBeUndefined();
});

it('leaves alone what was opened above it meanwhile', async () => {
  start(async () => ({ code: 5, message: 'no' }));
  open = playRouter('Home', 'TolkH5', 'OrderDetail');
  // Keeps the listener that the screen registers, so that the test can play the return of the
  // focus by hand.
  let comeBack = () => {};
  const addListener = vi.fn((_: string, listener: () => void) => {
    comeBack = listener;
    return () => {};
  });
  render(
    <NavigationContext value={{ isFocused: () => open.length === 2, addListener } as never}>
      <TolkH5View />
    </NavigationContext>,
  );
  // The registered listener is the sign that closing is being held back. Without this wait,
  // unchanged routes could just mean that the refusal hasn't come yet.
  await vi.waitFor(() => expect(addListener).toHaveBeenCalled(), 4000);
  expect(open).toEqual(['Home', 'TolkH5', 'OrderDetail']);
  // Takes OrderDetail away, which leaves two routes and makes isFocused true; the listener then
  // lets the screen close after all.
  Actions.pop();
  comeBack();
  await vi.waitFor(() => expect(open).toEqual(['Home']));
});
