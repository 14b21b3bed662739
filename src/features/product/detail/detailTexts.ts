import { t } from '#/i18n/i18n';
import { numberFixTwo } from '#/shell/utils';
import { isSku } from '../sku/variants';
import type { ProductDetailState } from './productDetailModel';
import type { ProductDetail } from './productRecords';

type Detail = Partial<ProductDetail>;

/** The price that holds in this kind of sale; empty when there is none. */
export function renderSkuPrice({ priceResult, salePrice, hit }: Detail, businessType: string): string {
  if (!priceResult) return numberFixTwo(salePrice);
  const { skuPrice, promotionPrice, keplerPrice } = priceResult;
  if (businessType === 'publicSales' && keplerPrice) return numberFixTwo(keplerPrice);
  return numberFixTwo(hit ? promotionPrice : skuPrice);
}

/** The price before a reduction; empty when the product isn't reduced. */
export function oldPriceOf(detail: Detail, price: string): string {
  const { lineationPrice, skuPrice } = detail.priceResult ?? {};
  const old = numberFixTwo(lineationPrice) || numberFixTwo(skuPrice);
  return price && Number(old) > Number(price) ? old : '';
}

/** What sets this sku apart from the others of its kind. */
export const renderProductAttr = ({ attrResult, skuId }: Detail): string =>
  Object.entries(attrResult?.skuMap ?? {}).findLast(([, id]) => isSku(id, skuId))?.[0] ?? '';

/** What is chosen, in one line. */
export function renderChangeSku(
  detail: Detail,
  num: number,
  productDeviceInfo: ProductDetailState['productDeviceInfo'],
): string {
  const offers = (productDeviceInfo as Readonly<Record<string, readonly unknown[]>> | null)?.[detail.skuId ?? ''];
  const parts = [
    ...renderProductAttr(detail).split(','),
    `${num}${t('quantity')}`,
    offers?.length ? t('optionalServices') : '',
  ];
  return parts.filter(Boolean).join(t('partsSeparator'));
}
