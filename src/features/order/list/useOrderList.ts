import { NavigationContext } from '@react-navigation/native';
import { type RefObject, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { KivListHandle } from '#/components/list/listParts';
import { useOwnRows } from '#/components/list/useOwnRows';
import { useOwnCustomer } from '#/features/session/useOwnCustomer';
import { Actions } from '#/shell/Actions';
import { ListLoadingStateEnum } from '#/shell/enums';
import { dispatch, getStore } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import type { OrderFilterRecord } from '../filter/filterRecords';
import type { Manner } from '../model/listEffects';
import { isPartialRemodelSupportedByTenant } from '../orderTenant';
import { MASTER_ORDERS, orderLists, QUOTATIONS, STORE_ORDERS } from './lists';
import { logOrderList } from './logOrderList';
import {
  isNarrowing,
  type OrderBook,
  type OrderFilter,
  orderFilterOf,
  type Question,
  salesBook,
  storeQuery,
} from './queries';

export interface OrderListProps {
  /** "AI_HELPER": the assistant opens the list for a search. */
  from?: string;
  aiSearchOrderTye?: number;
  aiSearchOrderStatus?: string | null;
  /** Begins with master orders in this state. */
  initialMasterStatus?: string;
  /** A new value makes the list load again. */
  needReloadId?: number;
  /** The list to show then: 1 quotations, 2 master orders. */
  refreshOrderTyeFlag?: number;
  /** What the orders of a contract or an opportunity call it. */
  refreshOrderTypeFlag?: number;
}

/** Ends of the list that are reached within this time, in ms, load one page. */
const PAUSE = 120;

const ordersIn = ({ model }: OrderBook) => getStore().getState()[model];
const setLoadingState = ({ model }: OrderBook, orderListLoadingState: number) =>
  dispatch({ type: `${model}/setOrderListLoadingState` as const, orderListLoadingState });

/** Empties the list on show, which then belongs to another question. */
function clearRows(book: OrderBook): void {
  const { model } = book;
  const { orderTye } = ordersIn(book);
  if (orderTye === QUOTATIONS) dispatch({ type: `${model}/clearProData` as const });
  else if (orderTye === MASTER_ORDERS) dispatch({ type: `${model}/clearMasData` as const });
  else {
    dispatch({ type: 'OrderManage/setStoreOrderList', storeOrderList: [] });
    dispatch({ type: 'OrderManage/setStoreTotalPage', storeTotalPage: 0 });
  }
}

async function load(book: OrderBook, question: Question, pageNum: number, manner?: Manner): Promise<void> {
  const { model } = book;
  const { shopId } = getStore().getState().Common.userInfo;
  const { orderTye } = ordersIn(book);
  if (orderTye === QUOTATIONS) {
    const payload = { ...book.quotations(question, pageNum, shopId), ...manner };
    await dispatch({ type: `${model}/getProvisionalOrderList` as const, payload });
  } else if (orderTye === STORE_ORDERS) {
    await dispatch({ type: 'OrderManage/getStoreOrderList', payload: { ...storeQuery(question, pageNum), ...manner } });
  } else {
    const payload = { ...book.master(question, pageNum, shopId), ...manner };
    await dispatch({ type: `${model}/getMasterOrderList` as const, payload });
  }
}

/** What the order list asks for: its tab, states, search and filter, page by page. */
export function useOrderList(props: OrderListProps, list: RefObject<KivListHandle | null>, book = salesBook) {
  const { model, route } = book;
  const [searchValue, setSearchValue] = useState('');
  const [orderFilterData, setOrderFilterData] = useState<OrderFilter | null>(null);
  const [refreshing, setRefreshing] = useState(false);
  /** What the rows answer. Words that are only typed so far don't belong to it. */
  const question = useRef<Question>({ keyWord: '', filter: null, status: null });
  /** Its tab and state, also while another list lies above. */
  const shown = useRef<[orderTye: number, status: Question['status']]>([QUOTATIONS, null]);
  const timeoutId = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isClosed = useRef(false);
  /** What failed last was a page below the rows; otherwise the rows themselves are out of date. */
  const isMoreMissing = useRef(false);

  /**
   * Loads the first page. Rows stay until it is there, unless they belong to another question. With `keepsPlace`, the
   * same question loads all pages that are there, and the list stays where it was.
   */
  async function ask(
    change: Partial<Question> = {},
    { keepsPlace, ...manner }: Pick<Manner, 'isPullRefresh'> & { keepsPlace?: boolean } = {},
  ): Promise<void> {
    // Once it is back on top, it asks by itself.
    if (isClosed.current || !areOwn()) return;
    clearTimeout(timeoutId.current);
    const next = {
      keyWord: searchValue,
      filter: orderFilterData,
      ...change,
      status: ordersIn(book).orderDefaultStatus,
    };
    const isSame = JSON.stringify(next) === JSON.stringify(question.current);
    question.current = next;
    isMoreMissing.current = false;
    if (!isSame) clearRows(book);
    const { loading, error } = ListLoadingStateEnum;
    setLoadingState(book, loading);
    const isRenewal = keepsPlace === true && isSame;
    if (isRenewal) await load(book, next, pagesThere(), { isRenewal });
    else await load(book, next, 1, manner);
    if (question.current !== next || isClosed.current) return;
    // It didn't even go out.
    if (ordersIn(book).orderListLoadingState === loading && !ordersIn(book).asked.page) setLoadingState(book, error);
    if (!isRenewal && ordersIn(book).orderListLoadingState !== error) list.current?.scrollToTop();
  }

  function show(orderTye: number, orderDefaultStatus: Question['status']): void {
    shown.current = [orderTye, orderDefaultStatus];
    dispatch({ type: `${model}/setOrderTye` as const, orderTye });
    dispatch({ type: `${model}/setOrderDefaultStatus` as const, orderDefaultStatus });
    clearRows(book);
  }

  function changeTab(tab: number): void {
    if (tab === ordersIn(book).orderTye) return;
    // Each tab has states of its own.
    show(tab, null);
    void ask();
  }

  const pagesThere = () => {
    const state = ordersIn(book);
    return orderLists[state.orderTye]?.pages(state)[0] ?? 1;
  };

  /** Shows what has changed. A tab that is named has something new, at its top. */
  function refreshFun(tab?: number): Promise<void> {
    if (tab === undefined) return ask({}, { keepsPlace: true });
    if (tab !== ordersIn(book).orderTye) show(tab, null);
    return ask();
  }

  function changeStatus(orderDefaultStatus: string | number | null): void {
    if (orderDefaultStatus === ordersIn(book).orderDefaultStatus) return;
    shown.current[1] = orderDefaultStatus;
    dispatch({ type: `${model}/setOrderDefaultStatus` as const, orderDefaultStatus });
    void ask();
  }

  /** An emptied search shows everything again. */
  function changeSearch(text: string): void {
    setSearchValue(text);
    if (!text && question.current.keyWord) void ask({ keyWord: '' });
  }

  function filterBy(filter: OrderFilter): void {
    setOrderFilterData(filter);
    void ask({ filter });
  }

  function resetFilter(): void {
    setOrderFilterData(null);
    if (question.current.filter) void ask({ filter: null });
  }

  async function onRefresh(): Promise<void> {
    if (refreshing) return;
    setRefreshing(true);
    await ask({}, { isPullRefresh: true });
    setRefreshing(false);
  }

  async function loadMore(pageNum: number): Promise<void> {
    isMoreMissing.current = true;
    await load(book, question.current, pageNum);
    isMoreMissing.current &&= ordersIn(book).orderListLoadingState === ListLoadingStateEnum.error;
  }

  function endReached() {
    const { orderTye, orderListLoadingState } = ordersIn(book);
    return { timeoutId: Number(timeoutId.current), orderListLoadingState, orderTye };
  }

  function getMore(): void {
    const state = ordersIn(book);
    const { orderTye, orderListLoadingState } = state;
    const orders = orderLists[orderTye];
    logOrderList('订单管理-onEndReached', endReached());
    if (!orders || isClosed.current || !areOwn() || orderListLoadingState === ListLoadingStateEnum.loading) return;
    const [page, totalPage] = orders.pages(state);
    logOrderList(`订单管理-页面-${orders.more}`, { orderListLoadingState, page, totalPage });
    if (orderListLoadingState === ListLoadingStateEnum.error && !isMoreMissing.current) void ask(question.current);
    else if (page < totalPage) void loadMore(page + 1);
    else setLoadingState(book, ListLoadingStateEnum.complete);
  }

  function onEndReached(): void {
    clearTimeout(timeoutId.current);
    timeoutId.current = setTimeout(getMore, PAUSE);
    logOrderList('订单管理-onEndReachedTimeout', endReached());
  }

  const navigation = useContext(NavigationContext);
  /** The tab that this page is opened or returned to for. It counts once: the next return may name none. */
  function takeTab(): number | undefined {
    const tab = props.refreshOrderTypeFlag ?? props.refreshOrderTyeFlag;
    if (tab) navigation?.setParams({ refreshOrderTyeFlag: undefined, refreshOrderTypeFlag: undefined });
    return tab;
  }

  function begin(): void {
    logOrderList('进入订单列表页');
    const { from, aiSearchOrderTye = MASTER_ORDERS, aiSearchOrderStatus = null, initialMasterStatus } = props;
    if (from === 'AI_HELPER') show(aiSearchOrderTye, aiSearchOrderStatus);
    else if (initialMasterStatus) show(MASTER_ORDERS, initialMasterStatus);
    else show(takeTab() ?? ordersIn(book).orderTye, null);
    void ask();
    if (model === 'OrderManage' && isPartialRemodelSupportedByTenant())
      void dispatch({ type: 'OrderManage/getOrderTagList' });
  }
  const areOwn = useOwnRows(model, {
    begin(isBack) {
      if (!isBack) return begin();
      show(...shown.current);
      void ask();
    },
    end() {
      // Whoever comes after this list may have named a tab already.
      if (Actions.has(route)) return;
      for (const tab of [...(model === 'OrderManage' ? [STORE_ORDERS] : []), MASTER_ORDERS, QUOTATIONS])
        show(tab, null);
    },
  });

  const reloaded = useRef(props.needReloadId);
  const returnWithNews = useEffectEvent(() => {
    if (reloaded.current === props.needReloadId) return;
    reloaded.current = props.needReloadId;
    void refreshFun(takeTab());
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new value is the news
  useEffect(() => returnWithNews(), [props.needReloadId]);

  useOwnCustomer();
  useRouteClosed(() => {
    isClosed.current = true;
    clearTimeout(timeoutId.current);
    logOrderList('订单列表页注销');
    Keyboard.dismiss();
  });

  const isFiltered = isNarrowing(orderFilterData ?? {});
  return {
    orderFilterData,
    isNarrowed: searchValue.trim() !== '' || isFiltered,
    refreshFun,
    changeTab,
    changeStatus,
    /** For `SearchRow`. */
    search: { value: searchValue, onChange: changeSearch, onSearch: (keyWord: string) => ask({ keyWord }), isFiltered },
    /** For `OrderRows`. */
    rows: { ref: list, refreshing, onRefresh, onEndReached },
    filterBy,
    onConfirmFilter: (chosen: OrderFilterRecord) => filterBy(orderFilterOf(chosen)),
    resetFilter,
  };
}
