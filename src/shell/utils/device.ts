import { StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { isANDROID } from '../platform';

export { isANDROID, isIOS } from '../platform';

export const iphoneSafeAreaBottom = isANDROID ? 0 : (initialWindowMetrics?.insets.bottom ?? 0);

/** Height of the system's status bar now. */
export const getStatusBarHeight = (): number =>
  (isANDROID ? StatusBar.currentHeight : initialWindowMetrics?.insets.top) ?? 0;

/** The same at the start, for style sheets. */
export const StatusBarHeight = getStatusBarHeight();
