import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { sayFailure } from '#/components/common/sayFailure';
import { type MessageKey, t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import type { QuotationRow } from '../quotationRecords';
import { shownQuotationStates } from '../rules/quotationStates';
import type { OrderCancellation } from './orderService';
import * as service from './orderService';

/** Who asks for it says what became of it. */
export const cancelMasterOrder = ({ payload }: { payload: OrderCancellation }): Promise<ServiceResult> =>
  KivLoading.during(() => service.cancelMasterOrder(payload));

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
  /** Runs in every case. */
  finishCallback?: () => void;
}

/** Loads the list again from the page that holds the row. */
function reloadFrom(operation: QuotationOperation, { put }: Effects): void {
  const { index = 0, nowAllOrders = [], pageSize = 10, orderDefaultStatus, shopId } = operation;
  const pagesAbove = Math.floor(index / pageSize);
  put({
    type: 'OrderManage/getProvisionalOrderList',
    payload: {
      shopId,
      orderState: shownQuotationStates(orderDefaultStatus),
      pageDTO: { pageNum: pagesAbove + 1, pageSize },
    },
    specialRefresh: true,
    tmp: nowAllOrders.slice(0, pagesAbove * pageSize),
  });
}

async function operate(
  operation: QuotationOperation,
  tools: Effects,
  call: typeof service.cancelBaoJiaOrder,
  done: MessageKey,
): Promise<void> {
  const { orderId, detailCallBack, finishCallback } = operation;
  try {
    const answer = await KivLoading.during(() => call({ orderId }));
    if (!answer.success) return sayFailure(answer, 'serverError');
    if (detailCallBack) {
      tools.put({ type: 'OrderManage/setNeedRefreshBaoJiaList', needRefreshBaoJiaList: true });
      detailCallBack();
    } else reloadFrom(operation, tools);
    toast(t(done));
  } finally {
    finishCallback?.();
  }
}

export const CancelBaoJiaOrder = (operation: QuotationOperation, tools: Effects): Promise<void> =>
  operate(operation, tools, service.cancelBaoJiaOrder, 'cancelSuccess');
export const DeleteBaoJiaOrder = (operation: QuotationOperation, tools: Effects): Promise<void> =>
  operate(operation, tools, service.deleteBaoJiaOrder, 'deleteSuccess');
