import type { Dayjs } from 'dayjs';
import { type MessageKey, t } from './i18n';

const weekdays: readonly (MessageKey | undefined)[] = [
  undefined,
  'monday',
  'tuesday',
  'wednesday',
  'thursday',
  'friday',
  'saturday',
  'sunday',
];

/** Name of a weekday, 1 for Monday to 7 for Sunday. */
export function returnWeekName(week: number | string): string {
  const key = weekdays[Number(week)];
  return key ? t(key) : '';
}

const SUNDAY = 7;

/** A day as people call it: "3月2日 周一". */
export const dayAndWeek = (day: Dayjs): string =>
  `${day.format(t('dateFormat'))} ${returnWeekName(day.day() || SUNDAY)}`;
