import type { RefundRow } from '../contracts/contractRecords';

/** A refund of services, with where its money goes and who decides on it. */
export interface ServiceRefundDetail extends Partial<RefundRow> {
  orderId?: string;
  refundReason?: string;
  /** How it was paid, and goes back: one of `servicePayWayEnum`. */
  refundPayType?: string;
  createTime?: string;
  /** With this a refund that has failed is asked for again. */
  retryTradeCode?: string;
  processInfos?: ReadonlyArray<{ processId: string }> | null;
  /** Names of the areas. */
  bankProvince?: string;
  bankCity?: string;
  branchName?: string;
  bankAccountName?: string;
  bankName?: string;
  bankCardNo?: string;
  bankBranchCode?: string;
}
