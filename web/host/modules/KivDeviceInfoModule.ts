import type { KivDeviceInfoModule } from '#/host/DeviceInfo';

interface Battery {
  /** From 0 to 1. */
  level: number;
}

export default {
  // A browser knows no identifier of its device; the application makes one.
  getDeviceUUID: async () => '',
  getResolution: async () => `${screen.width}*${screen.height}`,
  getDeviceModel: async () => 'Browser',
  async getBatteryLevel() {
    const { getBattery } = navigator as { getBattery?: () => Promise<Battery> };
    return (await getBattery?.call(navigator))?.level ?? -1;
  },
  setAcceptPrivacy() {},
} satisfies KivDeviceInfoModule;
