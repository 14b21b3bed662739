/*
 * Checks how the screen for foreign web pages closes, what it withholds from them, and how it can
 * be left when there is nothing to show. The native web view is replaced by a stub that keeps its
 * latest props, so a test plays the web page by calling onMessage and reads the opened address
 * from source.uri. Closing shows as a shorter list of routes.
 */
import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { pressBack } from '#/../web/backKey';
import type { HostWebViewProps } from '#/components/webView/HostWebView';
import { t } from '#/i18n/i18n';
import { OverlayHost } from '#/kit/Portal';
import { Global } from '#/shell/Global';
import CustomH5View from './CustomH5View';

/**
 * vi.mock is moved above the imports, so the object that its stub writes to comes from vi.hoisted,
 * which runs early as well.
 */
const { platform } = vi.hoisted(() => ({ platform: { props: undefined as HostWebViewProps | undefined } }));
vi.mock('#/components/webView/HostWebView', () => ({
  HostWebView(props: HostWebViewProps) {
    platform.props = props;
    return null;
  },
}));

const outside = 'https://elsewhere.example/page';
/**
 * Posts a message as the page at this address would. Until the web view has rendered, props is
 * undefined and nothing is sent, so tests wait for it first.
 */
const say = (functionId: string, params?: object) =>
  act(async () =>
    platform.props?.onMessage?.({
      nativeEvent: { data: JSON.stringify({ functionId, params }), url: outside },
    } as never),
  );

let open: readonly string[];
beforeEach(() => {
  freshApp();
  open = playRouter('Home', 'CustomH5');
  // Otherwise a wait for the props could be satisfied by the web view of the test before.
  platform.props = undefined;
  render(<OverlayHost />);
  for (const channel of ['log', 'info', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
});

it('closes once for a page of somebody else, and tells whoever opened it', async () => {
  const onClosed = vi.fn();
  const { unmount } = render(<CustomH5View extras={{ targetUrl: outside }} onClosed={onClosed} />);
  await vi.waitFor(() => expect(platform.props).toBeDefined());
  // The screen doesn't answer this name, so the routes stay as they are.
  await say('getLoginInfo');
  expect(open).toEqual(['Home', 'CustomH5']);
  // Both names close the screen. The second one must neither pop Home nor tell the opener again.
  await say('customH5Close');
  await say('close');
  await vi.waitFor(() => expect(open).toEqual(['Home']));
  // The count is taken after unmounting, so that a further call made on the way out would show up
  // too.
  unmount();
  expect(onClosed).toHaveBeenCalledExactlyOnceWith({ closed: true });
});

it('keeps the login from a page of somebody else', async () => {
  // The token and the passed code hold the same word, so one check covers both, while shop=8
  // proves that other parameters do get through.
  Global.token = 'secret';
  render(<CustomH5View extras={{ targetUrl: outside, passThroughParams: { code: 'secret', shop: '8' } }} />);
  await vi.waitFor(() => expect(platform.props?.source.uri).toContain('shop=8'));
  expect(platform.props?.source.uri).not.toContain('secret');
});

it('says that there is no page, and can be left', async () => {
  // A lone % is no valid percent escape, so decoding yields no address and the web view is never
  // rendered.
  render(<CustomH5View extras={{ targetUrl: '%', targetUrlDecode: true }} />);
  await screen.findByText(t('customH5MissingUrl'));
  await press(screen.getByRole('button', { name: t('back') }));
  await vi.waitFor(() => expect(open).toEqual(['Home']));
  expect(platform.props).toBeUndefined();
});

it.each([{ targetUrl: outside, androidPhysicalBackEnable: false }, { scene: 'default' }])(
  'closes by the back key although the host never clears its cookies: %o',
  async (extras) => {
    // This promise never settles. The wait of 4000 ms, instead of the default 1000, gives the
    // screen time to close without it.
    freshApp({ host: { KivNetworkModule: { clearAll: () => new Promise(() => {}) } } });
    render(<CustomH5View extras={extras} />);
    await act(async () => pressBack());
    await vi.waitFor(() => expect(open).toEqual(['Home']), 4000);
  },
);
