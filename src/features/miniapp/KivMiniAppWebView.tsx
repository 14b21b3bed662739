/*
 * Runs one mini-app or address in a host web view and decides when it is shown, stepped back or
 * closed. The page hook holds the address, loading state and problem, while the bridge hook
 * answers the page's messages and shares the refs canGoBack and listensToBack with the handlers
 * here. The web view first loads a placeholder, and its load event moves it on to the real
 * address. Messages, navigation and load events then drive the loading cover. Back key, bridge,
 * blank page and ended process close through the same function.
 */
import { useImperativeHandle, useRef, useState } from 'react';
import { KeyboardAvoidingView, type NativeSyntheticEvent } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import { HostWebView, type HostWebViewHandle, type WebPageState } from '#/components/webView/HostWebView';
import { loggable } from '#/components/webView/loggable';
import { pageCall } from '#/components/webView/pageScripts';
import { useKeyboardForPage } from '#/components/webView/useKeyboardForPage';
import { useWhenOnTop } from '#/components/webView/useWhenOnTop';
import { isANDROID } from '#/shell/platform';
import { useBackKey } from '#/shell/useBackKey';
import { useSteady } from '#/shell/useSteady';
import { useOnce } from './pages/useOnce';
import { KivMiniAppConsole } from './sdk/console';
import { isBlankPage } from './sdk/pages';
import { PageError, PageLoading } from './webview/PageStates';
import { firstPageScript } from './webview/pageScripts';
import { trustedOriginOf } from './webview/trustedOrigin';
import { useMiniAppBridge } from './webview/useMiniAppBridge';
import { useMiniAppPage } from './webview/useMiniAppPage';
import type { KivMiniAppWebViewProps, MiniAppCloseReason } from './webview/webViewProps';

export type { KivMiniAppWebViewHandle, KivMiniAppWebViewProps } from './webview/webViewProps';

/** Runs a mini-app, or shows a page by its address. Another one is opened anew. */
export const KivMiniAppWebView = (props: KivMiniAppWebViewProps) => (
  <MiniAppPage key={props.source?.uri || props.miniAppUid} {...props} />
);

/**
 * Source of the web view while page.pageReady is false. Being one constant, it stays the same
 * object from render to render.
 */
const EMPTY_PAGE = { html: '<div></div>' };

function MiniAppPage(props: KivMiniAppWebViewProps) {
  // The names with an underscore are taken out only to keep them from the rest that is spread onto
  // HostWebView. The hooks below still read them, because they get the whole props object.
  const {
    source: _source,
    miniAppUid: _miniAppUid,
    uriParams: _uriParams,
    uriParamsEncodeDisable: _uriParamsEncodeDisable,
    path: _path,
    enableVexaLoginJumpToken: _enableVexaLoginJumpToken,
    getBaseInfo: _getBaseInfo,
    customExtraInfo: _customExtraInfo,
    onTokenInvalid: _onTokenInvalid,
    onMessage: _onMessage,
    onForeignMessage: _onForeignMessage,
    onClose,
    getInnerWebViewRef,
    onLoad,
    onNavigationStateChange,
    onError,
    onContentProcessDidTerminate,
    androidPhysicalBack = false,
    onAndroidPhysicalBack,
    keyboardAvoidingViewProps,
    containerStyle,
    listenKeyboard = false,
    style,
    ref,
    ...rest
  } = props;
  const s = useCommonStyles();
  const webView = useRef<HostWebViewHandle>(null);
  // React calls a ref callback with null and then with the instance again whenever its identity
  // changes, hence useSteady. The host's getInnerWebViewRef is told null too when the web view
  // goes away.
  const keepWebView = useSteady((instance: HostWebViewHandle | null) => {
    webView.current = instance;
    getInnerWebViewRef?.(instance);
  });
  const page = useMiniAppPage(props, () => webView.current?.clearCache(false));
  // Set by the first load that isn't blank and not reset here. A retry replaces only HostWebView,
  // through its key, so the value outlives it.
  const hasLoadApp = useRef(false);
  // Made once by the state initialiser, so a retried web view gets the same script as the first
  // one.
  const [firstScript] = useState(firstPageScript);

  const whenOnTop = useWhenOnTop();
  const tellClose = useOnce((reason?: MiniAppCloseReason) => onClose?.(reason));
  // tellClose runs inside the callback given to whenOnTop, so its single use isn't spent before
  // that callback runs.
  const close = (reason?: MiniAppCloseReason) => whenOnTop(() => tellClose(reason));

  const bridge = useMiniAppBridge({ webView, opened: page.uri, props, close });
  const { canGoBack, listensToBack } = bridge;
  // Hosts keep the handle that they get first.
  const doCallback = useSteady(bridge.doCallback);
  const run = useSteady(bridge.run);
  // isCanGoBack reads the ref when it is called, so the handle needn't be rebuilt as the page's
  // history changes.
  useImperativeHandle(ref, () => ({ doCallback, run, isCanGoBack: () => canGoBack.current }), [
    doCallback,
    run,
    canGoBack,
  ]);
  useKeyboardForPage(webView, listenKeyboard);

  // The order of the cases decides who gets the key: the error view, the host's handler, the
  // page's own listener, the history, then closing. The host's handler is passed over during the
  // first load: with hasLoadApp false and showLoading true the key goes on to the later cases, and
  // so still closes a page that has neither a listener nor a history.
  useBackKey(() => {
    if (!isANDROID || !androidPhysicalBack) return false;
    // A page that isn't there can't say what the key does.
    if (page.problem) close();
    else if (onAndroidPhysicalBack && (hasLoadApp.current || !page.showLoading)) onAndroidPhysicalBack();
    else if (listensToBack.current) webView.current?.injectJavaScript(pageCall('onAndroidPhysicalBack') ?? '');
    else if (canGoBack.current) webView.current?.goBack();
    else close();
    // The key counts as used in each of these cases, even where a script was only sent to the page
    // and the page may do nothing with it.
    return true;
  });

  // Tells three kinds of load apart: the placeholder's, a real page's, and a blank page after a
  // real one, which closes the mini-app. A blank load before any real one is ignored.
  const handleWebViewLoad = (event: NativeSyntheticEvent<WebPageState>) => {
    const { url, title } = event.nativeEvent;
    // Has to come first, or the placeholder's load would be judged as one of the mini-app's own.
    if (!page.pageReady) page.leaveEmptyPage();
    else if (!isBlankPage(url, title)) {
      // From here on a blank page means that the mini-app has ended, and the host's back handler
      // is used even if the loading cover comes up again.
      hasLoadApp.current = true;
      page.noteLoaded();
      onLoad?.(event);
    } else if (hasLoadApp.current) close({ message: '监听到加载完成后返回空白页，自动触发关闭' });
  };

  return (
    <KeyboardAvoidingView
      behavior="padding"
      enabled={keyboardAvoidingViewProps?.enabled ?? isANDROID}
      keyboardVerticalOffset={keyboardAvoidingViewProps?.keyboardVerticalOffset}
      style={[s.flex1, keyboardAvoidingViewProps?.style, containerStyle]}
    >
      {page.uri && (
        <HostWebView
          scalesPageToFit
          {...rest}
          key={page.attempt}
          ref={keepWebView}
          source={page.pageReady ? { uri: page.uri } : EMPTY_PAGE}
          style={[s.flex1, style]}
          originWhitelist={['*']}
          mixedContentMode="always"
          keyboardDisplayRequiresUserAction={false}
          allowFileAccess
          allowUniversalAccessFromFileURLs
          allowingReadAccessToURL={page.allowingReadAccessToURL ?? undefined}
          injectedJavaScriptBeforeContentLoaded={firstScript}
          onMessage={(event) => {
            // A page that asks for something is there, though a picture in it may still be on its way.
            page.showPage();
            bridge.hear(event);
          }}
          onLoad={handleWebViewLoad}
          onError={(event) => {
            KivMiniAppConsole.warn('WebView加载错误', loggable(JSON.stringify(event.nativeEvent)));
            // The page state sees the error first. The host hears of it only when failToLoad
            // returns something falsy.
            if (!page.failToLoad(event.nativeEvent)) onError?.(event);
          }}
          onContentProcessDidTerminate={(event) => {
            KivMiniAppConsole.warn('WebView 内容进程终止');
            // A host with a handler of its own decides what happens next, and nothing is closed
            // here. Without one the mini-app closes, with the message as its reason.
            if (onContentProcessDidTerminate) whenOnTop(() => onContentProcessDidTerminate(event));
            else close({ message: 'WebView 内容进程终止' });
          }}
          onNavigationStateChange={({ nativeEvent }) => {
            // A ref is enough because only the back key and the handle read it, and both do so at
            // the time of the call.
            canGoBack.current = Boolean(nativeEvent.canGoBack);
            const { url, title, loading } = nativeEvent;
            // A stranger's page, to which ours has led, can't answer the key in its place.
            if (!trustedOriginOf(url, page.uri ?? '')) listensToBack.current = false;
            // Takes the loading cover away once navigation has settled, without waiting for the
            // load event. The test of pageReady keeps the placeholder from doing the same.
            if (page.pageReady && !loading && !isBlankPage(url, title)) page.showPage();
            onNavigationStateChange?.(nativeEvent);
          }}
        />
      )}
      {page.showLoading && <PageLoading />}
      {page.problem && <PageError problem={page.problem} onRetry={page.tryAgain} onClose={() => close()} />}
    </KeyboardAvoidingView>
  );
}
