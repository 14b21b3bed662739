/** "2026-3-5" as "2026.03.05"; what is written otherwise stays as it is. */
export function formatReleaseDate(value?: string | null): string {
  if (!value) return '';
  const parts = String(value).split('-');
  if (parts.length !== 3) return String(value);
  const [year, month = '', day = ''] = parts;
  return `${year}.${month.padStart(2, '0')}.${day.padStart(2, '0')}`;
}

type Part = string | number | null | undefined | false;

/** What tells two builds of a version apart: "(3_15)", "(3)", or nothing. */
export function formatVersionSuffix(first?: Part, second?: Part): string {
  const parts = [first, second].filter(Boolean);
  return parts.length ? `(${parts.join('_')})` : '';
}
