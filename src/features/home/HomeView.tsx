import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { getHomeRoute, isNewHomeEnabled } from '#/shell/edition';
import { homePageEnum } from '#/shell/footerMenu';
import { Global } from '#/shell/Global';
import { dispatch, getStore } from '#/shell/store';
import { GuideHome } from './classic/GuideHome';
import { PosHome } from './classic/PosHome';
import { loadSkin } from './classic/skin';
import { FirstInstallAlert } from './firstInstallAlert';
import { NewHome } from './newHome/NewHomeView';
import { PlainHomeView } from './PlainHomeView';

/** The configurable home, that of a terminal or of a guide, or that of another edition. */
function chooseHome() {
  if (isNewHomeEnabled()) return NewHome;
  if (getHomeRoute() !== homePageEnum.DEFAULT) return PlainHomeView;
  return Global.isPosDevice ? PosHome : GuideHome;
}

/** The home of the account. */
export default function HomeView() {
  // Whoever signs out leaves the home standing for a moment: it must not turn into that of nobody.
  const [Home] = useState(() => chooseHome());
  useEffect(() => {
    if (Global.isPosDevice) return;
    if (!isNewHomeEnabled()) loadSkin();
    void FirstInstallAlert(getStore().getState().Common.userInfo.internal);
  }, []);
  useFocusEffect(useCallback(() => void dispatch({ type: 'appUpgrade/checkUpgrade', payload: { limit: false } }), []));
  return <Home />;
}
