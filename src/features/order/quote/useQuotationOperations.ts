/*
 * Decides what can be done with the quotation on show and carries it out. The hook takes the
 * quotation and its refresh functions from useQuotation, and the list rules from a QuotationKind.
 * A chosen offer goes through operate, which acts directly or opens the dialog; the dialog's
 * confirmation then cancels or deletes. Afterwards the result flows back through refresh, or the
 * page closes.
 */
import { useState } from 'react';
import type { SubmittedOrder } from '#/features/checkout/settlementRecords';
import { useClosePage } from '#/shell/closePage';
import { SPM_B, SPM_C } from '#/shell/spm';
import { dispatch, useSelect } from '#/shell/store';
import { setProvisionalOrderCancelClick, setProvisionalOrderSubmitClick } from '#/shell/tracks/orders';
import { useAlone } from '#/shell/useAlone';
import { orderPageBelow } from '../list/orderPages';
import { quotationEffects, shopIdOfUser, showApproval, showFillInCode } from '../list/quotationOperations';
import { paySubmitted, submitProvisionalOrder, toOrderVirtualView } from '../list/submitQuotation';
import type { OrderModel } from '../model/orderState';
import type { QuotationDetail, QuotationRow } from '../quotationRecords';
import { type QuotationOffer, quotationOffers } from '../rules/quotationOffers';
import { quotationStateEnum } from '../rules/quotationStates';
import { removeFromList } from './listBelow';
import { pickProduct } from './pickProduct';
import type { useQuotation } from './useQuotation';

/** A submitted quotation whose payment couldn't begin is paid for from here. */
export type DetailOffer = QuotationOffer | 'pay';

/**
 * A tuple that is spread into the click trackers for both submitting and cancelling, so the two
 * report the same fields.
 */
const clicked = ({ orderCode, orderType }: QuotationDetail) =>
  [
    { shopId: shopIdOfUser(), orderId: orderCode, orderType },
    SPM_B.ProvisionalOrderDetail,
    SPM_C.ProvisionalOrderDetail_Operate,
  ] as const;

/** As lists have it. */
const rowOf = (order: QuotationDetail): QuotationRow => ({
  ...order,
  num: order.totalNum,
  provisionalOrderSkuList: pickProduct(order.provisionalCartProductDTOList),
});

const { CANCELLED, SUBMITTED } = quotationStateEnum;

/** What is particular about quotations of one kind of sale. */
export interface QuotationKind {
  /** Where they are held. */
  model: OrderModel;
  offersOf: (order: QuotationDetail) => readonly QuotationOffer[];
  showApproval: (order: QuotationRow) => void;
  isDeposit?: boolean;
}
export const saleQuotations: QuotationKind = {
  model: 'OrderManage',
  offersOf: quotationOffers,
  // Passes the order alone, while the billed kind also names its own page model.
  showApproval: (order) => showApproval(order),
};
/** Those of a contract or an opportunity, which have a list of their own. */
export const billedQuotations: QuotationKind = {
  model: 'BilledProduct',
  offersOf: quotationOffers,
  showApproval: (order) => showApproval(order, 'BilledProduct'),
};

/** What staff can do with the quotation of a detail. */
export function useQuotationOperations(
  { order, refresh, expire, isClosed }: ReturnType<typeof useQuotation>,
  { offersOf, isDeposit, ...kind }: QuotationKind,
) {
  // Submitting, the fill-in code, paying and the dialog's confirmation all go through this one
  // runner.
  const run = useAlone();
  const closePage = useClosePage();
  const effects = quotationEffects(kind.model);
  const [deleteDialog, setDeleteDialog] = useState(false);
  const [content, setContent] = useState<'delete' | 'cancel'>('cancel');
  // Once set it stays for the life of the page, and "pay" becomes the sole offer whatever state
  // the quotation has.
  const [unpaid, setUnpaid] = useState<SubmittedOrder>();
  // Compared with the order's userPin if the order has no isCommonPin; an explicit false is kept.
  const publicPin = useSelect((state) => state.Common.publicPin);
  /** Only lists tell whether the customer is the store's public one. */
  const told = (order: QuotationDetail) => ({
    ...order,
    isCommonPin: order.isCommonPin ?? order.userPin === publicPin,
  });

  function ask(about: typeof content): void {
    // The content is set along with the opening, so the dialog never shows the question of an
    // earlier offer.
    setContent(about);
    setDeleteDialog(true);
  }

  // The callbacks shared by submitting and paying. They are wrapped so that no argument from the
  // caller slips into refresh, which would take it for an order state.
  const place = {
    refresh: () => refresh(),
    onRefused: () => refresh(),
    onUnpaid(submitted: SubmittedOrder): void {
      setUnpaid(submitted);
      // Marks the quotation as submitted at once, before the reload that refresh also brings
      // about.
      refresh(SUBMITTED);
    },
  };

  async function submit(order: QuotationDetail): Promise<void> {
    setProvisionalOrderSubmitClick(...clicked(order));
    await submitProvisionalOrder(rowOf(order), place);
    // There is no list to go back to.
    if (!orderPageBelow()) refresh();
  }

  function operate(offer: DetailOffer): void {
    // Offers can't be carried out until the quotation has loaded.
    if (!order) return;
    // Being a full Record, it makes the type check fail if a new offer gets no operation.
    const operations: Record<DetailOffer, () => void> = {
      submit: () => void run(() => submit(order)),
      chooseVirtualAsset() {
        setProvisionalOrderSubmitClick(...clicked(order));
        // Has to come before the other page opens, so that the detail loads again on coming back.
        expire();
        toOrderVirtualView(rowOf(order), isDeposit);
      },
      fillInCode: () => void run(() => showFillInCode(rowOf(order), order.shopId ?? '')),
      // Does nothing without an unpaid submission.
      pay: () => void run(async () => unpaid && paySubmitted(unpaid, order, place)),
      viewProcess: () => kind.showApproval(rowOf(order)),
      cancel: () => ask('cancel'),
      delete: () => ask('delete'),
    };
    operations[offer]();
  }

  async function deleteOrder({ orderCode: orderId }: QuotationDetail): Promise<void> {
    await dispatch({
      type: effects.delete,
      orderId,
      // The row goes and the page closes from this callback, not after the await, so a deletion
      // that never calls it leaves both in place. If the user has already left, refresh turns to
      // the list instead of closing a page.
      detailCallBack() {
        removeFromList(orderId, kind.model);
        if (isClosed()) refresh();
        else closePage();
      },
    });
  }

  async function cancelOrder(order: QuotationDetail): Promise<void> {
    setProvisionalOrderCancelClick(...clicked(order));
    // Stays false unless the callback runs. Then refresh gets undefined, which reloads without
    // claiming a new state.
    let isDone = false;
    await dispatch({
      type: effects.cancel,
      orderId: order.orderCode,
      detailCallBack() {
        isDone = true;
      },
    });
    // Also after a refusal: a colleague may have been faster.
    refresh(isDone ? CANCELLED : undefined);
  }

  return {
    offers: unpaid ? (['pay'] as const) : order ? offersOf(told(order)) : [],
    operate,
    dialog: {
      deleteDialog,
      content,
      onCloseDelete: () => setDeleteDialog(false),
      onConfirm: () =>
        void run(async () => {
          // Closes the dialog before the request starts, so it isn't left open while that runs.
          setDeleteDialog(false);
          if (order) await (content === 'delete' ? deleteOrder(order) : cancelOrder(order));
        }),
    },
  };
}
