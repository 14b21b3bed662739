/*
 * Shows the tenant's office site and lets it decide what the Android back key does. The page asks
 * for the login with a getLoginInfo message and gets the token, along with the message that led
 * here, through doCallback. A flag follows the loading: once the page is there, the key is passed
 * to it by script, and until then the key closes the screen. Closing goes back to work unless
 * signsOut returns true for the reason.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { useColors } from '#/components/styles';
import type { HostWebViewHandle } from '#/components/webView/HostWebView';
import { KivWebView, type KivWebViewHandle } from '#/components/webView/KivWebView';
import type { CloseReason } from '#/components/webView/pageMessages';
import { pageCall } from '#/components/webView/pageScripts';
import { webApps } from '#/shell/config';
import { Global } from '#/shell/Global';
import { backToWork } from '#/shell/openHome';
import { useSelect } from '#/shell/store';
import { parseRecord } from '#/shell/utils/records';
import { signsOut } from './leaving';
import { useOnce } from './useOnce';

interface Props {
  /** The message that led here, for the page. */
  messageObj?: unknown;
}

/** The tenant's office site for its stores. */
export default function SelfServiceView({ messageObj }: Props) {
  const colors = useColors();
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  const page = useRef<KivWebViewHandle>(null);
  // Two handles are needed: the wrapper's answers callbacks, and the inner web view runs scripts.
  const webView = useRef<HostWebViewHandle>(null);
  // A ref is enough, since only the key handler reads it, at the moment of the press.
  const hasLoaded = useRef(false);
  const close = useOnce((reason?: CloseReason) => {
    if (!signsOut('SelfService', reason)) backToWork();
  });
  return (
    <PageContainer hideNavigationBar style={{ backgroundColor: colors.page }}>
      <View style={{ height: statusBarHeight, backgroundColor: colors.card }} />
      <KivWebView
        ref={page}
        source={{ uri: webApps.selfService }}
        androidPhysicalBack
        listenKeyboard
        bundleBridgeUtilEnable
        onInnerWebViewRef={(inner) => {
          webView.current = inner;
        }}
        onNavigationStateChange={({ loading }) => {
          // Only the start of a load is taken from here, its end from onLoad. While a further
          // address loads, the key closes the screen instead of going to a page that may be gone.
          if (loading) hasLoaded.current = false;
        }}
        onLoad={() => {
          hasLoaded.current = true;
        }}
        onClose={close}
        onAndroidPhysicalBack={() => {
          // A page that never came can't say what the key does.
          if (hasLoaded.current) webView.current?.injectJavaScript(pageCall('onAndroidPhysicalBack') ?? '');
          else close();
        }}
        onOtherMessage={({ nativeEvent }) => {
          // Text that isn't a record gives {}, so functionId is undefined and nothing is answered.
          const { functionId, callbackId } =
            parseRecord<{ functionId?: string; callbackId?: string }>(nativeEvent.data) ?? {};
          // The token is read at the time of asking, so the page gets the current one. The
          // callbackId goes back unchanged, which lets the page match the answer to its question.
          if (functionId === 'getLoginInfo') page.current?.doCallback(callbackId, { token: Global.token, messageObj });
        }}
      />
    </PageContainer>
  );
}
