/*
 * Turns each log call into one masked line and spreads it. The public methods go through `write`,
 * which first cleans the message and values, then prints them, and passes levels with a `type` on
 * to `keep` for the host's files and the platform. Masking comes before both exits, so neither
 * gets the raw values. `isDebug` decides only about printing, not about keeping.
 */
import { KivMiniAppUtil } from '#/host/KivMiniAppUtil';
import { hideSecrets, withoutSecrets } from '#/shell/secrets';
import { timeFormat } from '#/shell/time';
import { Global } from './Global';
import { recordLogs } from './recordLogs';
import { safeStringify } from './texts';

const logTypeEnum = { LOG: 'LOG', INFO: 'INFO', WARN: 'WARN', ERROR: 'ERROR' } as const;
type LogType = (typeof logTypeEnum)[keyof typeof logTypeEnum];

/** A file's content, as it travels inside records. */
const base64Text = /^(data:[^,]*;base64,)?([A-Za-z\d+/=]{20,})$/;
const SHOWN = 100;

/**
 * Strings of up to 100 signs and longer ones that are not purely Base64 stay whole. A picture with
 * a prefix of 22 signs and 4978 letters keeps its prefix and 100 letters, followed by the full
 * length, 5000.
 */
function shorten(value: unknown): unknown {
  if (typeof value !== 'string' || value.length <= SHOWN) return value;
  const [, prefix = '', payload] = base64Text.exec(value) ?? [];
  return payload ? `${prefix}${payload.slice(0, SHOWN)}...[截断,原长度:${value.length}]` : value;
}

/** What the log may show of a value: no secrets, and of files in records only the beginning. */
function loggable(value: unknown): unknown {
  // An error's message is not enumerable, so as JSON it would be lost.
  if (value instanceof Error) return withoutSecrets(String(value));
  if (!value || typeof value !== 'object') return withoutSecrets(value);
  // Going through text gives a copy, so the caller's record is not changed while its fields are
  // hidden by name and shortened.
  return JSON.parse(safeStringify(value), (name, field) => hideSecrets(name, shorten(field)));
}

const now = () => timeFormat(Date.now(), 'YYYY-MM-DD HH:mm:ss.SSS');

function clientInfo(): string {
  const { clientUid, tarnAppId, version, getPin, getUuid } = Global;
  return JSON.stringify({ clientUid, tarnAppId, version, pin: getPin?.(), deviceId: getUuid?.() });
}

/**
 * Expects a message and values that are already masked, as it adds them to the line unchanged.
 */
function keep(type: LogType, time: string, message: string, args: readonly unknown[]): void {
  const details = args.map((arg) => ` ${safeStringify(arg)}`).join('');
  const line = `${type} ${time} ${message}${details} clientInfo:${clientInfo()}`;
  // Comes first: if it throws, the line is not sent, and `write` reports the failure in its place.
  KivMiniAppUtil.saveLog(line);
  // The platform gets LOG as INFO, while the line's own text still begins with LOG.
  void recordLogs({ type: type === logTypeEnum.LOG ? logTypeEnum.INFO : type, message: line });
}

interface Level {
  channel: 'log' | 'warn' | 'error';
  mark: string;
  /** None for lines that are only printed. */
  type?: LogType;
}

function write({ channel, mark, type }: Level, text: string, values: readonly unknown[]): void {
  try {
    // One time serves both the printed and the kept line, so they can be matched.
    const [message, args, time] = [withoutSecrets(text), values.map(loggable), now()];
    // Warnings and errors are printed even without debugging.
    if (KivMiniAppConsole.isDebug || channel !== 'log') {
      console[channel](`${KivMiniAppConsole.TAG} ${mark} ${time} ${message}`, ...args);
    }
    if (type) keep(type, time, message, args);
  } catch (error) {
    // Goes straight to the platform, since `error` would lead back into `write` and could fail the
    // same way without end.
    void recordLogs({ type: logTypeEnum.ERROR, message: `"日志记录出错了：" ${withoutSecrets(String(error))}` });
  }
}

/** The mini-apps' log: on the console, in the host's files and at the platform. Never throws. */
export const KivMiniAppConsole = {
  TAG: '「OstraSDK」',
  isDebug: false,
  /** True also prints what only developers read. */
  setIsDebug(isDebug: boolean): void {
    KivMiniAppConsole.isDebug = isDebug;
  },
  /** Only printed. */
  debug(message: string, ...args: unknown[]): void {
    if (KivMiniAppConsole.isDebug) write({ channel: 'log', mark: '🔧' }, message, args);
  },
  log: (message: string, ...args: unknown[]): void =>
    write({ channel: 'log', mark: '📋', type: logTypeEnum.LOG }, message, args),
  warn: (message: string, ...args: unknown[]): void =>
    write({ channel: 'warn', mark: '⚠️', type: logTypeEnum.WARN }, message, args),
  error: (message: string, ...args: unknown[]): void =>
    write({ channel: 'error', mark: '❌', type: logTypeEnum.ERROR }, message, args),
};
