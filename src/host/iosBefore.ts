import { Platform } from 'react-native';
import { isIOS } from '#/shell/platform';
import { compareVersion } from '#/shell/utils/texts';

/** Whether this is an iOS older than that. A host that names no version, or only zeros, counts as new enough. */
export function isIOSBefore(version: string): boolean {
  const own = String(Platform.Version);
  return isIOS && Number.parseFloat(own) > 0 && compareVersion(own, version) < 0;
}
