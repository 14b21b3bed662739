/*
 * Shows the products of the education range in a list that can be searched and filtered.
 * useRowQueries keeps the current request in rows.asked, and useNarrowing works on the same rows
 * for the filter drawer. Typing only notes the word, while submitting, emptying the box or
 * pressing the order button asks anew. From here the user goes on to a product's details or to the
 * applications already made.
 */
import FileText from 'lucide-react-native/icons/file-text';
import { useEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { FilterButton } from '#/components/filter/FilterButton';
import type { KivListHandle } from '#/components/list/listParts';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { FoundRows } from '#/features/product/list/FoundRows';
import { FilterDrawer } from '#/features/product/list/filter/FilterDrawer';
import { filterRequest } from '#/features/product/list/filter/filterRequest';
import { ListedProduct } from '#/features/product/list/ListedProduct';
import { useNarrowing } from '#/features/product/list/useNarrowing';
import { useRowQueries } from '#/features/product/list/useRowQueries';
import { type ProductItem, SORT_TYPE } from '#/features/product/search/searchRecords';
import { brandNamesOf } from '#/features/product/tenant/brandParam';
import { useOwnCustomer } from '#/features/session/useOwnCustomer';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { getStore } from '#/shell/store';
import {
  setAppleEduProductListClick,
  setAppleEduProductListPV,
  setAppleEduProductSearchClick,
} from '#/shell/tracks/products';
import { educationRange } from './educationRange';

/**
 * A function, so that the shop is read from the store at the moment of the click and not when the
 * module loads. A missing shop id becomes empty text.
 */
const who = () => ({ shopId: getStore().getState().Common.userInfo.shopId ?? '', bussinessType: 'AppleEduDiscounts' });

/** What those who learn or teach buy for less. */
export default function ProductList() {
  const s = useStyles();
  const list = useRef<KivListHandle>(null);
  const [word, setWord] = useState('');
  // begin can be passed here because function declarations are hoisted, but it uses rows, which
  // has no value until this call has returned. It must therefore not run during the call itself.
  const rows = useRowQueries({ list, begin, always: educationRange, emptiesFirst: true });
  const narrowing = useNarrowing(rows, (current, prices, choices) =>
    filterRequest(current, prices, choices, brandNamesOf),
  );
  useOwnCustomer();
  // Tracked when the page opens, not with each search.
  useEffect(() => setAppleEduProductListPV(), []);

  function begin(): void {
    // The store's request becomes the base first; queryAnew then gets the word from the box and
    // the comprehensive order.
    rows.asked.current = getStore().getState().productList.searchRequest;
    void rows.queryAnew({ skuSearchParam: word, sortType: SORT_TYPE.comprehensive }, true);
  }
  const search = (skuSearchParam: string) => void rows.queryAnew({ skuSearchParam });
  const { minPrice, maxPrice, brandName, thirdCategoryId, expandName } = rows.asked.current;
  // Empty text, a missing value and the number 0 all count as not filtered. The search word plays
  // no part here.
  const isFiltered = Boolean(minPrice || maxPrice || brandName || thirdCategoryId || expandName);
  return (
    <PageContainer
      style={s.bgColorGray}
      searchValue={word}
      searchPlaceholder={t('enterKeywordSearch')}
      searchFunc={({ type, context }) => {
        // Each change of the text is kept for the box and noted for the request, without asking
        // for products at every key.
        if (type === 'input') {
          setWord(context);
          rows.note({ skuSearchParam: context });
        }
        // Emptying the box shows the whole range at once, without a submit. After typing one
        // letter and deleting it, only the deletion asks.
        if (type === 'input' && !context) search('');
        if (type !== 'onSubmitEditing') return;
        // An empty submit still searches, but is not tracked as a search.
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
        <FoundRows rows={rows} listRef={list} renderItem={renderItem} isFree />
      </View>
      <FilterDrawer {...narrowing} />
    </PageContainer>
  );
}

/**
 * A missing skuId is tracked as empty text, but goes to the detail page as it is.
 */
function open({ skuId, skuPrice }: ProductItem): void {
  setAppleEduProductListClick({ ...who(), skuId: skuId ?? '' });
  Actions.push({ routeName: 'ProductDetail', props: { skuId, skuPrice, pageFrom: 'appleEduProductList' } });
}

/**
 * Stands outside the component and so stays the same across renders. The row shows salePrice,
 * while open hands skuPrice to the detail page.
 */
const renderItem = (item: ProductItem, addrPrefix: string) => (
  <ListedProduct item={item} addrPrefix={addrPrefix} price={item.salePrice} onOpen={open} />
);

const useStyles = makeStyles((c) => ({
  bar: {
    height: 44,
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  order: { justifyContent: 'center', paddingHorizontal: 12 },
}));
