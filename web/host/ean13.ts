/** Widths of gap, bar, gap and bar for each digit, as the right half and every other place of the left half have them. */
const patterns = '3211 2221 2122 1411 1132 1231 1114 1312 1213 3112'.split(' ');
/** Which places of the left half are mirrored; the first digit is told by it alone. */
const mirrored = ['', '245', '235', '234', '145', '125', '123', '135', '134', '124'].map((places) => [...places]);

/** Widths of bars and gaps in turn, of the bar code on goods. */
export function ean13(digits: string): number[] {
  if (!/^\d{13}$/.test(digits)) throw new Error('The bar code of goods has 13 digits');
  const first = mirrored[Number(digits[0])] ?? [];
  const widths = [...digits.slice(1)].map((digit, place) => {
    const pattern = [...(patterns[Number(digit)] ?? '')];
    return place < 6 && first.includes(String(place)) ? pattern.reverse() : pattern;
  });
  const halves = [widths.slice(0, 6), widths.slice(6)].map((half) => half.flat().map(Number));
  return [1, 1, 1, ...(halves[0] ?? []), 1, 1, 1, 1, 1, ...(halves[1] ?? []), 1, 1, 1];
}
