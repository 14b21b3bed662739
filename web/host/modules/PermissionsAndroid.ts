/*
 * Answers Android permission requests with the browser's own, turning yes or no into `granted` or
 * `denied`.
 */
import type { PermissionsAndroidModule } from '#/host/KivPermission';
import { askAndroidPermission, isAndroidPermitted } from '../permissions';

export default {
  checkPermission: isAndroidPermitted,
  requestPermission: async (permission) => ((await askAndroidPermission(permission)) ? 'granted' : 'denied'),
} satisfies PermissionsAndroidModule;
