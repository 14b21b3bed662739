/*
 * Shows the search results among the goods for companies, with sorting, a filter drawer and a
 * switch to engineering machines only. The state of the search and the ways to change it come from
 * usePublicQueries, and the bars, the rows and the drawer work on that one object. A change in any
 * of them therefore reaches the others through the hook and not through this component.
 */
import { useEffect, useRef } from 'react';
import { Text, View } from 'react-native';
import type { KivListHandle } from '#/components/list/listParts';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { ListLoadingStateEnum as loadingStates } from '#/shell/enums';
import { setPublicProductListPV } from '#/shell/tracks/products';
import { CustomerCart } from '../list/cart/CustomerCart';
import { FoundRows } from '../list/FoundRows';
import { FilterDrawer } from '../list/filter/FilterDrawer';
import { ChoiceBar } from '../list/OwnGoodsBar';
import { SortBar } from '../list/SortBar';
import type { ProductItem } from '../search/searchRecords';
import { PublicItem } from './PublicItem';
import { usePublicQueries } from './usePublicQueries';

/**
 * Kept outside the component so that its identity is stable; the picture prefix comes in as an
 * argument instead of from a closure.
 */
const renderItem = (item: ProductItem, addrPrefix: string) => <PublicItem item={item} addrPrefix={addrPrefix} />;

/** What a search has found among the goods for companies. */
export default function PublicProductListView() {
  const s = useStyles();
  // Shared by the hook, which receives it at once, and by FoundRows, which attaches the list; it
  // is null until the list is mounted.
  const list = useRef<KivListHandle>(null);
  const queries = usePublicQueries(list);
  useEffect(() => setPublicProductListPV(), []);
  return (
    <PageContainer
      style={s.bgColorGray}
      searchValue={queries.word}
      searchPlaceholder={t('productSearchDes')}
      searchClickFunc={() => Actions.jumpTo({ routeName: 'ProductListSearch' })}
    >
      <View style={[s.flex1, s.bgColorWhite]}>
        <SortBar
          changeTabNum={queries.changeTabNum}
          priceNum={queries.priceNum}
          // The newest search wins: nobody has to wait for the one before.
          loadingState={loadingStates.end}
          onChangeTab={queries.changeTab}
          onShowFilter={() => void queries.onShowFilter()}
        />
        <FoundRows
          rows={queries}
          listRef={list}
          renderItem={renderItem}
          sticky={
            <ChoiceBar
              isOn={queries.searchPublic}
              mark={<Text style={s.mark}>{t('prototypeProduct')}</Text>}
              onPress={queries.changePublicSearch}
            />
          }
        />
        <CustomerCart tag="PublicProductListView" />
      </View>
      <FilterDrawer {...queries} />
    </PageContainer>
  );
}

/**
 * The border appends 80 as the alpha part of a hex color, about half opaque. This works only while
 * actionText is written as six hex digits.
 */
const useStyles = makeStyles((c) => ({
  mark: {
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 2,
    borderColor: `${c.actionText}80`,
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '500',
    color: c.actionText,
  },
}));
