/*
 * Renders `KivMiniAppWebView` against mocks that share one `world`: the props last given to the
 * web view, the scripts sent into it, the installed rows and files, and the platform's answer to a
 * version check. `show` renders and lets the first check settle; then `say`, `load` and `fail`
 * call the view's handlers as the host would. Results are read from the opened address, the texts
 * on screen, the scripts and the calls of `onClose`.
 */
import { act, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { pressBack } from '#/../web/backKey';
import type { HostWebViewProps } from '#/components/webView/HostWebView';
import { Global } from '#/shell/Global';
import { KivMiniAppWebView, type KivMiniAppWebViewHandle, type KivMiniAppWebViewProps } from './KivMiniAppWebView';
import type { VersionRecord } from './packages/database';
import { AppTypeEnum } from './sdk/enums';

/** The platform's web view, and what this device and the platform know of the app. */
const { world } = vi.hoisted(() => ({
  world: {
    props: undefined as HostWebViewProps | undefined,
    scripts: [] as string[],
    rows: new Map<string, unknown>(),
    files: new Set<string>(),
    answer: {} as { offline?: boolean; target?: unknown; fails?: boolean },
    asked: [] as unknown[],
    canDownload: true,
  },
}));

vi.mock('./sdk/miniAppsReady', () => ({ miniAppsReady: async () => {} }));
// Mocks are hoisted above the imports, which is why `world` comes from `vi.hoisted` and React is
// imported inside the factory.
vi.mock('#/components/webView/HostWebView', async () => {
  const { useImperativeHandle, useEffect } = await import('react');
  return {
    HostWebView({ ref, ...props }: HostWebViewProps & { ref: never }) {
      // Set at each render, so the tests call the newest handlers; the cleanup below makes
      // undefined mean that no web view is mounted.
      world.props = props;
      useEffect(
        () => () => {
          world.props = undefined;
        },
        [],
      );
      // Scripts and `goBack` go into one list, which keeps their order.
      useImperativeHandle(ref, () => ({
        injectJavaScript: (script: string) => world.scripts.push(script),
        goBack: () => world.scripts.push('goBack'),
        clearCache() {},
      }));
      return null;
    },
  };
});
vi.mock('./packages/database', () => ({
  getLocalVersion: async (uid: string) => world.rows.get(uid),
  saveOstraVersionInfo: async (row: VersionRecord) => Boolean(world.rows.set(row.uid, row)),
}));
// The rest of the module stays real, so the file addresses that the tests compare are built by the
// app's own code.
vi.mock('./packages/addresses', async (load) => ({
  ...(await load<object>()),
  // Looks at the version only, not at the uid.
  isExistFile: async ({ version }: VersionRecord) => world.files.has(version),
}));
vi.mock('./packages/versionCheck', () => ({
  async checkUpdateOnAppStart(check: Record<string, unknown> & Record<string, (value?: unknown) => void>) {
    // Undefined here means that the component asked as if nothing were installed.
    world.asked.push((check.maInfo as unknown as VersionRecord | undefined)?.version);
    // One callback answers each check, in this order of precedence; an empty answer means that
    // there is no update.
    const { offline, target, fails } = world.answer;
    if (fails) check.failCallback?.(new Error('no network'));
    else if (offline) check.appOfflineCallback?.();
    else if (target) check.appNeedUpdateCallback?.(target);
    else check.appNoUpdateCallback?.();
  },
  // Puts the file in place but writes no row, so a row found afterwards was saved by the
  // component.
  async downloadSingleMiniApp(target: VersionRecord) {
    if (world.canDownload) world.files.add(target.version);
    return { success: world.canDownload, data: target };
  },
}));

const record = (version: string, more: Partial<VersionRecord> = {}): VersionRecord => ({
  uid: 'u1',
  version,
  resourceUrl: 'https://files.selvo.example/u1.zip',
  resourceStatus: 1,
  applicationType: AppTypeEnum.miniApp,
  ...more,
});
const event = (nativeEvent: object) => ({ nativeEvent }) as never;
const opened = () => world.props?.source.uri;
/**
 * By default the message comes from the opened page itself; another `url` plays a page that the
 * view was led to.
 */
const say = (message: unknown, url = opened(), canGoBack = false) =>
  act(async () =>
    world.props?.onMessage?.(
      event({ data: typeof message === 'string' ? message : JSON.stringify(message), url, canGoBack }),
    ),
  );
const load = (url = opened()) =>
  act(async () => {
    world.props?.onNavigationStateChange?.(event({ url, loading: false }));
    world.props?.onLoad?.(event({ url }));
  });
const missing = { code: -1, description: 'net::ERR_FILE_NOT_FOUND' };
const fail = (error: object) => act(async () => world.props?.onError?.(event(error)));

/**
 * `handle` is a function because the ref must be read when it is used, not when the view is first
 * rendered.
 */
async function show(props: Partial<KivMiniAppWebViewProps> = {}) {
  const onClose = vi.fn();
  const ref = createRef<KivMiniAppWebViewHandle>();
  await act(async () => {
    render(<KivMiniAppWebView ref={ref} miniAppUid="u1" onClose={onClose} {...props} />);
  });
  return { onClose, handle: () => ref.current as KivMiniAppWebViewHandle };
}

beforeEach(() => {
  freshApp();
  // The mocks hold on to this very object, so it is filled anew and never replaced.
  Object.assign(world, { props: undefined, scripts: [], asked: [], answer: {}, canDownload: true });
  world.rows.clear();
  world.files.clear();
  for (const channel of ['log', 'info', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
});

// The path 'tasks' gets its slash behind the hash, and the parameters follow it there. The loading
// sign stays until the page reports that it has loaded.
it('installs what is missing, keeps its version and opens it', async () => {
  world.answer = { target: record('1.0.0') };
  await show({ path: 'tasks', uriParams: { id: 7 } });
  expect(opened()).toMatch(/^file:\/\/.*\/u1\/1\.0\.0\/cur\/dist\/index\.html#\/tasks\?id=7&ostra=1&ostra_lang=/);
  expect(world.rows.get('u1')).toEqual(record('1.0.0'));
  expect(screen.queryByTestId('pageLoading')).not.toBeNull();
  await load();
  expect(screen.queryByTestId('pageLoading')).toBeNull();
});

// With its row and its file both present the installed page is shown, whatever the check says;
// 2.0.0 doesn't replace 1.0.0 while it is open.
it.each([
  ['a newer version', { target: record('2.0.0') }],
  ['a check that fails', { fails: true }],
])('leaves an installed page alone at %s', async (_, answer) => {
  world.rows.set('u1', record('1.0.0'));
  world.files.add('1.0.0');
  world.answer = answer;
  await show();
  await load();
  expect(opened()).toContain('/1.0.0/');
  expect(screen.queryByRole('alert')).toBeNull();
});

// "No update" is a failure too when nothing is installed, hence the third case. Only an app that
// has been taken offline offers no retry.
it.each([
  ['应用已下线', { offline: true }, true, false],
  ['检查应用更新失败', { fails: true }, true, true],
  ['检查应用更新失败', {}, true, true],
  ['下载轻应用失败', { target: record('1.0.0') }, false, true],
])('says "%s" when nothing can be shown, and closes once', async (text, answer, canDownload, canRetry) => {
  Object.assign(world, { answer, canDownload });
  const { onClose } = await show();
  screen.getByText(text);
  expect(screen.queryByText('重新加载') !== null).toBe(canRetry);
  await press('关闭');
  expect(onClose.mock.calls).toEqual([[undefined]]);
});

it('opens after all once the way is free again', async () => {
  world.answer = { fails: true };
  await show();
  world.answer = { target: record('1.0.0') };
  await press('重新加载');
  expect(opened()).toContain('/1.0.0/');
  expect(screen.queryByRole('alert')).toBeNull();
});

// The first back key becomes a script for the page that asked to listen. Loading another address
// ends that claim, so the second one closes the view.
it('gives the back key to the page that wants it, and not to the page of a stranger after it', async () => {
  world.answer = { target: record('1.0.0') };
  const { onClose } = await show({ androidPhysicalBack: true });
  await load();
  await say({ functionId: 'listenAndroidPhysicalBack' });
  await act(async () => pressBack());
  expect(world.scripts).toEqual([expect.stringContaining('onAndroidPhysicalBack')]);
  await load('https://evil.test/');
  await act(async () => pressBack());
  expect(onClose).toHaveBeenCalledOnce();
});

it('shows a page that comes later than anybody waits for it', async () => {
  // The clock is replaced before rendering, so that the component's own timer runs on it.
  vi.useFakeTimers();
  await show({ miniAppUid: undefined, source: { uri: 'https://slow.example/' } });
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  screen.getByText('网页打不开');
  await load();
  expect(screen.queryByRole('alert')).toBeNull();
});

// The row names 1.0.0 but its file is missing, so the first check is asked without a version. When
// the page then isn't found, the package is installed once more under the same address. A blank
// page stands in between, and the address returns only after that has loaded. The second failure
// is shown without a third check.
it('installs a package again whose page is missing, and gives up when that does not help', async () => {
  world.rows.set('u1', record('1.0.0'));
  world.answer = { target: record('1.0.0') };
  await show();
  expect(world.asked).toEqual([undefined]);
  await fail(missing);
  expect(world.asked).toEqual([undefined, undefined]);
  expect(world.props?.source).toEqual({ html: '<div></div>' });
  await load('about:blank');
  expect(opened()).toContain('/1.0.0/');
  await fail(missing);
  screen.getByText(missing.description);
  expect(world.asked).toHaveLength(2);
});

it('hears the installed page, and no other that the view is led to', async () => {
  world.answer = { target: record('1.0.0') };
  const onMessage = vi.fn();
  const { handle } = await show({ onMessage });
  await say({ functionId: 'scan', callbackId: 'cb' });
  await say({ functionId: 'listenAndroidPhysicalBack' });
  await say('not JSON');
  await say('null');
  // Another app's folder and an empty address count as strangers as well, not just other sites.
  const strangers = ['https://evil.test/', 'file:///etc/passwd', `${opened()?.replace('/u1/', '/u2/')}`, ''];
  for (const url of strangers) await say({ functionId: 'scan', callbackId: 'cb' }, url);
  // Only `scan` gets through: listening for the back key is handled inside the component, and text
  // that holds no record is dropped.
  expect(onMessage).toHaveBeenCalledTimes(1);

  handle().doCallback('cb');
  handle().doCallback('', 1);
  // Runs the injected scripts against a made-up window. The scripts look at the location
  // themselves, so an answer stays silent when another page has taken over before it runs.
  const answer = (location: object) => {
    const got = vi.fn();
    const window = { location, Bundle_WebViewBridge: { onMessage: got } };
    for (const script of world.scripts) new Function('window', script)(window);
    return got.mock.calls;
  };
  // The callback with an empty name leaves no trace, so one call remains out of two.
  expect(answer({ origin: 'null', protocol: 'blob:' })).toEqual([[{ functionId: 'cb' }]]);
  expect(answer({ origin: 'https://evil.test', protocol: 'https:' })).toEqual([]);
});

it.each<[string, () => Promise<unknown>, unknown]>([
  ['its page says so', () => say({ functionId: 'close', params: 1 }), { functionId: 'close', params: 1 }],
  ['the page goes back beyond its first entry', () => say('isBack'), undefined],
  [
    'the page has died',
    () => act(async () => world.props?.onContentProcessDidTerminate?.(event({}))),
    { message: 'WebView 内容进程终止' },
  ],
  ['a blank page follows', () => load('about:blank'), { message: '监听到加载完成后返回空白页，自动触发关闭' }],
])('closes once when %s', async (_, end, reason) => {
  world.answer = { target: record('1.0.0') };
  const { onClose } = await show();
  // A blank page before the first real one doesn't close anything, nor does going back while there
  // is an entry to go to. Only after `load()` does a blank page count as the end.
  await load('about:blank');
  await say('isBack', opened(), true);
  await load();
  expect(onClose).not.toHaveBeenCalled();
  await end();
  // The second run shows that a repeated ending doesn't report another close.
  await end();
  expect(onClose.mock.calls).toEqual([[reason]]);
});

// `code` is dropped for a foreign address while `id` still goes along. A plain web page asks for
// no version, so `asked` stays empty.
it.each([
  [`${location.origin}/gateway/pages/help`, 'serial.proof'],
  ['https://evil.test/page', null],
])('opens %s with the login only when the page is our own', async (uri, code) => {
  Global.token = 'serial.proof';
  await show({ miniAppUid: undefined, source: { uri }, uriParams: { code: 'serial.proof', id: 7 } });
  const params = new URL(opened() ?? '').searchParams;
  expect([params.get('code'), params.get('id')]).toEqual([code, '7']);
  expect(world.asked).toEqual([]);
});

// The address is turned down before any web view is mounted, so `world.props` is never set.
it.each(['file:///selvo/secret.txt', 'javascript:alert(1)'])('does not open %s as a web page', async (uri) => {
  await show({ source: { uri } });
  expect(world.props).toBeUndefined();
  screen.getByText('网页打不开');
});
