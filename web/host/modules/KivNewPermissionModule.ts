import type { KivNewPermissionModule } from '#/host/KivPermission';
import { isLocationGranted } from '../appSettings';
import { askPermission } from '../permissions';

/** A page needs no permission for the network, and draws only over itself. */
export default {
  isGrantedNetwork: async () => true,
  isNetworkAvailable: async () => navigator.onLine,
  requestNetworkPermission: async () => true,
  isGrantedDrawOverlays: async () => true,
  requestDrawOverlaysPermission() {},
  requestAutoStartPermission() {},
  isGrantedLocation: isLocationGranted,
  requestLocationPermission: () => askPermission('geolocation'),
  checkLocationService: async () => 'geolocation' in navigator,
} satisfies KivNewPermissionModule;
