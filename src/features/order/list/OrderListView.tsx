/*
 * Puts the order list page together: tabs in the bar, then search, status chips, rows, the filter
 * drawer and its guide. useOrderList supplies the data and handlers, and the chosen tab and status
 * are read from the OrderManage state, so a change made there redraws the page. What the page
 * keeps itself is whether the drawer is open. The bar's back button, the hardware key and the
 * swipe all lead to backToWork instead of one step back in the stack.
 */
import { useEffect, useRef, useState } from 'react';
import { BackHandler } from 'react-native';
import type { KivListHandle } from '#/components/list/listParts';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { getCurrentRouteInfo } from '#/shell/Actions';
import { isMenuBelongToCurrentIdentity } from '#/shell/edition';
import { backToWork } from '#/shell/openHome';
import { type RootState, useSelect } from '#/shell/store';
import { setOrderListPV } from '#/shell/tracks/orders';
import { useSwipeBack } from '#/shell/useSwipeBack';
import { OrderListFilterDrawer } from '../filter/OrderListFilterDrawer';
import { OrderListFilterGuide } from '../guides/OrderListFilterGuide';
import { MASTER_ORDERS, QUOTATIONS, STORE_ORDERS } from './lists';
import { logOrderList } from './logOrderList';
import { OrderCards } from './OrderCards';
import { OrderTabs, SearchRow, StatusBar } from './OrderListHead';
import { type OrderListProps, useOrderList } from './useOrderList';

/** The right to see all orders of the store. */
const STORE_ORDERS_BUTTON = 'oIgDlb';

/**
 * Looks at the first OrderList menu that belongs to the current identity, and at its children for
 * the button's code. Without such a menu, or when it has no children, the answer is false and not
 * undefined.
 */
export const checkStoreOrderPermission = ({
  totalModuleApps,
}: Pick<RootState['PowerInfo'], 'totalModuleApps'>): boolean =>
  totalModuleApps
    .find((menu) => menu.menuRouter === 'OrderList' && isMenuBelongToCurrentIdentity(menu))
    ?.childMenuList?.some(({ menuCode }) => menuCode === STORE_ORDERS_BUTTON) ?? false;

const leave = backToWork;

function useWayBack(): void {
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      // The page stays mounted below others and its listener stays with it, so it has to check at
      // each press that it is the one on top.
      const isOnTop = getCurrentRouteInfo()?.routeName === 'OrderList';
      if (isOnTop) leave();
      // The key closes a page above that hasn't asked for it.
      else logOrderList('返回上一页');
      // True tells React Native that the press is dealt with; false leaves it to other listeners
      // or the default, so pages above close as usual.
      return isOnTop;
    });
    // Without this, a page that is gone would go on answering the key.
    return () => listener.remove();
  }, []);
  useSwipeBack(() => {
    leave();
    return true;
  });
}

/** The store's orders: quotations, what they have become, and all orders of the store. */
export default function OrderListView(props: OrderListProps) {
  const s = useStyles();
  const list = useRef<KivListHandle>(null);
  const orders = useOrderList(props, list);
  const { orderTye, orderDefaultStatus, orderTagList } = useSelect((state) => state.OrderManage);
  // The selector returns a boolean, so a change in the permissions that leaves the result the same
  // needs no redraw.
  const hasStoreOrders = useSelect((state) => checkStoreOrderPermission(state.PowerInfo));
  const [showFilter, setShowFilter] = useState(false);
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  useWayBack();
  // Counted once for each mount, not for every tab or return.
  useEffect(() => setOrderListPV(), []);

  // Quotations have neither a search row nor the filter guide; the status chips show on every tab.
  const isQuotations = orderTye === QUOTATIONS;
  return (
    <PageContainer
      titleView={
        <OrderTabs
          tabs={hasStoreOrders ? [QUOTATIONS, MASTER_ORDERS, STORE_ORDERS] : [QUOTATIONS, MASTER_ORDERS]}
          chosen={orderTye}
          onChoose={orders.changeTab}
        />
      }
      leftFunc={leave}
      navigationBarStyle={s.bar}
      style={s.page}
    >
      {!isQuotations && <SearchRow {...orders.search} onShowFilter={() => setShowFilter(true)} />}
      <StatusBar tab={orderTye} chosen={orderDefaultStatus} onChoose={orders.changeStatus} />
      <OrderCards orders={orders} />
      <OrderListFilterDrawer
        visible={showFilter}
        orderFilterData={orders.orderFilterData}
        orderTagList={orderTagList}
        onConfirm={(filter) => {
          // Confirming applies the filter and closes the drawer. Resetting just calls resetFilter,
          // and nothing here closes the drawer then.
          orders.onConfirmFilter(filter);
          setShowFilter(false);
        }}
        onReset={orders.resetFilter}
        closeFilterDrawer={() => setShowFilter(false)}
      />
      <OrderListFilterGuide show={!isQuotations} statusBarHeight={statusBarHeight} />
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  page: { backgroundColor: c.page, paddingBottom: 0 },
}));
