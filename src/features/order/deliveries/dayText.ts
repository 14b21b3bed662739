import { t } from '#/i18n/i18n';
import { timeFormat } from '#/shell/time';

/** A delivery day with its time, where it has one. */
export const dayText = (day?: string | null, time?: string | null): string =>
  day ? [timeFormat(day, t('monthDay')), time].filter(Boolean).join(' ') : '';
