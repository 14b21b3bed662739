import { memo } from 'react';
import { StatusBar } from 'react-native';
import { KivMiniAppWebView } from '../webview/KivMiniAppWebView';
import { KivSafeAreaView } from './KivSafeAreaView';

export interface KivMiniAppProps {
  maInfo: {
    uid?: string;
    /** Values for the page, in its address. */
    uriParams?: Record<string, unknown>;
    /** The route inside the mini-app. */
    path?: string;
    noStatusBarArea?: boolean;
  };
  /** `actionsPop` leaves the route. */
  basePageConfig: { actionsPop?: () => void };
}

/** The whole page of a mini-app, for hosts that open it on a route of its own. */
export const KivMiniApp = memo(function KivMiniApp({ maInfo, basePageConfig }: KivMiniAppProps) {
  const { uid, uriParams = {}, path, noStatusBarArea } = maInfo ?? {};
  return (
    <>
      <StatusBar translucent barStyle="dark-content" backgroundColor="transparent" />
      <KivSafeAreaView noStatusBarArea={noStatusBarArea}>
        <KivMiniAppWebView
          miniAppUid={uid}
          uriParams={uriParams}
          path={path}
          androidPhysicalBack
          onClose={() => basePageConfig?.actionsPop?.()}
        />
      </KivSafeAreaView>
    </>
  );
});
