import { hostModule } from '#/shell/hostModule';

export interface KivDeviceInfoModule {
  /** May be empty. */
  getDeviceUUID(): Promise<string>;
  getResolution(): Promise<string>;
  getDeviceModel(): Promise<string>;
  getBatteryLevel(): Promise<number>;
  setAcceptPrivacy(flag: boolean): void;
}

const host = () => hostModule<KivDeviceInfoModule>('KivDeviceInfoModule') as KivDeviceInfoModule;

/** What the host knows of the device. */
export const DeviceInfo = {
  getDeviceUUID: () => host().getDeviceUUID(),
  getResolution: () => host().getResolution(),
  getDeviceModel: () => host().getDeviceModel(),
  getBatteryLevel: () => host().getBatteryLevel(),
};
