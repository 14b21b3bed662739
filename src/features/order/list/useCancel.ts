/*
 * Keeps one target, an order or a quotation, for a confirmation dialog and carries out its
 * cancellation. The two ask functions set the target and save its data in the store; the dialog's
 * text is derived from the target at each render. Confirming runs inside the lock that is passed
 * in, calls the matching cancellation and then clears target and store, whatever the outcome.
 * Orders call the given refresh afterwards, quotations leave what follows to their effect.
 */
import { useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import {
  extractChildOrderIds,
  getRelatedCancelOrders,
  hasRelatedCancelHint,
} from '#/features/cart/merchant/orderGroups';
import { t } from '#/i18n/i18n';
import { isTovrinAppPopSalesEnabled } from '#/i18n/tenant';
import { dispatch } from '#/shell/store';
import type { Alone } from '#/shell/useAlone';
import { QUERY_CHILD_ORDER_SCENE_TYPE } from '../model/orderService';
import type { MasterOrderRow } from '../orderRecords';
import type { QuotationRow } from '../quotationRecords';
import { quotationStateEnum } from '../rules/quotationStates';
import { numberOf } from './masterOperations';
import { salesBook } from './queries';
import { indexOf, operationOn, quotationEffects, trackQuotationCancel } from './quotationOperations';

/** What is to be cancelled. */
type Target =
  | { order: MasterOrderRow; quotation?: undefined; relatedCancelOrderIds: readonly string[] }
  | { quotation: QuotationRow; order?: undefined };

export interface CancelQuestion {
  /** Orders that are cancelled as well; none where the question isn't about that. */
  related?: readonly string[];
  lines: readonly string[];
}

/**
 * The tenant setting comes first: with it off, neither the hint nor the flag on the order counts,
 * and nothing is fetched or listed.
 */
const takesOthersAlong = (order: MasterOrderRow) =>
  isTovrinAppPopSalesEnabled() && (hasRelatedCancelHint(order) || Boolean(order.relatedCancelFlag));

function questionOf(target: Target): CancelQuestion {
  if (target.quotation) {
    const isInApproval = target.quotation.orderState === quotationStateEnum.IN_APPROVAL;
    return { lines: [t(isInApproval ? 'confirmCancelQuotationAndApproval' : 'confirmCancelQuotation')] };
  }
  const { order, relatedCancelOrderIds } = target;
  // Ids that were fetched win over what the row itself carries, so the list can change while the
  // dialog is open. Of a related order, the first non-empty value among its ids and names is
  // shown.
  const found = relatedCancelOrderIds.length
    ? relatedCancelOrderIds
    : getRelatedCancelOrders(order).map(({ orderIdStr, orderId, skuName, name }) =>
        String(orderIdStr || orderId || skuName || name || ''),
      );
  // An order that takes others along but has none found gives an empty list, not undefined.
  return {
    related: takesOthersAlong(order) ? found : undefined,
    lines: [t('cancelCustomerOrderWarning'), t('confirmCancel')],
  };
}

/** The one dialog that cancels orders and quotations. */
export function useCancel(run: Alone, refresh: () => Promise<void>, book = salesBook) {
  const [target, setTarget] = useState<Target>();
  const [isLoading, setIsLoading] = useState(false);

  async function fetchRelatedCancelOrderIds(order: MasterOrderRow): Promise<void> {
    const orderId = numberOf(order);
    const params = { orderId, sceneType: QUERY_CHILD_ORDER_SCENE_TYPE };
    const children = await dispatch({ type: 'OrderManage/queryChildOrderInfo', params });
    const relatedCancelOrderIds = extractChildOrderIds(children, orderId);
    // The dialog may be about another order by now.
    setTarget((current) => (current?.order === order ? { ...current, relatedCancelOrderIds } : current));
  }

  function askToCancel(order: MasterOrderRow): void {
    // A running cancellation ends with close(), which would wipe a target set in the meantime.
    if (run.isLocked()) return;
    const { userPin, shopId } = order;
    dispatch({ type: 'OrderManage/saveCancelOrderObj', cancelOrderObj: { userPin, orderId: numberOf(order), shopId } });
    // The dialog opens without ids; the fetch below fills them in and doesn't hold it up.
    setTarget({ order, relatedCancelOrderIds: [] });
    if (takesOthersAlong(order)) void fetchRelatedCancelOrderIds(order);
  }

  function askToCancelQuotation(item: QuotationRow): void {
    if (run.isLocked()) return;
    dispatch({
      type: 'OrderManage/saveCancelOrderObj_BaoJia',
      cancelOrderObj_BaoJia: { item, index: indexOf(item, book) },
    });
    setTarget({ quotation: item });
  }

  // Clears both saved objects, whichever kind was asked about, so neither outlives the dialog.
  function close(): void {
    setTarget(undefined);
    dispatch({ type: 'OrderManage/saveCancelOrderObj', cancelOrderObj: {} });
    dispatch({ type: 'OrderManage/saveCancelOrderObj_BaoJia', cancelOrderObj_BaoJia: {} });
  }

  // The refresh is started but not awaited, so the dialog doesn't wait for the list before it
  // closes.
  async function cancelOrder({ userPin, shopId, ...order }: MasterOrderRow): Promise<void> {
    const payload = { userPin, orderId: numberOf(order), shopId };
    const answer = await dispatch({ type: 'OrderManage/cancelMasterOrder', payload });
    if (answer?.success) toast(t('orderCancellationSuccess'));
    else sayFailure(answer, 'serviceException');
    // Also after a failure: a colleague may have been faster.
    void refresh();
  }

  // Reads no answer and calls no refresh, unlike cancelOrder: both are left to the effect.
  async function cancelQuotation(quotation: QuotationRow): Promise<void> {
    trackQuotationCancel(quotation);
    await dispatch({ type: quotationEffects(book.model).cancel, ...operationOn(quotation, book) });
  }

  const onCancelSubmit = () =>
    run(async () => {
      if (!target) return;
      setIsLoading(true);
      try {
        await (target.order ? cancelOrder(target.order) : cancelQuotation(target.quotation));
      } finally {
        // Runs after a refusal or an exception too, so the dialog doesn't stay open in its loading
        // state.
        setIsLoading(false);
        close();
      }
    });

  return {
    question: target && questionOf(target),
    isLoading,
    askToCancel,
    askToCancelQuotation,
    onClose: () => {
      // While the lock is held, by whatever operation, closing does nothing.
      if (!run.isLocked()) close();
    },
    onCancelSubmit,
  };
}
