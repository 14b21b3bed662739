/** With two decimals; nothing for what is no number. */
export function formatPrice(price: number | string | null | undefined): string | undefined {
  const value = isBlank(price) ? Number.NaN : Number(price);
  return Number.isFinite(value) ? (Math.round(value * 100) / 100).toFixed(2) : undefined;
}

export const isBlank = (value: unknown): boolean =>
  value === undefined || value === null || String(value).trim() === '';
