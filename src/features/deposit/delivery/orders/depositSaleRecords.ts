import type { MasterOrderRow } from '#/features/order/orderRecords';

/** One of the orders that were made together with a deposit order; each becomes a sale by itself. */
export interface DepositChild
  extends Partial<Pick<MasterOrderRow, 'orderId' | 'userPin' | 'imagePrefix' | 'customerOrderSubs' | 'realPayFee'>> {
  /** Under which it is settled as a sale. */
  trialOrderCode: string;
  /** Its customer is a store's public one. */
  isCommonPin?: boolean;
}

/** Whether a deposit order can become a sale now. */
export interface SaleCheck {
  statusValid?: boolean;
  childOrderList?: readonly DepositChild[] | null;
}

/** Whether the store has to convert deposits before it may take others. */
export interface DepositGate {
  existNotTransferred?: boolean;
  /** Says which. */
  info?: string;
}
