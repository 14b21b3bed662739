/*
 * Replaces services of the shopping app: opening it shows a notice, goods come from the server,
 * and reports go into the journal.
 */
import type { VexaKitServicesModule } from '#/kit/hostServices';
import { note } from '../journal';
import { showNotice } from '../notice';
import { askServer } from '../server';
import { hostText } from '../texts';

/**
 * Builds a reporter that notes all its arguments under a fixed name, such as `click` for
 * sendClickData.
 */
const noted =
  (report: string) =>
  (...values: unknown[]) =>
    note({ report, values });

export default {
  jumpToOpenapp(link) {
    note({ opened: link });
    showNotice({ title: hostText('shoppingApp'), text: link, low: true, actions: {} });
  },
  jumpToAppHome() {
    showNotice({ title: hostText('shoppingApp'), low: true, actions: {} });
  },
  // The body's fields come last, so a functionId among them replaces the argument. A body that
  // isn't JSON throws at once instead of rejecting.
  fetchWithoutHost: (functionId, body) => askServer('recommendedGoods', { functionId, ...JSON.parse(body) }),
  getClientVersion: async () => '7.1.4',
  clearImageCache: async () => note({ forgot: 'pictures' }),
  isIPhoneX: false,
  sendCommonData: noted('common'),
  sendCommonDataWithExt: noted('commonWithExt'),
  sendClickData: noted('click'),
  sendOrderData: noted('order'),
  sendExposureData: noted('exposure'),
} satisfies VexaKitServicesModule;
