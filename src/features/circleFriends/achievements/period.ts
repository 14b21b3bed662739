import { t } from '#/i18n/i18n';
import { daysBeforeToday, getTotalDays, today } from '#/shell/days';
import type { Days } from './achievementService';

/** Chosen by days, or by whole months. */
export type PeriodMode = 'day' | 'month';

export interface Period extends Days {
  mode: PeriodMode;
}

/** From the first of the month. Sales to customers whom friends have sent are counted up to yesterday. */
export function defaultPeriod(isCps: boolean): Period {
  const endDate = isCps ? today() : daysBeforeToday(1);
  return { mode: 'day', startDate: `${endDate.slice(0, 7)}-01`, endDate };
}

/** The year in which the period ends that shows at first, and the one before it. */
export function yearsOnOffer(isCps: boolean): readonly string[] {
  const year = Number(defaultPeriod(isCps).endDate.slice(0, 4));
  return [String(year - 1), String(year)];
}

/** The period between two days, or two months, given as year, month and day in written form. */
export function periodBetween(mode: PeriodMode, first: readonly string[], last: readonly string[]): Period {
  if (mode === 'day') return { mode, startDate: first.join('-'), endDate: last.join('-') };
  const [year, month] = last;
  return {
    mode,
    startDate: [...first.slice(0, 2), '01'].join('-'),
    endDate: `${year}-${month}-${getTotalDays(Number(year), Number(month))}`,
  };
}

/** An end of a period, as staff read it. */
export const endText = (mode: PeriodMode, date: string): string =>
  mode === 'day' ? t('fullDate', date.split('-')) : t('yearMonth', date.split('-').slice(0, 2));

export function periodText({ mode, startDate, endDate }: Period): string {
  const ends = [startDate, endDate].map((date) => date.split('-'));
  return mode === 'day'
    ? t('dateRange', ends.flat())
    : t(
        'monthRange',
        ends.flatMap((end) => end.slice(0, 2)),
      );
}
