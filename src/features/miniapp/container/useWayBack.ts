/*
 * Decides what a swipe, the Android back key or a back button does in a mini-app. Each way ends in
 * the page's own function, a step back in the web view's history, or `close`. The page can name
 * its swipe function through `listenToSwipe`, and the next swipe then calls it.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { type RefObject, useContext, useState } from 'react';
import type { HostWebViewHandle } from '#/components/webView/HostWebView';
import { pageCall } from '#/components/webView/pageScripts';
import { COMMON_MINI_APP_PAGE_ROUTE_NAME } from '#/shell/miniApps';
import { isANDROID } from '#/shell/platform';
import { useBackKey } from '#/shell/useBackKey';
import { useSwipeBack } from '#/shell/useSwipeBack';
import type { KivMiniAppWebViewHandle } from '../KivMiniAppWebView';
import type { MiniAppExtras } from './miniAppProps';
import type { CloseMessage } from './useClosing';

interface Options {
  page: RefObject<KivMiniAppWebViewHandle | null>;
  webView: RefObject<HostWebViewHandle | null>;
  extras: MiniAppExtras;
  close: (message?: CloseMessage) => void;
}

/** The ways back: in the page as far as it has a history, then out of the mini-app. */
export function useWayBack({ page, webView, extras, close }: Options) {
  const { hideSlidePop, androidPhysicalBackEnable = true, listenAndroidBackEnable } = extras;
  const [swipeFunction, listenToSwipe] = useState('');
  // Without a navigation route around it the mini-app counts as standing on its own route.
  const routeName = useContext(NavigationRouteContext)?.name ?? COMMON_MINI_APP_PAGE_ROUTE_NAME;
  /** Another screen holds the mini-app and is not for it to close. */
  const isEmbedded = routeName !== COMMON_MINI_APP_PAGE_ROUTE_NAME;

  // `pageCall` may yield nothing for a name; an empty script is injected then.
  const call = (name: string) => webView.current?.injectJavaScript(pageCall(name) ?? '');
  const goBack = () => {
    if (page.current?.isCanGoBack()) webView.current?.goBack();
    else close({ type: 0 });
  };
  const pressBack = () => {
    if (listenAndroidBackEnable) call('onAndroidPhysicalBack');
    else goBack();
  };

  useSwipeBack(() => {
    // Reports the swipe as handled though nothing moves, which keeps the page where it is.
    if (hideSlidePop) return true;
    if (swipeFunction) call(swipeFunction);
    else goBack();
    return true;
  });
  useBackKey(() => {
    // Handles the key only inside another screen; on the mini-app's own route `takesBackKey` tells
    // the caller to do it, so the two never both apply.
    if (!isANDROID || !isEmbedded || !androidPhysicalBackEnable) return false;
    // At the page's beginning the key is the screen's.
    if (!listenAndroidBackEnable && !page.current?.isCanGoBack()) return false;
    pressBack();
    return true;
  });
  return { goBack, pressBack, listenToSwipe, takesBackKey: androidPhysicalBackEnable && !isEmbedded };
}
