/*
 * Works out the usable height of the screen by taking off the bar at its bottom, whose height
 * comes from the host or from a constant.
 */
import { ClientTypeEnum } from '#/shell/clientType';
import { Global } from '#/shell/Global';
import { iphoneSafeAreaBottom, isANDROID } from '#/shell/utils';
import { KivScreenUtil } from './KivScreenUtil';

interface Size {
  width: number;
  height: number;
}

/** What the system's bottom bar leaves of the screen. */
export async function getHeight(statusBarHeight: number, window: Size, screen: Size) {
  console.log('getHeight', statusBarHeight, window);
  // Other Android clients, such as POS terminals, skip the host and use the constant.
  const hasNavigationBar =
    isANDROID && (Global.clientType === ClientTypeEnum.phone || Global.clientType === ClientTypeEnum.pad);
  const bottomBarHeight = hasNavigationBar ? await KivScreenUtil.getNavigationBarHeight() : iphoneSafeAreaBottom;
  return { height: screen.height - bottomBarHeight, bottomBarHeight };
}
