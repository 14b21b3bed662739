/*
 * Plays the host and the web view so that the tests can watch when the view lets its page load.
 * The mocked web view draws nothing: it keeps its latest props in `platform` and counts its
 * mounts, so `mounts` tells whether a page was opened, and the tests call the kept handlers as a
 * real web view would. Host calls are set up through `show`, and time moves only by `wait`,
 * because the timers are fake.
 */
import { act, render } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivDialog2 } from '#/components/dialog/KivDialog2';
import type { HostWebViewProps } from '#/components/webView/HostWebView';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import ScenarizationH5View from './ScenarizationH5View';

/**
 * Mock factories run before the imports of the test, so the record that they share with the tests
 * has to be hoisted as well.
 */
const { platform } = vi.hoisted(() => ({ platform: { props: undefined as HostWebViewProps | undefined, mounts: 0 } }));

// The view is rendered on its own, so focus is played by a plain effect: it runs on mounting and
// again whenever the callback is a new function.
vi.mock('@react-navigation/native', async (load) => {
  const { useEffect } = await import('react');
  return { ...(await load<object>()), useFocusEffect: (effect: () => void) => useEffect(effect, [effect]) };
});
vi.mock('#/components/webView/HostWebView', async () => {
  const { useEffect } = await import('react');
  return {
    HostWebView(props: HostWebViewProps) {
      platform.props = props;
      useEffect(() => {
        // The empty dependency list makes this count new instances and not renders, so a reload is
        // seen only if the web view is mounted anew.
        platform.mounts += 1;
      }, []);
      return null;
    },
  };
});

/**
 * The async form also lets promises settle between the timers, which the view's chain of host
 * answers needs.
 */
const wait = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
const event = (nativeEvent: object) => ({ nativeEvent }) as never;

/**
 * By default the location is granted and its service is on. A test passes only what differs, which
 * wins because it is spread last.
 */
function show({ permission = {}, files = {} }: { permission?: object; files?: object } = {}) {
  const host = {
    KivNewPermissionModule: {
      isGrantedLocation: async () => true,
      checkLocationService: async () => true,
      ...permission,
    },
    KivDownloadModule: { getAllCompletedCacheFilesWithoutAppCache: async () => files },
  };
  freshApp({ host });
  return render(<ScenarizationH5View />);
}

beforeEach(() => {
  vi.useFakeTimers();
  Object.assign(platform, { props: undefined, mounts: 0 });
  for (const channel of ['log', 'info', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
});
afterEach(() => void vi.useRealTimers());

it('offers the settings when nobody answers the question for the location, and still takes a late yes', async () => {
  const ask = vi.spyOn(KivDialog2, 'showCommonOnlyConfirm').mockReturnValue();
  // Does nothing until the view asks; then it becomes the resolver of that question.
  let answer = (_: boolean) => {};
  const requestLocationPermission = () =>
    new Promise<boolean>((resolve) => {
      answer = resolve;
    });
  show({ permission: { isGrantedLocation: async () => false, requestLocationPermission } });
  await wait(29_000);
  expect([ask.mock.calls.length, platform.mounts]).toEqual([0, 0]);
  // 31 seconds have now passed in all: after 29 there was no dialog, now there is exactly one.
  await wait(2000);
  expect([ask.mock.calls.length, platform.mounts]).toEqual([1, 0]);
  // The question is still open behind the dialog. Its late yes must mount the page without a
  // second dialog.
  answer(true);
  await wait(1000);
  expect([ask.mock.calls.length, platform.mounts]).toEqual([1, 1]);
});

it('asks again where the settings are locked', async () => {
  const ask = vi.spyOn(KivDialog2, 'showCommonOnlyConfirm').mockReturnValue();
  vi.spyOn(KivNativeUtil, 'openAppSetting').mockRejectedValue(new Error('locked'));
  const isGrantedLocation = vi.fn(async () => false);
  show({ permission: { isGrantedLocation, requestLocationPermission: async () => false } });
  await wait(100);
  // The spied dialog never appears, so the test presses its button. The settings fail to open,
  // which has to lead to a second dialog and not to a dead end.
  ask.mock.calls[0]?.[0].onConfirm?.();
  await wait(100);
  expect(ask).toHaveBeenCalledTimes(2);
  // The settings still reject, but the permission now reads as granted, and that is enough for the
  // page.
  isGrantedLocation.mockResolvedValue(true);
  ask.mock.calls[1]?.[0].onConfirm?.();
  await wait(500);
  expect(platform.mounts).toBe(1);
});

it('takes a location service that stays silent for one that is off', async () => {
  const ask = vi.spyOn(KivDialog2, 'showCommonOnlyConfirm').mockReturnValue();
  // This promise never settles, so the view gets on only by a time limit of its own, which must
  // run out within the 3.5 seconds below.
  const checkLocationService = vi.fn(() => new Promise(() => {}));
  show({ permission: { checkLocationService } });
  await wait(3500);
  expect(platform.mounts).toBe(0);
  checkLocationService.mockResolvedValue(true as never);
  ask.mock.calls[0]?.[0].onConfirm?.();
  await wait(100);
  expect(platform.mounts).toBe(1);
});

it.each([
  ['the system has ended', () => platform.props?.onContentProcessDidTerminate?.(event({}))],
  ['has turned blank', () => platform.props?.onNavigationStateChange?.(event({ url: 'about:blank', loading: false }))],
])('loads a page again that %s', async (_, die) => {
  show();
  await wait(300);
  act(() => platform.props?.onLoad?.(event({ url: '/page', loading: false })));
  // The end is reported twice in a row. The expected 2 is the first mount and one reload, so the
  // second report must not add a third.
  act(die);
  act(die);
  await wait(5000);
  expect(platform.mounts).toBe(2);
});

it('gives the page what was downloaded, also by an encoded address, and nothing else', async () => {
  show({ files: { 'https://a.example/客厅.png': '/selvo/scene/1/a.png' } });
  await wait(300);
  // The first address matches its file only after decoding, the second is a malformed escape on
  // which `decodeURIComponent` throws, and the third is a name that every plain object inherits,
  // which a careless lookup would find.
  const answers = ['https://a.example/%E5%AE%A2%E5%8E%85.png', 'https://a.example/%', 'toString'].map((address) =>
    platform.props?.answerCacheable?.(address),
  );
  const none = { shouldLoad: false };
  expect(answers).toEqual([{ shouldLoad: true, filePath: '/selvo/scene/1/a.png' }, none, none]);
});

it('opens the page of the staff once, however often it is pressed', async () => {
  const open = playRouter('ScenarizationH5');
  show();
  await wait(300);
  const url = `${location.origin}/gateway/pages/storeScreen`;
  const ask = () => platform.props?.onMessage?.(event({ data: '{"functionId":"jumpToMinePage"}', url }));
  // Both presses arrive before React renders again, so a guard kept only in rendered state would
  // let the second through.
  await act(async () => {
    ask();
    ask();
  });
  expect(open).toEqual(['ScenarizationH5', 'PersonalCenterLandscape']);
});
