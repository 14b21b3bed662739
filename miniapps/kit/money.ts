/*
 * Turns amounts into text with two decimals and a currency sign, which is the yuan sign until the
 * base info names tenant T4.
 */
import { baseInfo } from './bridge';
import { h } from './elements';

let symbol = '¥';
void baseInfo.then(({ tenantId }) => {
  if (tenantId === 'T4') symbol = 'HK$';
});

const inYuan = (amount: number) => amount.toFixed(2);

/**
 * The minus stands before the sign: -5 gives "-¥5.00", not "¥-5.00".
 */
export const money = (amount: number): string => `${amount < 0 ? '-' : ''}${symbol}${inYuan(Math.abs(amount))}`;

/** A price in three parts, large for the sum to pay. */
export function price(amount: number, look: '' | 'large' = ''): HTMLElement {
  const [whole, decimals] = inYuan(amount).split('.');
  return h(`span.price${look && `.${look}`}`, h('small', symbol), whole, h('small', `.${decimals}`));
}
