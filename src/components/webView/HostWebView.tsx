import { type ComponentRef, type Ref, useImperativeHandle, useRef } from 'react';
import { codegenNativeCommands, type HostComponent, type NativeSyntheticEvent, type ViewProps } from 'react-native';
import { PlatformWebView, type WebDocument } from '#/kit/platformWebView';

export interface WebPageState {
  /** Address of the document that this is about, also when it stands in a frame of the page. */
  url?: string;
  title?: string;
  loading: boolean;
  canGoBack?: boolean;
}

/** What a page has posted with `KivWebView.postMessage`. */
export interface WebPageMessage extends Partial<WebPageState> {
  data: string;
}

export interface WebPageError {
  url?: string;
  code?: number;
  description?: string;
}

export interface HostWebViewHandle {
  /** Runs a script in the page. */
  injectJavaScript(script: string): void;
  goBack(): void;
  /** Forgets what pages have loaded, in memory or also on the disk. */
  clearCache(includeDiskFiles: boolean): void;
}

/** Where the web view gets a resource from: a file, or the network as usual. */
export interface CachedResource {
  shouldLoad: boolean;
  filePath?: string;
}

export interface HostWebViewProps extends WebDocument, ViewProps {
  originWhitelist?: readonly string[];
  textZoom?: number;
  mixedContentMode?: 'never' | 'always' | 'compatibility';
  allowsFullscreenVideo?: boolean;
  userAgent?: string;
  /** Goes behind the system's own user agent. */
  applicationNameForUserAgent?: string;
  cacheEnabled?: boolean;
  /** What a page from a file may read: other files, pages of the web, and on iOS only what lies in this folder. */
  allowFileAccess?: boolean;
  allowUniversalAccessFromFileURLs?: boolean;
  allowingReadAccessToURL?: string;
  /** False: a page may bring up the keyboard by itself. */
  keyboardDisplayRequiresUserAction?: boolean;
  /** False: a page may begin to sound by itself. */
  mediaPlaybackRequiresUserAction?: boolean;
  /** On iOS a video plays within the page instead of over the whole screen. */
  allowsInlineMediaPlayback?: boolean;
  domStorageEnabled?: boolean;
  javaScriptCanOpenWindowsAutomatically?: boolean;
  /** How Android draws it; "hardware" over a camera. */
  androidLayerType?: 'none' | 'software' | 'hardware';
  /** Pages from this origin get camera and microphone without a question. */
  mediaOrigin?: string;
  /** Runs in each page before anything of its own. */
  injectedJavaScriptBeforeContentLoaded?: string;
  /** Runs in each page once it has loaded. */
  injectedJavaScript?: string;
  /** Addresses that begin so are never loaded: `onHeldLoad` gets them instead. */
  heldAddress?: string;
  /** The same for addresses that hold this text anywhere. */
  heldPart?: string;
  /** Addresses that other applications open, as of phone calls, are held too. */
  holdsOtherApps?: boolean;
  onHeldLoad?: (event: NativeSyntheticEvent<{ url: string }>) => void;
  /** Android asks for each resource that may lie on the device. A browser loads them all from the network. */
  answerCacheable?: (address: string) => CachedResource;
  onMessage?: (event: NativeSyntheticEvent<WebPageMessage>) => void;
  onLoad?: (event: NativeSyntheticEvent<WebPageState>) => void;
  onError?: (event: NativeSyntheticEvent<WebPageError>) => void;
  onHttpError?: (event: NativeSyntheticEvent<WebPageError & { statusCode: number }>) => void;
  /** The system has ended the page, as when memory runs out. */
  onContentProcessDidTerminate?: (event: NativeSyntheticEvent<Partial<WebPageState>>) => void;
  onNavigationStateChange?: (event: NativeSyntheticEvent<WebPageState>) => void;
}

interface NativeProps extends Omit<HostWebViewProps, 'answerCacheable'> {
  /** Asks with the number that the answer carries. */
  onCacheableRequest?: (event: NativeSyntheticEvent<{ requestId: number; url: string }>) => void;
}

const NativeWebView = PlatformWebView as HostComponent<NativeProps>;
type NativeRef = ComponentRef<typeof NativeWebView>;

const commands = codegenNativeCommands<{
  injectJavaScript: (view: NativeRef, script: string) => void;
  goBack: (view: NativeRef) => void;
  clearCache: (view: NativeRef, includeDiskFiles: boolean) => void;
  answerCacheable: (view: NativeRef, requestId: number, shouldLoad: boolean, filePath: string) => void;
}>({ supportedCommands: ['injectJavaScript', 'goBack', 'clearCache', 'answerCacheable'] });

/** The platform's web view. */
export function HostWebView({ ref, answerCacheable, ...props }: HostWebViewProps & { ref?: Ref<HostWebViewHandle> }) {
  const view = useRef<NativeRef>(null);
  useImperativeHandle(
    ref,
    () => ({
      injectJavaScript: (script) => view.current && commands.injectJavaScript(view.current, script),
      goBack: () => view.current && commands.goBack(view.current),
      clearCache: (includeDiskFiles) => view.current && commands.clearCache(view.current, includeDiskFiles),
    }),
    [],
  );
  const answer = ({ nativeEvent: { requestId, url } }: NativeSyntheticEvent<{ requestId: number; url: string }>) => {
    const { shouldLoad = false, filePath = '' } = answerCacheable?.(url) ?? {};
    if (view.current) commands.answerCacheable(view.current, requestId, shouldLoad, filePath);
  };
  return <NativeWebView ref={view} {...props} onCacheableRequest={answerCacheable && answer} />;
}
