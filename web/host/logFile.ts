import { dayBefore } from './day';
import { journal } from './journal';

/** Where each system keeps the application's log files, one a day. */
const isLogFolder = (path: string) => /\/(brant_file|LoganLoggerv3)$/.test(path);

/** The played folders hold one file: what this page has logged. */
export function namesIn(folder: string): string[] | undefined {
  return isLogFolder(folder) ? [dayBefore()] : undefined;
}

export const isLogFile = (path: string): boolean =>
  namesIn(path.replace(/\/[^/]*$/, ''))?.some((name) => path.endsWith(`/${name}`)) ?? false;

export const readLogFile = (): Blob =>
  new Blob([journal.map((entry) => JSON.stringify(entry)).join('\n')], { type: 'text/plain' });
