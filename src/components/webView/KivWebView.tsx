import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { KeyboardAvoidingView, type NativeSyntheticEvent } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { useCommonStyles } from '#/components/styles';
import {
  HostWebView,
  type HostWebViewHandle,
  type HostWebViewProps,
  type WebPageError,
  type WebPageState,
} from '#/components/webView/HostWebView';
import { t } from '#/i18n/i18n';
import { AppLog } from '#/shell/log';
import { isANDROID } from '#/shell/platform';
import { useBackKey } from '#/shell/useBackKey';
import { useSteady } from '#/shell/useSteady';
import { loggable } from './loggable';
import type { CloseReason, WebViewMessageEvent } from './pageMessages';
import { pageStartScript } from './pageScripts';
import { registerShareApps } from './shareHandlers';
import { useKeyboardForPage } from './useKeyboardForPage';
import { usePageBridge } from './usePageBridge';
import { useWhenOnTop } from './useWhenOnTop';

export interface KivWebViewHandle {
  /** Whether the page has a history to go back in. */
  readonly canGoBack: boolean;
  /** Answers a page that has asked something, through `onOtherMessage` for example. */
  doCallback(callbackId: string | undefined, data: unknown, log?: boolean): void;
}

type OwnEvents = 'onMessage' | 'onLoad' | 'onError' | 'onNavigationStateChange' | 'injectedJavaScript';

export interface KivWebViewProps extends Omit<HostWebViewProps, OwnEvents> {
  /** Closes the screen, which is the top one by then. Several causes may come after each other. */
  onClose?: (reason?: CloseReason) => void;
  /** Android's back key goes back in the page, and closes at its first one. Without it the key does nothing. */
  androidPhysicalBack?: boolean;
  onAndroidPhysicalBack?: () => void;
  /** Tells the page when the keyboard comes and goes. */
  listenKeyboard?: boolean;
  /** Answers go to the page's `Bundle_WebViewBridge` instead of a function of its own. */
  bundleBridgeUtilEnable?: boolean;
  /** Runs in each page once it has loaded. */
  extendJavaScript?: string;
  /** Gets what only this screen can answer. `onMessage` does too, where this one is missing. Our own pages alone ask. */
  onOtherMessage?: (event: WebViewMessageEvent) => void;
  onMessage?: (event: WebViewMessageEvent) => void;
  onInnerWebViewRef?: (webView: HostWebViewHandle | null) => void;
  onLoad?: (event: NativeSyntheticEvent<WebPageState>) => void;
  onError?: (error: WebPageError) => void;
  disableDefaultErrorHandle?: boolean;
  onNavigationStateChange?: (state: WebPageState) => void;
  ref?: Ref<KivWebViewHandle>;
}

/** A page that hasn't come by then can't be reached, in ms. */
const LOAD_LIMIT = 30_000;

/** Shows a web page. Our own pages may ask the application for things; any other page only shows. */
export function KivWebView(props: KivWebViewProps) {
  const {
    source,
    style,
    onClose,
    androidPhysicalBack = false,
    onAndroidPhysicalBack,
    listenKeyboard = false,
    bundleBridgeUtilEnable = false,
    extendJavaScript,
    onOtherMessage,
    onMessage,
    onInnerWebViewRef,
    onLoad,
    onError,
    disableDefaultErrorHandle,
    onContentProcessDidTerminate,
    onNavigationStateChange,
    ref,
    ...rest
  } = props;
  const s = useCommonStyles();
  const webView = useRef<HostWebViewHandle>(null);
  const canGoBack = useRef(false);
  const renderedOnce = useRef(false);
  /** A page that asks for something is there, though a picture in it may still be on its way. */
  const hasSpoken = useRef(false);
  const isClosedByBlank = useRef(false);
  /** Of a page that didn't load; empty when nobody knows why. */
  const [errorMsg, setErrorMsg] = useState<string>();
  const whenOnTop = useWhenOnTop();
  const tellClose = useSteady((reason?: CloseReason) => onClose?.(reason));
  const close = (reason?: CloseReason) => whenOnTop(() => tellClose(reason));

  const { hear, doCallback } = usePageBridge({
    webView,
    bundleBridgeUtilEnable,
    setCanGoBack: (can) => {
      canGoBack.current = can;
    },
    onClose: close,
    onOther: onOtherMessage ?? onMessage,
  });
  useImperativeHandle(ref, () => ({
    get canGoBack() {
      return canGoBack.current;
    },
    doCallback,
  }));

  const start = useSteady(() => {
    onInnerWebViewRef?.(webView.current);
    AppLog.i('KivWebView访问的source：', loggable(JSON.stringify(source)));
    void registerShareApps();
  });
  useEffect(start, [start]);

  const fail = useSteady((error: WebPageError) => {
    AppLog.w('KivWebView', loggable(`onError：${JSON.stringify(error)}`));
    if (!disableDefaultErrorHandle) whenOnTop(() => setErrorMsg(error.description ?? ''));
    onError?.(error);
  });
  useEffect(() => {
    if (!source.uri) return;
    const limit = setTimeout(() => renderedOnce.current || hasSpoken.current || fail({ url: source.uri }), LOAD_LIMIT);
    return () => clearTimeout(limit);
  }, [source.uri, fail]);

  useKeyboardForPage(webView, listenKeyboard);

  useBackKey(() => {
    if (!isANDROID) return false;
    if (!androidPhysicalBack) return true;
    if (onAndroidPhysicalBack) onAndroidPhysicalBack();
    else if (canGoBack.current) webView.current?.goBack();
    else close({ message: '安卓物理返回关闭h5' });
    return true;
  });

  const load = (event: NativeSyntheticEvent<WebPageState>) => {
    if (event.nativeEvent.url === 'about:blank' && renderedOnce.current) {
      if (!isClosedByBlank.current) close({ message: '关闭轻应用' });
      isClosedByBlank.current = true;
      return;
    }
    renderedOnce.current = true;
    // It was only late. A failure that the host has explained stays: Android goes on to "load" such a page.
    setErrorMsg((reason) => reason || undefined);
    onLoad?.(event);
  };

  return (
    <KeyboardAvoidingView behavior="padding" enabled={isANDROID} style={s.flex1}>
      <HostWebView
        {...rest}
        ref={webView}
        source={source}
        style={[s.flex1, style]}
        originWhitelist={['*']}
        mixedContentMode="always"
        textZoom={100}
        allowsFullscreenVideo
        injectedJavaScript={pageStartScript(extendJavaScript)}
        onMessage={(event) => {
          hasSpoken.current = true;
          hear(event);
        }}
        onLoad={load}
        onError={({ nativeEvent }) => fail(nativeEvent)}
        onContentProcessDidTerminate={(event) => {
          AppLog.w('KivWebView', loggable(`WebView 内容进程终止：\n${JSON.stringify(event.nativeEvent)}`));
          if (onContentProcessDidTerminate) whenOnTop(() => onContentProcessDidTerminate(event));
          else close({ message: 'WebView 内容进程终止' });
        }}
        onNavigationStateChange={({ nativeEvent }) => {
          canGoBack.current = Boolean(nativeEvent.canGoBack);
          onNavigationStateChange?.(nativeEvent);
        }}
      />
      <KivDialog
        show={errorMsg !== undefined}
        onlyConfirm
        titleText={t('errorAccessing')}
        contentText={errorMsg || t('networkError')}
        onConfirm={() => {
          setErrorMsg(undefined);
          close({ message: t('errorAccessing') });
        }}
      />
    </KeyboardAvoidingView>
  );
}
