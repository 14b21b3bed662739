import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { type Amount, numberFixTwo } from '#/shell/utils/amounts';

/** An amount with its currency; nothing where there is none. */
export function sumText(amount: Amount): string {
  const sum = numberFixTwo(amount);
  return sum && getCurrencySymbolByTenant() + sum;
}
