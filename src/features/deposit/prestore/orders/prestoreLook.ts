/*
 * Chooses the icon that stands for a prepayment's state.
 */
import type { StateLook } from '#/features/order/rules/orderStates';
import { prestoreStatusEnum as STATE } from '../prestoreRecords';

const icons: Readonly<Partial<Record<number, StateLook['icon']>>> = {
  [STATE.CANCELLED]: 'cancelled',
  [STATE.PENDING_PAYMENT]: 'pending',
  [STATE.UNUSED]: 'toShip',
  [STATE.PARTIAL_USAGE]: 'toShip',
  [STATE.FULL_USAGE]: 'done',
  [STATE.REFUNDED]: 'done',
};

/**
 * A missing state becomes 0, which has no entry, so it ends as 'onWay' just like an unknown
 * number.
 */
export const iconOfPrestore = (status?: number): StateLook['icon'] => icons[status ?? 0] ?? 'onWay';
