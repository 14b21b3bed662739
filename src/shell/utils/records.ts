export const isRecord = (value: unknown): value is Record<string, unknown> =>
  Object.prototype.toString.call(value) === '[object Object]';
const isSameKind = (a: unknown, b: unknown) => (Array.isArray(a) && Array.isArray(b)) || (isRecord(a) && isRecord(b));

/** What is no list counts as an empty one. */
export function listOf<T>(value: readonly T[] | null | undefined): readonly T[];
export function listOf(value: unknown): readonly unknown[];
export function listOf(value: unknown): readonly unknown[] {
  return Array.isArray(value) ? value : [];
}

/** Merges the source deeply into the target: two lists or two records. An empty target makes a deep copy. */
export function extend<T extends object>(target: object, source: T): T | undefined {
  if (!isSameKind(target, source)) return undefined;
  const into = target as Record<string, unknown>;
  for (const [key, value] of Object.entries(source).reverse()) {
    // Parsed JSON may hold this key as a field of its own; through it, it would reach every record.
    if (key === '__proto__') continue;
    if (Array.isArray(value) || isRecord(value) || value === null) {
      into[key] ||= Array.isArray(value) ? [] : value && {};
      if (value && into[key]) extend(into[key], value);
    } else {
      into[key] = value;
    }
  }
  return target as T;
}

/** The texts of a JSON text, and what may be a number too long to be exact. */
const TEXT_OR_LONG = /"[^"\\]*(?:\\.[^"\\]*)*"|[\d.eE+-]{16,}/g;
const isLong = (found: string) => /^\d+$/.test(found) && !Number.isSafeInteger(Number(found));

/**
 * A JSON text in which whole numbers are texts: those of these keys, also in lists, and all that a script would round.
 */
export function quoteNumbers(json: string, keys: readonly string[] = []): string {
  const names = keys.map((key) => key.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')).join('|');
  const values = new RegExp(`("(?:${names})"\\s*:\\s*)(\\d+(?![\\d.eE])|\\[(?:null|[\\d\\s,])+\\])`, 'g');
  const quoted = names ? json.replace(values, (_, key, value) => key + value.replace(/\d+/g, '"$&"')) : json;
  if (!/[:[,]\s*\d{16}/.test(quoted)) return quoted;
  return quoted.replace(TEXT_OR_LONG, (found) => (isLong(found) ? `"${found}"` : found));
}

/** The record that a JSON text holds, its long ids as texts; undefined for any other text, also a damaged one. */
export function parseRecord<T extends object = Record<string, unknown>>(text: string | null): T | undefined {
  try {
    const value: unknown = JSON.parse(quoteNumbers(text ?? ''));
    return isRecord(value) ? (value as T) : undefined;
  } catch {
    return undefined;
  }
}

/** The first fields of all records, each value once, in the order of their first appearance. */
export const getUniqueValuesPreservingFirst = (groups: Readonly<Record<string, readonly object[]>>): unknown[] => [
  ...new Set(
    Object.values(groups)
      .flat()
      .map((record) => Object.values(record)[0]),
  ),
];

/** A new unique id. */
export function uuid(): string {
  const bytes = randomBytes(16);
  const hex = Array.from(bytes, (byte, i) => {
    // These two places tell readers that the id is a random one.
    const marked = i === 6 ? (byte & 0x0f) | 0x40 : i === 8 ? (byte & 0x3f) | 0x80 : byte;
    return marked.toString(16).padStart(2, '0');
  }).join('');
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}

function randomBytes(count: number): Uint8Array {
  const bytes = new Uint8Array(count);
  // The host's script engine has no cryptography of its own.
  if (globalThis.crypto) return globalThis.crypto.getRandomValues(bytes);
  return bytes.map(() => Math.random() * 256);
}
