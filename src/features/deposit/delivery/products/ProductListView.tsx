/*
 * Shows the products that a search has found in the deposit sale, and lets the user sort, narrow
 * and open them or look into the cart. The queries hold the rows and the search word, the
 * narrowing works on those same rows and feeds both the sort bar and the drawer, and `begin`
 * starts a search from the request kept in the store. The number in the cart comes from the store
 * as well, while the open or closed sheet is state of this view.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { KivListHandle } from '#/components/list/listParts';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { Tip } from '#/features/order/quote/Tip';
import { FoundRows } from '#/features/product/list/FoundRows';
import { FilterDrawer } from '#/features/product/list/filter/FilterDrawer';
import { filterRequest } from '#/features/product/list/filter/filterRequest';
import { ListedProduct, pageOf } from '#/features/product/list/ListedProduct';
import { SortBar } from '#/features/product/list/SortBar';
import { useNarrowing } from '#/features/product/list/useNarrowing';
import { useRowQueries } from '#/features/product/list/useRowQueries';
import { useSaleKind } from '#/features/product/saleKind';
import type { ProductItem } from '#/features/product/search/searchRecords';
import { brandNamesOf } from '#/features/product/tenant/brandParam';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { ListLoadingStateEnum } from '#/shell/enums';
import { getStore, useSelect } from '#/shell/store';
import { BasketFoot } from '../../documents/BasketFoot';

/**
 * Stands outside the component, like `renderItem`, so both stay the same functions from one render
 * to the next.
 */
const open = (item: ProductItem) => Actions.push({ routeName: 'DeliveryProductDetail', props: pageOf(item) });
const renderItem = (item: ProductItem, addrPrefix: string) => (
  <ListedProduct
    item={item}
    addrPrefix={addrPrefix}
    price={item.skuPrice}
    plusPrice={item.plusPrice}
    tags={item.promLabelVo?.pfName}
    onOpen={open}
  />
);

/** What a search has found among the goods that can be had for a deposit, and the cart that they go into. */
export default function ProductListView() {
  const s = useStyles();
  // The sheet comes from the kind of sale around this view. Where that kind has none, `isCartOpen`
  // still changes but nothing is drawn.
  const { CartSheet } = useSaleKind();
  const [isCartOpen, setCartOpen] = useState(false);
  const list = useRef<KivListHandle>(null);
  // `begin` is hoisted and can be handed over here, but it reads `rows` and `resetSorting`, which
  // have no value until this statement and the next are done. It must not be called before then.
  const rows = useRowQueries({ list, begin });
  const { resetSorting, ...narrowing } = useNarrowing(rows, (current, prices, choices) =>
    filterRequest(current, prices, choices, brandNamesOf),
  );
  const cartNum = useSelect((state) => state.DeliveryProductCart.queryCartNum);

  // Puts the sorting back first, then takes over the stored request, and asks last, so the query
  // starts from both. The store is read at the moment of the call, not through a subscription, so
  // a changed request alone doesn't render the view again.
  function begin(): void {
    resetSorting();
    rows.asked.current = getStore().getState().DeliveryProductList.searchRequest;
    void rows.queryAnew({ skuSearchParam: rows.word }, true);
  }
  // Serves both the basket and the button for the next step. With `opensEmpty` the button works at
  // a count of 0, too.
  const openCart = () => setCartOpen(true);
  return (
    <View style={s.flex1}>
      <PageContainer
        style={s.page}
        searchValue={rows.word}
        searchPlaceholder={t('enterKeywordSearch')}
        searchClickFunc={() => Actions.pop()}
      >
        <SortBar
          changeTabNum={narrowing.changeTabNum}
          priceNum={narrowing.priceNum}
          // The newest search wins: nobody has to wait for the one before.
          loadingState={ListLoadingStateEnum.end}
          onChangeTab={narrowing.changeTab}
          onShowFilter={() => void narrowing.onShowFilter()}
        />
        <Tip />
        <View style={s.rows}>
          <FoundRows rows={rows} listRef={list} renderItem={renderItem} isFree />
        </View>
        <BasketFoot total={cartNum} opensEmpty onShow={openCart} onNext={openCart} />
      </PageContainer>
      <FilterDrawer {...narrowing} />
      {CartSheet && <CartSheet visible={isCartOpen} onClose={() => setCartOpen(false)} />}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
  rows: { flex: 1, backgroundColor: c.card },
}));
