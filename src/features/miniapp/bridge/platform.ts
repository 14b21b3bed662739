import { Platform } from 'react-native';
import { isANDROID, isIOS } from '#/shell/platform';

/** As pages know it. Developers also run the application on "macos". */
export const platform: string = isANDROID ? 'android' : isIOS ? 'ios' : Platform.OS;
