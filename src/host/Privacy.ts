import { isANDROID } from '#/shell/platform';
import type { KivDeviceInfoModule } from './DeviceInfo';
import { hostService } from './hostService';

export type KivPrivacyModule = Pick<KivDeviceInfoModule, 'setAcceptPrivacy'>;

/** Whether the user has accepted the privacy terms; the host's SDKs wait for it. */
export const Privacy = {
  setAcceptPrivacy: (flag: boolean): void =>
    hostService<KivPrivacyModule>(isANDROID ? 'KivPrivacyModule' : 'KivDeviceInfoModule')?.setAcceptPrivacy?.(flag),
};
