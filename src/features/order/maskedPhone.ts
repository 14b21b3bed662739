/** A phone number with its middle hidden, of short ones as well. */
export function maskedPhone(phone?: string | null): string {
  if (!phone) return '';
  const shown = phone.length >= 11 ? 7 : Math.max(0, phone.length - 4);
  const end = Math.ceil(shown / 2);
  return `${phone.slice(0, shown - end)}****${phone.slice(phone.length - end)}`;
}
