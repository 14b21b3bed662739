import type { MasterOrderRow } from '../../orderRecords';

export interface MasterOrderDetailProps {
  masterOrderId: string;
  /** The order's customer. */
  userPin?: string;
  /** One of `OrderDetailQuerySceneEnum`. */
  queryScene?: number;
  /** The row that was pressed. */
  masterOrderInfo?: Partial<MasterOrderRow>;
  /** Among all orders of the store. */
  isStoreOrder?: boolean;
  /** "CashierOrderList", "AIAssistant" or "OrderSearchView". */
  from?: string;
  /** A new value makes it load again. */
  needReloadId?: unknown;
}
