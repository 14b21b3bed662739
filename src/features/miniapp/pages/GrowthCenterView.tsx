/*
 * Shows the learning site and serves the requests that it makes by navigating to held addresses.
 * These go to answerGrowthAddress together with the page's current address, a way to run scripts
 * in it and a way to close the screen. The title bar's arrow goes back through the web history
 * first and closes the screen when there is none.
 */
import { useEffect, useRef } from 'react';
import { PageContainer } from '#/components/page/PageContainer';
import { useColors } from '#/components/styles';
import type { HostWebViewHandle } from '#/components/webView/HostWebView';
import { KivWebView, type KivWebViewHandle } from '#/components/webView/KivWebView';
import { t } from '#/i18n/i18n';
import { useClosePage } from '#/shell/closePage';
import { webApps } from '#/shell/config';
import { backToWork } from '#/shell/openHome';
import { setGrowthCenterPV } from '#/shell/tracks/staff';
import { answerGrowthAddress, GROWTH_ADDRESS } from '../container/growthPage';
import { useOnce } from './useOnce';

/** Where staff learn. */
export default function GrowthCenterView() {
  const colors = useColors();
  const page = useRef<KivWebViewHandle>(null);
  const webView = useRef<HostWebViewHandle>(null);
  // A ref and not state, because it changes with each navigation but is read only when a held
  // address is answered, so no render is needed.
  const pageUrl = useRef(webApps.growthCenter);
  const close = useOnce(useClosePage());
  // The empty list counts one view per opening; without it each render would count.
  useEffect(() => setGrowthCenterPV(), []);
  return (
    <PageContainer
      title={t('growthCenter')}
      style={{ backgroundColor: colors.page }}
      leftFunc={() => (page.current?.canGoBack ? webView.current?.goBack() : close())}
    >
      <KivWebView
        ref={page}
        source={{ uri: webApps.growthCenter }}
        androidPhysicalBack
        onInnerWebViewRef={(inner) => {
          webView.current = inner;
        }}
        heldAddress={GROWTH_ADDRESS}
        onHeldLoad={({ nativeEvent }) =>
          answerGrowthAddress(nativeEvent.url, {
            url: pageUrl.current,
            // Looks up the web view when the script is run. If it has gone by then, the script is
            // dropped.
            run: (script) => webView.current?.injectJavaScript(script),
            close,
          })
        }
        onNavigationStateChange={({ url }) => {
          pageUrl.current = url ?? '';
        }}
        onClose={close}
        onContentProcessDidTerminate={backToWork}
      />
    </PageContainer>
  );
}
