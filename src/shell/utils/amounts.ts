/** An amount as services send it. */
export type Amount = number | string | null | undefined;

/** The amount with its point moved to the right. Going by the text keeps 1.005 from becoming 1.00499. */
function shift(amount: number, places: number): number {
  const [digits, exponent = '0'] = String(amount).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
}

function decimalsOf(amount: number): number {
  const [digits = '', exponent = '0'] = String(amount).split('e');
  return Math.max(0, (digits.split('.')[1]?.length ?? 0) - Number(exponent));
}

const isNumeric = (amount: Amount): amount is number | string =>
  amount !== null && String(amount).trim() !== '' && Number.isFinite(Number(amount));

/** An amount with two decimals, for people; empty where there is none. */
export function numberFixTwo(amount: Amount): string {
  if (!isNumeric(amount)) return '';
  const hundredths = shift(Number(amount), 2);
  // Halves go away from zero, on both sides of it.
  const rounded = Math.sign(hundredths) * Math.round(Math.abs(hundredths));
  return (rounded / 100).toFixed(2);
}

/** The same, with "0.00" where there is none. */
export const numberFixTwoWithZero = (amount: Amount): string => numberFixTwo(amount) || '0.00';

/** Hundredths as an amount with two decimals. */
export const convertFenToYuan = (fen: Amount): string => (isNumeric(fen) ? numberFixTwo(shift(Number(fen), -2)) : '');

const numberOf = (amount: Amount): number => (isNumeric(amount) ? Number(amount) : 0);

/** How many of something, as "x2"; nothing where nobody says. */
export const times = (count: Amount): string => (isNumeric(count) ? `x${count}` : '');

/** The exact decimal sum; a missing amount counts as 0. */
export function computerPlus(a: Amount, b: Amount): number {
  const [left, right] = [numberOf(a), numberOf(b)];
  const places = Math.max(decimalsOf(left), decimalsOf(right));
  return shift(shift(left, places) + shift(right, places), -places);
}

/** The exact decimal product; a missing amount counts as 0. */
export function computerMultiply(a: Amount, b: Amount): number {
  const [left, right] = [numberOf(a), numberOf(b)];
  const [leftPlaces, rightPlaces] = [decimalsOf(left), decimalsOf(right)];
  return shift(shift(left, leftPlaces) * shift(right, rightPlaces), -leftPlaces - rightPlaces);
}

/** Whether a typed text is a whole amount from 0 up; a field may be emptied. */
export const isAmountValid = (text: string): boolean => /^\d*$/.test(text);

/** What remains of a typed text in a money field: digits, one point, two decimals. */
export function formatInputNumber(text: string): string {
  const [whole = '', ...decimals] = text.replace(/[^\d.]/g, '').split('.');
  return decimals.length ? `${whole}.${decimals.join('').slice(0, 2)}` : whole;
}
