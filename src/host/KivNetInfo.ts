import { within } from '#/shell/clock';
import { addHostListener } from './hostEvents';
import { hostService } from './hostService';

export interface NetInfo {
  /** Such as "wifi", "cellular" or "none". */
  type: string;
  isConnected: boolean;
}

export interface KivNetInfoModule {
  getNetInfo(): Promise<NetInfo>;
}

/** State of the device's network connection. */
export const KivNetInfo = {
  getNetInfoOnce: async (): Promise<NetInfo | undefined> =>
    hostService<KivNetInfoModule>('KivNetInfoModule')?.getNetInfo?.(),
  /** Whether the device says that it has no connection. Only that counts: a host that is silent holds nothing up. */
  isOffline: async (): Promise<boolean> => {
    const info = await within(1000, KivNetInfo.getNetInfoOnce()).catch(() => undefined);
    return info?.isConnected === false;
  },
  /** Answers how to stop hearing changes. */
  onNetInfoChange: (listener: (info: NetInfo) => void): (() => void) =>
    addHostListener('KivNetInfoModule', 'onNetInfoChange', listener),
};
