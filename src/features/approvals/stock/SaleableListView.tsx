/*
 * Shows the products a shop can sell, page by page, and turns tab, search text, availability,
 * category and brand into one question that `useRecords` answers. `list.query` is the question in
 * force: the tab shown and the filter options are both read from it and not kept a second time. A
 * new tab or search text brings new options, and a filter that no longer fits them is cut down and
 * asked for again. The tab also stands in the store under `oldToNew`, where it is read at the
 * start, written on each change and restored when the page is returned to.
 */
import ScanLine from 'lucide-react-native/icons/scan-line';
import { useEffect, useEffectEvent, useState } from 'react';
import { emptyIcon4 } from '#/components/images/icons';
import { ListTabs } from '#/components/list/ListTabs';
import { RecordRows } from '#/components/list/RecordRows';
import { StatusChips } from '#/components/list/StatusChips';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { client } from '#/features/product/search/productListModel';
import { useOwnCustomer } from '#/features/session/useOwnCustomer';
import { STOCK_OF, type StockOf } from '#/features/tradeIn/stockState';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { useReturn } from '#/shell/useReturn';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import { scanGoods } from '../goods/scanGoods';
import { leaveApplication } from '../transfer/openApplyList';
import { openStock, SaleableCard } from './SaleableCard';
import { noFilter, SaleableFilterPanel, type StockFilter } from './SaleableFilterPanel';
import type { SaleableRow, SaleableSearch } from './stockRecords';
import { getSaleableList } from './stockService';
import { filterFields, useFilterOptions, withinOptions } from './useStockFilter';

interface Props {
  /** "AI_HELPER" where the assistant looks for `keyword`. */
  from?: string;
  keyword?: string;
}

const PAGE_SIZE = 10;
const ONLY_AVAILABLE = 1 as const;

/** Samples are there or not listed. */
const flagFor = (sourceType: StockOf, flag: typeof ONLY_AVAILABLE | null) =>
  sourceType === STOCK_OF.samples ? undefined : flag;

/**
 * The list counts its pages from 0 and the service from 1, so page 0 is asked for as `pageNum` 1
 * and page 2 as `pageNum` 3.
 */
const loadStock = (search: SaleableSearch, page: number) =>
  getSaleableList({ ...search, pageNum: page + 1, pageSize: PAGE_SIZE });

const keyOf = ({ skuId }: SaleableRow) => skuId;
const renderRow = (row: SaleableRow) => <SaleableCard row={row} />;

/** What there is of the products that the store can sell. */
export default function SaleableListView({ keyword = '' }: Props) {
  const s = useCommonStyles();
  // Kept apart from `list.query` because samples are asked for without a flag. Who chose "all"
  // (null), looks at the samples and goes on to another tab still has null there.
  const [selectedTab, setSelectedTab] = useState<typeof ONLY_AVAILABLE | null>(ONLY_AVAILABLE);
  const [filter, setFilter] = useState<StockFilter>(noFilter);
  const [isShowFilter, setIsShowFilter] = useState(false);
  // The initializer runs on the first render alone, so a later change of the shop, the tab in the
  // store or `keyword` does not alter the first question.
  const [first] = useState((): SaleableSearch => {
    const { Common, oldToNew } = getStore().getState();
    return {
      shopId: Common.userInfo.shopId,
      sourceType: oldToNew.topTabNum2,
      clientSource: client,
      skuSearchParam: keyword,
      hasStock: flagFor(oldToNew.topTabNum2, ONLY_AVAILABLE),
    };
  });
  const list = useRecords({ load: loadStock, first, keyOf });
  const search = useListSearch(list, (skuSearchParam) => ({ skuSearchParam }), { firstText: keyword });
  const { sourceType } = list.query;
  const { hasFilter, options, tryAgain } = useFilterOptions(list.query, () => setIsShowFilter(false));
  // While options are loading they are undefined and the filter stays. The fields are compared,
  // not the objects, since `withinOptions` builds a new object each time. With brands 3001 and
  // 3003 chosen and just 3001 on offer, "3001,3003" differs from "3001" and the list is asked
  // again; equal fields cost no second request.
  const dropWhatIsGone = useEffectEvent(() => {
    const left = options && withinOptions(filter, options);
    if (left && JSON.stringify(filterFields(left)) !== JSON.stringify(filterFields(filter))) narrowTo(left);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another search has other options
  useEffect(dropWhatIsGone, [options]);
  useOwnCustomer();
  const sale = useSale();
  // A link opens another list above this one: each leads to its own kind of stock.
  useRouteClosed(() => {
    // The tab in the store is shared by the lists, so it is reset once no other list is open.
    if (!Actions.has('SaleableList')) dispatch({ type: 'oldToNew/setSaleableListInit' });
    leaveApplication(sale);
  });
  useReturn(() => dispatch({ type: 'oldToNew/setTopTabNum2', topTabNum2: sourceType }));

  function changeTopTab(topTabNum2: StockOf): void {
    // Without this a tap on the current tab would clear the text and the filter.
    if (topTabNum2 === sourceType) return;
    dispatch({ type: 'oldToNew/setTopTabNum2', topTabNum2 });
    search.setText('');
    setFilter(noFilter);
    // `filterFields(noFilter)` names each filter field with undefined, which takes back what the
    // last tab was narrowed by.
    void list.ask({
      ...filterFields(noFilter),
      sourceType: topTabNum2,
      skuSearchParam: '',
      hasStock: flagFor(topTabNum2, selectedTab),
    });
  }
  /** It opens as soon as it is known what there is to choose. */
  function openFilterDrawer(): void {
    // Options are missing while they load or after a failure, and both start another load. The
    // panel waits for `isShowFilter` and `options` together; a failed load sets `isShowFilter`
    // back, so that the panel does not spring open later.
    if (!options) tryAgain();
    setIsShowFilter(true);
  }
  function narrowTo(chosen: StockFilter): void {
    setFilter(chosen);
    void list.ask(filterFields(chosen));
  }
  return (
    <PageContainer
      {...search.box}
      searchPlaceholder={t('enterGoodsCodeOrName')}
      rightCon={<BarButton icon={ScanLine} label={t('scan')} onPress={() => scanGoods(openStock)} />}
      style={s.bgColorGray}
    >
      <ListTabs
        tabs={[
          { name: t('stockInStore'), value: STOCK_OF.store },
          { name: t('stockOnline'), value: STOCK_OF.online },
          { name: t('stockSamples'), value: STOCK_OF.samples },
        ]}
        chosen={sourceType}
        onChoose={changeTopTab}
        isFiltered={filter.category !== undefined || filter.brandIds.length > 0}
        onShowFilter={hasFilter ? openFilterDrawer : undefined}
      />
      {sourceType !== STOCK_OF.samples && (
        <StatusChips
          entries={[
            { name: t('all'), flag: null },
            { name: t('onlyShowAvailable'), flag: ONLY_AVAILABLE },
          ]}
          chosen={selectedTab}
          onChoose={(hasStock) => {
            setSelectedTab(hasStock);
            void list.ask({ hasStock });
          }}
        />
      )}
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={renderRow}
        onRefresh={list.onRefresh}
        empty={{ type: emptyIcon4, text: t('noProductsFound') }}
      />
      {isShowFilter && options && (
        <SaleableFilterPanel
          options={options}
          chosen={filter}
          onConfirm={(next) => {
            setIsShowFilter(false);
            narrowTo(withinOptions(next, options));
          }}
          onClose={() => setIsShowFilter(false)}
        />
      )}
    </PageContainer>
  );
}
