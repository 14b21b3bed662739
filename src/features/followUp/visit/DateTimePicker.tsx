/*
 * Offers three wheels for day, hour and minute, and hands the chosen moment on as text. The wheels
 * are built anew from the current time and the keys chosen so far, because which hours and minutes
 * are off depends on the day and the hour.
 */
import dayjs from 'dayjs';
import { WheelPanel } from '#/components/sheet/WheelPanel';
import type { ColumnsOf } from '#/components/sheet/wheelRows';
import { t } from '#/i18n/i18n';
import { dayAndWeek } from '#/i18n/weekName';
import { zeroFill } from '#/shell/days';

const DAYS = 30;
const DAY = 'YYYY-MM-DD';
const numbers = (count: number) => Array.from({ length: count }, (_, number) => number);

/** The coming days with their hours and minutes; what has passed can't be chosen. */
export const comingTimes: ColumnsOf = ([day = '', hour = '']) => {
  // The running minute has already begun, so the next one is the first on offer: at 22:58:30 that
  // is 22:59, and at 23:59:30 it is 00:00 of the next day.
  const first = dayjs().add(1, 'minute');
  const [firstHour, firstMinute] = [first.format(`${DAY} HH`), first.format(`${DAY} HH:mm`)];
  return [
    {
      label: t('followUpDay'),
      share: 2,
      rows: numbers(DAYS).map((after) => {
        const date = first.add(after, 'day');
        return { key: date.format(DAY), text: dayAndWeek(date) };
      }),
    },
    {
      label: t('followUpHour'),
      rows: numbers(24).map((at) => {
        const key = zeroFill(at);
        // Both sides are zero-filled from year to hour, so comparing text compares time:
        // "2026-03-30 09" is before "2026-03-30 22" and therefore off.
        return { key, text: String(at), isOff: `${day} ${key}` < firstHour };
      }),
    },
    {
      label: t('followUpMinute'),
      rows: numbers(60).map((at) => {
        const key = zeroFill(at);
        return { key, text: key, isOff: `${day} ${hour}:${key}` < firstMinute };
      }),
    },
  ];
};

/** A moment as people read it. */
export function momentText(time: string): string {
  const moment = dayjs(time);
  return t('followUpMoment', [moment.year(), dayAndWeek(moment), moment.format('H:mm')]);
}

interface Props {
  isShow: boolean;
  title: string;
  /** Where the wheels begin, "YYYY-MM-DD HH:mm:ss"; the next full hour without one. */
  defaultSelectTime: string;
  getSelectedDateTime: (time: string) => void;
  cancel: () => void;
}

/** Chooses a moment within the coming weeks. */
export function DateTimePicker({ isShow, title, defaultSelectTime, getSelectedDateTime, cancel }: Props) {
  // At 22:58 this gives 23:00.
  const begin = defaultSelectTime ? dayjs(defaultSelectTime) : dayjs().add(1, 'hour').startOf('hour');
  return (
    <WheelPanel
      visible={isShow}
      title={title}
      chosen={begin.format(`${DAY} HH mm`).split(' ')}
      columns={comingTimes}
      onConfirm={([day, hour, minute]) => getSelectedDateTime(`${day} ${hour}:${minute}:00`)}
      onClose={cancel}
    />
  );
}
