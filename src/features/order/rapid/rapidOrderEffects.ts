import { KivLoading } from '#/components/common/KivLoading';
import { sayFailure } from '#/components/common/sayFailure';
import type { ServiceResult } from '#/net/result';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { latestRows } from '../latestRows';
import { getMasterOrderDetail, type MasterDetailQuery } from '../model/orderService';
import { markClaimed } from './markClaimed';
import { ALL_MERCHANT_ID, LoadingStateEnum } from './rapidEnums';
import { type ChannelQuery, getStaffMerchants, getTakeOutOrderList } from './rapidService';
import type { InnerOrder } from './records';

export { claimPerformance } from './claimPerformance';

/** What is left out is as the model has it. */
export interface ListLoad {
  status?: readonly number[] | null;
  searchKeyword?: string;
  channelMerchantId?: string | null;
  pageNum?: number;
  isPullRefresh?: boolean;
}

/** A first page replaces what is under way; a further one waits for it. */
export async function getOrderList({ payload = {} }: { payload?: ListLoad }, { put, select }: Effects): Promise<void> {
  const state = select((all) => all.RapidDeliveryOrder);
  const { status = state.currentStatus, channelMerchantId = state.currentMerchantId, isPullRefresh } = payload;
  const keyword = payload.searchKeyword ?? state.searchKeyword;
  const pageNum = payload.pageNum ?? state.pageNum;
  const isFirst = pageNum === 1;
  if (state.loadingState === LoadingStateEnum.LOADING && !isFirst) return;
  const asked = {};
  put({ type: 'RapidDeliveryOrder/setAsked', payload: asked });
  put({ type: 'RapidDeliveryOrder/setLoadingState', payload: LoadingStateEnum.LOADING });

  const query: ChannelQuery = {
    page: pageNum,
    size: state.pageSize,
    ...(status?.length && { orderStatus: status }),
    ...(channelMerchantId && { channelMerchantId }),
    ...(keyword && { orderNo: keyword }),
  };
  const call = () => getTakeOutOrderList(query);
  const answer = await (isFirst && !isPullRefresh ? KivLoading.during(call) : call());
  if (select((all) => all.RapidDeliveryOrder.asked) !== asked) return;
  // Stands unless the rows can be shown.
  put({ type: 'RapidDeliveryOrder/setLoadingState', payload: LoadingStateEnum.ERROR });
  if (!answer.success) return sayFailure(answer, 'requestFailed');
  const totalPage = answer.data?.totalPages ?? 0;
  const shown = isFirst ? [] : select((all) => all.RapidDeliveryOrder.orderList);
  put({
    type: 'RapidDeliveryOrder/setOrderList',
    payload: {
      orderList: latestRows([...shown, ...(answer.data?.content ?? [])], ({ channelOrderId }) => channelOrderId),
      ...{ totalPage, pageNum },
      loadingState: pageNum >= totalPage ? LoadingStateEnum.NO_MORE : LoadingStateEnum.NORMAL,
    },
  });
}

/** Gives false when the merchants didn't come; otherwise their orders follow, if anybody still waits for them. */
export async function getMerchantList(_: object, { put, select }: Effects): Promise<boolean> {
  const asked = {};
  put({ type: 'RapidDeliveryOrder/setMerchantsAsked', payload: asked });
  const { success, data } = await getStaffMerchants();
  if (select((all) => all.RapidDeliveryOrder.merchantsAsked) !== asked) return true;
  if (!success) return false;
  put({ type: 'RapidDeliveryOrder/setMerchantList', payload: data ?? [] });
  put({ type: 'RapidDeliveryOrder/setCurrentMerchant', payload: ALL_MERCHANT_ID });
  void put({ type: 'RapidDeliveryOrder/getOrderList', payload: { channelMerchantId: ALL_MERCHANT_ID, pageNum: 1 } });
  return true;
}

interface DetailLoad {
  payload: MasterDetailQuery;
  callBack?: (answer: ServiceResult<InnerOrder>) => void;
}
const details = newestOnly();

export async function getOrderDetail({ payload, callBack }: DetailLoad, { put }: Effects): Promise<void> {
  const isNewest = details.begin();
  const answer = (await getMasterOrderDetail(payload)) as ServiceResult<InnerOrder>;
  if (answer.data?.shopPin) markClaimed(String(answer.data.orderId));
  if (!isNewest()) return;
  if (!answer.success) return sayFailure(answer, 'requestFailed');
  put({ type: 'RapidDeliveryOrder/setOrderDetail', payload: answer.data ?? {} });
  callBack?.(answer);
}
