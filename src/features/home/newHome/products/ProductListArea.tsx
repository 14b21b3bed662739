/*
 * Shows the recommended products below a row of tabs and, except on the star tab, a strip of
 * categories. All of its state lives in the store: the components read it and answer presses,
 * scrolling and refreshes with NewHomeProductArea actions. The active tab's record in resultsMap
 * decides whether placeholders, an error, an empty notice or the grid appears.
 */
import { Text, View } from 'react-native';
import { ErrorState, ListEmptyImage } from '#/components/list/ListEmptyImage';
import { ListEnd } from '#/components/list/listParts';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { ListLoadingStateEnum } from '#/shell/enums';
import { dispatch, useSelect } from '#/shell/store';
import { useRegisterRefresh } from '../refresh';
import type { SectionProps } from '../sectionProps';
import { CategoryBar, CategoryPlaceholder } from './CategoryBar';
import { OldProductCard } from './OldProductCard';
import { handleProductButtonClick } from './openProduct';
import { ProductGrid, ProductPlaceholders } from './ProductGrid';
import { type Product, productAreaOf, TAB_TYPES, type TabRecord } from './productAreaModel';
import { identityOf } from './productService';
import { StarProductCard } from './StarProductCard';
import { TabBar } from './TabBar';

/**
 * Serves the first load, a refresh and the retry after an error alike.
 */
const initData = () => dispatch({ type: 'NewHomeProductArea/initData' });
const loadMore = () => void dispatch({ type: 'NewHomeProductArea/loadMore' });

/**
 * A function and not a constant, so that the labels are translated at each render and not just
 * once when the module loads.
 */
const tabs = () => [
  { key: TAB_TYPES.TODAY_MAIN_PUSH, label: t('strategyTagTodayMainPush') },
  { key: TAB_TYPES.HOT_PRODUCT, label: t('strategyTagMainPush') },
  { key: TAB_TYPES.MAIN_SITE_HOT, label: t('mainHotSale') },
  { key: TAB_TYPES.STAR_SELECT, label: t('starSelected') },
];

/** The recommended products at the home's end, which grow as one scrolls. */
export function ProductListArea({ topSpacing = 0 }: SectionProps) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  const { activeTab, activeCategoryId, categoryList, resultsMap } = useSelect(productAreaOf);
  // Loading more has two ways in: onCall here, and the end of the list in Products.
  useRegisterRefresh('productListArea', { onInit: initData, onRefresh: initData, onCall: loadMore });

  // Undefined for a tab that has no record yet. Products then shows placeholders, while the
  // category strip keeps any categories already in the state; its own placeholder appears only
  // when there are none.
  const record = resultsMap[activeTab];
  const isStar = activeTab === TAB_TYPES.STAR_SELECT;
  return (
    <View style={[!isWide && s.inset, { marginTop: topSpacing }]}>
      <TabBar
        tabs={tabs()}
        activeTab={activeTab}
        onChange={(tabType) => dispatch({ type: 'NewHomeProductArea/chooseTab', tabType })}
      />
      <ShopTip />
      {!isStar && !record && categoryList.length === 0 && <CategoryPlaceholder />}
      {!isStar && (
        <CategoryBar
          categories={categoryList}
          activeCategoryId={activeCategoryId}
          onCategoryClick={({ categoryId }) => dispatch({ type: 'NewHomeProductArea/chooseCategory', categoryId })}
        />
      )}
      <View style={s.products}>
        <Products record={record} isStar={isStar} />
      </View>
    </View>
  );
}

/** Whoever has no store sees the products of another one, and is told so. */
function ShopTip() {
  const s = useStyles();
  const shopId = useSelect((state) => state.Common.userInfo.shopId);
  const { defaultShopName } = useSelect(productAreaOf);
  // A store of one's own hides the tip even if a default name is still in the state.
  if (shopId || !defaultShopName) return null;
  return (
    <View style={s.tip}>
      <Text style={s.fontTitle14}>{t('noSelectedStore')}</Text>
      <View style={s.divider} />
      <Text numberOfLines={1} style={[s.fontSubtitle14, s.flex1]}>
        {t('productsOfStore', [defaultShopName])}
      </Text>
    </View>
  );
}

/**
 * The order counts: a record that is loading again shows as loading even while failed is still
 * set. With neither flag, last set to true gives complete, and false gives end.
 */
function stateOf({ loading, failed, last }: TabRecord): ListLoadingStateEnum {
  if (loading) return ListLoadingStateEnum.loading;
  if (failed) return ListLoadingStateEnum.error;
  return last ? ListLoadingStateEnum.complete : ListLoadingStateEnum.end;
}

function Products({ record, isStar }: { record?: TabRecord; isStar: boolean }) {
  // A record that loads with products already in its list keeps showing them, and only the list's
  // end tells of the loading.
  if (!record || (record.loading && record.list.length === 0)) return <ProductPlaceholders isStar={isStar} />;
  if (record.list.length === 0) {
    // The full error view is for a list without products. When a later page fails, the products
    // stay and the error shows at their end.
    return record.failed ? <ErrorState onReload={initData} /> : <ListEmptyImage text={t('noRecommendedProducts')} />;
  }
  // The click handler is a module function and so the same at every render. An inline function
  // here would make each memoised card render again whenever the list does.
  const renderItem = (item: Product, index: number) => {
    // Without an identity the position has to do as a key. The prefix keeps star and old products
    // apart, whose identities could be equal.
    const identity = identityOf(item) ?? index;
    return isStar
      ? { key: `star_${identity}`, card: <StarProductCard item={item} /> }
      : { key: `old_${identity}`, card: <OldProductCard product={item} onButtonClick={handleProductButtonClick} /> };
  };
  return (
    <>
      <ProductGrid cards={record.list.map(renderItem)} />
      <ListEnd data={record.list} loadingState={stateOf(record)} onLoadMore={loadMore} />
    </>
  );
}

const useStyles = makeStyles((c) => ({
  inset: { marginHorizontal: 12 },
  // As high as the page, so that the tabs stay where they are while their products change.
  products: { minHeight: 560, paddingTop: 2 },
  tip: { height: 32, flexDirection: 'row', alignItems: 'center', gap: 8 },
  divider: { width: 1, height: 12, backgroundColor: c.outline },
}));
