import { hostModule } from './hostModule';
import { hideSecrets, withoutSecrets } from './secrets';

export type LogType = 'verbose' | 'debug' | 'info' | 'warn' | 'error';

interface PlombEntry {
  logType: LogType;
  tag: string;
  message: unknown;
}

/** The host's operations log. */
export interface OperationsLog {
  plomb(entry: PlombEntry): void;
}

/** The host's own log. */
export interface KivLogModule {
  println(level: string, tag: string, message: unknown): void;
}

interface LogLevel {
  letter: 'v' | 'd' | 'i' | 'w' | 'e';
  logType: LogType;
  channel: 'log' | 'info' | 'warn' | 'error';
}

const levels = {
  v: { letter: 'v', logType: 'verbose', channel: 'log' },
  d: { letter: 'd', logType: 'debug', channel: 'log' },
  i: { letter: 'i', logType: 'info', channel: 'info' },
  w: { letter: 'w', logType: 'warn', channel: 'warn' },
  e: { letter: 'e', logType: 'error', channel: 'error' },
} as const satisfies Record<string, LogLevel>;

let disablePlomb = false;

/** Whoever writes goes on, also when a log of the host breaks. */
function tell(write: () => void): void {
  try {
    write();
  } catch (error) {
    console.warn('KivBrant', error);
  }
}

/** The application's log: each entry goes to the console, to the host's log and to its operations log, without secrets. */
export const KivLog = {
  /** The tag names the place that writes; without one the entry is refused. */
  println({ letter, logType, channel }: LogLevel, place: string, entry?: unknown): void {
    if (typeof place !== 'string' || !place.trim()) {
      console.warn(`KivBrant.${letter}() 的 tag 必须是非空字符串`);
      return;
    }
    const [tag, message] = [withoutSecrets(place), withoutSecrets(entry)];
    console[channel](tag, message);
    tell(() => hostModule<KivLogModule>('KivLogModule')?.println?.(letter, tag, message));
    if (!disablePlomb) tell(() => hostModule<OperationsLog>('KivPlombModule')?.plomb?.({ logType, tag, message }));
  },
  v: (tag: string, message?: unknown) => KivLog.println(levels.v, tag, message),
  d: (tag: string, message?: unknown) => KivLog.println(levels.d, tag, message),
  i: (tag: string, message?: unknown) => KivLog.println(levels.i, tag, message),
  w: (tag: string, message?: unknown) => KivLog.println(levels.w, tag, message),
  e: (tag: string, message?: unknown) => KivLog.println(levels.e, tag, KivLog.formatErrorMessage(message)),
  /** True keeps entries out of the operations log. */
  switchPlomb(flag: boolean): void {
    disablePlomb = flag;
  },
  formatErrorMessage(value: unknown): string {
    if (!value) return 'Unknown error';
    if (typeof value !== 'object') return String(value);
    try {
      if (value instanceof Error) {
        const { name, message, stack } = value;
        return toText({ name, message, stack });
      }
      const text = toText(value);
      return text === '{}' ? toText({ ...value, ...hiddenFields(value) }) : text;
    } catch {
      return `Error serialization failed: ${String(value)}`;
    }
  },
};

/** The log of what users and outside services do. */
export const AppLog = { i: KivLog.i, w: KivLog.w, e: KivLog.e };

const toText = (value: unknown) => JSON.stringify(value, hideSecrets, 2);

/** Error records of the platform answer these fields without listing them. */
function hiddenFields(value: object): Record<string, unknown> {
  const record = value as Record<string, unknown>;
  const names = ['message', 'code', 'status', 'statusText'];
  return Object.fromEntries(names.filter((name) => record[name]).map((name) => [name, record[name]]));
}
