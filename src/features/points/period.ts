import dayjs, { type ConfigType } from 'dayjs';
import type { Period } from './pointsRecords';

const TIME = 'YYYY-MM-DD HH:mm:ss';

export const dayStart = (day: ConfigType): string => dayjs(day).startOf('day').format(TIME);
export const dayEnd = (day: ConfigType): string => dayjs(day).endOf('day').format(TIME);

/** The whole month of a day. */
const monthRange = (day: ConfigType): Period => ({
  startTime: dayStart(dayjs(day).startOf('month')),
  endTime: dayEnd(dayjs(day).endOf('month')),
});

export const getDefaultMonthRange = (): Period => monthRange(dayjs());

/** The month so many months from the one in which a period begins. */
export const monthFrom = ({ startTime }: Period, months: number): Period =>
  monthRange(dayjs(startTime).add(months, 'month'));

export const isThisMonth = ({ startTime }: Period): boolean => !dayjs(startTime).isBefore(dayjs(), 'month');

/** "2026-12" for a whole month, else the first and the last day. */
export function periodText({ startTime, endTime }: Period): string {
  const month = monthRange(startTime);
  if (month.startTime === startTime && month.endTime === endTime) return startTime.slice(0, 7);
  return `${startTime.slice(5, 10)} – ${endTime.slice(5, 10)}`;
}
