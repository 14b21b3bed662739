/*
 * Turns a commission record into texts for display, one for the total and one for a reward type.
 * Both go through the same formatter, which gives two decimals, or "--" for what is no number. A
 * missing record or item counts as 0, whereas an item that is there with an unusable amount shows
 * "--".
 */
import type { MessageKey } from '#/i18n/i18n';
import type { Figures } from './figures';

export interface Commission {
  commissionAmount?: unknown;
  itemList?: ReadonlyArray<{ rewardTypeCode?: string; commissionAmount?: unknown }>;
}

/** What a commission is made of, in the order of display. */
export const rewardTypes = [
  { code: 'QZ001', labelKey: 'salesCommission', key: 'sales' },
  { code: 'QZ002', labelKey: 'shareCommission', key: 'share' },
  { code: 'QZ003', labelKey: 'opportunityCommission', key: 'opportunity' },
  { code: 'QZ004', labelKey: 'volumeCommission', key: 'volume' },
  { code: 'QZ005', labelKey: 'otherCommission', key: 'other' },
] as const satisfies readonly { code: string; labelKey: MessageKey; key: string }[];

const textOf = (amount: unknown): string => {
  const text = String(amount ?? '').trim();
  // `Number` reads the whole text, so '1,234.5' ends as "--", where `parseFloat` would give 1.
  // Blank text is checked apart, since `Number('')` is 0.
  const value = Number(text);
  return text === '' || Number.isNaN(value) ? '--' : value.toFixed(2);
};

/** The total: a record without one has earned nothing. */
export const totalOf = (commission: Commission | Figures | null | undefined): string =>
  textOf(commission && 'commissionAmount' in commission ? commission.commissionAmount : 0);

export function amountOf({ itemList }: Commission, code: string): string {
  // The first item with the code counts; the amount of a second one is not added.
  const item = itemList?.find(({ rewardTypeCode }) => rewardTypeCode === code);
  return textOf(item ? item.commissionAmount : 0);
}
