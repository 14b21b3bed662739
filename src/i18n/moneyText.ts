import { type Amount, numberFixTwo } from '#/shell/utils/amounts';
import { getCurrencySymbolByTenant } from './tenant';

/** An amount just as it came, behind the sign of its currency and its own minus; nothing where there is none. */
export const withCurrency = (amount: Amount, sign = getCurrencySymbolByTenant()): string =>
  `${amount ?? ''}`.replace(/^-?(?=\d)/, (minus) => minus + sign);

/** The same in two decimals, as sums are written. */
export const moneyText = (amount: Amount, sign?: string): string => withCurrency(numberFixTwo(amount), sign);
