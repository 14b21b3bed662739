import { useCallback, useEffect, useRef, useState } from 'react';
import { KivDialog } from '#/components/common/KivDialog';
import type { KivListHandle } from '#/components/common/listParts';
import { PageContainer } from '#/components/common/PageContainer';
import { makeStyles } from '#/components/common/styles';
import { backHomePage } from '#/features/home/homeNavigation';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteInfo } from '#/shell/Actions';
import { isMenuBelongToCurrentIdentity } from '#/shell/edition';
import { Global } from '#/shell/Global';
import { type RootState, useSelect } from '#/shell/store';
import { setOrderListPV } from '#/shell/tracks/orders';
import { useAlone } from '#/shell/useAlone';
import { useBackKey } from '#/shell/useBackKey';
import { useSteady } from '#/shell/useSteady';
import { useSwipeBack } from '#/shell/useSwipeBack';
import { OrderListFilterDrawer } from '../filter/OrderListFilterDrawer';
import { OrderListFilterGuide } from '../guides/OrderListFilterGuide';
import type { QuotationRow } from '../quotationRecords';
import type { MasterOrderRow } from '../records';
import type { MasterOffer } from '../rules/masterOffers';
import { CancelDialog } from './CancelDialog';
import { MASTER_ORDERS, QUOTATIONS, STORE_ORDERS } from './lists';
import { logOrderList } from './logOrderList';
import { MasterOrderCard } from './MasterOrderCard';
import { numberOf, operateMaster, toMasterOrderDetail } from './masterOperations';
import { OrderTabs, SearchRow, StatusBar } from './OrderListHead';
import { OrderRows } from './OrderRows';
import { QuotationCard } from './QuotationCard';
import { toQuotationDetail } from './quotationOperations';
import { useCancel } from './useCancel';
import { type OrderListProps, useOrderList } from './useOrderList';
import { useQuotations } from './useQuotations';

/** The right to see all orders of the store. */
const STORE_ORDERS_BUTTON = 'oIgDlb';

export const checkStoreOrderPermission = ({
  totalModuleApps,
}: Pick<RootState['PowerInfo'], 'totalModuleApps'>): boolean =>
  totalModuleApps
    .find((menu) => menu.menuRouter === 'OrderList' && isMenuBelongToCurrentIdentity(menu))
    ?.childMenuList?.some(({ menuCode }) => menuCode === STORE_ORDERS_BUTTON) ?? false;

const codeOf = ({ orderCode }: QuotationRow) => orderCode;

const leave = () => backHomePage();

function useWayBack(): void {
  useBackKey(() => {
    if (getCurrentRouteInfo()?.routeName === 'OrderList') leave();
    else {
      logOrderList('返回上一页');
      Actions.pop();
    }
    return true;
  });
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
  const { orderTye, orderDefaultStatus, orderListLoadingState, ...manage } = useSelect((state) => state.OrderManage);
  const hasStoreOrders = useSelect((state) => checkStoreOrderPermission(state.PowerInfo));
  const pin = useSelect((state) => state.Common.userInfo.pin);
  const alone = useAlone();
  const cancel = useCancel(alone, orders.searchMethod);
  const refresh = useSteady(() => void orders.refreshFun());
  const quotations = useQuotations(alone, { askToCancel: cancel.askToCancelQuotation, refresh });
  const [showFilter, setShowFilter] = useState(false);
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  useWayBack();
  useEffect(() => setOrderListPV(), []);

  const isStoreOrder = orderTye === STORE_ORDERS;
  const onMasterOffer = useSteady((offer: MasterOffer, order: MasterOrderRow) =>
    operateMaster(offer, order, { askToCancel: cancel.askToCancel, refresh }),
  );
  const onQuotationOffer = useSteady(quotations.operateQuotation);
  const renderMasterItem = useCallback(
    (order: MasterOrderRow) => (
      <MasterOrderCard
        order={order}
        isStoreOrder={isStoreOrder}
        isPosDevice={Global.isPosDevice}
        pin={pin}
        onOpen={toMasterOrderDetail}
        onOffer={onMasterOffer}
      />
    ),
    [isStoreOrder, pin, onMasterOffer],
  );
  const renderProvisionalItem = useCallback(
    (order: QuotationRow) => <QuotationCard order={order} onOpen={toQuotationDetail} onOffer={onQuotationOffer} />,
    [onQuotationOffer],
  );

  const isQuotations = orderTye === QUOTATIONS;
  const rows = { ...orders.rows, orderListLoadingState };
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
      {isQuotations ? (
        <OrderRows
          key={orderTye}
          {...rows}
          orders={manage.provisionalOrderList}
          keyOf={codeOf}
          renderOrder={renderProvisionalItem}
          isNarrowed={orderDefaultStatus !== null}
          noneText="noQuotationsYet"
        />
      ) : (
        <OrderRows
          key={orderTye}
          {...rows}
          orders={isStoreOrder ? manage.storeOrderList : manage.masterOrderList}
          keyOf={numberOf}
          renderOrder={renderMasterItem}
          isNarrowed={orderDefaultStatus !== null || orders.isNarrowed}
          noneText="noOrdersYet"
        />
      )}
      <OrderListFilterDrawer
        visible={showFilter}
        orderFilterData={orders.orderFilterData}
        orderTagList={manage.orderTagList}
        onConfirm={(filter) => {
          orders.onConfirmFilter(filter);
          setShowFilter(false);
        }}
        onReset={orders.resetFilter}
        closeFilterDrawer={() => setShowFilter(false)}
      />
      <OrderListFilterGuide show={!isQuotations} statusBarHeight={statusBarHeight} />
      <CancelDialog {...cancel} />
      <KivDialog
        show={quotations.deleteDialog}
        overlayClickable
        titleText={t('tips')}
        contentText={t('confirmDeleteQuotation')}
        cancelText={t('cancel')}
        confirmText={t('confirmation')}
        onClose={quotations.onDeleteClose}
        onConfirm={quotations.onDeleteSubmit}
      />
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  page: { backgroundColor: c.page, paddingBottom: 0 },
}));
