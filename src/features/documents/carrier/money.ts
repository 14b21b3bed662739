import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { numberFixTwo } from '#/shell/utils/amounts';

/** An amount with its currency; nothing where there is none. */
export function money(amount: string | number | null | undefined): string {
  const digits = numberFixTwo(amount);
  return digits && `${getCurrencySymbolByTenant()}${digits}`;
}
