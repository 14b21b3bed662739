import { whyNoStore } from '#/features/permissions/maySell';
import type { ShopInfo } from '#/features/session/sessionRecords';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { dispatch } from '#/shell/store';

/** Asks something for the store that the staff member works for. Where there is none, that is the answer. */
export async function withShop<T>(
  ask: (shop: Partial<ShopInfo>) => Promise<ServiceResult<T>>,
): Promise<ServiceResult<T>> {
  const shop = await dispatch({ type: 'Common/getShopInfoCache' });
  if (shop?.id === undefined) return { success: false, resCodeToMessage: t(whyNoStore()) };
  return ask(shop);
}
