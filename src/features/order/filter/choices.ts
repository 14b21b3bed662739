/*
 * Holds the rules of the filter drawer apart from its view: the empty state, the check before
 * confirming and the translation into the record for the list. Callers run filterFault first and
 * build the record only if it returns undefined, as filterRecordOf itself checks nothing.
 */
import { daysBeforeToday, daysBetween, today } from '#/shell/days';
import type { OrderFilterRecord, VisitState, WaitingDays } from './filterRecords';

/**
 * Compared with the difference between the two dates: 1 January to 2 March 2026 is 60 and passes,
 * 3 March makes 61 and is refused.
 */
const LONGEST_RANGE = 60;

/** What is chosen in the drawer. Dates are "YYYY-MM-DD"; a shortcut of 0 is none. */
export interface FilterChoices {
  filterFlag: number | null;
  orderCreateTimeStart: string | null;
  orderCreateTimeEnd: string | null;
  /**
   * Serves the drawer's display and is not part of the record; a range from the calendar sets it
   * to 0.
   */
  selectShortcutDay: number;
  deliveryDateStart: string | null;
  deliveryDateEnd: string | null;
  selectDeliveryShortcutDay: number;
  isFollowVisited: VisitState | null;
  alreadySoldNotPickedDays: WaitingDays | null;
  /** Days that are typed; they win over the chosen ones. */
  alreadySoldNotPickedCustomDays: string;
  customMobilePhone: string;
  customPhoneCode: string;
  receiverMobilePhone: string;
  receiverPhoneCode: string;
  selectedTagCodes: readonly string[];
}

export const noChoices: FilterChoices = {
  filterFlag: null,
  orderCreateTimeStart: null,
  orderCreateTimeEnd: null,
  selectShortcutDay: 0,
  deliveryDateStart: null,
  deliveryDateEnd: null,
  selectDeliveryShortcutDay: 0,
  isFollowVisited: null,
  alreadySoldNotPickedDays: null,
  alreadySoldNotPickedCustomDays: '',
  customMobilePhone: '',
  customPhoneCode: '',
  receiverMobilePhone: '',
  receiverPhoneCode: '',
  selectedTagCodes: [],
};

/**
 * A range with an open end is not measured and passes.
 */
const isTooLong = (start: string | null, end: string | null) =>
  start !== null && end !== null && daysBetween(start, end) > LONGEST_RANGE;

/** Message key of what keeps the choices from being a filter. */
export function filterFault(choices: FilterChoices): 'orderTimeTooLong' | 'deliveryTimeTooLong' | undefined {
  // The order time is checked first, so if both ranges are too long, this key is the one reported.
  if (isTooLong(choices.orderCreateTimeStart, choices.orderCreateTimeEnd)) return 'orderTimeTooLong';
  if (isTooLong(choices.deliveryDateStart, choices.deliveryDateEnd)) return 'deliveryTimeTooLong';
  return undefined;
}

function paidWithin({ alreadySoldNotPickedCustomDays: typed, alreadySoldNotPickedDays }: FilterChoices) {
  // A typed "0" is a non-empty string and beats a chosen 30, yet the resulting 0 sets no payment
  // dates. Text without a leading number gives NaN, with the same outcome. On 10 May 2026, 30 days
  // become 2026-04-10 to 2026-05-10.
  const days = typed ? Number.parseInt(typed, 10) : alreadySoldNotPickedDays;
  return {
    orderPayTimeStart: days ? daysBeforeToday(days) : null,
    orderPayTimeEnd: days ? today() : null,
  };
}

export const filterRecordOf = (choices: FilterChoices): OrderFilterRecord => ({
  filterFlag: choices.filterFlag,
  orderCreateTimeStart: choices.orderCreateTimeStart,
  orderCreateTimeEnd: choices.orderCreateTimeEnd,
  customerPhone: choices.customMobilePhone,
  customerAreaCode: choices.customPhoneCode,
  receipientPhone: choices.receiverMobilePhone,
  receipientAreaCode: choices.receiverPhoneCode,
  deliveryDateStart: choices.deliveryDateStart,
  deliveryDateEnd: choices.deliveryDateEnd,
  isFollowVisited: choices.isFollowVisited,
  ...paidWithin(choices),
  orderTagCodes: choices.selectedTagCodes,
});
