/*
 * Maps what staff pick for a quotation to the code that does it, and keeps the state of the delete
 * dialog. Submitting, filling in a code and deleting go through the shared lock; the other choices
 * act directly. A deletion takes two steps: the row is saved in the store when asked about, and
 * read back from there on confirmation.
 */
import { useState } from 'react';
import { dispatch } from '#/shell/store';
import type { Alone } from '#/shell/useAlone';
import type { QuotationRow } from '../quotationRecords';
import type { QuotationOffer } from '../rules/quotationOffers';
import { orderManage } from './lists';
import { salesBook } from './queries';
import { indexOf, operationOn, quotationEffects, showApproval, showFillInCode } from './quotationOperations';
import { submitProvisionalOrder, toOrderVirtualView, trackQuotationSubmit } from './submitQuotation';

interface ListTools {
  askToCancel: (order: QuotationRow) => void;
  refresh: () => void;
}

/** What staff do with the quotations of a list. */
export function useQuotations(run: Alone, { askToCancel, refresh }: ListTools, book = salesBook) {
  const [deleteDialog, setDeleteDialog] = useState(false);

  function askToDelete(item: QuotationRow): void {
    dispatch({ type: 'OrderManage/saveDeleteOrderObj', deleteOrderObj: { item, index: indexOf(item, book) } });
    setDeleteDialog(true);
  }

  function operateQuotation(offer: QuotationOffer, order: QuotationRow): void {
    // The record type demands a handler for each offer, so a new one fails to compile until it is
    // handled here.
    const operations: Record<QuotationOffer, () => void> = {
      submit: () =>
        void run(() => {
          trackQuotationSubmit(order);
          return submitProvisionalOrder(order, { refresh });
        }),
      chooseVirtualAsset() {
        trackQuotationSubmit(order);
        toOrderVirtualView(order);
      },
      fillInCode: () => void run(() => showFillInCode(order)),
      viewProcess: () => showApproval(order, book.externalOrderCode ? 'BilledProduct' : 'OrderList'),
      cancel: () => askToCancel(order),
      delete: () => askToDelete(order),
    };
    operations[offer]();
  }

  /** The dialog goes at once; the lock holds until the model is through. */
  const onDeleteSubmit = () =>
    run(async () => {
      // Taken from the store, where askToDelete put it; without a saved item the dialog just
      // closes.
      const { item } = orderManage().deleteOrderObj;
      setDeleteDialog(false);
      if (item) await dispatch({ type: quotationEffects(book.model).delete, ...operationOn(item, book) });
    });

  // Closing only hides the dialog; the saved item stays in the store.
  return { deleteDialog, onDeleteClose: () => setDeleteDialog(false), onDeleteSubmit, operateQuotation };
}
