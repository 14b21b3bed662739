/** JSON text in which an object that comes a second time is left out, so that circles end. */
export function safeStringify(value: unknown): string {
  const met = new WeakSet<object>();
  const text: string | undefined = JSON.stringify(value, (_, field: unknown) => {
    if (!field || typeof field !== 'object') return field;
    if (met.has(field)) return undefined;
    met.add(field);
    return field;
  });
  return text ?? String(value);
}

/** @public */
export const endsWith = (text: string, suffix: string, end?: number): boolean => text.endsWith(suffix, end);

let last = 0;

/** An id that no other has while the application runs. @public */
export const generateUUID = (): string => String(++last);
