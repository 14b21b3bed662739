/** "2026-06-05" as 2026.6.05: the day stays as it was sent. */
export function formatDateDisplay(date?: string | null): string {
  const text = date ?? '';
  const [year, month, day] = text.split('-');
  return day === undefined ? text : `${year}.${Number(month)}.${day}`;
}

/** The same with the time behind it. */
export function formatDateTimeDisplay(text?: string | null): string {
  const [date, time] = (text ?? '').split(' ');
  return [formatDateDisplay(date), time].filter(Boolean).join(' ');
}
