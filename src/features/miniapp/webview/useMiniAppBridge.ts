import { type RefObject, useRef } from 'react';
import type { NativeSyntheticEvent } from 'react-native';
import type { HostWebViewHandle, WebPageMessage } from '#/components/webView/HostWebView';
import { loggable } from '#/components/webView/loggable';
import { bridgeObjectCall, onlyOn } from '#/components/webView/pageScripts';
import { isRecord } from '#/shell/utils/records';
import type { DoCallback, MiniAppMessage } from '../bridge/messages';
import { onReceiveMiniAppMessage } from '../bridge/onReceiveMiniAppMessage';
import { KivMiniAppConsole } from '../sdk/console';
import { trustedOriginOf } from './trustedOrigin';
import type { KivMiniAppWebViewProps, MiniAppCloseReason } from './webViewProps';

interface Options {
  webView: RefObject<HostWebViewHandle | null>;
  /** Address of the page that the view has opened. */
  opened: string | null;
  props: KivMiniAppWebViewProps;
  close: (reason?: MiniAppCloseReason) => void;
}

/** What the pages of mini-apps tell and ask, and the way answers take back. */
export function useMiniAppBridge({ webView, opened, props, close }: Options) {
  const canGoBack = useRef(false);
  /** The page itself answers Android's back key. */
  const listensToBack = useRef(false);
  /** Of the page that asked last: answers are only for pages from there. */
  const asking = useRef<string>(undefined);

  /** Runs a script in the page, as long as it is one of our own. */
  const run = (script: string): boolean => {
    const origin = asking.current ?? trustedOriginOf(opened ?? '', opened ?? '');
    if (!webView.current || !origin) return false;
    webView.current.injectJavaScript(onlyOn(origin, script));
    return true;
  };

  const doCallback: DoCallback = (callbackId, data, { logEnable = true } = {}) => {
    if (!callbackId) {
      KivMiniAppConsole.error('functionId为空');
      return;
    }
    const script = bridgeObjectCall(callbackId, data);
    if (run(script) && logEnable) KivMiniAppConsole.log('返回数据给轻应用', loggable(script));
  };

  const answer = (event: NativeSyntheticEvent<WebPageMessage>) => {
    const message: unknown = JSON.parse(event.nativeEvent.data || '{}');
    if (!isRecord(message)) throw new Error('not a record');
    if (message.functionId === 'listenAndroidPhysicalBack') listensToBack.current = message.params !== false;
    else if (!onReceiveMiniAppMessage(message as MiniAppMessage, { ...props, onClose: close }, doCallback))
      props.onMessage?.(event);
  };

  const hear = (event: NativeSyntheticEvent<WebPageMessage>) => {
    const { data, url, canGoBack: can = false } = event.nativeEvent;
    if (data === 'navigationStateChange') {
      canGoBack.current = can;
      return;
    }
    if (data === 'isBack') {
      if (!can) close();
      return;
    }
    const origin = trustedOriginOf(url, opened ?? '');
    if (!origin && props.onForeignMessage) {
      props.onForeignMessage(data);
      return;
    }
    if (!origin) {
      KivMiniAppConsole.warn('非自有页面的消息', loggable(url ?? ''));
      return;
    }
    asking.current = origin;
    try {
      answer(event);
    } catch (error) {
      KivMiniAppConsole.warn('onMessage报错', error);
    }
  };

  return { hear, run, doCallback, canGoBack, listensToBack };
}
