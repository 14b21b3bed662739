import type { DepositCustomer, DepositRefund } from '../daily/depositRecords';

/** An activity under which customers pay ahead. */
export interface PrestoreActivity {
  id: string | number;
  code: string;
  name?: string;
  startDate?: string;
  endDate?: string;
}

/** Where whoever shares an activity has found it. */
export interface ShareSource {
  shareSource?: string;
  shareSourceSign?: string;
}

/** What one coupon costs ahead, and what it takes off later. Amounts are in yuan. */
export interface Prepaid {
  depositAmount?: string | number;
  couponAmount?: string | number;
  /** The sum of goods from which it counts. */
  quota?: string | number;
}

/** One of the amounts that an activity offers. */
export interface PrestoreGrade extends Prepaid {
  id: string;
  /** The most that one order may hold. */
  singleLimit?: number;
  /** Whether the customer that was asked for may order it. */
  checkFlag?: boolean;
  /** Why not. */
  resultMsg?: string;
}

export interface PrestoreActivityDetail extends PrestoreActivity {
  gradeList?: readonly PrestoreGrade[] | null;
  /** Where its customers may have come from. */
  activitySourceList?: readonly string[] | null;
  /** The stores and the kinds of goods in which its coupons count. */
  storeNameList?: readonly string[] | null;
  categoryNameList?: readonly string[] | null;
}

/** How a prepayment stands. */
export const prestoreStatusEnum = {
  CANCELLED: -1,
  PENDING_PAYMENT: 10,
  UNUSED: 20,
  PARTIAL_USAGE: 22,
  FULL_USAGE: 23,
  REFUNDED: 60,
} as const;

/** One coupon of a prepayment. */
export interface PrestoreItem extends Prepaid {
  depositDetailNum: string;
  statusName?: string;
  /** Whether its money may be asked back. */
  refundFlag?: boolean;
  /** Of the refund that is on its way, or done. */
  refundNum?: string;
}

/** Who has paid; a prepayment calls their account by another name. */
export type PrestoreCustomer = Omit<DepositCustomer, 'customerPin'> & { customerCode?: string };

export interface Prestore extends PrestoreCustomer, Prepaid {
  depositNum: string;
  activityName?: string;
  totalQuantity?: number;
  totalAmount?: string | number;
  /** One of `prestoreStatusEnum`. */
  statusCode?: number;
  statusName?: string;
  createTime?: string | number;
  payTime?: string | number;
  salesmanName?: string;
  activitySource?: string;
  depositDetailList?: readonly PrestoreItem[] | null;
}

/** One coupon's money on its way back to the customer. */
export interface PrestoreRefund extends PrestoreCustomer, Prepaid, Omit<DepositRefund, 'id' | 'depositDetail'> {
  depositDetailNum?: string;
  activityName?: string;
}

export interface RefundReason {
  code: string;
  name?: string;
}

/** What a form asks the gateway to make. */
export interface PrestoreToMake {
  /** Made with the form: however often it is sent, it gives one prepayment. */
  formNum: string;
  channelCode: 1;
  customerCode: string;
  customerPhone: string;
  customerName: string;
  storeCode?: string | number;
  storeName?: string;
  totalQuantity: number;
  salesmanName?: string;
  activityCode: string;
  gradeId: string;
  areaCode: string;
  email?: string;
  customerTitleCode?: string;
  activitySource?: string;
}
