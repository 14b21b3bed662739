import { type Amount, computerMultiply, numberFixTwo } from '#/shell/utils/amounts';
import type { QuotedGoods } from './documents';

/** How much of a line's price is taken off. */
export function discountShare({ promotionPrice, num, originalPrice }: QuotedGoods): string {
  const share = (Number(promotionPrice) / (Number(originalPrice) * Number(num))) * 100;
  return Number.isFinite(share) && share !== 0 ? `${numberFixTwo(share)}%` : '0';
}

/** A part of one in hundredths, without the dust of binary fractions. */
export const categoryShare = (proportion: Amount): string =>
  Number(proportion) ? `${computerMultiply(proportion, 100)}%` : '0';
