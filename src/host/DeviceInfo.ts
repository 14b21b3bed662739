/*
 * Passes questions about the device on to the host's module, which is looked up at each call and
 * not on import.
 */
import { hostService } from './hostService';

export interface KivDeviceInfoModule {
  /** May be empty. */
  getDeviceUUID(): Promise<string>;
  getResolution(): Promise<string>;
  getDeviceModel(): Promise<string>;
  getBatteryLevel(): Promise<number>;
  setAcceptPrivacy(flag: boolean): void;
}

/**
 * The cast tells the compiler that the module is there, so callers go without a check.
 */
const host = () => hostService<KivDeviceInfoModule>('KivDeviceInfoModule') as KivDeviceInfoModule;

/** What the host knows of the device. */
export const DeviceInfo = {
  getDeviceUUID: () => host().getDeviceUUID(),
  getResolution: () => host().getResolution(),
  getDeviceModel: () => host().getDeviceModel(),
  getBatteryLevel: () => host().getBatteryLevel(),
};
