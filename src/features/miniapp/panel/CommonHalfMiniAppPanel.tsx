import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HostWebViewHandle } from '#/components/common/HostWebView';
import { KivActionPanel } from '#/components/common/KivActionPanel';
import { useColors } from '#/components/common/styles';
import { pageCall } from '#/components/webView/pageScripts';
import { Actions } from '#/shell/Actions';
import { isPrdEnv } from '#/shell/config';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { openHome } from '#/shell/openHome';
import { isANDROID } from '#/shell/platform';
import { dispatch, useSelect } from '#/shell/store';
import { parseRecord } from '#/shell/utils/records';
import { BackKeyEnd } from '../BackKeyEnd';
import { getSharedBaseInfo } from '../bridge/baseInfo';
import type { MiniAppMessage } from '../bridge/messages';
import { CustomFunctionIdEnum } from '../container/functionIds';
import { KivMiniAppWebView, type KivMiniAppWebViewHandle } from '../webview/KivMiniAppWebView';

const close = () => void dispatch({ type: 'CommonHalfMiniAppPanel/setPanelVisible', panelVisible: false });

const getBaseInfo = () => ({ ...getSharedBaseInfo(), pin: Global.vexaLoginInfo.pin });

function hear(data: string): void {
  const { functionId } = parseRecord<MiniAppMessage>(data) ?? {};
  // Nothing swipes a panel away: the name of the page's own answer to a swipe is of no use here.
  if (functionId === CustomFunctionIdEnum.listenAppSlidePop) return;
  KivLog.w('CommonHalfMiniAppPanel', `${functionId}方法承载页不支持`);
}

function Page() {
  const { extras = {} } = useSelect((state) => state.CommonHalfMiniAppPanel.extrasInfo);
  const debugUri = useSelect((state) => state.miniApp.debugUri);
  const screenHeight = useSelect((state) => state.commonModelStyles.screenHeight);
  const page = useRef<KivMiniAppWebViewHandle>(null);
  const webView = useRef<HostWebViewHandle>(null);
  // What is open stays, whatever is asked for meanwhile.
  const [{ targetUuid, uriParams }] = useState(extras);
  const [encryptedParams] = useState({ tenantId: Global.identityInfo.currTenant });
  const isDebugged = Boolean(debugUri) && !isPrdEnv;
  if (!targetUuid && !isDebugged) return null;

  const pressBack = () => {
    if (extras.listenAndroidBackEnable) webView.current?.injectJavaScript(pageCall('onAndroidPhysicalBack') ?? '');
    else if (page.current?.isCanGoBack()) webView.current?.goBack();
    else close();
  };
  return (
    <KivMiniAppWebView
      ref={page}
      miniAppUid={targetUuid}
      source={isDebugged ? { uri: debugUri ?? '' } : undefined}
      path={extras.path ?? ''}
      uriParams={{ ...uriParams, encryptedParams }}
      uriParamsEncodeDisable={extras.uriParamsEncodeDisable}
      enableVexaLoginJumpToken={extras.enableVexaLoginJumpToken}
      cacheEnabled={extras.cacheEnabled ?? true}
      listenKeyboard={extras.listenKeyboard}
      keyboardAvoidingViewProps={{ enabled: isANDROID, keyboardVerticalOffset: 0.3 * screenHeight }}
      getInnerWebViewRef={(inner) => {
        webView.current = inner;
      }}
      getBaseInfo={getBaseInfo}
      androidPhysicalBack={extras.androidPhysicalBackEnable ?? true}
      onAndroidPhysicalBack={pressBack}
      onMessage={({ nativeEvent }) => hear(nativeEvent.data)}
      onClose={close}
      onContentProcessDidTerminate={() => {
        close();
        Actions.replace({ routeName: openHome() });
      }}
    />
  );
}

/** A mini-app over the lower part of the screen. Only the mini-app itself closes it, or the end of the login. */
export function CommonHalfMiniAppPanel() {
  const { page } = useColors();
  const panelVisible = useSelect((state) => state.CommonHalfMiniAppPanel.panelVisible);
  const metrics = useSelect((state) => state.commonModelStyles);
  // The frame comes up only where it has stood hidden before.
  const [isPlaced, setPlaced] = useState(false);
  useEffect(() => setPlaced(true), []);

  const { width, screenHeight: height, bottomBarHeight: paddingBottom } = metrics;
  return (
    <KivActionPanel
      visible={panelVisible && isPlaced}
      commonModelStyles={metrics}
      detail={
        <View style={[styles.screen, { width, height }]}>
          <View style={[styles.sheet, { backgroundColor: page, paddingBottom }]}>
            <BackKeyEnd />
            <Page />
          </View>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.5)' },
  sheet: { height: '73%', borderTopLeftRadius: 8, borderTopRightRadius: 8, overflow: 'hidden' },
});
