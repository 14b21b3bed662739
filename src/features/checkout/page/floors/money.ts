/*
 * Writes an amount with two decimals behind the tenant's currency symbol.
 */
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { type Amount, numberFixTwoWithZero } from '#/shell/utils/amounts';

export const money = (amount: Amount): string => getCurrencySymbolByTenant() + numberFixTwoWithZero(amount);
