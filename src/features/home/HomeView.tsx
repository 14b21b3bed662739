import { useEffect, useState } from 'react';
import { isNewHomeEnabled } from '#/shell/edition';
import { Global } from '#/shell/Global';
import { getStore } from '#/shell/store';
import { oldHomeViewPV } from '#/shell/tracks/staff';
import { GuideHome } from './classic/GuideHome';
import { PosHome } from './classic/PosHome';
import { loadSkin } from './classic/skin';
import { FirstInstallAlert } from './firstInstallAlert';
import { NewHome } from './newHome/NewHomeView';
import { useUpgradeCheck } from './useUpgradeCheck';

/** The configurable home, that of a terminal or that of a guide. */
function chooseHome() {
  if (isNewHomeEnabled()) return NewHome;
  return Global.isPosDevice ? PosHome : GuideHome;
}

/** The home of the main editions, and of every account with the configurable one. */
export default function HomeView() {
  // Whoever signs out leaves the home standing for a moment: it must not turn into that of nobody.
  const [Home] = useState(() => chooseHome());
  useEffect(() => {
    if (!isNewHomeEnabled()) oldHomeViewPV();
    if (Global.isPosDevice) return;
    if (!isNewHomeEnabled()) loadSkin();
    void FirstInstallAlert(getStore().getState().Common.userInfo.internal);
  }, []);
  useUpgradeCheck();
  return <Home />;
}
