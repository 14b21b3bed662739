/*
 * Shows the deposits of a store on two tabs, quotations that await approval and the orders made
 * from them. `useOrderList` drives tabs, search, filter and refresh with the rules of
 * `depositBook`, while the rows and the chosen tab and state are read from the
 * `DeliveryDedOrderManage` model. Offers on an order card lead to the conversion or to the shared
 * operations, and both get a way to refresh the list.
 */
import Plus from 'lucide-react-native/icons/plus';
import { useCallback, useRef, useState } from 'react';
import { FootButton } from '#/components/button/FootButton';
import type { KivListHandle } from '#/components/list/listParts';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { OrderListFilterDrawer } from '#/features/order/filter/OrderListFilterDrawer';
import { CancelDialog } from '#/features/order/list/CancelDialog';
import { MASTER_ORDERS, QUOTATIONS } from '#/features/order/list/lists';
import { numberOf, operateMaster } from '#/features/order/list/masterOperations';
import { OrderTabs, SearchRow, StatusBar } from '#/features/order/list/OrderListHead';
import { OrderRows } from '#/features/order/list/OrderRows';
import { useCancel } from '#/features/order/list/useCancel';
import { type OrderListProps, useOrderList } from '#/features/order/list/useOrderList';
import type { MasterOrderRow } from '#/features/order/orderRecords';
import type { QuotationRow } from '#/features/order/quotationRecords';
import { t } from '#/i18n/i18n';
import { backToWork } from '#/shell/openHome';
import { useSelect } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useSteady } from '#/shell/useSteady';
import { useSystemBack } from '#/shell/useSystemBack';
import { DepositOrderCard, DepositQuotationCard } from './DepositCards';
import { depositBook, depositStates } from './depositBook';
import type { DepositOffer } from './depositOffers';
import { registerCustom } from './registerCustom';
import { useConversion } from './useConversion';

const titles = { [QUOTATIONS]: 'depositQuotations', [MASTER_ORDERS]: 'depositOrders' } as const;
const codeOf = ({ orderCode }: QuotationRow) => orderCode;
/**
 * Serves the arrow in the bar and the system's back key. True tells the system that the key was
 * handled, so it does not also close the page.
 */
const leave = () => {
  backToWork();
  return true;
};

export interface DepositListProps extends OrderListProps {
  /** When one was taken: the list begins anew, as its state or search may leave that one out. */
  takenAt?: number;
}

/** The store's deposits for goods that are delivered later: first their approval, then the orders. */
export default function DedOrderListView({ takenAt, ...props }: DepositListProps) {
  // A new `takenAt` changes the key, so React drops the old list with its local state and mounts a
  // new one. Without a change, new props reach the list that is already there. The tab of
  // quotations is only a default, as the spread props may name another.
  return <Deposits key={takenAt} aiSearchOrderTye={QUOTATIONS} {...props} />;
}

function Deposits(props: OrderListProps) {
  const s = useStyles();
  const list = useRef<KivListHandle>(null);
  const orders = useOrderList(props, list, depositBook);
  // What is left in `manage` includes the rows of both tabs, each in a list of its own.
  const { orderTye, orderDefaultStatus, orderListLoadingState, ...manage } = useSelect(
    (state) => state.DeliveryDedOrderManage,
  );
  const cancel = useCancel(useAlone(), orders.refreshFun);
  const refresh = useSteady(() => void orders.refreshFun());
  const conversion = useConversion(refresh);
  const [showFilter, setShowFilter] = useState(false);
  useSystemBack(leave);

  // Only the conversion is handled here, since it needs the popup of this page. Other offers go to
  // `operateMaster`, which gets the cancel dialog and the refresh handed in.
  const onOffer = useSteady((offer: DepositOffer, order: MasterOrderRow) => {
    if (offer === 'convertToSales') void conversion.reSale(order);
    else operateMaster(offer, order, { askToCancel: cancel.askToCancel, refresh });
  });
  // Kept until `onOffer` changes, so the rows are not given a new render function each time the
  // page draws, for instance when the filter opens.
  const renderMasterItem = useCallback(
    (order: MasterOrderRow) => <DepositOrderCard order={order} onOffer={onOffer} />,
    [onOffer],
  );
  // A chosen state narrows the list just as a search or filter does. It is compared with null, so
  // that a state of 0 counts as chosen too.
  const rows = {
    ...orders.rows,
    orderListLoadingState,
    isNarrowed: orderDefaultStatus !== null || orders.isNarrowed,
    noneText: 'noDepositsYet',
  } as const;
  // The tabs hold different records, so each has its own rows, key and card. The `key` on
  // `OrderRows` makes React mount a new list when the tab changes instead of reusing the other
  // one's.
  return (
    <PageContainer
      titleView={
        <OrderTabs tabs={[QUOTATIONS, MASTER_ORDERS]} titles={titles} chosen={orderTye} onChoose={orders.changeTab} />
      }
      leftFunc={leave}
      navigationBarStyle={s.bar}
      style={s.page}
    >
      <SearchRow {...orders.search} onShowFilter={() => setShowFilter(true)} />
      <StatusBar
        tab={orderTye}
        quotationStates={depositStates}
        chosen={orderDefaultStatus}
        onChoose={orders.changeStatus}
      />
      {orderTye === QUOTATIONS ? (
        <OrderRows
          key={orderTye}
          {...rows}
          orders={manage.provisionalOrderList}
          keyOf={codeOf}
          renderOrder={renderProvisionalItem}
        />
      ) : (
        <OrderRows
          key={orderTye}
          {...rows}
          orders={manage.masterOrderList}
          keyOf={numberOf}
          renderOrder={renderMasterItem}
        />
      )}
      <FootButton icon={Plus} title={t('newDeliveryDeposit')} onPress={registerCustom} />
      <OrderListFilterDrawer
        visible={showFilter}
        orderFilterData={orders.orderFilterData}
        only={{ title: t('depositConversion'), options: orderTye === QUOTATIONS ? [] : conversions() }}
        onConfirm={({ filterFlag: transferStatus, orderCreateTimeStart, orderCreateTimeEnd }) => {
          // The drawer's general `filterFlag` means the conversion here and is passed on as
          // `transferStatus`. On the tab of quotations the drawer has no such options, as nothing
          // there can be converted yet.
          orders.filterBy({ transferStatus, orderCreateTimeStart, orderCreateTimeEnd });
          setShowFilter(false);
        }}
        onReset={orders.resetFilter}
        closeFilterDrawer={() => setShowFilter(false)}
      />
      <CancelDialog {...cancel} />
      {conversion.popup}
    </PageContainer>
  );
}

/**
 * Null asks for both kinds, while 0 is a real choice, so a test for truthiness would confuse them.
 * As a function, it looks up the names when the page draws, not when the module loads.
 */
const conversions = () => [
  { value: null, name: t('all') },
  { value: 0, name: t('notConverted') },
  { value: 1, name: t('converted') },
];

/**
 * Needs nothing from the component, so it stands outside and remains the same function at each
 * render.
 */
const renderProvisionalItem = (order: QuotationRow) => <DepositQuotationCard order={order} />;

const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  page: { backgroundColor: c.page, paddingBottom: 0 },
}));
