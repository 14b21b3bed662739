import type { Ref } from 'react';
import type { NativeSyntheticEvent, StyleProp, ViewStyle } from 'react-native';
import type {
  HostWebViewHandle,
  HostWebViewProps,
  WebPageError,
  WebPageMessage,
  WebPageState,
} from '#/components/webView/HostWebView';
import type { BridgeContext, DoCallback, MiniAppMessage } from '../bridge/messages';

/** Why a page closes: its own message, or what the view says when the page doesn't close itself. */
export type MiniAppCloseReason = MiniAppMessage & { message?: string };

export interface KivMiniAppWebViewHandle {
  /** Answers a page. An answer for a page that has gone reaches nobody. */
  doCallback: DoCallback;
  /** Runs a script in the page. No page of strangers gets it. */
  run(script: string): void;
  /** Whether the page has a history to go back in. */
  isCanGoBack(): boolean;
}

type OwnEvents =
  | 'source'
  | 'onMessage'
  | 'onLoad'
  | 'onError'
  | 'onNavigationStateChange'
  | 'onContentProcessDidTerminate'
  | 'injectedJavaScript'
  | 'injectedJavaScriptBeforeContentLoaded';

export interface KivMiniAppWebViewProps
  extends Omit<HostWebViewProps, OwnEvents>,
    Omit<BridgeContext, 'onClose' | 'miniAppUid'> {
  /** The mini-app to run. */
  miniAppUid?: string;
  /** Values for the page, in its address. */
  uriParams?: Record<string, unknown>;
  uriParamsEncodeDisable?: boolean;
  /** The route inside the mini-app. */
  path?: string;
  /** Opens web addresses with the login. */
  enableVexaLoginJumpToken?: boolean;
  /** An address to open in place of a mini-app. */
  source?: { uri?: string };
  /** Closes the screen or panel, which lies on top by then. It is called once. */
  onClose?: (reason?: MiniAppCloseReason) => void;
  /** Gets what neither the view nor the bridge of all mini-apps answers. Pages of strangers never reach it. */
  onMessage?: (event: NativeSyntheticEvent<WebPageMessage>) => void;
  /** Gets what a page of strangers says. It is never answered. */
  onForeignMessage?: (text: string) => void;
  /** Gets the platform's web view when it is there, and null when it goes. */
  getInnerWebViewRef?: (webView: HostWebViewHandle | null) => void;
  onLoad?: (event: NativeSyntheticEvent<WebPageState>) => void;
  onNavigationStateChange?: (state: WebPageState) => void;
  onError?: (event: NativeSyntheticEvent<WebPageError>) => void;
  /** The system has ended the page. Without it the view closes. */
  onContentProcessDidTerminate?: (event: NativeSyntheticEvent<Partial<WebPageState>>) => void;
  /** The view takes Android's back key, which goes back in the page and closes at its first one. */
  androidPhysicalBack?: boolean;
  /** What the key does instead. */
  onAndroidPhysicalBack?: () => void;
  keyboardAvoidingViewProps?: { enabled?: boolean; keyboardVerticalOffset?: number; style?: StyleProp<ViewStyle> };
  /** Of what lies around the web view. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Tells the page when the keyboard comes and goes. */
  listenKeyboard?: boolean;
  ref?: Ref<KivMiniAppWebViewHandle>;
}
