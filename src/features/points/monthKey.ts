import { t } from '#/i18n/i18n';
import { zeroFill } from '#/shell/days';

/** Every year, or every month of one. */
export const MONTH_KEY_ALL = 'all';

/** "2024-03" for a month, "2024-all" for a year, "all" for everything. */
export type MonthKey = string;

const isAll = (part = '') => part === '' || part === MONTH_KEY_ALL;
const numberOf = (part?: string) => (isAll(part) ? undefined : Number.parseInt(part ?? '', 10));

/** Year and month, where the key names them. */
export function monthOf(key: MonthKey): { year?: number; month?: number } {
  const [year, month] = key.split('-').map(numberOf);
  return { ...(year !== undefined && { year }), ...(month !== undefined && { month }) };
}

/** The key of what the wheels for year and month rest on. */
export const monthKeyOf = (year: string, month: string): MonthKey =>
  isAll(year) ? MONTH_KEY_ALL : `${year}-${isAll(month) ? MONTH_KEY_ALL : zeroFill(Number(month))}`;

export function keyToDisplayLabel(key: MonthKey): string {
  const { year, month } = monthOf(key);
  if (year === undefined) return t('pointsAll');
  return month === undefined ? t('pointsWholeYear', [year]) : t('yearMonth', [year, month]);
}
