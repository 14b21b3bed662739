/*
 * Shows the orders of a store under tabs that stand for sets of order states, with a search field
 * and a way to pay. The outer component holds only a counter, which serves as the key of the inner
 * one. The inner one keeps the tab and the menu, steers loading through useOrderList and reads the
 * rows from the store's OrderManage state.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import type { KivListHandle } from '#/components/common/listParts';
import { notBuilt } from '#/components/common/notBuilt';
import { PageContainer } from '#/components/common/PageContainer';
import { makeStyles } from '#/components/common/styles';
import { useSelect } from '#/shell/store';
import { setCashierOrderListPV } from '#/shell/tracks/staff';
import { useSteady } from '#/shell/useSteady';
import { numberOf } from '../list/masterOperations';
import { OrderRows } from '../list/OrderRows';
import { useOrderList } from '../list/useOrderList';
import type { MasterOrderRow } from '../records';
import { CashierSearch, CashierTabs, KindMenu, KindTitle, type OrderKind } from './CashierHead';
import { CashierOrderCard } from './CashierOrderCard';
import { cashierTabs, masterToPay, openOrder, toScanPage } from './cashierOrders';

interface Props {
  /** A new value makes the list load again. */
  needReloadId?: number;
  /** "XSDD" or "RCDJ": what was paid. */
  orderType?: string;
}

/**
 * A tab outside cashierTabs gives an empty text rather than an error.
 */
const statesOf = (tab: number) => cashierTabs[tab]?.states ?? '';

/** The store's orders as its cashier needs them: those that wait for money, and those that are paid. */
export default function CashierOrderList({ needReloadId }: Props) {
  const [visit, setVisit] = useState(0);
  // Counts the page view once per mount. It stands out here because the inner component mounts
  // again at each startAnew, which would count another view.
  useEffect(() => setCashierOrderListPV(), []);
  // A new key makes React drop CashierOrders and mount another. When visit goes from 0 to 1, its
  // state and that of its hooks start over, so the first tab is chosen again.
  return <CashierOrders key={visit} needReloadId={needReloadId} startAnew={() => setVisit(visit + 1)} />;
}

function CashierOrders({ needReloadId, startAnew }: Props & { startAnew: () => void }) {
  const s = useStyles();
  // Goes both to useOrderList and to OrderRows, which gives the hook a handle on the list that is
  // drawn.
  const list = useRef<KivListHandle>(null);
  const [selectedTab, setSelectedTab] = useState(0);
  const [showOrderTypeModel, setShowOrderTypeModel] = useState(false);
  const selectedOrderType: OrderKind = 'goodsOrder';
  // The states of tab 0 must match the first value of selectedTab, or the marked tab and the
  // loaded orders would differ.
  const orders = useOrderList({ needReloadId, initialMasterStatus: statesOf(0) }, list);
  const { masterOrderList, orderListLoadingState } = useSelect((state) => state.OrderManage);

  // The marked tab and the states asked for are kept apart, so both have to change here together.
  function onChangeTab(tab: number): void {
    setSelectedTab(tab);
    orders.changeStatus(statesOf(tab));
  }
  // Choosing goods orders, the kind that is shown already, isn't ignored: it starts the page's
  // list over from the first tab.
  function changeOrderType(kind: OrderKind): void {
    setShowOrderTypeModel(false);
    if (kind === 'dailyDepositOrder') notBuilt('DepositOrderList');
    else startAnew();
  }

  const reload = useSteady(() => void orders.refreshFun());
  // Hands reload on, so that the payment can have the list loaded again.
  const pay = useSteady((order: MasterOrderRow) => masterToPay(order, reload));
  // Depends on pay alone, so OrderRows gets the same function for as long as pay stays the same,
  // and not a new one for every letter typed in the search field.
  const renderOrder = useCallback(
    (order: MasterOrderRow) => <CashierOrderCard order={order} onOpen={openOrder} onPay={pay} />,
    [pay],
  );
  return (
    <PageContainer
      titleView={
        <KindTitle
          selected={selectedOrderType}
          isOpen={showOrderTypeModel}
          onPress={() => setShowOrderTypeModel(!showOrderTypeModel)}
        />
      }
      navigationBarStyle={s.bar}
      style={s.page}
    >
      <CashierSearch
        value={orders.searchValue}
        onChange={orders.changeSearch}
        onSearch={orders.searchMethod}
        onScan={toScanPage}
      />
      <CashierTabs selected={selectedTab} onChoose={onChangeTab} />
      <OrderRows
        ref={list}
        orders={masterOrderList}
        keyOf={numberOf}
        renderOrder={renderOrder}
        orderListLoadingState={orderListLoadingState}
        refreshing={orders.refreshing}
        onRefresh={orders.onRefresh}
        onEndReached={orders.onEndReached}
        isNarrowed={orders.isNarrowed}
        noneText="emptyNoOrderTip"
      />
      {showOrderTypeModel && (
        <KindMenu
          selected={selectedOrderType}
          onChoose={changeOrderType}
          onClose={() => setShowOrderTypeModel(false)}
        />
      )}
    </PageContainer>
  );
}

/**
 * Both go to PageContainer: bar takes away the line under the navigation bar, and page the padding
 * below the list.
 */
const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  page: { backgroundColor: c.page, paddingBottom: 0 },
}));
