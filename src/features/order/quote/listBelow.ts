/*
 * Keeps the list of quotations under an open detail in step with what happens there. A changed
 * state is written into the row at once and raises a flag in the model; when the detail closes,
 * refreshList reads that flag and loads the list again from the right page. Each function takes
 * the model name, since action types and state are both looked up by it.
 */
import { getCurrentRouteName } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { QUOTATIONS } from '../list/lists';
import { PAGE_SIZE } from '../list/queries';
import { shopIdOfUser } from '../list/quotationOperations';
import type { OrderModel } from '../model/orderState';
import type { QuotationDetail } from '../quotationRecords';
import { shownQuotationStates } from '../rules/quotationStates';
import type { ProvisionalOrderDetailProps } from './provisionalOrderProps';

/** The pages whose list loads again after a detail. */
const pages: Partial<Record<OrderModel, string>> = { OrderManage: 'OrderList', BilledProduct: 'BilledProduct' };

const setNeedRefresh = (model: OrderModel, needRefreshBaoJiaList: boolean) =>
  dispatch({ type: `${model}/setNeedRefreshBaoJiaList` as const, needRefreshBaoJiaList });

/** The list that waits below shows at once what became of a quotation. */
export function showInList({ orderCode, orderState }: QuotationDetail, model: OrderModel): void {
  const { provisionalOrderList: rows } = getStore().getState()[model];
  const row = rows.find((one) => one.orderCode === orderCode);
  // Nothing is dispatched if the list lacks the quotation or already shows this state, so a mere
  // look at a detail doesn't cause a reload.
  if (!row || row.orderState === orderState) return;
  // Builds a new array and a new row but keeps the other rows identical, so they needn't count as
  // changed.
  const provisionalOrderList = rows.map((one) => (one === row ? { ...row, orderState } : one));
  dispatch({ type: `${model}/setProvisionalOrderList` as const, provisionalOrderList });
  setNeedRefresh(model, true);
}

/**
 * Leaves the reload flag as it is; the row is simply gone.
 */
export function removeFromList(orderCode: string, model: OrderModel): void {
  const { provisionalOrderList: rows } = getStore().getState()[model];
  const provisionalOrderList = rows.filter((row) => row.orderCode !== orderCode);
  dispatch({ type: `${model}/setProvisionalOrderList` as const, provisionalOrderList });
}

type Place = Pick<ProvisionalOrderDetailProps, 'index' | 'pageSize' | 'externalOrderCode'>;

/** Loads the list again from the page that holds the quotation, if something has happened to it. */
export function refreshList({ index = 0, pageSize = PAGE_SIZE, externalOrderCode }: Place, model: OrderModel): void {
  // Must be read before the flag is cleared on the way down, or the check would find it false each
  // time.
  const { needRefreshBaoJiaList, orderTye, orderDefaultStatus, provisionalOrderList } = getStore().getState()[model];
  const page = pages[model];
  setNeedRefresh(model, false);
  if (!needRefreshBaoJiaList || orderTye !== QUOTATIONS || !page || !getCurrentRouteName().includes(page)) return;
  // With index 25 and pages of 10 there are 2 full pages above, so page 3 is asked for and the
  // first 20 rows go along as tmp.
  const pagesAbove = Math.floor(index / pageSize);
  void dispatch({
    type: `${model}/getProvisionalOrderList` as const,
    payload: {
      shopId: shopIdOfUser(),
      externalOrderCode,
      orderState: shownQuotationStates(orderDefaultStatus),
      pageDTO: { pageNum: pagesAbove + 1, pageSize },
    },
    specialRefresh: true,
    tmp: provisionalOrderList.slice(0, pagesAbove * pageSize),
  });
}
