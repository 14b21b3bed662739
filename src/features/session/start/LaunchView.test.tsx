/*
 * Runs the launch screen of a large screen against a faked host, from missing permission through
 * missing network to the opened page. The fakes read a shared `network` object, so changing it
 * midway changes what the next check sees. State changes of the application are played by calling
 * the listener that was registered with `AppState`.
 */
import { act, render, screen } from '@testing-library/react';
import { AppState } from 'react-native';
import { afterAll, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { pause, press } from '#/../tests/press';
import { cleanupPolling } from '#/features/languages/packPolling';
import { OverlayHost } from '#/kit/Portal';
import { type Router, setActions } from '#/shell/Actions';
import { ClientTypeEnum } from '#/shell/clientType';
import { setClientType } from '#/shell/setClientType';
import LaunchView from './LaunchView';

afterAll(cleanupPolling);

// One test: the application listens to its state once for the whole run.
it('starts a large screen once, as soon as the network is there', async () => {
  const listen = vi.spyOn(AppState, 'addEventListener');
  const network = { permission: false, available: false };
  const openAppSetting = vi.fn();
  const requestDrawOverlaysPermission = vi.fn();
  const opened: string[] = [];
  freshApp({
    host: {
      KivNativeUtil: { hideSplash: async () => {}, openAppSetting },
      KivNewPermissionModule: {
        isGrantedNetwork: async () => network.permission,
        requestNetworkPermission: async () => network.permission,
        isNetworkAvailable: async () => network.available,
        isGrantedDrawOverlays: async () => false,
        requestDrawOverlaysPermission,
      },
    },
  });
  setClientType(ClientTypeEnum.largeScreen);
  const open = ({ routeName }: { routeName: string }) => void opened.push(routeName);
  // Both ways of navigating fill the same list, so a second opening would be counted whichever way
  // it took.
  setActions({ ...({} as Router), replace: open, resetTo: open, getCurrentRoutes: () => [] });
  render(
    <>
      <LaunchView />
      <OverlayHost />
    </>,
  );
  await vi.waitFor(() => screen.getByText('未开启网络权限，请前往设置开启'));
  await press('前往设置');
  expect(openAppSetting).toHaveBeenCalledTimes(1);

  network.permission = true;
  // Takes the handler registered last; its arguments are the event name and the callback.
  const [, change] = listen.mock.calls.at(-1) ?? [];
  await act(async () => change?.('active'));
  await vi.waitFor(() => screen.getByText('网络连接失败，请检查网络后重试'));
  expect(opened).toEqual([]);

  // Here the button starts the next check, without a change of state.
  network.available = true;
  await press('重试');
  await vi.waitFor(() => expect(opened).toEqual(['ScenarizationH5']));
  expect(screen.queryByRole('dialog')).toBeNull();

  // The state must leave `active` first, since a repeated `active` is ignored. The pause then
  // gives a second opening time to show.
  await act(async () => change?.('background'));
  await act(async () => change?.('active'));
  await pause();
  expect(opened).toHaveLength(1);
  expect(requestDrawOverlaysPermission).toHaveBeenCalledTimes(1);
});
