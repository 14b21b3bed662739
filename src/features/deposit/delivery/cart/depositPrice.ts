import { numberOf } from '#/features/cart/page/bargain';
import type { CartProduct } from '#/features/cart/records';
import { t } from '#/i18n/i18n';

type Bounds = Pick<CartProduct, 'depositLowPrice' | 'depositHighPrice'>;

/** Why a deposit order can't have this price, or nothing. The price goes out as it was typed. */
export function refusalOf(typed: string, { depositLowPrice, depositHighPrice }: Bounds): string | undefined {
  if (!/^\d+(\.\d{1,2})?$/.test(typed)) return t('enterCorrectNegotiationPrice');
  const low = numberOf(depositLowPrice);
  const high = numberOf(depositHighPrice);
  if (!Number.isFinite(low) || !Number.isFinite(high)) return t('priceExceptionPullToRefresh');
  if (Number(typed) < low) return t('depositPriceMin', [low]);
  if (Number(typed) > high) return t('depositPriceMax', [high]);
  return undefined;
}
