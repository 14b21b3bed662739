import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { orderManage, QUOTATIONS } from '../list/lists';
import { PAGE_SIZE } from '../list/queries';
import { shopIdOfUser } from '../list/quotationOperations';
import type { OrderModel } from '../model/orderState';
import type { QuotationDetail } from '../quotationRecords';
import { shownQuotationStates } from '../rules/quotationStates';
import type { ProvisionalOrderDetailProps } from './records';

/** Opened from the goods that were ordered for an external order, which have a list of their own. */
export const isOfExternalOrder = (): boolean => getCurrentRouteName().at(-2) === 'BilledProduct';

const setNeedRefresh = (needRefreshBaoJiaList: boolean) =>
  dispatch({ type: 'OrderManage/setNeedRefreshBaoJiaList', needRefreshBaoJiaList });

/** The list that waits below shows at once what became of a quotation. */
export function showInList({ orderCode, orderState }: QuotationDetail, model: OrderModel): void {
  const { provisionalOrderList: rows } = getStore().getState()[model];
  const row = rows.find((one) => one.orderCode === orderCode);
  if (!row || row.orderState === orderState) return;
  const provisionalOrderList = rows.map((one) => (one === row ? { ...row, orderState } : one));
  dispatch({ type: `${model}/setProvisionalOrderList` as const, provisionalOrderList });
  if (model === 'OrderManage') setNeedRefresh(true);
}

export function removeFromList(orderCode: string): void {
  const provisionalOrderList = orderManage().provisionalOrderList.filter((row) => row.orderCode !== orderCode);
  dispatch({ type: 'OrderManage/setProvisionalOrderList', provisionalOrderList });
}

type Place = Pick<ProvisionalOrderDetailProps, 'index' | 'pageSize'>;

/** Loads the list again from the page that holds the quotation, if something has happened to it. */
export function refreshList({ index = 0, pageSize = PAGE_SIZE }: Place): void {
  const { needRefreshBaoJiaList, orderTye, orderDefaultStatus, provisionalOrderList } = orderManage();
  setNeedRefresh(false);
  if (!needRefreshBaoJiaList || orderTye !== QUOTATIONS || !Actions.has('OrderList')) return;
  const pagesAbove = Math.floor(index / pageSize);
  void dispatch({
    type: 'OrderManage/getProvisionalOrderList',
    payload: {
      shopId: shopIdOfUser(),
      orderState: shownQuotationStates(orderDefaultStatus),
      pageDTO: { pageNum: pagesAbove + 1, pageSize },
    },
    specialRefresh: true,
    tmp: provisionalOrderList.slice(0, pagesAbove * pageSize),
  });
}
