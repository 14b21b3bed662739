import type { SkuSpecials } from '#/features/cart/cartRecords';
import { isTakenAlong } from '#/features/cart/page/serializedMix';
import { t } from '#/i18n/i18n';
import { isHKTenant } from '#/i18n/tenant';

/** By sku, as carts and settlements have them. */
type Specials = Readonly<Record<string, SkuSpecials | null>> | null | undefined;

const takenAlong = (skuBasicSpecialMap: Specials): SkuSpecials[] =>
  Object.values(skuBasicSpecialMap ?? {}).filter((sku): sku is SkuSpecials => !!sku && isTakenAlong(sku));

/** Goods that customers take along leave the stock by themselves. */
const isAutoOutboundSwitchEnabled = (autoOutboundSwitch: unknown): boolean =>
  isHKTenant() && autoOutboundSwitch === true;

/** @public */
export const hasSelfPickSelectedProduct = (skuBasicSpecialMap: Specials): boolean =>
  takenAlong(skuBasicSpecialMap).length > 0;

/** What staff confirm before they place an order whose goods the customer takes along; nothing in all other cases. */
export function getCheckoutSubmitSerializedPromptByTenant(
  skuBasicSpecialMap: Specials,
  autoOutboundSwitch: unknown,
): string | null {
  if (!isHKTenant()) return null;
  const goods = takenAlong(skuBasicSpecialMap);
  if (!isAutoOutboundSwitchEnabled(autoOutboundSwitch)) {
    return goods.length ? t('submitOrderPickupCodeScanPrompt') : null;
  }
  if (goods.some(({ serialized }) => serialized === '1')) return t('serialProductScanPrompt');
  return goods.some(({ serialized }) => serialized === '0') ? t('normalProductAutoOutboundPrompt') : null;
}
