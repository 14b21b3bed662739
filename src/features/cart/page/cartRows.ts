/*
 * Turns the lines of a cart into one flat array of rows, and finds single skus in the same lines.
 * contentsOf expands a line into its rows, and cartRows groups these into cards by merchant, by
 * category or by line. A last pass over the finished cards then gives out keys and marks the
 * edges, so it depends on the final order. Nothing is kept between calls.
 */
import {
  type CartLine,
  type CartManSuit,
  type CartProduct,
  type CartSuit,
  type ManGift,
  type MerchantGroup,
  productTypes,
  type SaleMarks,
  type UnusableProduct,
} from '../cartRecords';
import { isMerchantGroupChecked, type Selection } from './selection';

type Gaps = readonly UnusableProduct[] | null | undefined;

interface Kinds {
  category: { name: string; code: string };
  merchant: { group: MerchantGroup; isTicked: boolean };
  manSuit: { manSuit: CartManSuit };
  product: SaleMarks & { product: CartProduct; isTicked: boolean; gaps: Gaps };
  suit: SaleMarks & { suit: CartSuit; productType: number; isTicked: boolean; gaps: Gaps };
  gift: { gift: ManGift; isUnusable: boolean };
}
type Content = { [K in keyof Kinds]: { kind: K; id: string } & Kinds[K] }[keyof Kinds];

/**
 * What the list draws at once. Cards are made of rows, so that a long one is drawn piece by piece, and a change of one
 * line draws only its row.
 */
export type CartRow = Content & {
  key: string;
  /** In its card. */
  isFirst: boolean;
  isLast: boolean;
  /** What follows has nothing to do with it. */
  isEnd: boolean;
};
export type RowOf<K extends keyof Kinds> = Extract<CartRow, { kind: K }>;

interface ShownCart {
  lines: readonly CartLine[];
  /** By merchant, where merchants' goods are sold. */
  groups: readonly MerchantGroup[];
  gaps: Gaps;
  /** While lines are chosen for deletion: those that are. */
  selection?: Selection;
  isByCategory?: boolean;
}

/**
 * Ids are compared as text, so 12 and '12' match. Without a type, an entry of the sku counts
 * whatever its type is, and missing gaps give false.
 */
export const isGone = (gaps: Gaps, skuId: string, type?: number): boolean =>
  Boolean(gaps?.some((one) => String(one.skuId) === String(skuId) && (type === undefined || one.type === type)));

const isChosen = ({ giftSelectState }: ManGift) => giftSelectState === 2;
export const chosenGifts = ({ manGifts }: CartManSuit): readonly ManGift[] => manGifts?.filter(isChosen) ?? [];

const marksOf = ({ isUnusable, isUnavailable, reasonName }: SaleMarks): SaleMarks => ({
  isUnusable,
  isUnavailable,
  reasonName,
});

/**
 * Calls itself for the members of a promotion, whose rows so land between its heading and its
 * gifts. A line whose record is missing for its productType gives an empty array, which callers
 * must expect.
 */
function contentsOf(line: CartLine, cart: Pick<ShownCart, 'gaps' | 'selection'>): readonly Content[] {
  const { gaps, selection } = cart;
  const { productType, product, suit, vsSuit, manSuit } = line;
  const set = productType === productTypes.suit ? suit : productType === productTypes.virtualSuit ? vsSuit : undefined;
  if (productType === productTypes.product && product) {
    // With a selection the ticks come from it alone, and checkType is ignored.
    const isTicked = selection ? selection.productIdList.includes(product.id) : Boolean(product.checkType);
    return [{ kind: 'product', id: product.id, product, isTicked, gaps, ...marksOf(line) }];
  }
  if (set && productType) {
    const isTicked = selection ? selection.suitIdList.includes(set.id) : Boolean(set.checkType);
    return [{ kind: 'suit', id: set.id, suit: set, productType, isTicked, gaps, ...marksOf(line) }];
  }
  // An empty member list drops the promotion together with its heading and gifts; a list that is
  // missing does not, and then only those two can give rows.
  if (productType !== productTypes.manSuit || !manSuit || manSuit.productInfoVOList?.length === 0) return [];
  const id = String(manSuit.promotionId ?? manSuit.id ?? '');
  const members = manSuit.productInfoVOList ?? [];
  const { kivPromotionHeader, kivPromotionMessage, hasSelectedSku, manGifts } = manSuit;
  const saysSomething = kivPromotionHeader || kivPromotionMessage || (hasSelectedSku && manGifts?.length);
  return [
    ...(saysSomething ? [{ kind: 'manSuit', id, manSuit } as const] : []),
    ...members.flatMap((member) => contentsOf(member, cart)),
    ...chosenGifts(manSuit).map((gift): Content => {
      return { kind: 'gift', id: `${id} ${gift.skuId}`, gift, isUnusable: isGone(gaps, gift.skuId, 3) };
    }),
  ];
}

type Part = Content & { isEnd: boolean };

/** Goods of a category share a card under its name, its services the next one. What has no category stands alone. */
function categoryCards(
  lines: readonly CartLine[],
  partsOf: (line: CartLine) => readonly Part[],
): ReadonlyArray<readonly Part[]> {
  const cards: Part[][] = [];
  let last: CartLine | undefined;
  for (const line of lines) {
    const parts = partsOf(line);
    // Skipped lines leave last as it is, so a line without rows doesn't split a card.
    if (!parts.length) continue;
    const { categoryName: name = '', attrCategory: code = '', isServiceProduct = false } = line;
    const isNew = name !== '' && name !== last?.categoryName;
    // Compared with the line before only: after goods of 'a', a service of 'a' fails the last test
    // and opens a card without a heading, while the first line of 'b' gets a heading.
    const joins =
      !isNew && code !== '' && code === last?.attrCategory && isServiceProduct === (last.isServiceProduct ?? false);
    if (joins) cards.at(-1)?.push(...parts);
    else cards.push([...(isNew ? [{ kind: 'category', id: code, name, code, isEnd: true } as const] : []), ...parts]);
    last = line;
  }
  return cards;
}

/** Every row of the cart, card by card. */
export function cartRows(cart: ShownCart): readonly CartRow[] {
  const { lines, groups, selection, isByCategory } = cart;
  const partsOf = (line: CartLine): readonly Part[] =>
    contentsOf(line, cart).map((content, place, { length }) => ({ ...content, isEnd: place === length - 1 }));
  const merchantCard = (group: MerchantGroup): readonly Part[] => {
    const parts = group.productInfos.flatMap(partsOf);
    const isTicked = isMerchantGroupChecked(group.productInfos, selection);
    return parts.length ? [{ kind: 'merchant', id: group.key, group, isTicked, isEnd: true }, ...parts] : [];
  };
  const plainCards = () => (isByCategory ? categoryCards(lines, partsOf) : lines.map(partsOf));
  // Merchant groups take precedence over categories. Cards without rows vanish in the flatMap
  // below.
  const cards = groups.length ? groups.map(merchantCard) : plainCards();

  const seen = new Map<string, number>();
  // Counts repeats across all cards: a second product with id 1 gets 'product 1 1', a third
  // 'product 1 2'. The keys so depend on the order in which rows are visited.
  const keyOf = ({ kind, id }: Part) => {
    const name = `${kind} ${id}`;
    const before = seen.get(name) ?? 0;
    seen.set(name, before + 1);
    return before ? `${name} ${before}` : name;
  };
  return cards.flatMap((card) =>
    card.map((part, place) => ({
      ...part,
      key: keyOf(part),
      isFirst: place === 0,
      isLast: place === card.length - 1,
    })),
  );
}

/** One sku as it lies in the cart, and the set that it belongs to. */
export interface FoundLine extends SaleMarks {
  product: CartProduct;
  suit?: CartSuit;
}

/**
 * Goes depth first and returns the first match. The id is that of a product or of a member of a
 * set, not of the set itself; a member brings its own marks, not those of the line.
 */
export function findLine(lines: readonly CartLine[], id: string): FoundLine | undefined {
  for (const line of lines) {
    const { product, suit, manSuit } = line;
    if (product?.id === id) return { product, ...marksOf(line) };
    const member = suit?.productSets?.find((one) => one.id === id);
    if (suit && member) return { product: member, suit, ...marksOf(member) };
    const found = manSuit?.productInfoVOList && findLine(manSuit.productInfoVOList, id);
    if (found) return found;
  }
  return undefined;
}
