/**
 * Orders move from page to page while new ones come in: each has one row, at its first place, as the latest page
 * knows it.
 */
export const latestRows = <T>(rows: readonly T[], idOf: (row: T) => string | undefined): readonly T[] => [
  ...new Map(rows.map((row) => [idOf(row), row])).values(),
];
