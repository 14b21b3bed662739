/*
 * Turns an activity's dates into a period text and tells whether its start still lies ahead.
 */
import dayjs from 'dayjs';
import { t } from '#/i18n/i18n';
import type { PrestoreActivity } from '../prestoreRecords';

const day = (time?: string) => (time ? dayjs(time).format('YYYY.MM.DD') : '--');

/**
 * With one date missing the other still shows, beside '--'; with neither the text is empty.
 */
export const periodOf = ({ startDate, endDate }: PrestoreActivity): string =>
  startDate || endDate ? t('prestoreTime', [day(startDate), day(endDate)]) : '';

/** Whether customers can't pay under it yet. */
export const isToCome = ({ startDate }: PrestoreActivity): boolean => dayjs(startDate).diff(dayjs(), 'second') > 0;
