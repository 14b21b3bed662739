/*
 * Connects the list of channel orders with its model: it begins with the merchants, narrows by
 * filter, refreshes and loads further pages. Rows, page numbers and loading state live in the
 * store, while the filter is also kept in a ref so that it can be set again after the rows were
 * cleared. Narrowing and refreshing ask for page 1, and reaching the end asks for the next page or
 * refreshes.
 */
import { type RefObject, useRef, useState } from 'react';
import type { KivListHandle } from '#/components/list/listParts';
import { useOwnRows } from '#/components/list/useOwnRows';
import { ListLoadingStateEnum } from '#/shell/enums';
import { dispatch, getStore, useSelect } from '#/shell/store';
import type { RapidDeliveryOrderState } from './rapidOrderModel';

type Filter = Partial<Pick<RapidDeliveryOrderState, 'currentStatus' | 'currentMerchantId' | 'searchKeyword'>>;

/**
 * Reads the store at the moment of the call, so handlers don't work with page numbers from an
 * older render.
 */
const now = () => getStore().getState().RapidDeliveryOrder;

/** What the list of channel orders asks for. */
export function useRapidOrders(list: RefObject<KivListHandle | null>) {
  const { loadingState, orderList } = useSelect((state) => state.RapidDeliveryOrder);
  const [refreshing, setRefreshing] = useState(false);
  // True from the first render on, so the list starts as loading before anything was dispatched.
  const [isBeginning, setBeginning] = useState(true);
  /** What it was narrowed to. Merchants are chosen anew whenever the list begins. */
  const narrowed = useRef<Filter>({});

  async function begin(): Promise<void> {
    setBeginning(true);
    const isThere = await dispatch({ type: 'RapidDeliveryOrder/getMerchantList' });
    if (!isThere) dispatch({ type: 'RapidDeliveryOrder/setLoadingState', payload: ListLoadingStateEnum.error });
    setBeginning(false);
  }
  const empty = () => dispatch({ type: 'RapidDeliveryOrder/clearData' });
  useOwnRows('RapidDeliveryOrder', {
    begin() {
      empty();
      // Has to come after the clearing and before `begin`, so that the requests find the filter in
      // place.
      dispatch({ type: 'RapidDeliveryOrder/setFilterCondition', payload: narrowed.current });
      void begin();
    },
    end: empty,
  });

  const load = (isPullRefresh = false) =>
    dispatch({ type: 'RapidDeliveryOrder/getOrderList', payload: { pageNum: 1, isPullRefresh } });

  /** Rows that answer another question go at once. The same question again shows what has come in since. */
  function narrow(filter: Filter): void {
    // Merged, so choosing a status keeps the merchant and the keyword chosen earlier.
    narrowed.current = { ...narrowed.current, ...filter };
    dispatch({ type: 'RapidDeliveryOrder/setFilterCondition', payload: filter });
    // With no pages counted, an end reached in the meantime refreshes page 1 instead of asking for
    // page 2.
    dispatch({ type: 'RapidDeliveryOrder/setOrderList', payload: { orderList: [], totalPage: 0, pageNum: 1 } });
    list.current?.scrollToTop();
    void load();
  }

  async function onRefresh(): Promise<void> {
    // Without merchants the beginning didn't succeed, so it is repeated instead of loading orders.
    if (!now().merchantList.length) return begin();
    setRefreshing(true);
    try {
      await load(true);
    } finally {
      setRefreshing(false);
    }
  }

  function onEndReached(): void {
    const { pageNum, totalPage } = now();
    // On page 2 of 5 this asks for page 3; on page 5 of 5 it refreshes.
    if (pageNum < totalPage)
      void dispatch({ type: 'RapidDeliveryOrder/getOrderList', payload: { pageNum: pageNum + 1 } });
    else void onRefresh();
  }

  // Rows that are already there stay visible while the merchants are asked for again.
  const isWaiting = isBeginning && !orderList.length;
  return {
    narrow,
    refreshing,
    onRefresh: () => void onRefresh(),
    onEndReached,
    orderListLoadingState: isWaiting ? ListLoadingStateEnum.loading : loadingState,
  };
}
