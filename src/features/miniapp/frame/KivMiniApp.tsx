import { memo, type ReactElement } from 'react';
import { StatusBar, View } from 'react-native';
import { isANDROID } from '#/shell/platform';
import { getStatusBarHeight } from '#/shell/utils';
import { KivMiniAppWebView } from '../KivMiniAppWebView';
import { baseStyles } from './cStyles';

interface KivSafeAreaViewProps {
  /** The page doesn't reach below the status bar. */
  noStatusBarArea?: boolean;
  children: ReactElement;
}

const KivSafeAreaView = memo(function KivSafeAreaView({ noStatusBarArea = false, children }: KivSafeAreaViewProps) {
  if (!noStatusBarArea) return children;
  return (
    <View style={baseStyles.flex1}>
      {isANDROID && <View style={[baseStyles.bgColorWhite, { height: getStatusBarHeight() }]} />}
      {children}
    </View>
  );
});

interface KivMiniAppProps {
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
