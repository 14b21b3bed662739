import dayjs, { type ConfigType } from 'dayjs';

/**
 * Week number of a date. Weeks begin on Monday and belong to the year of their Saturday; the first Monday after
 * 1 January begins week 2.
 * @public
 */
export function getWeek(date: ConfigType): number {
  const day = dayjs(date).startOf('day');
  const monday = day.subtract((day.day() + 6) % 7, 'day');
  const newYear = monday.add(5, 'day').startOf('year');
  const secondWeek = newYear.add(7 - ((newYear.day() + 6) % 7), 'day');
  return monday.diff(secondWeek, 'day') / 7 + 2;
}

/** A date for services, with the time when `kind` is "time". */
export const formatDateTime = (date: ConfigType, kind?: 'time'): string =>
  dayjs(date).format(kind === 'time' ? 'YYYY-MM-DD HH:mm:ss' : 'YYYY-MM-DD');

/** Begin or end of an activity. */
export const formatActivityDisplayTime = (time: ConfigType): string => (time ? dayjs(time).format('YYYY.MM.DD') : '');

/** Number of the month's last day, from any date in it. @public */
export const getLastDayOfMonth = (date: string): number => dayjs(date).daysInMonth();
