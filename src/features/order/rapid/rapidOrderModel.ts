import { ListLoadingStateEnum } from '#/shell/enums';
import { defineModel, later, mergeState } from '#/shell/store';
import { ALL_MERCHANT_ID, PageSize } from './rapidEnums';
import type { ChannelOrder, InnerOrder, Merchant } from './rapidRecords';

export interface RapidDeliveryOrderState {
  merchantList: readonly Merchant[];
  /** None: all of them. */
  currentMerchantId: string | null;
  orderList: readonly ChannelOrder[];
  /** The last page that is there. */
  pageNum: number;
  pageSize: number;
  totalPage: number;
  loadingState: ListLoadingStateEnum;
  orderDetail: Partial<InnerOrder>;
  /** States of the channel; null for all. */
  currentStatus: readonly number[] | null;
  searchKeyword: string;
  /** The request for merchants that is under way; none once the list has closed. */
  merchantsAsked: object | null;
}
type State = RapidDeliveryOrderState;

const state: State = {
  merchantList: [],
  currentMerchantId: ALL_MERCHANT_ID,
  orderList: [],
  pageNum: 1,
  pageSize: PageSize,
  totalPage: 0,
  loadingState: ListLoadingStateEnum.end,
  orderDetail: {},
  currentStatus: null,
  searchKeyword: '',
  merchantsAsked: null,
};

type ListPage = Pick<State, 'orderList' | 'totalPage' | 'pageNum'> & Partial<Pick<State, 'loadingState'>>;

const set =
  <K extends keyof State>(field: K) =>
  (state: State, { payload }: { payload: State[K] }): State => ({ ...state, [field]: payload });

/** Orders of the instant-delivery channel, and the store's own order behind one of them. */
export const rapidDeliveryOrder = defineModel({
  namespace: 'RapidDeliveryOrder',
  state,
  effects: later(() => import('./rapidOrderEffects')),
  reducers: {
    setMerchantList: set('merchantList'),
    setCurrentMerchant: set('currentMerchantId'),
    setOrderList: (
      state: State,
      { payload: { orderList, totalPage, pageNum, loadingState } }: { payload: ListPage },
    ): State => ({ ...state, orderList, totalPage, pageNum, loadingState: loadingState ?? state.loadingState }),
    setOrderDetail: set('orderDetail'),
    setLoadingState: set('loadingState'),
    setMerchantsAsked: set('merchantsAsked'),
    setFilterCondition: mergeState<State>,
    clearData: (): State => state,
  },
});

declare module '#/shell/store' {
  interface Models {
    RapidDeliveryOrder: typeof rapidDeliveryOrder;
  }
}
