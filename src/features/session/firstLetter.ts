/** Group letters of names whose first character is read in another way there, by how the names begin. */
export type FirstLetterOverrides = Readonly<Record<string, string>>;

const DEFAULT_FIRST_LETTER_OVERRIDES: FirstLetterOverrides = { 重庆: 'C' };

const mergeFirstLetterOverrides = (overrides?: unknown): FirstLetterOverrides =>
  overrides && typeof overrides === 'object' && !Array.isArray(overrides)
    ? { ...DEFAULT_FIRST_LETTER_OVERRIDES, ...overrides }
    : DEFAULT_FIRST_LETTER_OVERRIDES;

/** For each initial the character that comes first in the order of pinyin. No reading begins with I, U or V. */
const LETTERS = 'ABCDEFGHJKLMNOPQRSTWXYZ';
const FIRSTS = [...'阿八嚓咑妸发旮哈丌咔垃呣拏噢妑七呥仨他屲夕丫帀'];

let byPinyin: Intl.Collator | undefined;

function initialOf(character: string): string | undefined {
  if (/[a-z]/i.test(character)) return character.toUpperCase();
  if (!/[\u3400-\u9fff]/.test(character)) return undefined;
  byPinyin ??= new Intl.Collator('zh-CN-u-co-pinyin');
  const { compare } = byPinyin;
  return LETTERS[FIRSTS.filter((first) => compare(first, character) <= 0).length - 1];
}

/** The letter under which a name stands, "#" where it has none. */
export function resolveFirstLetter(
  name: string | null | undefined,
  overrides: FirstLetterOverrides = DEFAULT_FIRST_LETTER_OVERRIDES,
): string {
  if (!name) return '#';
  const [, own] =
    Object.entries(overrides)
      .sort(([a], [b]) => b.length - a.length)
      .find(([prefix, letter]) => name.startsWith(prefix) && /^[A-Z]$/.test(letter)) ?? [];
  return own ?? initialOf(name.charAt(0)) ?? '#';
}

export interface AlphabetEntry {
  code: string;
  name?: string | null;
}

interface AlphabetSection {
  group: string;
  data: AlphabetEntry[];
}

/** The entries under their letters, those without one at the end. */
export function sectionsOf(entries: readonly AlphabetEntry[], overrides?: unknown): AlphabetSection[] {
  const letters = mergeFirstLetterOverrides(overrides);
  const groups = new Map<string, AlphabetEntry[]>();
  for (const entry of entries) {
    const group = resolveFirstLetter(entry.name, letters);
    groups.set(group, [...(groups.get(group) ?? []), entry]);
  }
  const rank = (group: string) => (group === '#' ? '~' : group);
  return [...groups].map(([group, data]) => ({ group, data })).sort((a, b) => (rank(a.group) < rank(b.group) ? -1 : 1));
}
