import { Dimensions, type EmitterSubscription, type ScaledSize } from 'react-native';
import { getHeight } from '#/host/screenHeight';
import { ClientTypeEnum } from '#/shell/clientType';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { isANDROID } from '#/shell/platform';
import { dispatch } from '#/shell/store';
import { getStatusBarHeight } from '#/shell/utils';

interface Sizes {
  window: ScaledSize;
  screen: ScaledSize;
}

/** What is measured depends on the kind of device: before that is known, changes count for nothing. */
let hasInitGlobal = false;
let subscription: EmitterSubscription | undefined;
let latest: Sizes | undefined;

async function dimensionsChangeHandle(sizes: Sizes): Promise<void> {
  if (!hasInitGlobal) return;
  latest = sizes;
  const { window, screen } = sizes;
  const statusBarHeight = getStatusBarHeight();
  const { height, bottomBarHeight } = await getHeight(statusBarHeight, window, screen);
  // The device has been turned again in the meantime.
  if (latest !== sizes) return;
  const metrics = {
    statusBarHeight,
    bottomBarHeight,
    height,
    width: window.width,
    screenWidth: screen.width,
    screenHeight: screen.height,
  };
  if (isANDROID && Global.clientType === ClientTypeEnum.phone) {
    AppLog.i('commonModelStyles参数', JSON.stringify(metrics));
  }
  dispatch({ type: 'commonModelStyles/updateState', payload: metrics });
}

/** Follows the screen's size from now on, also after the launch screen has gone. */
export function followScreenSize(): void {
  if (!subscription) subscription = Dimensions.addEventListener('change', dimensionsChangeHandle);
}

export function measureScreen(): void {
  hasInitGlobal = true;
  void dimensionsChangeHandle({ window: Dimensions.get('window'), screen: Dimensions.get('screen') });
}
