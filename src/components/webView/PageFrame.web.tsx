import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import type { NativeSyntheticEvent } from 'react-native';
import { ownOriginOf } from '#/components/webView/ownPages';
import { useColorTheme } from '#/kit/theme';
import type { HostWebViewProps } from './HostWebView';

const eventOf = <T,>(nativeEvent: T) => ({ nativeEvent }) as NativeSyntheticEvent<T>;

/** How long one of our own pages may stay silent after something has loaded, in ms. */
const PATIENCE = 2000;

/** What `selvo/bridge.js` tells, which is in our own pages. */
interface OwnMessage {
  text?: string;
  /** Whether the page has a history of its own to go back in. */
  canGoBack: boolean;
  open?: string;
  /** Nobody should come back to the page that opens the other. */
  inPlace?: boolean;
  /** The page wants to go back beyond its own beginning. */
  back?: boolean;
  /** The Escape key, the back key of a browser, was pressed in the page. */
  backKey?: boolean;
}

export interface FrameHandle {
  run(script: string): void;
  /** False: the page has no history of its own. */
  goBack(): boolean;
  /** Whether the page has led the frame elsewhere by itself. */
  hasLeft(): boolean;
}

export interface FrameProps extends HostWebViewProps {
  /** Where the browser finds the page of a file. */
  address?: string;
  /** Only the page opened here learns it, and so proves which one it is. */
  visitKey?: string;
  hasBefore: boolean;
  /** What lies behind the page shows wherever the page draws nothing. */
  isSeeThrough?: boolean;
  onOpen: (url: string, inPlace: boolean) => void;
  onGoBack: () => void;
  ref?: Ref<FrameHandle>;
}

/**
 * A page, cut off from the application's storage and login. Where a frame goes by itself can't be seen from outside.
 * So our own pages open a line, which ends with them: no later page hears what was meant for one of them.
 */
export function PageFrame(options: FrameProps) {
  const { source, address, visitKey, hasBefore, isSeeThrough, onOpen, onGoBack, ref, ...props } = options;
  // A browser gives the frame a ground of its own unless its colour scheme is the page's.
  const colorScheme = useColorTheme();
  const { javaScriptEnabled = true, heldAddress, heldPart, holdsOtherApps } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const line = useRef<{ port: MessagePort; canGoBack: boolean }>(undefined);
  const loads = useRef(0);
  const silence = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isOwn = Boolean(address ?? ownOriginOf(source.uri));

  const hasLeft = () => loads.current > 1;
  const canGoBack = () => hasBefore || hasLeft() || Boolean(line.current?.canGoBack);
  useImperativeHandle(ref, () => ({
    run: (run) => line.current?.port.postMessage({ run }),
    goBack() {
      if (line.current?.canGoBack) line.current.port.postMessage({ back: true });
      return Boolean(line.current?.canGoBack);
    },
    hasLeft,
  }));

  const tellState = (title?: string, loading = false) =>
    props.onNavigationStateChange?.(eventOf({ url: source.uri, title, loading, canGoBack: canGoBack() }));
  const tellLoad = () => {
    tellState();
    line.current?.port.postMessage({ run: props.injectedJavaScript });
    props.onLoad?.(eventOf({ url: source.uri, loading: false, canGoBack: canGoBack() }));
  };
  const open = (url: string, inPlace = false) => {
    const isForOthers = holdsOtherApps && !/^(https?|about):/.test(url);
    const isHeld = (heldAddress && url.startsWith(heldAddress)) || (heldPart && url.includes(heldPart));
    if (isHeld || isForOthers) props.onHeldLoad?.(eventOf({ url }));
    else if (/^https?:/.test(url)) onOpen(url, inPlace);
  };

  const hearOwn = useEffectEvent(({ text, open: url, inPlace, back, backKey, ...message }: OwnMessage) => {
    if (line.current) line.current.canGoBack = message.canGoBack;
    if (url) open(url, inPlace);
    else if (back) onGoBack();
    else if (backKey) window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
    else if (text === undefined) tellState();
    else props.onMessage?.(eventOf({ data: text, url: source.uri, canGoBack: canGoBack() }));
  });
  const hear = useEffectEvent(({ source: sender, data, ports }: MessageEvent) => {
    if (!sender || sender !== frame.current?.contentWindow) return;
    const { title, url, key } = Object(data);
    const port = ports?.[0];
    if (port && isOwn && key === visitKey && !line.current) {
      line.current = { port, canGoBack: false };
      port.onmessage = (event) => line.current?.port === port && hearOwn(event.data);
      // The page of a file has it already.
      if (!address) port.postMessage({ run: props.injectedJavaScriptBeforeContentLoaded });
      if (silence.current) {
        clearTimeout(silence.current);
        tellLoad();
      }
    }
    if (typeof title === 'string') tellState(title);
    // A page that loads itself again is no step further.
    if (typeof url === 'string') open(url, isOwn && url === new URL(source.uri ?? '', location.href).href);
  });
  const tellStart = useEffectEvent(() => tellState(undefined, true));
  // The back key may be pressed before the page has come.
  useEffect(() => tellStart(), []);
  // The page may speak before other effects run.
  useLayoutEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listener);
    return () => {
      window.removeEventListener('message', listener);
      clearTimeout(silence.current);
      line.current?.port.close();
      line.current = undefined;
    };
  }, []);

  const onLoad = () => {
    if (!source.uri && !source.html) return;
    loads.current += 1;
    if (hasLeft()) {
      line.current?.port.close();
      line.current = undefined;
    }
    // Its own line may still be on the way; an error page of the browser never opens one.
    if (isOwn && !line.current && !hasLeft())
      silence.current = setTimeout(() => props.onError?.(eventOf({ url: source.uri })), PATIENCE);
    else tellLoad();
  };

  return (
    <iframe
      ref={frame}
      name={isOwn ? visitKey : undefined}
      title={source.uri || 'document'}
      src={address ?? (source.uri || undefined)}
      srcDoc={source.html}
      onLoad={onLoad}
      sandbox={`allow-forms allow-popups ${javaScriptEnabled ? 'allow-scripts' : ''}`}
      style={{ flex: 1, border: 0, ...(isSeeThrough ? { colorScheme } : { backgroundColor: '#FFFFFF' }) }}
    />
  );
}
