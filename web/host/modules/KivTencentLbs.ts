import type { KivTencentLbsModule } from '#/host/KivTencentLbs';
import { askPermission, locate, permissionState } from '../permissions';

export default {
  // Whoever hasn't been asked yet may still be asked.
  checkLocationAuth: async () => (await permissionState('geolocation')) !== 'denied',
  requestLocationAuth: () => askPermission('geolocation'),
  /** A browser knows the place, but not its address. */
  async requestLocationInfo() {
    try {
      const { longitude: lon, latitude: lat } = (await locate()).coords;
      return { code: 0, data: { lon, lat } };
    } catch (error) {
      return { code: -1, msg: (error as GeolocationPositionError).message };
    }
  },
} satisfies KivTencentLbsModule;
