/*
 * Renders the filing page on a played router, reports its web content as terminated through the
 * captured props, and compares the screens that remain with those expected.
 */
import { act, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import type { HostWebViewProps } from '#/components/webView/HostWebView';
import { openHome } from '#/shell/openHome';
import ICPH5 from './ICPH5';

/**
 * vi.mock is moved above the imports, so the object its factory writes to must be hoisted as well.
 */
const { platform } = vi.hoisted(() => ({ platform: { props: undefined as HostWebViewProps | undefined } }));
vi.mock('#/components/webView/HostWebView', () => ({
  HostWebView(props: HostWebViewProps) {
    platform.props = props;
    return null;
  },
}));

it('leads back to the home when the page dies, and to the screen below where there is no home', () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  freshApp();
  const home = openHome();
  for (const [below, left] of [
    [['Login'], ['Login']],
    [[home, 'About'], [home]],
  ] as const) {
    const open = playRouter(...below, 'ICPH5');
    const { unmount } = render(<ICPH5 />);
    act(() => platform.props?.onContentProcessDidTerminate?.({ nativeEvent: {} } as never));
    expect(open).toEqual(left);
    unmount();
  }
});
