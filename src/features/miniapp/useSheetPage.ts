import { useRef } from 'react';
import type { HostWebViewHandle } from '#/components/webView/HostWebView';
import { pageCall } from '#/components/webView/pageScripts';
import { Global } from '#/shell/Global';
import { backToWork } from '#/shell/openHome';
import { getSharedBaseInfo } from './bridge/baseInfo';
import type { MiniAppExtras } from './container/miniAppProps';
import { usePageProps } from './container/usePageProps';
import type { KivMiniAppWebViewHandle } from './KivMiniAppWebView';

const getBaseInfo = () => ({ ...getSharedBaseInfo(), pin: Global.vexaLoginInfo.pin });

/** The page of a mini-app that stands in a sheet over whatever screen is open. */
export function useSheetPage(extras: MiniAppExtras, close: () => void) {
  const page = useRef<KivMiniAppWebViewHandle>(null);
  const webView = useRef<HostWebViewHandle>(null);
  const call = (name: string) => webView.current?.injectJavaScript(pageCall(name) ?? '');
  const props = {
    ...usePageProps(extras),
    ref: page,
    getInnerWebViewRef(inner: HostWebViewHandle | null) {
      webView.current = inner;
    },
    getBaseInfo,
    androidPhysicalBack: extras.androidPhysicalBackEnable ?? true,
    onAndroidPhysicalBack() {
      if (extras.listenAndroidBackEnable) call('onAndroidPhysicalBack');
      else if (page.current?.isCanGoBack()) webView.current?.goBack();
      else close();
    },
    onClose: close,
    onContentProcessDidTerminate() {
      close();
      backToWork();
    },
  };
  return { props, call };
}
