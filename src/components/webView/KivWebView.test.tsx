import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import type { HostWebViewProps } from '#/components/webView/HostWebView';
import { KivClipboard } from '#/host/KivClipboard';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { KivWebView, type KivWebViewHandle, type KivWebViewProps } from './KivWebView';
import { ownOriginAmong } from './ownOriginAmong';

/**
 * Mock factories are moved above the imports, so what they share with the tests has to be hoisted
 * as well.
 */
const { platform } = vi.hoisted(() => ({ platform: { props: {} as HostWebViewProps, scripts: [] as string[] } }));

vi.mock('#/components/webView/HostWebView', async () => {
  const { useImperativeHandle } = await import('react');
  return {
    HostWebView({ ref, ...props }: HostWebViewProps & { ref: never }) {
      platform.props = props;
      useImperativeHandle(ref, () => ({
        injectJavaScript: (script: string) => platform.scripts.push(script),
        // Going back leaves a word in the same list, so it would show up among the scripts.
        goBack: () => platform.scripts.push('goBack'),
      }));
      return null;
    },
  };
});

const own = `${location.origin}/gateway/pages/help`;
const event = (nativeEvent: object) => ({ nativeEvent }) as never;
/**
 * The async act also waits for the promise work that a message sets off, so answers can be read
 * right after it. Strings go out as they are, objects as JSON.
 */
const say = (message: object | string, url = own, canGoBack = false) =>
  act(async () =>
    platform.props.onMessage?.(
      event({ data: typeof message === 'string' ? message : JSON.stringify(message), url, canGoBack }),
    ),
  );
/** Runs the answers as a page of this origin would. */
function answersOn(origin: string, page: Record<string, unknown> = {}): unknown[] {
  // The parameter named window hides the global one, so a script sees only this origin and these
  // functions. Answers to the callback cb are gathered in order; a script that refuses the origin
  // adds nothing.
  const got: unknown[] = [];
  const window = { location: { origin }, cb: (data: unknown) => got.push(data), ...page };
  for (const script of platform.scripts) new Function('window', script)(window);
  return got;
}

function show(props: Partial<KivWebViewProps> = {}) {
  const onClose = vi.fn();
  const ref = createRef<KivWebViewHandle>();
  const view = render(<KivWebView ref={ref} source={{ uri: own }} onClose={onClose} {...props} />);
  return { ...view, onClose, handle: () => ref.current as KivWebViewHandle };
}

beforeEach(() => {
  freshApp();
  platform.scripts = [];
  for (const channel of ['log', 'info', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
});

// Only https addresses whose host is the listed name or lies under it with a dot count. The name
// in front of an @, in a query or inside a longer host doesn't. The backslash row is refused even
// though URL parsing by the web standard would find selvo.example as its host.
it.each([
  ['https://selvo.example/a?b', 'https://selvo.example'],
  ['https://m.selvo.example', 'https://m.selvo.example'],
  ['http://m.selvo.example/', undefined],
  ['https://evilselvo.example/', undefined],
  ['https://selvo.example.evil.test/', undefined],
  ['https://selvo.example@evil.test/', undefined],
  ['https://selvo.example\\@evil.test/', undefined],
  ['https://evil.test/?https://selvo.example/', undefined],
  ['javascript:"https://selvo.example/"', undefined],
  ['about:blank', undefined],
])('on a device, %s is a page of %s', (address, origin) => {
  expect(ownOriginAmong(['selvo.example'], address)).toBe(origin);
});

it('answers our own pages, and nobody else hears it', async () => {
  const onOtherMessage = vi.fn();
  const { handle } = show({ onOtherMessage });
  await say({ functionId: 'checkPermission', params: { permission: 'GPS' }, callbackId: 'cb' });
  expect(answersOn(location.origin)).toEqual([{ code: -1, message: 'permission参数不合法：GPS' }]);
  // The same script run under another origin stays silent: the check travels with the answer,
  // because the page may have changed since it asked.
  expect(answersOn('https://evil.test')).toEqual([]);

  await say({ functionId: 'ofTheScreen', callbackId: 'cb' });
  expect(onOtherMessage).toHaveBeenCalledTimes(1);
  // The last address shares our origin and is still not answered, so the path counts too.
  for (const url of ['https://evil.test/', 'about:blank', `${location.origin}/gateway/files/page.html`]) {
    await say({ functionId: 'getAppInfo', callbackId: 'cb' }, url);
    await say({ functionId: 'ofTheScreen', callbackId: 'cb' }, url);
  }
  // Neither text that isn't JSON nor JSON without a functionId may throw or reach the screen.
  for (const broken of ['', '[]', '{"functionId":', '7']) await say(broken);
  expect(onOtherMessage).toHaveBeenCalledTimes(1);
  // The one script is still the answer about the permission.
  expect(platform.scripts).toHaveLength(1);

  // The callback name becomes part of a script, so one that isn't a plain name is dropped, as is a
  // missing one.
  handle().doCallback('cb);steal((', 1);
  handle().doCallback(undefined, 1);
  expect(platform.scripts).toHaveLength(1);
});

it('copies what pages send as a number', async () => {
  const copy = vi.spyOn(KivClipboard, 'setString').mockReturnValue();
  show();
  await say({ functionId: 'saveClipboard', params: { clipboardText: 2612240018 }, callbackId: 'cb' });
  expect(copy).toHaveBeenCalledExactlyOnceWith('2612240018');
  expect(answersOn(location.origin)).toEqual([{ saveResult: true }]);
});

it('answers through the bridge object of pages that have one', async () => {
  const { handle } = show({ bundleBridgeUtilEnable: true });
  // Without a callbackId this request gets no answer, so the bridge object hears only the next
  // call. There the name travels as data, and a space in it does no harm.
  await say({ functionId: 'getAppInfo' });
  handle().doCallback('any name', { a: 1 });
  const onMessage = vi.fn();
  answersOn(location.origin, { Bundle_WebViewBridge: { onMessage } });
  expect(onMessage.mock.calls).toEqual([[{ functionId: 'any name', data: { a: 1 } }]]);
});

it('keeps the login out of the log', async () => {
  Global.token = 'serial.proof';
  const info = vi.spyOn(KivLog, 'println');
  const { handle } = show({ source: { uri: `${own}?code=serial.proof&wjmpkey=jump-1` } });
  await say({ functionId: 'getAppInfo', params: { note: 'serial.proof' } });
  handle().doCallback('cb', { address: 'https://m.selvo.example/?wjmpkey=jump-1', any: 'serial.proof' });
  act(() => platform.props.onError?.(event({ url: `${own}?wjmpkey=jump-1`, description: 'gone' })));
  const lines = JSON.stringify(info.mock.calls);
  // Shows that something was logged at all; otherwise the next check would pass on an empty log.
  expect(lines).toContain('KivWebView发送消息给h5');
  expect(lines).not.toMatch(/serial\.proof|jump-1/);
});

it('closes for each reason that a page can have', async () => {
  const { onClose, handle } = show();
  const load = (url: string) => act(() => platform.props.onLoad?.(event({ url })));
  // The first blank load counts as the first rendering. It doesn't close, nor does isBack while
  // the page has a history, nor a close from a foreign page.
  load('about:blank');
  await say('isBack', own, true);
  await say({ functionId: 'close' }, 'https://evil.test/');
  expect(onClose).not.toHaveBeenCalled();

  // Now a blank page means closing, but two in a row give one call. The isBack after them closes
  // without a reason, since canGoBack is false this time.
  load('about:blank');
  load('about:blank');
  await say('isBack');
  await say({ functionId: 'logout', params: { type: 2 } });
  act(() => platform.props.onContentProcessDidTerminate?.(event({})));
  expect(onClose.mock.calls).toEqual([
    [{ message: '关闭轻应用' }],
    [undefined],
    [{ type: 2 }],
    [{ message: 'WebView 内容进程终止' }],
  ]);

  await say('navigationStateChange', own, true);
  expect(handle().canGoBack).toBe(true);
});

it('closes once nothing lies above it any more, which would be closed in its place', async () => {
  let isOnTop = false;
  const comeOnTop = new Set<() => void>();
  const navigation = {
    isFocused: () => isOnTop,
    addListener(_: 'focus', listener: () => void) {
      comeOnTop.add(listener);
      return () => comeOnTop.delete(listener);
    },
  };
  const onClose = vi.fn();
  const onEnd = vi.fn();
  render(
    <NavigationContext value={navigation as never}>
      <KivWebView source={{ uri: own }} onClose={onClose} onContentProcessDidTerminate={onEnd} />
    </NavigationContext>,
  );
  await say({ functionId: 'close', params: { type: 2 } });
  act(() => platform.props.onContentProcessDidTerminate?.(event({})));
  expect([onClose, onEnd].flatMap(({ mock }) => mock.calls)).toEqual([]);
  isOnTop = true;
  await act(async () => {
    // Even when focus arrives, the close isn't made within the listener but after it.
    for (const listener of comeOnTop) listener();
    // The sale that waits below comes back first.
    expect(onClose).not.toHaveBeenCalled();
  });
  expect(onClose.mock.calls).toEqual([[{ type: 2 }]]);
  // A screen with its own handler for an ended process gets that call in place of a close, so
  // onClose was called just once. Both listeners are gone afterwards.
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(comeOnTop.size).toBe(0);
});

it('leaves a page alone that has asked something, though it is still loading', async () => {
  vi.useFakeTimers();
  const { onClose } = show();
  await say({ functionId: 'getAppInfo' });
  // Twice the limit of 30,000 ms passes. The message alone has marked the page as present, though
  // no load event came.
  act(() => vi.advanceTimersByTime(60_000));
  vi.useRealTimers();
  expect(screen.queryByText('确定')).toBeNull();
  expect(onClose).not.toHaveBeenCalled();
});

// A late page fails without a description, so its dialog goes away when the page loads after all.
// A failure described as "gone" keeps its dialog through the same load.
it.each([
  ['late', () => act(() => vi.advanceTimersByTime(60_000)), 0],
  ['broken', () => act(() => platform.props.onError?.(event({ url: own, description: 'gone' }))), 1],
])('a page that is %s and then loads', (_, fail, errors) => {
  // The fake clock has to be in place before rendering, because the time limit starts on mount.
  vi.useFakeTimers();
  show();
  fail();
  expect(screen.getAllByText('确定')).toHaveLength(1);
  act(() => platform.props.onLoad?.(event({ url: own })));
  vi.useRealTimers();
  expect(screen.queryAllByText('确定')).toHaveLength(errors);
});

it('tells of a page that never comes, and closes when the user has read it', async () => {
  vi.useFakeTimers();
  const { onClose } = show();
  act(() => vi.advanceTimersByTime(60_000));
  vi.useRealTimers();
  // Confirming hides the dialog and closes with its title as the reason.
  await press('确定');
  expect(onClose.mock.calls).toEqual([[{ message: '网页打不开' }]]);
});
