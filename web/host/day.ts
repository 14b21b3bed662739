const pad = (part: number) => String(part).padStart(2, '0');

/** The day that many days ago, as "2026-12-24". */
export function dayBefore(count = 0): string {
  const day = new Date();
  day.setDate(day.getDate() - count);
  return `${day.getFullYear()}-${pad(day.getMonth() + 1)}-${pad(day.getDate())}`;
}
