import { StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { ClientTypeEnum } from '#/host/clientType';
import { KivScreenUtil } from '#/host/KivScreenUtil';
import { Global } from '../Global';
import { isANDROID } from '../platform';

export { isANDROID, isIOS } from '../platform';

interface Size {
  width: number;
  height: number;
}

export const iphoneSafeAreaBottom = isANDROID ? 0 : (initialWindowMetrics?.insets.bottom ?? 0);

/** Height of the system's status bar now. */
export const getStatusBarHeight = (): number =>
  (isANDROID ? StatusBar.currentHeight : initialWindowMetrics?.insets.top) ?? 0;

/** The same at the start, for style sheets. */
export const StatusBarHeight = getStatusBarHeight();

/** What the system's bottom bar leaves of the screen. */
export async function getHeight(statusBarHeight: number, window: Size, screen: Size) {
  console.log('getHeight', statusBarHeight, window);
  const hasNavigationBar =
    isANDROID && (Global.clientType === ClientTypeEnum.phone || Global.clientType === ClientTypeEnum.pad);
  const bottomBarHeight = hasNavigationBar ? await KivScreenUtil.getNavigationBarHeight() : iphoneSafeAreaBottom;
  return { height: screen.height - bottomBarHeight, bottomBarHeight };
}
