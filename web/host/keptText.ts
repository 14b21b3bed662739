const made = new Map<string, string>();

/** A text that is made once and kept by the browser; only as long as the page lives where its storage is full or closed. */
export function keptText(storage: 'localStorage' | 'sessionStorage', name: string, make: () => string): string {
  try {
    const text = globalThis[storage].getItem(name) ?? made.get(name) ?? make();
    made.set(name, text);
    globalThis[storage].setItem(name, text);
  } catch {
    if (!made.has(name)) made.set(name, make());
  }
  return made.get(name) as string;
}
