import { hideSecrets, withoutSecrets } from '#/shell/secrets';

/** Longer texts are cut: a hundred photos would fill the memory. */
export const LONGEST = 50_000;
const DEEPEST = 8;
const MOST_FIELDS = 5000;

export const cut = (text: string): string =>
  text.length > LONGEST ? `${text.slice(0, LONGEST)}\n...(内容过大，已截断)` : text;

/** What is no plain record: files and bytes with their size only. */
function special(value: object): unknown {
  if (value instanceof Error) return { name: value.name, message: value.message, stack: value.stack };
  if (value instanceof Date) return Number.isNaN(value.getTime()) ? String(value) : value.toISOString();
  if (typeof Blob !== 'undefined' && value instanceof Blob) return `[文件 ${value.type || '-'} ${value.size} 字节]`;
  if (value instanceof ArrayBuffer || ArrayBuffer.isView(value)) return `[二进制数据 ${value.byteLength} 字节]`;
  if (typeof FormData !== 'undefined' && value instanceof FormData) return partsOf(value);
  if (value instanceof Map) return Object.fromEntries(value);
  if (value instanceof Set) return [...value];
  return value;
}

interface DevicePart {
  fieldName: string;
  /** Missing for a file. */
  string?: string;
}

/** Devices list the parts of a form in a way of their own. */
function partsOf(form: FormData & { getParts?: () => DevicePart[] }): unknown {
  if (form.getParts) return Object.fromEntries(form.getParts().map((part) => [part.fieldName, part.string ?? part]));
  const parts: Record<string, unknown> = {};
  form.forEach((part, name) => {
    parts[name] = part;
  });
  return parts;
}

/**
 * A copy of any value that JSON can hold, of limited size and without secrets. Values may refer to themselves, and to
 * half the application.
 */
export function plain(value: unknown, name = '', depth = 0, room = { fields: MOST_FIELDS }): unknown {
  const shown = hideSecrets(name, typeof value === 'string' ? cut(value) : value);
  if (typeof shown === 'number') return withoutSecrets(String(shown)) === '***' ? '***' : shown;
  if (['bigint', 'symbol', 'function'].includes(typeof shown)) return String(shown).split('\n', 1)[0];
  if (typeof shown !== 'object' || shown === null) return shown;
  const inside = special(shown);
  if (typeof inside !== 'object' || inside === null) return inside;
  if (depth >= DEEPEST) return '…';
  const copy: Record<string, unknown> | unknown[] = Array.isArray(inside) ? [] : {};
  for (const key of Object.keys(inside)) {
    if (room.fields-- <= 0) break;
    (copy as Record<string, unknown>)[key] = plain((inside as Record<string, unknown>)[key], key, depth + 1, room);
  }
  return copy;
}

/** A value as the panels show it. Whoever wrote it goes on, also when it can't be read. */
export function readable(value: unknown): string {
  try {
    const copy = plain(value);
    return typeof copy === 'string' ? copy : cut(JSON.stringify(copy, null, 2) ?? String(copy));
  } catch (error) {
    return `[无法读取: ${error}]`;
  }
}

/** A form or the query of an address, whose values may hold secrets behind percent codes. */
export function maskedPairs(text: string): string {
  const mask = (pair: string) => {
    const [name = '', ...rest] = pair.split('=');
    try {
      const value = decodeURIComponent(rest.join('='));
      const shown = hideSecrets(decodeURIComponent(name), value);
      return shown === value ? pair : `${name}=${encodeURIComponent(String(shown))}`;
    } catch {
      return withoutSecrets(pair);
    }
  };
  return text.split('&').map(mask).join('&');
}
