import dayjs from 'dayjs';
import { stored } from './store';

const start = stored('demoStart', () => Date.now());

/** When the demo began. What was there before is told from this moment, so that all who tell of it name one time. */
export const demoStart = (): dayjs.Dayjs => dayjs(start.value);

/** So many minutes earlier. */
export const timeBefore = (minutes: number): string =>
  demoStart().subtract(minutes, 'minute').format('YYYY-MM-DD HH:mm:ss');
