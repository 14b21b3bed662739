/*
 * Puts the host's screen calls behind one object: the two setters act on Android only and log a
 * line elsewhere, while the height of the bottom bar is answered on both sides.
 */
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { isANDROID } from '#/shell/platform';
import { hostService } from './hostService';

export interface KivScreenModule {
  setFullScreen(): void;
  setImmersiveStatusBar(): void;
  getNavigationBarHeight(): Promise<number>;
}

/** @public */
export const ScreenDirectionTypeEnum = { PORTRAIT: 'PORTRAIT', LANDSCAPE: 'LANDSCAPE', SENSOR: 'SENSOR' } as const;

const host = () => hostService<KivScreenModule>('KivScreenModule');

function onAndroid(method: 'setFullScreen' | 'setImmersiveStatusBar'): void {
  if (isANDROID) host()?.[method]?.();
  else console.log('iOS不支持设置');
}

export const KivScreenUtil = {
  setFullScreen: (): void => onAndroid('setFullScreen'),
  setImmersiveStatusBar: (): void => onAndroid('setImmersiveStatusBar'),
  /** Height of the system's bottom bar: Android's keys, or the margin of notched phones. */
  async getNavigationBarHeight(): Promise<number> {
    if (!isANDROID) return initialWindowMetrics?.insets.bottom ?? 0;
    // Gives 0 when the module or the method is missing and when the answer itself is null; a
    // rejected call still rejects.
    return (await host()?.getNavigationBarHeight?.()) ?? 0;
  },
};
