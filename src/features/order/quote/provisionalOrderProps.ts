export interface ProvisionalOrderDetailProps {
  /** The `orderCode` of the quotation. */
  provisionalOrderId: string;
  /** A new value makes the detail load again. */
  needReloadId?: number;
  /** Its place in the list that it was opened from, and how long the pages of that list are. */
  index?: number;
  pageSize?: number;
  /** The contract or opportunity whose orders that list shows. */
  externalOrderCode?: string;
}
