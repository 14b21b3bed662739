/*
 * Draws the logo page and starts the launch, which runs once per mount. The splash is hidden by
 * whichever comes first: the logo has loaded, the app initialises here, or the view goes away.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { makeStyles } from '#/components/common/styles';
import { Global } from '#/shell/Global';
import { dispatch, useSelect } from '#/shell/store';
import { hideSplash, launch } from './launch';
import { SplashLogo } from './SplashLogo';

/** The first screen: looks like the host's splash screen while the application starts. */
export default function LaunchView() {
  const s = useStyles();
  const { screenWidth, screenHeight } = useSelect((state) => state.commonModelStyles);
  const hasNetwork = useSelect(({ loading }) => loading.isGrantedNetwork && loading.isNetworkAvailable);
  // A ref, because the mark must outlast renders without causing one.
  const hasInitApp = useRef(false);

  useEffect(() => {
    void launch();
    return hideSplash;
  }, []);

  // For a scenarization client the start waits for both permission and connection. If the network
  // drops and returns, the effect runs again, and the ref keeps `loading/initApp` from being
  // dispatched twice.
  useEffect(() => {
    if (!Global.isScenarizationClient || !hasNetwork || hasInitApp.current) return;
    hasInitApp.current = true;
    hideSplash();
    dispatch({ type: 'loading/initApp' });
  }, [hasNetwork]);

  return (
    <View style={[s.page, { width: screenWidth, height: screenHeight }]}>
      <View style={s.logo}>
        <SplashLogo onLoad={hideSplash} />
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { alignItems: 'center', justifyContent: 'center', backgroundColor: c.card },
  logo: { marginBottom: 148 },
}));
