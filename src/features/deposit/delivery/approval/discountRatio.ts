import { type Amount, computerPlus, numberFixTwo } from '#/shell/utils/amounts';

/** How much less than its own price is asked for goods; "0" where one of the two isn't known. */
export function discountRatio(originPrice: Amount, changedPrice: Amount): string {
  const [origin, changed] = [Number(originPrice), Number(changedPrice)];
  if (!origin || !changed) return '0';
  return `${numberFixTwo((computerPlus(origin, -changed) / origin) * 100)}%`;
}
