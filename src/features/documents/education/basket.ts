import type { ProductLine } from './educationRecords';
import type { EducationProduct } from './educationService';

/** So many products go into one application, one piece of each. */
export const MOST_PRODUCTS = 5;

/** The basket with a product, or without one that was there; nothing when it is full. */
export function toggled(
  basket: readonly EducationProduct[],
  product: EducationProduct,
): readonly EducationProduct[] | undefined {
  const others = basket.filter(({ skuId }) => skuId !== product.skuId);
  if (others.length < basket.length) return others;
  return basket.length < MOST_PRODUCTS ? [...basket, product] : undefined;
}

/** A chosen product as it is applied for. */
export const lineOf = ({ skuId, skuName, picture, skuPrice, salePrice }: EducationProduct): ProductLine => ({
  skuId,
  skuName,
  mainPicUrl: picture,
  vexaPrice: skuPrice,
  buyoutPrice: salePrice,
});
