import { isANDROID, isIOS } from '#/shell/platform';
import { hostService } from './hostService';
import { KivPlomb } from './KivPlomb';

export interface KivVexaSdkManagerModule {
  updateUserId(pin: string): Promise<void>;
  /** iOS. */
  updateUuid(deviceId: string): Promise<void>;
  /** Android. */
  updateUUID(deviceId: string): Promise<void>;
}

const host = () => hostService<KivVexaSdkManagerModule>('KivVexaSdkManagerModule') as KivVexaSdkManagerModule;

/** Tells the host's SDKs who uses which device. */
export const KivVexaSdkManager = {
  /** The signed-in pin, empty after a logout. */
  async updateUserId(pin: string): Promise<void> {
    await host().updateUserId(pin);
    if (isIOS) await KivPlomb.updateAccountId(pin);
  },
  async updateUuid(deviceId: string): Promise<void> {
    await (isANDROID ? host().updateUUID(deviceId) : host().updateUuid(deviceId));
  },
};
