/*
 * Picks the list that belongs to the chosen tab and wires its rows to what can be done with them.
 * The tab, the status and the rows come from the store, under the model that the book names, while
 * refreshing and paging come from the caller's orders. An offer pressed on a card goes to the
 * master or the quotation operations, which either ask through a dialog here or refresh the list.
 * Cancelling and the quotation operations are given the same useAlone value, so one can take
 * account of the other being under way.
 */
import { useCallback } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { type MessageKey, t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { useSelect } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useSteady } from '#/shell/useSteady';
import type { MasterOrderRow } from '../orderRecords';
import type { QuotationRow } from '../quotationRecords';
import type { MasterOffer } from '../rules/masterOffers';
import { CancelDialog } from './CancelDialog';
import { QUOTATIONS, STORE_ORDERS } from './lists';
import { MasterOrderCard } from './MasterOrderCard';
import { numberOf, operateMaster, toMasterOrderDetail } from './masterOperations';
import { OrderRows } from './OrderRows';
import { QuotationCard } from './QuotationCard';
import { salesBook } from './queries';
import { toQuotationDetail } from './quotationOperations';
import { useCancel } from './useCancel';
import type { useOrderList } from './useOrderList';
import { useQuotations } from './useQuotations';

interface Props {
  orders: ReturnType<typeof useOrderList>;
  book?: typeof salesBook;
  /** Where there are none of either kind. */
  noneText?: MessageKey;
}

/**
 * Outside the component, so the list gets the same function at every render.
 */
const codeOf = ({ orderCode }: QuotationRow) => orderCode;

/** The orders or quotations on show, with all that can be done with them. */
export function OrderCards({ orders, book = salesBook, noneText }: Props) {
  // What is left in held includes both provisionalOrderList and masterOrderList; the tab decides
  // below which of them is shown.
  const { orderTye, orderDefaultStatus, orderListLoadingState, ...held } = useSelect((state) => state[book.model]);
  // Read from OrderManage whichever book is given, unlike the other two lists.
  const storeOrderList = useSelect((state) => state.OrderManage.storeOrderList);
  const pin = useSelect((state) => state.Common.userInfo.pin);
  const alone = useAlone();
  const cancel = useCancel(alone, orders.refreshFun, book);
  const refresh = useSteady(() => void orders.refreshFun());
  // Cancelling a quotation goes through the same useCancel as orders do, so one CancelDialog
  // serves both kinds.
  const quotations = useQuotations(alone, { askToCancel: cancel.askToCancelQuotation, refresh }, book);

  const isStoreOrder = orderTye === STORE_ORDERS;
  const onMasterOffer = useSteady((offer: MasterOffer, order: MasterOrderRow) =>
    operateMaster(offer, order, { askToCancel: cancel.askToCancel, refresh }),
  );
  const onQuotationOffer = useSteady(quotations.operateQuotation);
  const onOpenQuotation = useSteady((order: QuotationRow) => toQuotationDetail(order, book));
  // OrderRows wants a renderer that stays the same between renders. This one changes with the kind
  // of list, the pin or the handler, and with nothing else.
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
    (order: QuotationRow) => <QuotationCard order={order} onOpen={onOpenQuotation} onOffer={onQuotationOffer} />,
    [onOpenQuotation, onQuotationOffer],
  );

  // The loading state is written after the spread, so the one from the store wins over any in
  // orders.rows.
  const rows = { ...orders.rows, orderListLoadingState };
  // The tab is the key of the rows, so going from master orders to store orders mounts a new list,
  // though both use the same branch. A chosen status counts as narrowing in both branches;
  // orders.isNarrowed counts for orders alone, since quotations have no search row or filter of
  // their own in the list page.
  return (
    <>
      {orderTye === QUOTATIONS ? (
        <OrderRows
          key={orderTye}
          {...rows}
          orders={held.provisionalOrderList}
          keyOf={codeOf}
          renderOrder={renderProvisionalItem}
          isNarrowed={orderDefaultStatus !== null}
          noneText={noneText ?? 'noQuotationsYet'}
        />
      ) : (
        <OrderRows
          key={orderTye}
          {...rows}
          orders={isStoreOrder ? storeOrderList : held.masterOrderList}
          keyOf={numberOf}
          renderOrder={renderMasterItem}
          isNarrowed={orderDefaultStatus !== null || orders.isNarrowed}
          noneText={noneText ?? 'noOrdersYet'}
        />
      )}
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
    </>
  );
}
