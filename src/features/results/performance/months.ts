import dayjs from 'dayjs';
import { t } from '#/i18n/i18n';
import { zeroFill } from '#/shell/days';
import type { ChosenDay } from './staffPerformanceModel';

/** Months are "YYYY-MM". */
const MONTH = 'YYYY-MM';

export const thisMonth = (): string => dayjs().format(MONTH);
export const monthBefore = (month: string, count = 1): string =>
  dayjs(`${month}-01`).subtract(count, 'month').format(MONTH);

/** January of last year. */
export const firstSalesMonth = (): string => `${dayjs().year() - 1}-01`;

/** Those whose performance can be looked at, the newest first. */
export const monthsOnOffer = (): string[] => [0, 1, 2].map((count) => monthBefore(thisMonth(), count));

export const nameOfMonth = (month: string): string =>
  month === thisMonth() ? t('monthlyPerformance') : dayjs(`${month}-01`).format(t('monthlySalesPerformance'));

/** The days of a month up to today. */
export function daysOf(month: string): ChosenDay[] {
  const [, two = ''] = month.split('-');
  const last = month === thisMonth() ? dayjs().date() : dayjs(`${month}-01`).daysInMonth();
  return Array.from({ length: last }, (_, at) => ({
    value: `${two}-${zeroFill(at + 1)}`,
    text: `${two}${t('month')}${at + 1}${t('day')}`,
  }));
}
