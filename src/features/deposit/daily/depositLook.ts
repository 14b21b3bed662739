import type { StateLook } from '#/features/order/rules/orderStates';
import { refundStatusEnum as REFUND, depositStatusEnum as STATE } from './records';

type Icon = StateLook['icon'];

const depositIcons: Readonly<Partial<Record<number, Icon>>> = {
  [STATE.CANCELLED]: 'cancelled',
  [STATE.PENDING_PAYMENT]: 'pending',
  [STATE.UNUSED]: 'toShip',
  [STATE.PARTIAL_USAGE]: 'toShip',
  [STATE.PENDING_APPROVAL]: 'onWay',
  [STATE.PENDING_REFUND]: 'onWay',
};
const refundIcons: Readonly<Partial<Record<number, Icon>>> = {
  [REFUND.PENDING_APPROVAL]: 'onWay',
  [REFUND.PENDING_REFUND]: 'onWay',
  [REFUND.CLOSED]: 'cancelled',
};

export const iconOfDeposit = (status?: number): Icon => depositIcons[status ?? 0] ?? 'done';
export const iconOfRefund = (status?: number): Icon => refundIcons[status ?? 0] ?? 'done';

export const isToPay = ({ statusCode }: { statusCode?: number }): boolean => statusCode === STATE.PENDING_PAYMENT;
