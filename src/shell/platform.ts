import { Platform } from 'react-native';
import { hostModule } from './hostModule';

/** In a browser the host plays one of the two systems. */
export interface BrowserHost {
  os: 'android' | 'ios';
}

const os = Platform.OS === 'web' ? (hostModule<BrowserHost>('KivBrowserHost')?.os ?? 'android') : Platform.OS;

export const isANDROID = os === 'android';
export const isIOS = os === 'ios';
