import { useEffect, useState } from 'react';
import { setCashierOrderListPV } from '#/shell/tracks/staff';
import type { OrderKind } from './cashierOrders';
import { DepositOrders } from './DepositOrders';
import { GoodsOrders } from './GoodsOrders';

interface Props {
  /** A new value makes the list load again. */
  needReloadId?: number;
  /** "XSDD" or "RCDJ": what was paid. */
  orderType?: string;
}

/** The store's orders as its cashier needs them: those that wait for money, and those that are paid. */
export default function CashierOrderList({ needReloadId }: Props) {
  const [{ kind, visit }, setShown] = useState<{ kind: OrderKind; visit: number }>({ kind: 'goodsOrder', visit: 0 });
  useEffect(() => setCashierOrderListPV(), []);
  const Orders = kind === 'goodsOrder' ? GoodsOrders : DepositOrders;
  return (
    <Orders
      key={visit}
      needReloadId={needReloadId}
      changeOrderType={(next) => setShown({ kind: next, visit: visit + 1 })}
    />
  );
}
