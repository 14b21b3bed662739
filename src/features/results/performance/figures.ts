import { numberFixTwo } from '#/shell/utils/amounts';

/** In per cent, as a number or as a text that begins with one. */
export type Rate = number | string | null | undefined;

/** A rate with two decimals; empty where there is none. */
export const writtenRate = (rate: Rate): string => numberFixTwo(Number.parseFloat(String(rate)));

export function rateText(rate: Rate): string {
  const written = writtenRate(rate);
  return written ? `${written}%` : '--';
}

/** How much of its bar a completion rate fills. */
export const returnWidth = (rate: Rate): `${number}%` =>
  `${Math.min(100, Math.max(0, Number.parseFloat(String(rate)) || 0))}%`;
