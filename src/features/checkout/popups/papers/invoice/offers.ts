/** Codes of `invoiceType` and `invoiceTitle`. */
export interface Offers {
  types: readonly number[];
  titles: readonly number[];
}

/**
 * What can be chosen. `config` alone decides where it is given: "1" stands for invoices to persons, "2" for those
 * to companies, "3" for special ones.
 */
export function offersOf(config: readonly string[] | null | undefined, hasAddedTax = false): Offers {
  if (!config) return { types: hasAddedTax ? [0, 1] : [0], titles: [0, 1] };
  const titles: number[] = [];
  if (config.includes('1')) titles.push(0);
  if (config.includes('2')) titles.push(1);
  const types: number[] = titles.length ? [0] : [];
  if (config.includes('3')) types.push(1);
  return { types, titles };
}
