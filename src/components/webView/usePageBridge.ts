/*
 * Carries messages between a page and the application. hear takes each message, drops requests
 * that don't come from our own pages, remembers the sender's origin and passes the request to
 * answer, which closes the page, runs a handler or leaves it to onOther. Handlers reply through
 * doCallback, which injects a script bound to the remembered origin, so a request must have been
 * heard before anything can be sent.
 */
import { type RefObject, useRef } from 'react';
import type { HostWebViewHandle } from '#/components/webView/HostWebView';
import { getJsDevMode } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { isRecord, parseRecord } from '#/shell/utils/records';
import { bridgeHandlers } from './bridgeHandlers';
import { loggable } from './loggable';
import { ownOriginOf } from './ownPages';
import type { CloseReason, DoCallback, WebViewMessageEvent } from './pageMessages';
import { bridgeObjectCall, onlyOn, pageCall } from './pageScripts';

interface PageRequest {
  functionId?: string;
  params?: unknown;
  callbackId?: string;
}

interface Options {
  webView: RefObject<HostWebViewHandle | null>;
  bundleBridgeUtilEnable: boolean;
  setCanGoBack: (canGoBack: boolean) => void;
  onClose: (reason?: CloseReason) => void;
  /** Gets what the application itself has no answer to. */
  onOther?: (event: WebViewMessageEvent) => void;
}

const TAG = 'KivWebView';

/** What pages tell and ask, and the way answers take back. */
export function usePageBridge({ webView, bundleBridgeUtilEnable, setCanGoBack, onClose, onOther }: Options) {
  /** Of the page that asked last: answers are only for pages from there. */
  const asking = useRef<string>(undefined);

  const doCallback: DoCallback = (callbackId, data, log = true) => {
    if (!callbackId) {
      if (getJsDevMode()) console.error('callbackId为空');
      return;
    }
    // Absent data become null here, since pageCall would otherwise call the function without an
    // argument: 'done' gives window.done(null).
    const script = bundleBridgeUtilEnable ? bridgeObjectCall(callbackId, data) : pageCall(callbackId, data ?? null);
    // There is no script when the callback name is more than a plain name, and no origin until one
    // of our pages has asked.
    if (!script || !asking.current) return;
    if (log) AppLog.i('KivWebView发送消息给h5', loggable(script));
    webView.current?.injectJavaScript(onlyOn(asking.current, script));
  };

  const answer = async (event: WebViewMessageEvent, { functionId = '', params, callbackId }: PageRequest) => {
    if (functionId === 'close' || functionId === 'logout') {
      if (functionId === 'logout') AppLog.i(TAG, 'h5调用退出登录，方法已经过时，请使用onClose方法');
      onClose(params as CloseReason | undefined);
    } else if (Object.hasOwn(bridgeHandlers, functionId)) {
      // Handlers destructure their params, so anything that isn't a record is replaced by an empty
      // one.
      await bridgeHandlers[functionId]?.(isRecord(params) ? params : {}, callbackId, doCallback);
    } else if (onOther) onOther(event);
    else if (getJsDevMode()) console.log('KivWebView组件接收到的消息不在组件支持的范围内，请自行处理');
  };

  const hear = (event: WebViewMessageEvent) => {
    const { data, url, canGoBack = false } = event.nativeEvent;
    // The two history signals are plain words, not requests, and are dealt with before the origin
    // is checked.
    if (data === 'navigationStateChange') return setCanGoBack(canGoBack);
    // Going back at the very beginning of the history closes the page.
    if (data === 'isBack') return canGoBack ? undefined : onClose();
    const origin = ownOriginOf(url);
    const request = parseRecord<PageRequest>(data);
    if (!origin || !request) {
      AppLog.w(TAG, loggable(`${origin ? '无法解析的消息' : '非自有页面的消息'}：${url}`));
      return;
    }
    // Must be set before answer runs, because some handlers call doCallback at once.
    asking.current = origin;
    AppLog.i('KivWebView接收h5消息', loggable(data));
    // Nobody awaits the answer, so a handler that rejects ends here as a warning in the log.
    answer(event, request).catch((error) => AppLog.w(TAG, loggable(`${request.functionId}：${error}`)));
  };

  return { hear, doCallback };
}
