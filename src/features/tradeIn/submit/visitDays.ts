import dayjs from 'dayjs';
import { dayAndWeek } from '#/i18n/weekName';
import type { VisitCalendar } from '../tradeInRecords';

interface VisitDay {
  /** As the gateway wants it back. */
  date: string;
  text: string;
}

/** The days on which somebody can come, as people read them. What is no day is left out. */
export function visitDays(calendar: VisitCalendar | undefined): readonly VisitDay[] {
  const dates = Array.isArray(calendar?.dateList) ? calendar.dateList : [];
  return dates.flatMap((date: string) => {
    const day = dayjs(date);
    if (!date || !day.isValid()) return [];
    return { date, text: dayAndWeek(day) };
  });
}
