/** Where the money of a transfer goes back to. */
export interface RefundAccount {
  bankProvince: string;
  bankCity: string;
  branchName: string;
  bankAccountName: string;
  bankName: string;
  bankCardNo: string;
  bankBranchCode: string;
}

/** What is given back of a line of an order. */
export interface ServiceRefund {
  id: string;
  orderId: string;
  /** The line, and so many units of it. */
  uuid: string;
  num: number;
  /** In yuan. */
  amount: number;
  reason: string;
  /** One of `servicePayWayEnum`. */
  payWay: string;
  /** One of `REFUND_STATUS_ENUM`. */
  state: number;
  createTime: string;
  staffPin: string;
  /** What tells the application from others, and is the same when it is sent again. */
  formId?: string;
  /** So many times it was asked for again, after it had failed. */
  retries?: number;
  account?: RefundAccount;
}
