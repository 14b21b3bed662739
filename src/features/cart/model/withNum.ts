/*
 * Sets a quantity on copies of the matching goods or sets; the lines passed in stay as they were.
 */
import type { CartLine } from '../cartRecords';

/** The lines with another quantity in the one that has this id. */
export function withNum(
  lines: readonly CartLine[],
  wanted: { skuId: string; num: number } | null,
): readonly CartLine[] {
  if (!wanted) return lines;
  const { skuId: id, num } = wanted;
  // `wanted.skuId` is compared with `id`, not with the goods' own `skuId`.
  const change = <T extends { id: string }>(goods: T) => ({ ...goods, num });
  return lines.map((line) => {
    const { product, suit, vsSuit, manSuit } = line;
    if (product?.id === id) return { ...line, product: change(product) };
    if (suit?.id === id) return { ...line, suit: change(suit) };
    if (vsSuit?.id === id) return { ...line, vsSuit: change(vsSuit) };
    // Looks inside promotions, which are copied even when nothing in them matches.
    if (manSuit?.productInfoVOList)
      return { ...line, manSuit: { ...manSuit, productInfoVOList: withNum(manSuit.productInfoVOList, wanted) } };
    return line;
  });
}
