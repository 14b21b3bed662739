const digitsOf = (text: string, most: number) => text.replace(/\D/g, '').slice(0, most);
const LONGEST_PHONE = 11;

/** What a typed text becomes in a field of this type. Formatting a formatted text changes nothing. */
export function formatInput(text: string, type: string | undefined, maxLength = 0): string {
  const most = maxLength > 0 ? maxLength : Number.POSITIVE_INFINITY;
  switch (type) {
    case 'text':
      return text.slice(0, most);
    case 'bankCard':
      return digitsOf(text, most).replace(/\d{4}(?=\d)/g, '$& ');
    case 'phone':
      return digitsOf(text, maxLength > 0 ? LONGEST_PHONE : most).replace(
        /^(\d{3})(\d{1,4})(\d*)$/,
        (_, area, middle, end) => [area, middle, end].filter(Boolean).join(' '),
      );
    case 'number':
      return digitsOf(text, Number.POSITIVE_INFINITY);
    default:
      return text;
  }
}

/** How many characters the field itself may take: the gaps of a formatted number need room too. */
export function fieldLength(type: string | undefined, maxLength: number | undefined): number | undefined {
  if (!maxLength || maxLength < 0) return undefined;
  if (type === 'bankCard') return maxLength + Math.floor((maxLength - 1) / 4);
  if (type === 'phone') return LONGEST_PHONE + 2;
  return maxLength;
}
