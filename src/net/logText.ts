const secret = /token$|ticket|passw|pwd|secret|cookie|^(a2|wskey|captcha|smsCode|verifyCode|authorization)$/i;

/** The JSON text of a record for the log, with tickets, tokens and passwords left out. */
export function logText(value: unknown): string {
  try {
    return `${JSON.stringify(value, (key, field: unknown) => (field && secret.test(key) ? '***' : field))}`;
  } catch {
    return String(value);
  }
}
