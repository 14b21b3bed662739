/*
 * Renders the data and news tabs with the web view replaced by a stub that keeps its latest props
 * in `world`. The tests play the page by calling those props, and read from `world.did` in which
 * order going back and popping happened. What the data tab shows is steered by the menus loaded
 * into the store and by `isMixAll`.
 */
import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import type { KivMiniAppWebViewProps } from '#/features/miniapp/KivMiniAppWebView';
import { type Router, setActions } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { Global } from '#/shell/Global';
import { kiv_newsNotice_ostra_uuid, kiv_salesTarget_qz_uuid, wob_ma_uuid } from '#/shell/miniApps';
import DataDashboardView from './DataDashboardView';
import NewsDashboardView from './NewsDashboardView';

const { world } = vi.hoisted(() => ({
  world: { props: undefined as KivMiniAppWebViewProps | undefined, canGoBack: false, did: [] as string[] },
}));
vi.mock('#/features/miniapp/KivMiniAppWebView', async () => {
  const { useEffect, useImperativeHandle } = await import('react');
  return {
    KivMiniAppWebView(props: KivMiniAppWebViewProps) {
      world.props = props;
      // `canGoBack` is read at each call, so a test can change the page's history after rendering.
      useImperativeHandle(props.ref, () => ({ doCallback() {}, run() {}, isCanGoBack: () => world.canGoBack }));
      useEffect(() => props.getInnerWebViewRef?.({ goBack: () => world.did.push('goBack') } as never), []);
      return null;
    },
  };
});

let app: App;
/**
 * Only the id is sent, without params; `act` lets state changes from the message settle before the
 * test goes on.
 */
const tell = (functionId: string) =>
  act(async () => world.props?.onMessage?.({ nativeEvent: { data: JSON.stringify({ functionId }) } } as never));

beforeEach(() => {
  app = freshApp();
  // `props` must be cleared: the cases without access expect it undefined, and a value from the
  // test before would remain.
  Object.assign(world, { props: undefined, canGoBack: false, did: [] });
  setActions({ pop: () => world.did.push('pop'), getCurrentRoutes: () => [] } as Partial<Router> as Router);
});

test('the news open an article with who reads it, and another one anew', () => {
  Global.identityInfo.currTenant = 'F0';
  const { rerender } = render(<NewsDashboardView pageParams={{ code: 'A1' }} path="/noticeDetail" />);
  expect(world.props).toMatchObject({
    miniAppUid: kiv_newsNotice_ostra_uuid,
    path: '/noticeDetail',
    uriParams: { code: 'A1', fromPage: 'HomeView', encryptedParams: { tenantId: 'F0' } },
  });
  world.canGoBack = true;
  // Another `code` changes the key of the dashboard, so a new one is mounted with the new params.
  rerender(<NewsDashboardView pageParams={{ code: 'A2' }} path="/noticeDetail" />);
  expect(world.props?.uriParams).toMatchObject({ code: 'A2' });
});

test('the way back leads through the page first, then closes the tab once', () => {
  vi.useFakeTimers();
  render(<NewsDashboardView />);
  world.canGoBack = true;
  world.props?.onAndroidPhysicalBack?.();
  world.canGoBack = false;
  world.props?.onAndroidPhysicalBack?.();
  // The pop came at 0 ms, so the close at 100 ms falls within the 300 ms pause and is dropped; the
  // one at 400 ms counts again.
  vi.advanceTimersByTime(100);
  world.props?.onClose?.();
  expect(world.did).toEqual(['goBack', 'pop']);
  vi.advanceTimersByTime(300);
  world.props?.onClose?.();
  expect(world.did).toEqual(['goBack', 'pop', 'pop']);
});

test('a page leads to the home tab', async () => {
  const onSwitch = vi.fn();
  EventEmitter.addEventListener(eventNameList.switchTab, onSwitch);
  render(<NewsDashboardView />);
  await tell('jumpBackHome');
  // Removed before the check, so that a failed expectation leaves no listener behind for later
  // tests.
  EventEmitter.removeEventListener(eventNameList.switchTab, onSwitch);
  expect(onSwitch.mock.calls).toEqual([[{ type: 'home', pageRoute: 'HomeView' }]]);
});

// The wanted app is tried first and the own figures after it: with both granted the store's win,
// as in the first row. `isMixAll` skips the menus, so the second row shows the store app although
// only the own figures are granted.
test.each([
  ['of the store for whoever may see them', [wob_ma_uuid, kiv_salesTarget_qz_uuid], false, wob_ma_uuid],
  ['of all for who is on the list', [kiv_salesTarget_qz_uuid], true, wob_ma_uuid],
  ['of their own for others', [kiv_salesTarget_qz_uuid], false, kiv_salesTarget_qz_uuid],
  ['none without such a menu', ['another'], false, undefined],
  ['none without any menu', [], false, undefined],
])('the data tab shows figures: %s', (_, granted, isMixAll, shown) => {
  const moduleAppList = granted.map((miniAppCode) => ({ moduleCode: miniAppCode, miniAppCode }));
  const productApps = [{ appCode: 'P0010', appName: '', moduleGroups: [{ groupCode: 'g', moduleAppList }] }];
  app.dispatch({ type: 'PowerInfo/getAllModuleApps', payload: { productApps } });
  render(<DataDashboardView extras={{ targetUuid: wob_ma_uuid, uriParams: { mix: 'true' } }} isMixAll={isMixAll} />);
  expect(world.props?.miniAppUid).toBe(shown);
  // `mix` is meant for the wanted app and is not passed on when the own figures take its place.
  expect(world.props?.uriParams?.mix).toBe(shown === wob_ma_uuid ? 'true' : undefined);
  expect(screen.queryByText('暂无访问权限，请联系店长') === null).toBe(shown !== undefined);
});
