/*
 * Forwards log lines to the host as records of message, type and tag, with shorthands for the
 * levels, and passes on the account id and UUID; without the host's module it does nothing.
 */
import type { LogType, OperationsLog } from '#/shell/log';
import { hostService } from './hostService';

/** The host's operations log. */
export interface KivPlombModule extends OperationsLog {
  updateAccountId(accountId: string): Promise<void> | void;
  updateUUID(uuid: string): Promise<void> | void;
}

const host = () => hostService<KivPlombModule>('KivPlombModule');
/**
 * `KivPlomb` is read only when a line is written, because the object is still being built while
 * `writer` runs.
 */
const writer = (logType: LogType) => (tag: string, message: string) => KivPlomb.println(logType, tag, message);

export const KivPlomb = {
  updateAccountId: (accountId: string) => host()?.updateAccountId?.(accountId),
  updateUUID: (uuid: string) => host()?.updateUUID?.(uuid),
  println(logType: LogType, tag: string, message: string): void {
    // A line with an empty tag or message is dropped silently.
    if (tag && message) host()?.plomb?.({ message, logType, tag });
  },
  v: writer('verbose'),
  d: writer('debug'),
  i: writer('info'),
  w: writer('warn'),
  e: writer('error'),
};
