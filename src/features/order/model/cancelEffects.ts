/*
 * Cancels master orders, and cancels or deletes quotations, with a loading indicator during the
 * call. Each write goes through writeOnce together with a way to look the record up and a test
 * that tells from it whether the change has happened. For master orders the result goes back to
 * the caller, while quotations share operate(), which shows the messages and sees to the list
 * itself. The factories at the end bind it to a model.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { type MessageKey, t } from '#/i18n/i18n';
import { hasNoAnswer, type ServiceResult } from '#/net/result';
import { sendOnline } from '#/net/sendOnline';
import { writeOnce } from '#/net/writeOnce';
import type { Effects } from '#/shell/store';
import { masterOrderStateEnum } from '../enums';
import type { QuotationDetail, QuotationRow } from '../quotationRecords';
import { quotationStateEnum, shownQuotationStates } from '../rules/quotationStates';
import type { OrderCancellation } from './orderService';
import * as service from './orderService';
import type { OrderModel } from './orderState';

/** An order that has been cancelled, or soon is. */
const overStates: readonly unknown[] = [masterOrderStateEnum.CANCELLING, masterOrderStateEnum.CANCELLED];

/** Who asks for it says what became of it. */
export const cancelMasterOrder = ({ payload }: { payload: OrderCancellation }): Promise<ServiceResult> =>
  KivLoading.during(() =>
    writeOnce({
      place: `order ${payload.orderId}`,
      write: () => service.cancelMasterOrder(payload),
      look: () => service.getMasterOrderDetail({ orderId: payload.orderId, pin: payload.userPin }),
      // Either sign is enough, and an order still on its way to being cancelled counts as done.
      isDone: ({ data }) => overStates.includes(data?.orderState) || data?.orderCancelState === 1,
    }),
  );

interface QuotationOperation {
  /** The quotation's `orderCode`. */
  orderId: string;
  /** In its detail: its list loads again later. Without it the rest says where the quotation stands in its list. */
  detailCallBack?: () => void;
  index?: number;
  nowAllOrders?: readonly QuotationRow[];
  pageSize?: number;
  orderDefaultStatus?: string | number | null;
  shopId?: string | number | null;
  externalOrderCode?: string;
  /** Runs in every case. */
  finishCallback?: () => void;
}

/** Loads the list again from the page that holds the row. */
function reloadFrom(model: OrderModel, operation: QuotationOperation, { put }: Effects): void {
  const { index = 0, nowAllOrders = [], pageSize = 10, orderDefaultStatus, shopId, externalOrderCode } = operation;
  // With index 23 and 10 rows a page, two pages lie above: page 3 is asked for and the first 20
  // rows are handed along as tmp. Without an index it is page 1 and no rows.
  const pagesAbove = Math.floor(index / pageSize);
  put({
    type: `${model}/getProvisionalOrderList` as const,
    payload: {
      shopId,
      externalOrderCode,
      orderState: shownQuotationStates(orderDefaultStatus),
      pageDTO: { pageNum: pagesAbove + 1, pageSize },
    },
    specialRefresh: true,
    tmp: nowAllOrders.slice(0, pagesAbove * pageSize),
  });
}

async function operate(
  model: OrderModel,
  operation: QuotationOperation,
  tools: Effects,
  call: typeof service.cancelBaoJiaOrder,
  isDone: (found: ServiceResult<QuotationDetail>) => boolean,
  done: MessageKey,
): Promise<void> {
  const { orderId, detailCallBack, finishCallback } = operation;
  try {
    const answer = await KivLoading.during(() =>
      writeOnce({
        place: `quotation ${orderId}`,
        content: done,
        write: () => sendOnline(() => call({ orderId })),
        look: () => service.getProvisionalOrderDetail({ orderCode: orderId }),
        isDone,
      }),
    );
    const isUnclear = hasNoAnswer(answer);
    // A clear refusal ends here, without a reload; finishCallback still runs through the finally
    // block.
    if (!answer.success && !isUnclear) return sayFailure(answer, 'serverError');
    // Also done when no answer came: the quotation may have changed all the same, and the user is
    // about to be told to check the list.
    if (detailCallBack) tools.put({ type: `${model}/setNeedRefreshBaoJiaList` as const, needRefreshBaoJiaList: true });
    else reloadFrom(model, operation, tools);
    if (isUnclear) return toast(t('noReplyCheckList'), 3000);
    // Reached on success only; in the unclear case the detail isn't called back.
    detailCallBack?.();
    toast(t(done));
  } finally {
    finishCallback?.();
  }
}

const isCancelled = ({ data }: ServiceResult<QuotationDetail>) => data?.orderState === quotationStateEnum.CANCELLED;
/**
 * Success is required because a failed lookup may have no data either and would pass for a
 * deletion.
 */
const isGone = ({ success, data }: ServiceResult<QuotationDetail>) => success && !data;

export const cancelQuotation =
  (model: OrderModel) =>
  (operation: QuotationOperation, tools: Effects): Promise<void> =>
    operate(model, operation, tools, service.cancelBaoJiaOrder, isCancelled, 'cancelSuccess');
export const CancelBaoJiaOrder = cancelQuotation('OrderManage');

export const deleteQuotation =
  (model: OrderModel) =>
  (operation: QuotationOperation, tools: Effects): Promise<void> =>
    operate(model, operation, tools, service.deleteBaoJiaOrder, isGone, 'deleteSuccess');
export const DeleteBaoJiaOrder = deleteQuotation('OrderManage');
