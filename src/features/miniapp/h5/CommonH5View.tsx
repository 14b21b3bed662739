import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { PageContainer } from '#/components/page/PageContainer';
import { useColors } from '#/components/styles';
import type { HostWebViewHandle } from '#/components/webView/HostWebView';
import { KivWebView, type KivWebViewHandle } from '#/components/webView/KivWebView';
import { ownOriginOf } from '#/components/webView/ownPages';
import { isWebAddress, pageAddress, plainAddress } from '#/components/webView/pageAddress';
import type { CloseReason } from '#/components/webView/pageMessages';
import { pageCall } from '#/components/webView/pageScripts';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { useClosePage } from '#/shell/closePage';
import { Global } from '#/shell/Global';
import { backToWork } from '#/shell/openHome';
import { useSelect } from '#/shell/store';
import { type CommonH5Props, frontCategory_bussinessType } from '../h5Records';
import { useOnce } from '../pages/useOnce';
import { answerPage } from './answerPage';

function addressOf({ extras = {}, businessType }: CommonH5Props): string | undefined {
  const { targetUrl, targetUrlDecode } = extras;
  if (!targetUrl) return undefined;
  const address = plainAddress(targetUrl, targetUrlDecode);
  if (!isWebAddress(address)) return undefined;
  const getsLogin = businessType === frontCategory_bussinessType && ownOriginOf(address);
  return pageAddress(address, getsLogin ? { code: Global.token } : {});
}

/** A web page by its address. It fills the whole screen: what stands at its top is its own. */
export default function CommonH5View(props: CommonH5Props) {
  const { extras = {} } = props;
  const { card } = useColors();
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  const [uri] = useState(() => (Global.isPosDevice ? undefined : addressOf(props)));
  const page = useRef<KivWebViewHandle>(null);
  const webView = useRef<HostWebViewHandle>(null);
  const hasLoaded = useRef(false);
  const closePage = useClosePage();
  const close = useOnce((reason?: CloseReason) => {
    console.log('CommonH5', reason?.type ?? 0);
    closePage();
  });

  useEffect(() => {
    if (!Global.isPosDevice) return;
    toast(t('checkDetailsToApp'), 2000);
    Actions.pop();
  }, []);

  const pressBack = () => {
    // A page that never came can't say what the key does.
    if (extras.listenAndroidBackEnable && hasLoaded.current)
      webView.current?.injectJavaScript(pageCall('onAndroidPhysicalBack') ?? '');
    else if (page.current?.canGoBack) webView.current?.goBack();
    else close({ type: 0 });
  };

  return (
    <PageContainer hideNavigationBar style={{ backgroundColor: card }}>
      {!extras.needStatusBarArea && <View style={{ height: statusBarHeight }} />}
      {uri && (
        <KivWebView
          ref={page}
          source={{ uri }}
          androidPhysicalBack={extras.androidPhysicalBackEnable ?? true}
          listenKeyboard={extras.listenKeyboard}
          bundleBridgeUtilEnable={extras.bundleBridgeUtilEnable}
          onInnerWebViewRef={(inner) => {
            webView.current = inner;
          }}
          onLoad={() => {
            hasLoaded.current = true;
          }}
          onClose={close}
          onAndroidPhysicalBack={pressBack}
          onOtherMessage={({ nativeEvent }) =>
            answerPage(nativeEvent.data, props, (...answer) => page.current?.doCallback(...answer))
          }
          onContentProcessDidTerminate={backToWork}
        />
      )}
    </PageContainer>
  );
}
