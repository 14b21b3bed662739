/*
 * Loads the list of channel orders, the merchants to filter by, and the store's own order behind a
 * row. The merchants come first: once they are stored, the selection goes back to all and the
 * first page of orders is requested. Filters are taken from the payload or else from the model.
 * Answers that have been overtaken must not overwrite newer state, which the merchant token and
 * the newest check see to.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { modelPages } from '#/components/list/modelPages';
import type { ServiceResult } from '#/net/result';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { latestRows } from '../latestRows';
import { getMasterOrderDetail, type MasterDetailQuery } from '../model/orderService';
import { markClaimed } from './markClaimed';
import { ALL_MERCHANT_ID } from './rapidEnums';
import type { ChannelOrder, InnerOrder } from './rapidRecords';
import { type ChannelQuery, getStaffMerchants, getTakeOutOrderList } from './rapidService';

export { claimPerformance } from './claimPerformance';

/** What is left out is as the model has it. */
export interface ListLoad {
  /**
   * Null asks for all states, while undefined takes the stored filter.
   */
  status?: readonly number[] | null;
  searchKeyword?: string;
  channelMerchantId?: string | null;
  pageNum?: number;
  /**
   * Keeps the loading indicator away on page 1.
   */
  isPullRefresh?: boolean;
}

/**
 * Created once for the module, so that successive calls go through the same pager.
 */
const loadOrders = modelPages<ChannelOrder, ChannelQuery>();

export async function getOrderList({ payload = {} }: { payload?: ListLoad }, { put, select }: Effects): Promise<void> {
  const state = select((all) => all.RapidDeliveryOrder);
  // Defaults replace only undefined. With [25] stored, a payload of null therefore still asks for
  // all states.
  const { status = state.currentStatus, channelMerchantId = state.currentMerchantId, isPullRefresh } = payload;
  // An empty text survives ?? and so clears the stored keyword for this request.
  const keyword = payload.searchKeyword ?? state.searchKeyword;
  const pageNum = payload.pageNum ?? state.pageNum;
  // Empty filters are left out altogether: a status of [] has length 0, and spreading 0 adds
  // nothing. The service counts pages from 1, whereas the pager below gets them from 0.
  const searchRequest: ChannelQuery = {
    page: pageNum,
    size: state.pageSize,
    ...(status?.length && { orderStatus: status }),
    ...(channelMerchantId && { channelMerchantId }),
    ...(keyword && { orderNo: keyword }),
  };
  const call = () => getTakeOutOrderList(searchRequest);
  await loadOrders({
    searchRequest,
    page: pageNum - 1,
    // Only a first page that wasn't pulled shows the loading indicator; further pages load without
    // it.
    load: () => (pageNum === 1 && !isPullRefresh ? KivLoading.during(call) : call()),
    // Reads the store at the time of the call, because state above was taken before the request
    // and may be out of date.
    now() {
      const { orderList: records, totalPage: totalPages, loadingState } = select((all) => all.RapidDeliveryOrder);
      return { records, totalPages, loadingState };
    },
    // Rows are keyed by channelOrderId, so an order that moves from page 1 to page 2 between
    // requests isn't listed twice. Without data the page number stays: if page 3 fails after page
    // 2, it remains 2.
    show({ records, totalPages: totalPage, loadingState }, data) {
      const orderList = latestRows(records, ({ channelOrderId }) => channelOrderId);
      const lastPage = data ? pageNum : state.pageNum;
      put({
        type: 'RapidDeliveryOrder/setOrderList',
        payload: { orderList, totalPage, loadingState, pageNum: lastPage },
      });
    },
  });
}

/** Gives false when the merchants didn't come; otherwise their orders follow, if anybody still waits for them. */
export async function getMerchantList(_: object, { put, select }: Effects): Promise<boolean> {
  // A token compared by reference. A later call or clearData replaces it in the store, which makes
  // this request outdated.
  const asked = {};
  put({ type: 'RapidDeliveryOrder/setMerchantsAsked', payload: asked });
  const { success, data } = await getStaffMerchants();
  // Comes before the check for success, so an outdated failure isn't reported as one: false is
  // kept for a failure that still matters.
  if (select((all) => all.RapidDeliveryOrder.merchantsAsked) !== asked) return true;
  if (!success) return false;
  put({ type: 'RapidDeliveryOrder/setMerchantList', payload: data ?? [] });
  put({ type: 'RapidDeliveryOrder/setCurrentMerchant', payload: ALL_MERCHANT_ID });
  // Not awaited, so the caller gets true before the orders have arrived.
  void put({ type: 'RapidDeliveryOrder/getOrderList', payload: { channelMerchantId: ALL_MERCHANT_ID, pageNum: 1 } });
  return true;
}

interface DetailLoad {
  payload: MasterDetailQuery;
  callBack?: (answer: ServiceResult<InnerOrder>) => void;
}
/**
 * Separate from the one for channel orders, so the two kinds of detail don't outdate each other.
 */
const details = newestOnly();

export async function getOrderDetail({ payload, callBack }: DetailLoad, { put }: Effects): Promise<void> {
  const isNewest = details.begin();
  const answer = (await getMasterOrderDetail(payload)) as ServiceResult<InnerOrder>;
  // A shopPin means that somebody has claimed the order. Rows hold innerOrderId as text, so a
  // numeric 7 has to become '7' to match. It runs before the newest check, as the list should
  // learn of it in either case.
  if (answer.data?.shopPin) markClaimed(String(answer.data.orderId));
  if (!isNewest()) return;
  // On failure the caller's callBack isn't called; the detail stays as it was.
  if (!answer.success) return sayFailure(answer, 'requestFailed');
  put({ type: 'RapidDeliveryOrder/setOrderDetail', payload: answer.data ?? {} });
  callBack?.(answer);
}
