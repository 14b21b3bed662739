import { withoutSecrets } from '#/shell/secrets';
import { readable } from '../readable';
import { Recorder } from '../recorder';

const levels = ['log', 'info', 'warn', 'error', 'debug'] as const;
export type LogLevel = (typeof levels)[number];

export interface LogRecord {
  id: number;
  type: LogLevel;
  time: Date;
  text: string;
}

const recorder = new Recorder<LogRecord>(500);
let isEnabled = true;
let isStarted = false;
let lastId = 0;

/** A title may begin with a mark for its style, which the next argument holds. */
const withoutStyle = ([title, ...rest]: unknown[]): unknown[] =>
  typeof title === 'string' && title.startsWith('%c') ? [title.slice(2), ...rest.slice(1)] : [title, ...rest];

function record(type: LogLevel, args: unknown[]): void {
  if (!isEnabled) return;
  lastId += 1;
  // A secret's name may be one argument, and its value the next.
  const text = args.length ? withoutSecrets(withoutStyle(args).map(readable).join(' ')) : '';
  recorder.add({ id: lastId, type, time: new Date(), text });
}

/** Keeps what the application writes to its console, the newest first. */
export const ConsoleLogger = {
  /** Listens to the console from here on. What it did with its lines, it still does. */
  start(): void {
    if (isStarted) return;
    isStarted = true;
    const wrap = (name: LogLevel | 'group', type: LogLevel) => {
      const write = console[name];
      console[name] = (...args: unknown[]) => {
        record(type, args);
        write?.apply(console, args);
      };
    };
    for (const level of levels) wrap(level, level);
    wrap('group', 'log');
  },
  getLogs: recorder.all,
  addListener: recorder.addListener,
  clear: (): void => recorder.clear(),
  isEnabled: (): boolean => isEnabled,
  setEnabled(flag: boolean): void {
    isEnabled = flag;
  },
  getMaxLogs: (): number => recorder.most,
  setMaxLogs(most: number): void {
    recorder.most = most;
  },
};
