/*
 * Shows the store's goods orders in two tabs, unpaid and paid, inside the common cashier page.
 * Loading, search and refresh come from useOrderList, while the rows themselves are read from the
 * OrderManage part of the store. A payment goes through masterToPay, which gets the reload to call
 * after it has asked for the order's state.
 */
import { useCallback, useRef, useState } from 'react';
import type { KivListHandle } from '#/components/list/listParts';
import { numberOf } from '#/features/order/list/masterOperations';
import { OrderRows } from '#/features/order/list/OrderRows';
import { useOrderList } from '#/features/order/list/useOrderList';
import type { MasterOrderRow } from '#/features/order/orderRecords';
import { useSelect } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import { CashierOrderCard } from './CashierOrderCard';
import { CashierPage, type KindProps } from './CashierPage';
import { cashierTabs, masterToPay, openOrder } from './cashierOrders';

/**
 * Joins the states of a tab as one text: tab 0 gives "1", tab 1 gives "7,8,9,18,33,34".
 */
const statesOf = (tab: number) => cashierTabs[tab]?.states ?? '';

/** Orders of goods. */
export function GoodsOrders({ needReloadId, changeOrderType }: KindProps) {
  const list = useRef<KivListHandle>(null);
  const [selectedTab, setSelectedTab] = useState(0);
  // Starts with the states of tab 0, which must agree with the initial selectedTab above.
  const orders = useOrderList({ needReloadId, initialMasterStatus: statesOf(0) }, list);
  const { masterOrderList, orderListLoadingState } = useSelect((state) => state.OrderManage);

  function onChangeTab(tab: number): void {
    // The highlight changes at once, without waiting for the answer to the query below.
    setSelectedTab(tab);
    orders.changeStatus(statesOf(tab));
  }
  const reload = useSteady(() => void orders.refreshFun());
  // The only dependency of renderOrder, so the cards get a new renderer just when this function
  // changes.
  const pay = useSteady((order: MasterOrderRow) => masterToPay(order, reload));
  const renderOrder = useCallback(
    (order: MasterOrderRow) => <CashierOrderCard order={order} onOpen={openOrder} onPay={pay} />,
    [pay],
  );
  return (
    <CashierPage
      kind="goodsOrder"
      changeOrderType={changeOrderType}
      searchValue={orders.search.value}
      searchPlaceholder="searchByOrderNumberDes"
      onChangeSearch={orders.search.onChange}
      onSearch={orders.search.onSearch}
      selectedTab={selectedTab}
      onChangeTab={onChangeTab}
    >
      <OrderRows
        {...orders.rows}
        orders={masterOrderList}
        keyOf={numberOf}
        renderOrder={renderOrder}
        orderListLoadingState={orderListLoadingState}
        isNarrowed={orders.isNarrowed}
        noneText="emptyNoOrderTip"
      />
    </CashierPage>
  );
}
