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
