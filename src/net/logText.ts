import { hideSecrets } from '#/shell/secrets';

/** The JSON text of a record for the log, without its secrets. */
export function logText(value: unknown): string {
  try {
    return `${JSON.stringify(value, hideSecrets)}`;
  } catch {
    return String(value);
  }
}
