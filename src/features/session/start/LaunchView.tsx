/*
 * Shows the logo while `launch` runs, and a spinner once that takes longer than 1500 ms. On
 * scenarization clients it also dispatches `loading/initApp`, which waits until the `loading`
 * state reports both the network permission and a reachable network. The host's splash goes at
 * whichever comes first: the loaded logo, the network being there or the end of this screen.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { dispatch, useSelect } from '#/shell/store';
import { hideSplash, launch } from './launch';
import { SplashLogo } from './SplashLogo';

/** A start that takes longer shows that it goes on. */
const PATIENCE = 1500;

/** The first screen: looks like the host's splash screen while the application starts. */
export default function LaunchView() {
  const s = useStyles();
  const { screenWidth, screenHeight } = useSelect((state) => state.commonModelStyles);
  const hasNetwork = useSelect(({ loading }) => loading.isGrantedNetwork && loading.isNetworkAvailable);
  // A ref outlives renders without causing one: should the network go and come back, `initApp`
  // still isn't dispatched again.
  const hasInitApp = useRef(false);
  const { text3 } = useColors();
  const [isLate, setLate] = useState(false);

  useEffect(() => {
    void launch();
    const timer = setTimeout(setLate, PATIENCE, true);
    // Covers a logo that never loads, and keeps the timer from firing after the screen has gone.
    return () => {
      clearTimeout(timer);
      hideSplash();
    };
  }, []);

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
      {isLate && <ActivityIndicator style={s.sign} color={text3} aria-label={t('loadingEllipsis')} />}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { alignItems: 'center', justifyContent: 'center', backgroundColor: c.card },
  logo: { marginBottom: 148 },
  sign: { position: 'absolute', bottom: 96 },
}));
