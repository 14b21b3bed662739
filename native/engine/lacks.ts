/** Proves the check: each line is refused, or the check fails. */
const days = ['2026-12-24', '2026-12-23'];
const bytes = new Uint8Array(2);

export const lacking = [
  // @ts-expect-error: sort a copy
  () => days.toSorted(),
  // @ts-expect-error
  () => bytes.toSorted(),
  // @ts-expect-error: reverse a copy, `bytes.slice().reverse()`
  () => bytes.toReversed(),
  // @ts-expect-error
  () => bytes.with(0, 1),
  // @ts-expect-error
  () => Object.groupBy(days, (day) => day),
  // @ts-expect-error
  () => days.values().map(Number),
  // @ts-expect-error
  () => new FinalizationRegistry(() => {}),
  // @ts-expect-error
  () => new Intl.PluralRules('en'),
  // @ts-expect-error
  () => new Intl.ListFormat('en'),
  // @ts-expect-error
  () => new Intl.RelativeTimeFormat('en'),
  // @ts-expect-error
  () => new Intl.DisplayNames('en', { type: 'region' }),
  // @ts-expect-error
  () => new Intl.Locale('en'),
  // @ts-expect-error: take dayjs
  () => new Date('2026/12/24').getDay(),
];
