/*
 * Passes WeCom shares to the share sheet, where a `webpage` request arrives as an empty object.
 */
import type { KivWxWorkModule } from '#/host/KivWxWork';
import { isInstalled, showShared } from '../shareSheet';

export default {
  initSDK() {},
  checkWxWorkInstalled: async () => isInstalled('wecom'),
  doWXWorkShare: (request) => showShared('wecom', request.type === 'webpage' ? {} : request),
} satisfies KivWxWorkModule;
