/*
 * Searches products by a word and lets their quantities be set for the deposit. `useRecords` owns
 * the query and the pages, and the search field, source tabs and own-goods switch each ask it for
 * a changed query. Quantities go from the rows into the shared basket in the store, whose total
 * comes back to the foot bar. `draft` is only passed on to the submit page.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { emptyIcon1 } from '#/components/images/icons';
import { ListTabs } from '#/components/list/ListTabs';
import { RecordRows } from '#/components/list/RecordRows';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { OwnGoodsBar } from '#/features/product/list/OwnGoodsBar';
import { type SearchRequest, SORT_TYPE, SOURCE_TYPE } from '#/features/product/search/searchRecords';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { KivLog } from '#/shell/log';
import { getStore, useSelect } from '#/shell/store';
import { BasketFoot } from '../../documents/BasketFoot';
import { GoodsRow } from '../../documents/GoodsRow';
import type { DepositDraft } from '../submit/draft';
import {
  getSearchResultProductListHeaderVisibleByTenant,
  getSearchResultTabBarVisibleByTenant,
} from '../tenantSwitches';
import { BasketSheet } from './BasketSheet';
import type { FoundProduct } from './basketModel';
import { ProductQuantity } from './ProductQuantity';
import { findProducts } from './searchService';

const keyOf = ({ skuId }: FoundProduct) => skuId;
const renderProduct = (product: FoundProduct) => <ResultRow product={product} />;

/** What the store has under a word, to be put into the deposit's basket. */
export default function SearchResultView({ word, draft }: { word: string; draft: DepositDraft }) {
  const s = useStyles();
  const [showShopBasket, setShowShopBasket] = useState(false);
  // The initializer runs once, so shop and word stay those of the page's opening. Later changes of
  // the query live in `list`.
  const [first] = useState(
    (): SearchRequest => ({
      shopId: getStore().getState().Common.shopInfo.id,
      skuSearchParam: word,
      sortType: SORT_TYPE.comprehensive,
      sourceType: SOURCE_TYPE.store,
    }),
  );
  const list = useRecords({ load: findProducts, first, keyOf });
  // A typed word replaces `skuSearchParam` alone. `Boolean` is the test for a word: an empty text
  // gives false, any other text true.
  const search = useListSearch(list, (skuSearchParam) => ({ skuSearchParam }), {
    firstText: word,
    waitsEmptied: true,
    staysBehind: true,
    mayAsk: Boolean,
  });
  // Both come from the query itself and not from a state of their own, so the controls show what
  // the list was asked for.
  const { sourceType, qlgd } = list.query;
  useEffect(() => {
    if (getSearchResultTabBarVisibleByTenant())
      KivLog.i('日常订单商品搜索结果列表-onInteractionManagerRun', JSON.stringify({ i: 0 }));
  }, []);
  const total = useSelect((state) => state.DepositSearchView.productBasket.total);
  // Pressing the tab already chosen asks nothing. Another source also clears `qlgd`, so the switch
  // is off after a change of tab; the switch itself goes between 1 and undefined. The sheet stands
  // inside the flexible view and `BasketFoot` beside that view, so the bar can still be pressed
  // while the basket is open, and `onShow` closes it again.
  return (
    <PageContainer {...search.box} searchPlaceholder={t('enterKeywordSearch')} style={s.page}>
      <View style={s.flex1}>
        {getSearchResultTabBarVisibleByTenant() && (
          <ListTabs
            tabs={[
              { name: t('inStoreProducts'), value: SOURCE_TYPE.store },
              { name: t('onlineProducts'), value: SOURCE_TYPE.online },
            ]}
            chosen={sourceType ?? SOURCE_TYPE.store}
            onChoose={(next) => void (next !== sourceType && list.ask({ sourceType: next, qlgd: undefined }))}
          />
        )}
        {getSearchResultProductListHeaderVisibleByTenant() && (
          <OwnGoodsBar isOn={qlgd === 1} onPress={() => void list.ask({ qlgd: qlgd ? undefined : 1 })} />
        )}
        <RecordRows
          list={list}
          keyOf={keyOf}
          renderRecord={renderProduct}
          onRefresh={list.onRefresh}
          empty={{ type: emptyIcon1, text: t('noProductsFound') }}
          endText="productListAllShowDes"
        />
        {showShopBasket && <BasketSheet onClose={() => setShowShopBasket(false)} />}
      </View>
      <BasketFoot
        total={total}
        onShow={() => setShowShopBasket(!showShopBasket)}
        onNext={() => Actions.push({ routeName: 'DepositSubmitDeposit', props: { draft } })}
      />
    </PageContainer>
  );
}

/**
 * The row passes no quantity: `ProductQuantity` looks it up in the basket by `skuId` and takes 0
 * for a product that isn't there. So a change made in the sheet also reaches this row.
 */
function ResultRow({ product }: { product: FoundProduct }) {
  const s = useStyles();
  const { skuId, skuName, skuImage, skuPrice } = product;
  return (
    <View style={s.card}>
      <GoodsRow image={skuImage} code={skuId} name={skuName} price={skuPrice ?? null} isLast>
        <ProductQuantity product={product} />
      </GoodsRow>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
  card: { flexGrow: 1, paddingHorizontal: 12, borderRadius: 8, backgroundColor: c.card },
}));
