/*
 * Loads the track of an order into the store, and lets an answer count only while its own question
 * is still the one held in asked.
 */
import type { Effects } from '#/shell/store';
import * as service from '../../model/orderDeliveryService';

export async function getTrackInfoResultForShow(
  { payload }: { payload: { userPin?: string; orderId: string } },
  { put, select }: Effects,
): Promise<void> {
  // An object equals only itself, so even two questions for the same order can be told apart.
  const asked = {};
  put({ type: 'OrderDeliveryAndInstallDetails/setAsked', asked });
  const isNewest = () => select((state) => state.OrderDeliveryAndInstallDetails.asked) === asked;
  try {
    const { success, data, resCodeToMessage } = await service.getTrackInfoResultForShow(payload);
    if (!isNewest()) return;
    // Success without data becomes {}, which keeps null for failure.
    const trackInfoResultDetail = success ? (data ?? {}) : null;
    put({ type: 'OrderDeliveryAndInstallDetails/setTrackInfoResultDetail', trackInfoResultDetail });
    if (!success)
      put({ type: 'OrderDeliveryAndInstallDetails/setErrorMessage', errorMessage: resCodeToMessage || null });
  } finally {
    // Needed when the service throws; otherwise storing the result has already cleared asked.
    if (isNewest()) put({ type: 'OrderDeliveryAndInstallDetails/setAsked', asked: null });
  }
}
