import { NavigationContext } from '@react-navigation/native';
import { useContext, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { useColors, useCommonStyles } from '#/components/styles';
import { AiSimulationVideoPreviewHost } from '#/components/video/AiSimulationVideoPreviewHost';
import type { HostWebViewHandle } from '#/components/webView/HostWebView';
import { loggable } from '#/components/webView/loggable';
import { useWhenOnTop } from '#/components/webView/useWhenOnTop';
import { KivLog } from '#/shell/log';
import { backToWork } from '#/shell/openHome';
import { isANDROID } from '#/shell/platform';
import { useSelect } from '#/shell/store';
import type { DoCallback } from '../bridge/messages';
import { KivMiniAppWebView, type KivMiniAppWebViewHandle } from '../KivMiniAppWebView';
import { aiSimulation } from './aiSimulation';
import { CloseBar } from './CloseBar';
import { answerGrowthAddress, GROWTH_ADDRESS } from './growthPage';
import { type CommonMiniAppProps, uuidOf } from './miniAppProps';
import { answerPage } from './pageBridge';
import { getBaseInfo, getUriParams } from './pageInfo';
import { frameOf, useSurroundings } from './surroundings';
import { useClosing } from './useClosing';
import { usePageJump } from './usePageJump';
import { usePageProps } from './usePageProps';
import { useWayBack } from './useWayBack';

/** Runs a mini-app on the whole screen. Another one is opened anew. */
export const CommonMiniApp = (props: CommonMiniAppProps) => <Container key={uuidOf(props)} {...props} />;
export default CommonMiniApp;

const transparent = { backgroundColor: 'transparent' };

function Container(props: CommonMiniAppProps) {
  const { extras = {} } = props;
  const s = useCommonStyles();
  const { card } = useColors();
  const { statusBarHeight, bottomBarHeight = 0 } = useSelect((state) => state.commonModelStyles);
  const pageProps = usePageProps(extras);
  const screen = useContext(NavigationContext);
  const whenOnTop = useWhenOnTop();
  const page = useRef<KivMiniAppWebViewHandle>(null);
  const webView = useRef<HostWebViewHandle>(null);
  const pageUrl = useRef('');
  const [uriParams] = useState(() => getUriParams(props));
  const miniAppUid = uuidOf(props);

  const doCallback: DoCallback = (callbackId, ...answer) =>
    callbackId && page.current?.doCallback(callbackId, ...answer);
  const { close, isClosed } = useClosing(props);
  const { expect, answerExpected } = usePageJump(doCallback, isClosed);
  const { goBack, pressBack, listenToSwipe, takesBackKey } = useWayBack({ page, webView, extras, close });
  const { around, onScreenPageChromeChange, onAiCameraOverlayChange } = useSurroundings();
  const { isOverCamera } = around;
  const { isBlack, hasInset } = frameOf(around, extras.hasBottomTabBar);
  const host = {
    props,
    doCallback,
    close,
    expect,
    answerExpected,
    listenToSwipe,
    onScreenPageChromeChange,
    isOnTop: () => screen?.isFocused() !== false,
    whenOnTop,
    getBottomBarHeight: () => bottomBarHeight,
  };

  const { AiSimulationCameraHost } = aiSimulation;
  return (
    <PageContainer
      hideNavigationBar
      hasBottomTabBar={!hasInset}
      style={{ backgroundColor: isBlack ? '#000000' : card }}
    >
      {!extras.needStatusBarArea && !isOverCamera && (
        <View style={{ height: statusBarHeight, backgroundColor: card }} />
      )}
      {extras.needCloseNavBar && !isOverCamera && (
        <CloseBar
          title={typeof extras.getHeadTitle === 'function' ? extras.getHeadTitle() : undefined}
          onBack={goBack}
          onClose={() => close()}
        />
      )}
      <View style={s.flex1}>
        {AiSimulationCameraHost && (
          <View pointerEvents="none" style={StyleSheet.absoluteFill}>
            <AiSimulationCameraHost
              tellPage={(event) => doCallback('aiSimulationEvent', event, { logEnable: false })}
              runInPage={(script) => page.current?.run(script)}
              onOverlayChange={onAiCameraOverlayChange}
              bottomBarHeight={bottomBarHeight}
            />
          </View>
        )}
        <View pointerEvents={isOverCamera ? 'box-none' : 'auto'} style={StyleSheet.absoluteFill}>
          {miniAppUid !== '' && (
            <KivMiniAppWebView
              {...pageProps}
              ref={page}
              miniAppUid={miniAppUid}
              uriParams={uriParams}
              textZoom={100}
              style={isOverCamera && transparent}
              containerStyle={isOverCamera && transparent}
              androidLayerType={isOverCamera ? 'hardware' : undefined}
              keyboardAvoidingViewProps={{ enabled: isANDROID && !isOverCamera }}
              getInnerWebViewRef={(inner) => {
                webView.current = inner;
              }}
              getBaseInfo={() => getBaseInfo(props)}
              androidPhysicalBack={takesBackKey}
              onAndroidPhysicalBack={pressBack}
              heldAddress={extras.growth ? GROWTH_ADDRESS : undefined}
              onHeldLoad={({ nativeEvent }) =>
                answerGrowthAddress(nativeEvent.url, {
                  url: pageUrl.current,
                  run: (script) => webView.current?.injectJavaScript(script),
                  close,
                })
              }
              onNavigationStateChange={({ url = '' }) => {
                pageUrl.current = url;
              }}
              onMessage={({ nativeEvent }) => void answerPage(nativeEvent.data, host)}
              onClose={close}
              onContentProcessDidTerminate={backToWork}
              onError={({ nativeEvent }) => KivLog.e('CommonMiniApp OnError', loggable(JSON.stringify(nativeEvent)))}
            />
          )}
        </View>
        <AiSimulationVideoPreviewHost />
      </View>
    </PageContainer>
  );
}
