import { Dimensions } from 'react-native';
import { defineModel, keeping, mergeState } from '#/shell/store';
import { getStatusBarHeight } from '#/shell/utils';

export interface ScreenMetrics {
  statusBarHeight: number;
  /** Height of the system's bottom bar; page frames pad their bodies by it. */
  bottomBarHeight: number;
  height: number;
  width: number;
  screenWidth: number;
  screenHeight: number;
}

const window = Dimensions.get('window');
const screen = Dimensions.get('screen');

const state: ScreenMetrics = {
  statusBarHeight: getStatusBarHeight(),
  bottomBarHeight: 0,
  height: window.height,
  width: window.width,
  screenWidth: screen.width,
  screenHeight: screen.height,
};

/** The screen's measurements, written by the launch screen and after every turn of the device. */
export const commonModelStyles = defineModel({
  namespace: 'commonModelStyles',
  state,
  reducers: {
    updateState: mergeState<ScreenMetrics>,
    updateStatusBarHeight: keeping<ScreenMetrics>()('statusBarHeight'),
  },
});

declare module '#/shell/store' {
  interface Models {
    commonModelStyles: typeof commonModelStyles;
  }
}
