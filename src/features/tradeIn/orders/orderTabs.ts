import type { MessageKey } from '#/i18n/i18n';
import type { VIZOrder } from '../tradeInRecords';

/** Old products that the store has collected, and orders that came from elsewhere. */
export const ORDERS = { renewal: 1, viz: 2 } as const;
export type Orders = (typeof ORDERS)[keyof typeof ORDERS];

/** Somebody has been there and looked at the old product. */
export const CHECKED = 30;

export const ALL = 0;
/** By tab. */
export const statusNames = ['all', 'awaitingVisit', 'completed', 'canceled'] as const satisfies readonly MessageKey[];
const statusCodes: Readonly<Record<Orders, ReadonlyArray<readonly number[]>>> = {
  [ORDERS.renewal]: [[10, 20, CHECKED, 40], [10, 20], [CHECKED], [40]],
  [ORDERS.viz]: [[10, CHECKED, 40], [10], [CHECKED], [40]],
};
export const codesOf = (orders: Orders, tab: number): readonly number[] => statusCodes[orders][tab] ?? [];

/** Whether somebody still has to say for whom it is. */
export const isIncomplete = ({ customerFlag }: VIZOrder): boolean => customerFlag === 1;
