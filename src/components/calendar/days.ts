import { formatDate, getDayOfWeekFromYearAndMonth, getTotalDays, type Month, splitDate, today } from '#/shell/days';

export const dayNumber = (date: string): number => splitDate(date)[2];
export const isInMonth = (date: string, { year, month }: Month): boolean =>
  date.startsWith(formatDate(year, month, 1).slice(0, -2));

/** The written form of a day; none for an empty text. */
export const writtenDay = (date?: string): string => (date ? formatDate(...splitDate(date)) : '');

/** The day that a calendar opens with: today, as far as the text doesn't say. */
export function openingDay(current?: string): string {
  const now = splitDate(today());
  const [year, month, day] = splitDate(current);
  return formatDate(year || now[0], month || now[1], day || now[2]);
}

export function monthOf(date: string): Month {
  const [year, month] = splitDate(date);
  return { year, month };
}

/** The days of a month in rows from Monday to Sunday, with an empty text where another month's days would stand. */
export function weeksOf({ year, month }: Month): readonly string[][] {
  const ahead = getDayOfWeekFromYearAndMonth(year, month) - 1;
  const total = getTotalDays(year, month);
  return Array.from({ length: Math.ceil((ahead + total) / 7) }, (_, row) =>
    Array.from({ length: 7 }, (_, column) => {
      const day = row * 7 + column + 1 - ahead;
      return day >= 1 && day <= total ? formatDate(year, month, day) : '';
    }),
  );
}

/** Whether the list of years leaves this one out; an empty list holds every year. */
export const isBeyond = (years: readonly number[], year: number): boolean =>
  years.length > 0 && (year < Math.min(...years) || year > Math.max(...years));

export const numbersTo = (first: number, last: number): number[] =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);
