import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import type { KivListHandle } from '#/components/list/listParts';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { ListLoadingStateEnum } from '#/shell/enums';
import { useSelect } from '#/shell/store';
import { setProductListPV } from '#/shell/tracks/products';
import type { ProductItem } from '../search/searchRecords';
import { CustomerCart } from './cart/CustomerCart';
import { FilterDrawer } from './filter/FilterDrawer';
import { OwnGoodsBar } from './OwnGoodsBar';
import { ProductListByTenant } from './ProductListByTenant';
import { getAllProducts, StrategyProductRecommend } from './recommend/StrategyProductRecommend';
import { useRecommendData } from './recommend/useRecommendData';
import { SkuItem } from './SkuItem';
import { type Pager, useProductQueries } from './useProductQueries';

const notYet = { productListInfo: [], loadingState: ListLoadingStateEnum.loading };

/** What a search has found among the goods for normal sales, in the store and online. */
export default function ProductListView() {
  const s = useCommonStyles();
  const pager = useRef<Pager>(null);
  const list = useRef<KivListHandle>(null);
  const { recommendData, isAwaited, askFor } = useRecommendData();
  const queries = useProductQueries(pager, list, askFor);
  const { word, isReplacing } = queries;
  const state = useSelect((root) => root.productList);
  const { searchRequest, addrPrefix } = state;
  const { businessType, salesScene } = useSelect((root) => root.Common);
  const commonModelStyles = useSelect((root) => root.commonModelStyles);
  const hasRows = state.productListInfo.length > 0;
  const [scrollTabViewLocked, controlScrollTabViewChangeTab] = useState(false);
  const [isTabChanging, setIsTabChanging] = useState(false);
  useEffect(() => setProductListPV(), []);

  const renderSkuItem = useCallback(
    ({ item }: { item: ProductItem }, type: string) => (
      <SkuItem item={item} addrPrefix={addrPrefix} businessType={type} />
    ),
    [addrPrefix],
  );
  const renderStrategyProductRecommend = () =>
    recommendData && (
      <StrategyProductRecommend
        recommendData={recommendData}
        onScrollStart={() => controlScrollTabViewChangeTab(true)}
        onScrollEnd={() => controlScrollTabViewChangeTab(false)}
        disabled={isTabChanging}
      />
    );

  return (
    <PageContainer
      style={s.bgColorGray}
      searchValue={word}
      searchPlaceholder={t('productSearchDes')}
      searchClickFunc={() => Actions.jumpTo({ routeName: 'ProductListSearch' })}
    >
      <View style={s.flex1}>
        <ProductListByTenant
          {...queries}
          {...state}
          {...(isAwaited && hasRows && notYet)}
          isReplacing={isReplacing}
          sourceType={queries.sourceType}
          locked={scrollTabViewLocked}
          commonModelStyles={commonModelStyles}
          salesScene={salesScene}
          businessType={businessType}
          hasRecommendData={Boolean(recommendData && getAllProducts(recommendData).length)}
          listRef={list}
          onTabRef={pager}
          onChangeTabType={queries.changeTabType}
          onChangeTab={queries.changeTab}
          onScroll={(page) => setIsTabChanging(Math.abs(page - Math.round(page)) > 0.01)}
          onTouch={controlScrollTabViewChangeTab}
          renderHeader={() => <OwnGoodsBar isOn={Boolean(searchRequest.qlsp)} onPress={queries.changeQuorlaSearch} />}
          renderSkuItem={renderSkuItem}
          renderFooter={renderFooter}
          renderStrategyProductRecommend={renderStrategyProductRecommend}
        />
        <CustomerCart />
      </View>
      <FilterDrawer {...queries} />
    </PageContainer>
  );
}

function renderFooter(loadingState: number, refreshing: boolean): ReactNode {
  const isComplete = loadingState === ListLoadingStateEnum.complete || refreshing;
  if (!isComplete && loadingState !== ListLoadingStateEnum.loading) return null;
  return <Footer text={isComplete ? `${t('productListAllShowDes')}~` : `${t('loading')}....`} />;
}

function Footer({ text }: { text: string }) {
  const s = useCommonStyles();
  return <Text style={[s.fontSubtitle12, s.textCenter, s.pt16]}>{text}</Text>;
}
