import dayjs from 'dayjs';
import { stored } from './store';

const start = stored('demoStart', () => Date.now());

/** When the demo began. What was there before is told from this moment, so that all who tell of it name one time. */
export const demoStart = (): dayjs.Dayjs => dayjs(start.value);

const OPENS = 10 * 60;
/** Minutes a day in which stores are open. */
export const OPEN_FOR = 12 * 60;

/** So many minutes ago, counting only those in which stores are open. */
export function openMinutesAgo(minutes: number): dayjs.Dayjs {
  const now = demoStart();
  const today = now.startOf('day');
  const passed = Math.max(0, Math.min(OPEN_FOR, now.diff(today, 'minute') - OPENS));
  const at = passed - minutes;
  const day = Math.floor(at / OPEN_FOR);
  return today.add(day, 'day').add(OPENS + at - day * OPEN_FOR, 'minute');
}

/** The same, written out. */
export const timeBefore = (minutes: number): string => openMinutesAgo(minutes).format('YYYY-MM-DD HH:mm:ss');
