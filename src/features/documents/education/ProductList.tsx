import FileText from 'lucide-react-native/icons/file-text';
import { useCallback, useEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { FilterButton } from '#/components/common/FilterButton';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import type { KivListHandle } from '#/components/common/listParts';
import { BarButton } from '#/components/common/NavigationBar';
import { PageContainer } from '#/components/common/PageContainer';
import { makeStyles } from '#/components/common/styles';
import { ProductBaseComponent } from '#/features/product/floor/ProductBaseComponent';
import { FilterDrawer } from '#/features/product/list/filter/FilterDrawer';
import { filterRequest } from '#/features/product/list/filter/filterRequest';
import { NotForNow } from '#/features/product/list/NotForNow';
import { ProductRows, RowsEnd } from '#/features/product/list/ProductRows';
import { useNarrowing } from '#/features/product/list/useNarrowing';
import { useRowQueries } from '#/features/product/list/useRowQueries';
import { type ProductItem, SORT_TYPE } from '#/features/product/search/records';
import { brandNamesOf } from '#/features/product/tenant/brandParam';
import { useOwnCustomer } from '#/features/session/common/useOwnCustomer';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { getStore, useSelect } from '#/shell/store';
import {
  setAppleEduProductListClick,
  setAppleEduProductListPV,
  setAppleEduProductSearchClick,
} from '#/shell/tracks/products';
import { educationRange } from './educationRange';

const renderFooter = (loadingState: number) => <RowsEnd loadingState={loadingState} />;
const who = () => ({ shopId: getStore().getState().Common.userInfo.shopId ?? '', bussinessType: 'AppleEduDiscounts' });

/** What those who learn or teach buy for less. */
export default function ProductList() {
  const s = useStyles();
  const list = useRef<KivListHandle>(null);
  const [word, setWord] = useState('');
  const rows = useRowQueries({ list, begin, always: educationRange, emptiesFirst: true });
  const narrowing = useNarrowing(rows, (current, prices, choices) =>
    filterRequest(current, prices, choices, brandNamesOf),
  );
  const { productListInfo, loadingState, failed, refreshing, addrPrefix } = useSelect((state) => state.productList);
  useOwnCustomer();
  useEffect(() => setAppleEduProductListPV(), []);

  function begin(): void {
    rows.asked.current = getStore().getState().productList.searchRequest;
    void rows.queryAnew({ skuSearchParam: word, sortType: SORT_TYPE.comprehensive }, true);
  }
  const search = (skuSearchParam: string) => void rows.queryAnew({ skuSearchParam });
  const renderItem = useCallback((item: ProductItem) => <Row item={item} addrPrefix={addrPrefix} />, [addrPrefix]);
  const { minPrice, maxPrice, brandName, thirdCategoryId, expandName } = rows.asked.current;
  const isFiltered = Boolean(minPrice || maxPrice || brandName || thirdCategoryId || expandName);
  return (
    <PageContainer
      style={s.bgColorGray}
      searchValue={word}
      searchPlaceholder={t('enterKeywordSearch')}
      searchFunc={({ type, context }) => {
        if (type === 'input') setWord(context);
        if (type === 'input' && !context) search('');
        if (type !== 'onSubmitEditing') return;
        if (context) setAppleEduProductSearchClick({ ...who(), searchValue: context });
        search(context);
      }}
      rightCon={
        <BarButton
          icon={FileText}
          label={t('eduApplications')}
          onPress={() => Actions.push({ routeName: 'AppleEduDiscountsApplyList' })}
        />
      }
    >
      <View style={[s.flex1, s.bgColorWhite]}>
        <View style={s.bar}>
          <KivTouchableOpacity aria-pressed timeOut={500} style={s.order} onPress={() => search(word)}>
            <Text style={[s.fontRed14, s.fontBold]}>{t('comprehensiveRecommendation')}</Text>
          </KivTouchableOpacity>
          <FilterButton
            isFiltered={isFiltered}
            text={t(isFiltered ? 'filtered' : 'filter')}
            onPress={() => void narrowing.onShowFilter()}
          />
        </View>
        <ProductRows
          {...{ productListInfo, loadingState, failed, refreshing, renderItem, renderFooter }}
          listRef={list}
          isReplacing={rows.isReplacing}
          isFree
          onRefresh={rows.onRefresh}
          onEndReached={rows.onEndReached}
        />
      </View>
      <FilterDrawer {...narrowing} />
    </PageContainer>
  );
}

function open({ skuId, skuPrice }: ProductItem): void {
  setAppleEduProductListClick({ ...who(), skuId: skuId ?? '' });
  Actions.push({ routeName: 'ProductDetail', props: { skuId, skuPrice, pageFrom: 'appleEduProductList' } });
}

function Row({ item, addrPrefix }: { item: ProductItem; addrPrefix: string }) {
  const s = useStyles();
  const { skuId, skuName, mainPic, salePrice } = item;
  return (
    <View style={s.grow}>
      <ProductBaseComponent
        item={{ name: skuName, url: mainPic ? addrPrefix + mainPic : undefined, price: salePrice }}
        noPriceText
        code={skuId}
        componentStyle={s.frame}
        style={s.grow}
        contentViewStyle={s.texts}
        onClick={() => open(item)}
      />
      {item.marketable !== true && <NotForNow name={skuName} onPress={() => open(item)} />}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  bar: {
    height: 44,
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  order: { justifyContent: 'center', paddingHorizontal: 12 },
  // As high as the product beside it.
  grow: { flexGrow: 1 },
  frame: { width: '100%', flexGrow: 1 },
  texts: { borderBottomWidth: 1, borderBottomColor: c.line },
}));
