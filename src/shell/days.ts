import dayjs from 'dayjs';

/** Days as texts, "YYYY-MM-DD": in this form the earlier one is the smaller text. */
const DAY = 'YYYY-MM-DD';

export const today = (): string => dayjs().format(DAY);

/** The day that many days before today. */
export const daysBeforeToday = (count: number): string => dayjs().subtract(count, 'day').format(DAY);

export const yearBeforeToday = (): string => dayjs().subtract(1, 'year').format(DAY);

/** Days from one day to another, negative when the other is the earlier one. */
export const daysBetween = (from: string, to: string): number => dayjs(to).diff(dayjs(from), 'day');

/** Months count from 1. */
export interface Month {
  year: number;
  month: number;
}

export const zeroFill = (number: number): string => String(number).padStart(2, '0');

export const formatDate = (year: number, month: number, day: number): string =>
  `${year}-${zeroFill(month)}-${zeroFill(day)}`;

/** Year, month and day of "2024-03-05" or "2024-3-5"; 0 for what the text lacks. */
export function splitDate(date?: string | null): readonly [year: number, month: number, day: number] {
  const [year = 0, month = 0, day = 0] = (date ?? '').split('-').map(Number);
  return [year, month, day];
}

export const getTotalDays = (year: number, month: number): number => dayjs(`${year}-${month}-1`).daysInMonth();

/** Weekday of the 1st, from 1 for Monday to 7 for Sunday. */
export const getDayOfWeekFromYearAndMonth = (year: number, month: number): number =>
  dayjs(`${year}-${month}-1`).day() || 7;
