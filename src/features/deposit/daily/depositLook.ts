import type { StateLook } from '#/features/order/rules/orderStates';
import { refundStatusEnum as REFUND, depositStatusEnum as STATE } from './depositRecords';

type Icon = StateLook['icon'];

const depositIcons: Readonly<Partial<Record<number, Icon>>> = {
  [STATE.CANCELLED]: 'cancelled',
  [STATE.PENDING_PAYMENT]: 'pending',
  [STATE.UNUSED]: 'toShip',
  [STATE.PARTIAL_USAGE]: 'toShip',
  [STATE.FULL_USAGE]: 'done',
  [STATE.REFUNDED]: 'done',
};
const refundIcons: Readonly<Partial<Record<number, Icon>>> = {
  [REFUND.CLOSED]: 'cancelled',
  [REFUND.REFUNDED]: 'done',
};

/** What waits for somebody, and a state that isn't known, are on their way. */
export const iconOfDeposit = (status?: number): Icon => depositIcons[status ?? 0] ?? 'onWay';
export const iconOfRefund = (status?: number): Icon => refundIcons[status ?? 0] ?? 'onWay';

/** Not every detail tells its state: the payment asks first whether something is open. */
export const isToPay = ({ statusCode = STATE.PENDING_PAYMENT }: { statusCode?: number }): boolean =>
  statusCode === STATE.PENDING_PAYMENT;
