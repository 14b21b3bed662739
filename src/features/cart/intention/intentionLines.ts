/*
 * Holds the arithmetic of the collected goods, without any state of its own. buildGroups joins the
 * stored list with the products found for it, the "with" functions and without return changed
 * groups, and calculateTotal sums up the lines of one group. Groups are read-only and never
 * changed in place, so a function can be handed to a state setter as it is.
 */
import type { ProductItem } from '#/features/product/search/searchRecords';
import type { IntentionsListInfo } from '#/features/session/commonState';
import { computerMultiply, computerPlus } from '#/shell/utils/amounts';
import { normalizeSkuId } from '../merchant/ids';

/** A product that the customer has collected. One that is gone has only its code and quantity. */
export interface IntentionLine extends ProductItem {
  num: number;
  isChecked: boolean;
}

interface IntentionGroup {
  name: string;
  lines: readonly IntentionLine[];
}

export const AllCheckStatus = { notOptional: 'notOptional', yes: 'yes', no: 'no' } as const;

/**
 * Without products there are no groups at all, not groups of bare lines. A product is spread after
 * the code and quantity, so its own form of the code replaces the one in the list: 100 becomes
 * "100" if the product has it so. Quantities that are missing, zero or not numeric become 1.
 */
export function buildGroups(list: IntentionsListInfo, products: readonly ProductItem[]): readonly IntentionGroup[] {
  if (!products.length) return [];
  const bySku = new Map(products.map((product) => [normalizeSkuId(product.skuId), product]));
  return Object.entries(list).map(([name, items]) => ({
    name,
    lines: (items ?? []).map(({ sku, num }) => ({
      skuId: sku,
      num: Number(num) || 1,
      ...bySku.get(normalizeSkuId(sku)),
      isChecked: false,
    })),
  }));
}

const sum = (lines: readonly IntentionLine[], amountOf: (line: IntentionLine) => number | string): number =>
  lines.reduce((total, line) => computerPlus(total, amountOf(line)), 0);
const priceOf = ({ num, salePrice }: IntentionLine) => computerMultiply(num, salePrice ?? 0);

/** What the group of all goods comes to. */
export function calculateTotal(lines: readonly IntentionLine[]) {
  // Whether a line is for sale decides the valid totals and the overall tick, while totalNum
  // counts the pieces of every line.
  const valid = lines.filter(({ marketable }) => marketable);
  const checked = lines.filter(({ isChecked }) => isChecked);
  // This is true for an empty list as well, which is why the status below looks at the number of
  // valid lines first.
  const isEachChecked = valid.every(({ isChecked }) => isChecked);
  return {
    totalNum: sum(lines, ({ num }) => num),
    checkedNum: sum(checked, ({ num }) => num),
    checkedTotalPrice: sum(checked, priceOf),
    validTotalNum: valid.length,
    validTotalPrice: sum(valid, priceOf),
    allCheckStatus: valid.length ? AllCheckStatus[isEachChecked ? 'yes' : 'no'] : AllCheckStatus.notOptional,
  };
}

type Groups = readonly IntentionGroup[];

const changeLines = (groups: Groups, change: (line: IntentionLine) => IntentionLine): Groups =>
  groups.map(({ name, lines }) => ({ name, lines: lines.map(change) }));

/**
 * The code is compared as it stands, so callers must pass the skuId of the line itself and not
 * another form of it.
 */
const changeSku = (groups: Groups, skuId: string, change: (line: IntentionLine) => IntentionLine): Groups =>
  changeLines(groups, (line) => (line.skuId === skuId ? change(line) : line));

export const withCheckChanged = (groups: Groups, skuId: string): Groups =>
  changeSku(groups, skuId, (line) => ({ ...line, isChecked: !line.isChecked }));

/** A quantity that is none leaves everything as it was; an empty field means one piece. */
export function withNum(groups: Groups, skuId: string, value: number | string | undefined): Groups {
  // An empty text, undefined and 0 all become "1". "05", "1.5" and "-2" fail the pattern, and the
  // same groups come back.
  const text = String(value || 1);
  return /^[1-9]\d*$/.test(text) ? changeSku(groups, skuId, (line) => ({ ...line, num: Number(text) })) : groups;
}

export function withAllChecked(groups: Groups): Groups {
  // The new tick is settled once for all groups: one unchecked line for sale anywhere checks them
  // all, and only when none is left are they unchecked.
  const isChecked = groups.some(({ lines }) => lines.some((line) => line.marketable && !line.isChecked));
  return changeLines(groups, (line) => (line.marketable ? { ...line, isChecked } : line));
}

/**
 * Codes are brought to one form on both sides, so 100 removes "100". A group that loses its last
 * line stays, with its name.
 */
export function without(groups: Groups, skuIds: readonly string[]): Groups {
  const gone = new Set(skuIds.map(normalizeSkuId));
  return groups.map(({ name, lines }) => ({
    name,
    lines: lines.filter(({ skuId }) => !gone.has(normalizeSkuId(skuId))),
  }));
}
