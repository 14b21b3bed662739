import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { isHKTenant } from '#/i18n/tenant';
import type { CartInfo, SkuSpecials } from '../cartRecords';

/** The goods are ticked, and the customer takes them along. */
export const isTakenAlong = ({ chosen, shipmentSelect }: SkuSpecials) =>
  (chosen ?? '1') === '1' && shipmentSelect === '0';

/**
 * Goods with and without serial numbers leave the store in different ways: customers can't take both along in one
 * order. Says so, and answers whether it did.
 */
export function checkSerializedProductMixByTenant(
  skuBasicSpecialMap: CartInfo['skuBasicSpecialMap'],
  autoOutboundSwitch: unknown,
): boolean {
  if (!isHKTenant() || autoOutboundSwitch !== true || !skuBasicSpecialMap) return false;
  const kinds = Object.values(skuBasicSpecialMap).flatMap((sku) => (sku && isTakenAlong(sku) ? [sku.serialized] : []));
  const isMixed = kinds.includes('1') && kinds.includes('0');
  if (isMixed) toast(t('cannotMixSerializedAndNormalProducts'));
  return isMixed;
}
