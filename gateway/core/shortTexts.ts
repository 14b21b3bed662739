import { stored } from './store';

const texts = stored<Record<string, string>>('shortData', () => ({}));

/** A code short enough to be scanned, which stands for a long text. */
export function shorten(text: string): string {
  const known = Object.entries(texts.value).find(([, long]) => long === text);
  if (known) return known[0];
  const code = `S${Object.keys(texts.value).length + 1}`;
  texts.change((all) => {
    all[code] = text;
  });
  return code;
}

export const expand = (code: string): string | undefined => texts.value[code];
