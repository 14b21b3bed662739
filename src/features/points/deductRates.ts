/** What the points that somebody loses in a month take from the commission. */
export const deductRates = [
  { from: 0, score: 'X<6', rate: '-' },
  { from: 6, score: '6≤X<9', rate: '-10%' },
  { from: 9, score: '9≤X<12', rate: '-20%' },
  { from: 12, score: 'X≥12', rate: '-35%' },
] as const;

export const rateOf = (points: number): string => deductRates.findLast(({ from }) => points >= from)?.rate ?? '-';
