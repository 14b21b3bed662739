import { computerMultiply, computerPlus } from '#/shell/utils/amounts';
import { type CartLine, type CartProduct, type CartSuit, productTypes } from '../cartRecords';

/** Lines that are ticked for deletion, by id: products, and sets. */
export interface Selection {
  productIdList: readonly string[];
  suitIdList: readonly string[];
}

export const nothing: Selection = { productIdList: [], suitIdList: [] };

export interface CheckIds {
  checkProductIdList: readonly string[];
  checkSuitIdList: readonly string[];
}

type Lines = ReadonlyArray<CartLine | null | undefined> | null | undefined;

/** The lines themselves, those of promotions among them. */
const allLines = (lines: Lines): readonly CartLine[] =>
  (lines ?? []).flatMap((line) => {
    if (!line) return [];
    return line.productType === productTypes.manSuit ? allLines(line.manSuit?.productInfoVOList) : [line];
  });

/** Those that can be sold. */
const forSale = (lines: Lines): readonly CartLine[] =>
  allLines(lines).filter(({ isUnusable, isUnavailable }) => !isUnusable && !isUnavailable);

const recordOf = ({ productType, product, suit, vsSuit }: CartLine) =>
  (productType === productTypes.product && product) ||
  (productType === productTypes.suit && suit) ||
  (productType === productTypes.virtualSuit && vsSuit) ||
  undefined;

function idsOf(lines: readonly CartLine[]): CheckIds {
  const ids = (isProduct: boolean) =>
    lines
      .filter(({ productType }) => (productType === productTypes.product) === isProduct)
      .flatMap((line) => recordOf(line)?.id ?? []);
  return { checkProductIdList: ids(true), checkSuitIdList: ids(false) };
}

export const collectMerchantGroupCheckIds = (lines: Lines): CheckIds => idsOf(forSale(lines));

/** Everything that lies in the cart: also what can't be sold can be thrown out. */
export function wholeCart(lines: Lines): Selection {
  const { checkProductIdList, checkSuitIdList } = idsOf(allLines(lines));
  return { productIdList: checkProductIdList, suitIdList: checkSuitIdList };
}

const isSelected = (selection: Selection, ids: CheckIds): boolean =>
  ids.checkProductIdList.every((id) => selection.productIdList.includes(id)) &&
  ids.checkSuitIdList.every((id) => selection.suitIdList.includes(id));

/** Whether every line that can be sold is ticked; `selection` counts while lines are chosen for deletion. */
export function isMerchantGroupChecked(lines: Lines, selection?: Selection): boolean {
  const ids = collectMerchantGroupCheckIds(lines);
  if (!ids.checkProductIdList.length && !ids.checkSuitIdList.length) return false;
  if (selection) return isSelected(selection, ids);
  return forSale(lines).every((line) => {
    const record = recordOf(line);
    return !record || Boolean(record.checkType);
  });
}

/** What the ticked lines come to, by the prices that they show. */
export function sumOfTicked(lines: Lines): number {
  const sum = (amounts: readonly number[]) => amounts.reduce(computerPlus, 0);
  const services = ({ serviceSkuList }: CartProduct) =>
    sum((serviceSkuList ?? []).map(({ price, num }) => computerMultiply(price, num)));
  return sum(
    forSale(lines).map((line) => {
      const { product } = line;
      const record = recordOf(line);
      if (!record?.checkType) return 0;
      if (record === product) return computerPlus(computerMultiply(product.showPrice, product.num), services(product));
      const { landedprice, num, productSets } = record as CartSuit;
      return computerMultiply(computerPlus(landedprice, sum((productSets ?? []).map(services))), num);
    }),
  );
}

/** The selection with these lines in it, each once, or without them. */
export function changeSelection(selection: Selection, ids: Partial<CheckIds>, isTicked: boolean): Selection {
  const change = (held: readonly string[], given: readonly string[] = []) =>
    isTicked ? [...new Set([...held, ...given])] : held.filter((id) => !given.includes(id));
  return {
    productIdList: change(selection.productIdList, ids.checkProductIdList),
    suitIdList: change(selection.suitIdList, ids.checkSuitIdList),
  };
}

/** What is still in the cart: someone else may have taken lines out. */
export function stillThere(selection: Selection, lines: Lines): Selection {
  if (!selection.productIdList.length && !selection.suitIdList.length) return selection;
  const { productIdList, suitIdList } = wholeCart(lines);
  return {
    productIdList: selection.productIdList.filter((id) => productIdList.includes(id)),
    suitIdList: selection.suitIdList.filter((id) => suitIdList.includes(id)),
  };
}
