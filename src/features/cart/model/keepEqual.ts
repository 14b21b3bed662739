import { isRecord } from '#/shell/utils/records';

/** The new value, made of the old one's records and lists wherever nothing in them has changed. */
export function keepEqual<T>(old: unknown, next: T): T {
  if (Object.is(old, next)) return next;
  if (Array.isArray(next)) {
    if (!Array.isArray(old)) return next;
    const items = next.map((item, i) => keepEqual(old[i], item));
    return (items.length === old.length && items.every((item, i) => item === old[i]) ? old : items) as T;
  }
  if (!isRecord(next) || !isRecord(old)) return next;
  const fields = Object.entries(next).map(([name, value]) => [name, keepEqual(old[name], value)] as const);
  const isSame =
    fields.length === Object.keys(old).length && fields.every(([name, value]) => name in old && value === old[name]);
  return (isSame ? old : Object.fromEntries(fields)) as T;
}
