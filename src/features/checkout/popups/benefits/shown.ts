import { isChinese } from '#/i18n/i18n';
import { type Amount, computerMultiply, computerPlus } from '#/shell/utils/amounts';

/** A figure within a text, as it came. */
export const shown = (amount?: Amount): string | number => amount ?? '--';

/** Chinese names the tenths of the price that are left, 9.5 折; English what comes off, 5%, if that is known. */
export const discountShown = (tenths?: Amount): string | number =>
  isChinese() || !Number(tenths) ? shown(tenths) : computerPlus(100, computerMultiply(tenths, -10));
