import { type CartInfo, type CartLine, type CartProduct, type CartSuit, productTypes } from '../cartRecords';
import { normalizeSkuId } from '../merchant/ids';

/** The lines of a cart: those that can be had or are sold out, in this order, and those that can't be had. */
interface SortedLines {
  lines: readonly CartLine[];
  unavailable: readonly CartLine[];
}

type Mark = Pick<CartProduct, 'isUnusable' | 'isUnavailable' | 'reasonName'>;

/** The line with marks on the goods of its set, where `marksOf` gives any. */
function markSet(line: CartLine, marksOf: (item: CartProduct) => Mark | undefined): CartLine {
  const mark = (set: CartSuit): CartSuit => ({
    ...set,
    productSets: set.productSets?.map((item) => ({ ...item, ...marksOf(item) })),
  });
  if (line.productType === productTypes.suit && line.suit) return { ...line, suit: mark(line.suit) };
  if (line.productType === productTypes.virtualSuit && line.vsSuit) return { ...line, vsSuit: mark(line.vsSuit) };
  return line;
}

const setOf = ({ productType, suit, vsSuit }: CartLine) =>
  (productType === productTypes.suit && suit?.productSets) ||
  (productType === productTypes.virtualSuit && vsSuit?.productSets) ||
  [];

/** Puts each line where it belongs: on sale, sold out, or not to be had. */
function judge({ unusableProducts, unavailableProducts }: Partial<CartInfo>) {
  const soldOut = new Set(
    (unusableProducts ?? []).filter(({ type }) => type === 0).map(({ skuId }) => normalizeSkuId(skuId)),
  );
  const reasons = (unavailableProducts ?? []).map(({ skuId, reasonName }) => [normalizeSkuId(skuId), reasonName]);
  const isSoldOut = ({ skuId }: CartProduct) => soldOut.has(normalizeSkuId(skuId));
  const reasonsOf = ({ skuId }: CartProduct) => reasons.filter(([id]) => id === normalizeSkuId(skuId));

  return (line: CartLine): CartLine => {
    if (line.productType === productTypes.product) {
      if (!line.product) return line;
      if (isSoldOut(line.product)) return { ...line, isUnusable: true };
      const reasonName = reasonsOf(line.product)[0]?.[1];
      return reasonName ? { ...line, isUnavailable: true, reasonName } : line;
    }
    const items = setOf(line);
    if (items.some(isSoldOut))
      return { ...markSet(line, (item) => (isSoldOut(item) ? { isUnusable: true } : undefined)), isUnusable: true };
    const found = reasons.findLast(([id]) => items.some((item) => normalizeSkuId(item.skuId) === id));
    if (!found) return line;
    const marked = markSet(line, (item) => {
      const reason = reasonsOf(item).at(-1);
      return reason && { isUnavailable: true, reasonName: reason[1] };
    });
    return found[1] ? { ...marked, isUnavailable: true, reasonName: found[1] } : marked;
  };
}

/** Sold-out goods stand behind the others, also those of a promotion; what can't be had stands last. */
export function sortCart(cart: Partial<CartInfo>): SortedLines {
  const judged = judge(cart);
  const soldOut: CartLine[] = [];
  const unavailable: CartLine[] = [];
  /** The lines that keep their place. */
  const keep = (lines: readonly CartLine[]) =>
    lines.map(judged).filter((line) => {
      if (line.isUnusable) soldOut.push(line);
      else if (line.isUnavailable) unavailable.push(line);
      return !line.isUnusable && !line.isUnavailable;
    });
  const onSale = (cart.productInfos ?? []).flatMap((line) => {
    const { productType, manSuit } = line;
    if (productType !== productTypes.manSuit) return keep([line]);
    if (!manSuit?.productInfoVOList) return [line];
    return [{ ...line, manSuit: { ...manSuit, productInfoVOList: keep(manSuit.productInfoVOList) } }];
  });
  return { lines: [...onSale, ...soldOut], unavailable };
}

/** The ids by which lines are deleted: of products, and of sets. */
export function editableIds(lines: readonly CartLine[]) {
  const members = lines.flatMap((line) =>
    line.productType === productTypes.manSuit ? (line.manSuit?.productInfoVOList ?? []) : [line],
  );
  const idsOf = (find: (line: CartLine) => string | false | undefined) => members.map(find).filter((id) => !!id);
  return {
    allProductIdList: idsOf(({ productType, product }) => productType === productTypes.product && product?.id),
    allSuitIdList: idsOf(
      ({ productType, suit, vsSuit }) =>
        (productType === productTypes.suit && suit?.id) || (productType === productTypes.virtualSuit && vsSuit?.id),
    ),
  } as { allProductIdList: string[]; allSuitIdList: string[] };
}
