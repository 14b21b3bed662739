/** A text as pages and routes hand it over, which may also be a number or nothing. */
export const textOf = (value: unknown): string => String(value ?? '').trim();

/** Whole seconds; whatever is no length counts as 0. */
export function wholeSeconds(value: unknown): number {
  const seconds = Math.floor(Number(value ?? 0));
  return Number.isFinite(seconds) ? Math.max(0, seconds) : 0;
}
