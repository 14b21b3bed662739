import type { Amount } from '#/shell/utils/amounts';

/** Pieces of something: a whole number above 0. */
export const isCount = (num: unknown): boolean => Number.isSafeInteger(Number(num)) && Number(num) > 0;

/** Money that is asked for: yuan above 0, in whole cents. */
export const isSum = (amount: number): boolean => amount > 0 && isCount((amount * 100).toFixed(4));

/** A sum in yuan, rounded to cents. */
export const cents = (sum: number): number => Math.round(sum * 100) / 100;

/** What amounts in yuan come to, each rounded to cents. */
export const sumOf = (amounts: readonly number[]): number =>
  amounts.reduce((sum, one) => sum + Math.round(one * 100), 0) / 100;

/** A sum as papers name it. */
export const yuan = (sum: Amount): string => `¥${Number(sum).toFixed(2)}`;

/** Shares out a sum in yuan by weight, to the last fen. */
export function partsOf(whole: number, weights: readonly number[]): number[] {
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  let left = cents(whole);
  return weights.map((weight, at) => {
    const part = at === weights.length - 1 ? left : cents((whole * weight) / total);
    left = cents(left - part);
    return part;
  });
}
