import type { MessageKey } from '#/i18n/i18n';

/** How a state shows: its text, and the kind of icon that goes with it. Only `pending` waits for the store. */
export interface StateLook {
  text: MessageKey;
  icon: 'pending' | 'toShip' | 'onWay' | 'done' | 'cancelled';
}

const masterStates: Readonly<Record<number, StateLook>> = {
  1: { text: 'pendingPayment', icon: 'pending' },
  3: { text: 'cancelling', icon: 'cancelled' },
  7: { text: 'outgoing', icon: 'toShip' },
  8: { text: 'alreadyShipped', icon: 'onWay' },
  9: { text: 'delivering', icon: 'onWay' },
  33: { text: 'toBePickedUp', icon: 'onWay' },
  34: { text: 'alreadySelfPicked', icon: 'done' },
  18: { text: 'completed', icon: 'done' },
  [-100]: { text: 'canceled', icon: 'cancelled' },
};

const quotationStates: Readonly<Record<number, StateLook>> = {
  [-1]: { text: 'canceled', icon: 'cancelled' },
  0: { text: 'pendingApproval', icon: 'pending' },
  1: { text: 'toBeSubmitted', icon: 'pending' },
  2: { text: 'submitted', icon: 'done' },
  3: { text: 'submissionFailed', icon: 'cancelled' },
  4: { text: 'convertingToSales', icon: 'pending' },
  5: { text: 'conversionFailed', icon: 'cancelled' },
};

/** Nothing for a state that has no name. */
export const masterStateLook = (orderState?: number): StateLook | undefined => masterStates[orderState ?? Number.NaN];
export const quotationStateLook = (orderState?: number): StateLook | undefined =>
  quotationStates[orderState ?? Number.NaN];

const PICKED_UP_LATER = 33;
/** How a detail says it. */
export const masterStateTitle = (orderState?: number): MessageKey | undefined =>
  orderState === PICKED_UP_LATER ? 'toBeSelfPicked' : masterStateLook(orderState)?.text;
