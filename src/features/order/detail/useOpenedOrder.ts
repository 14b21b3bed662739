import { useState } from 'react';
import { useSelect } from '#/shell/store';
import type { MasterOrderDetail } from '../orderRecords';

/** The order for which a page above its detail was opened. Another one that opens above takes its place in the model. */
export function useOpenedOrder(): Partial<MasterOrderDetail> {
  const held = useSelect((state) => state.OrderManage.masterOrderDetail);
  const [order, setOrder] = useState(held);
  if (held !== order && held.orderId === order.orderId) setOrder(held);
  return order;
}
