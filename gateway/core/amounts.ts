/** Pieces of something: a whole number above 0. */
export const isCount = (num: unknown): boolean => Number.isSafeInteger(Number(num)) && Number(num) > 0;

/** Money that is asked for: yuan above 0, in whole cents. */
export const isSum = (amount: number): boolean => amount > 0 && isCount((amount * 100).toFixed(4));

/** A sum in yuan, rounded to cents. */
export const cents = (sum: number): number => Math.round(sum * 100) / 100;
