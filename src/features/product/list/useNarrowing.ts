import { useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { dispatch, getStore } from '#/shell/store';
import { useIsClosed } from '#/shell/useRouteClosed';
import { useSaleKind } from '../saleKind';
import { completeRequest } from '../search/completeRequest';
import { SORT_TYPE } from '../search/searchRecords';
import { filterRequest, type Prices } from './filter/filterRequest';
import type { RowQueries } from './useRowQueries';

/** What the sort bar shows: its chosen entry, and how prices are sorted. */
const COMPREHENSIVE = { changeTabNum: 1, priceNum: 0 };

/** Sorts the rows of a product list and narrows them down. */
export function useNarrowing({ asked, wanted, query, queryAnew }: RowQueries, requestOf = filterRequest) {
  const { list } = useSaleKind();
  const productList = () => getStore().getState()[list];
  const [sorting, setSorting] = useState(COMPREHENSIVE);
  const [isShowFilterPop, setIsShowFilterPop] = useState(false);

  function changeTab(entry: number): void {
    if (entry === 1) {
      setSorting(COMPREHENSIVE);
      void queryAnew({ sortType: SORT_TYPE.comprehensive });
    } else {
      const priceNum = sorting.priceNum === SORT_TYPE.priceUp ? SORT_TYPE.priceDown : SORT_TYPE.priceUp;
      setSorting({ changeTabNum: entry, priceNum });
      void queryAnew({ sortType: priceNum });
    }
  }

  const isClosed = useIsClosed();
  async function loadConditions(): Promise<void> {
    let number: number;
    do {
      const params = completeRequest(asked.current, getStore().getState());
      number = productList().conditions + 1;
      await dispatch({ type: `${list}/getFiltrateInfo` as const, params });
      // A search that was answered meanwhile has asked by itself, and so this answer doesn't count.
    } while (!isClosed.current && !productList().filtrateInfo && productList().conditions !== number);
  }

  /** Opens the filter; conditions that are missing are asked for first. */
  async function onShowFilter(): Promise<void> {
    if (!productList().filtrateInfo) await KivLoading.during(loadConditions);
    if (isClosed.current) return;
    if (productList().filtrateInfo) setIsShowFilterPop(true);
    else toast(t('queryFailed'));
  }

  const closeFilter = () => setIsShowFilterPop(false);

  function onSubmitBtn(prices: Prices, close: boolean): void {
    void query(requestOf(wanted(), prices, productList()), { refresh: true });
    if (close) closeFilter();
  }

  return {
    ...sorting,
    resetSorting: () => setSorting(COMPREHENSIVE),
    changeTab,
    isShowFilterPop,
    closeFilter,
    onShowFilter,
    onSubmitBtn,
  };
}
