/*
 * Fills the screen with one mini-app and decides from who the user is what closing it means. One
 * flag, `canLeave`, sets both the `needCloseNavBar` option and the close handler, so the two
 * agree. Skin and store data are requested once per mount.
 */
import { useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { CommonMiniApp } from '#/features/miniapp/container/CommonMiniApp';
import { isNewHomeEnabled } from '#/shell/edition';
import { Global } from '#/shell/Global';
import { cpos_uuid, ma_from_page_enum } from '#/shell/miniApps';
import { dispatch } from '#/shell/store';
import { loadSkin } from '../classic/skin';
import { loadStore } from '../classic/useClassicHome';
import { handleAvatarClick } from '../homeNavigation';
import { useUpgradeCheck } from '../useUpgradeCheck';

/** The home of the `cpos` edition, which a mini-app fills. */
export default function CposHomeView() {
  const [refreshKey, setRefreshKey] = useState(() => Date.now());
  useUpgradeCheck();
  useEffect(() => {
    // The bar at the foot wears it.
    loadSkin();
    void loadStore();
  }, []);

  // A new `key` makes React drop the mini-app and mount a fresh one, which is the restart for
  // those who cannot leave.
  const refreshPage = () => setRefreshKey(Date.now());
  const { identityInfo, isCposOnlyUser } = Global;
  // With `canChoice` true a user may leave, unless `isCposOnlyUser` is set too while the new home
  // is enabled.
  const canLeave = identityInfo?.canChoice === true && !(isNewHomeEnabled() && isCposOnlyUser);
  return (
    <>
      <StatusBar translucent backgroundColor="transparent" />
      <CommonMiniApp
        key={refreshKey}
        fromPage={ma_from_page_enum.OtherPage}
        extras={{
          targetUuid: cpos_uuid,
          needStatusBarArea: false,
          hasBottomTabBar: true,
          needCloseNavBar: canLeave,
        }}
        customCloseHandle={canLeave ? () => void handleAvatarClick({ dispatch }) : refreshPage}
      />
    </>
  );
}
