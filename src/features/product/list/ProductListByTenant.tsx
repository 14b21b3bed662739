import { type ReactElement, type ReactNode, type Ref, useCallback, useRef } from 'react';
import { Text, View } from 'react-native';
import type { KivListHandle } from '#/components/list/listParts';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { isQuorlaTenant } from '#/i18n/tenant';
import { VexaScrollTabView } from '#/kit/VexaScrollTabView';
import { ListLoadingStateEnum as loadingStates } from '#/shell/enums';
import type { ProductListState } from '../search/productListModel';
import type { ProductItem } from '../search/searchRecords';
import { ProductRows } from './ProductRows';
import { SortBar, type SortBarProps } from './SortBar';

const { ScrollTabView, ScrollTabBar } = VexaScrollTabView;

type ListState = Pick<ProductListState, 'productListInfo' | 'failed' | 'refreshing'>;

interface ProductListByTenantProps extends SortBarProps, ListState {
  /** The tab that shows: 0 products of the store, 1 online. */
  sourceType: number;
  /** Other rows are on their way. */
  isReplacing: boolean;
  /** The tabs can't be swiped. */
  locked: boolean;
  commonModelStyles: { width: number };
  salesScene: string;
  businessType: string;
  hasRecommendData: boolean;
  onTabRef: Ref<{ goToPage: (page: number) => void }>;
  listRef: Ref<KivListHandle>;
  onChangeTabType: (change: { i: number }) => void;
  /** How far the tabs are swiped, in pages. */
  onScroll: (page: number) => void;
  /** A finger has come down, on a row or beside all rows. */
  onTouch: (isOnRow: boolean) => void;
  onRefresh: () => void;
  onEndReached: () => void;
  renderHeader: () => ReactElement;
  renderSkuItem: (row: { item: ProductItem }, businessType: string) => ReactElement;
  renderFooter: (loadingState: number, refreshing: boolean) => ReactNode;
  renderStrategyProductRecommend: () => ReactNode;
}

/** The products of a search: two tabs, the bar that sorts them, and the list with all of its states. */
export function ProductListByTenant(props: ProductListByTenantProps) {
  const { sourceType, locked, onTabRef, commonModelStyles, onChangeTabType, onScroll } = props;
  const s = useStyles();
  const { width } = commonModelStyles;
  const labels = [t('inStoreProducts'), t('onlineProducts')];
  // A further page that is on its way keeps nobody from sorting: the newest search wins.
  const loadingState = props.isReplacing ? props.loadingState : loadingStates.end;
  const renderTabBar = () => (
    <>
      <ScrollTabBar style={s.tabs} tabStyle={{ width: width / labels.length }} />
      <SortBar {...props} loadingState={loadingState} />
    </>
  );
  return (
    <ScrollTabView
      ref={onTabRef}
      locked={locked}
      renderTabBar={renderTabBar}
      onChangeTab={onChangeTabType}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.x / width)}
    >
      {labels.map((label, i) => (
        <Tab key={label} tabLabel={label}>
          {i === sourceType ? <ListSection {...props} /> : <PlaceholderRows />}
        </Tab>
      ))}
    </ScrollTabView>
  );
}

/** The tab view reads the label. */
const Tab = ({ children }: { tabLabel: string; children: ReactNode }) => children;

function ListSection(props: ProductListByTenantProps) {
  const { businessType, renderSkuItem, onTouch } = props;
  const s = useStyles();
  const isOnRow = useRef(false);
  const noteRow = useCallback(() => {
    isOnRow.current = true;
  }, []);
  const renderItem = useCallback(
    (item: ProductItem) => renderSkuItem({ item }, businessType),
    [renderSkuItem, businessType],
  );
  const strip = props.hasRecommendData && props.renderStrategyProductRecommend();
  const hasHeaderRow = isQuorlaTenant() && !props.salesScene;
  return (
    <View
      style={[s.flex1, s.bgColorWhite]}
      onTouchStart={() => {
        onTouch(isOnRow.current);
        isOnRow.current = false;
      }}
    >
      <ProductRows
        {...props}
        renderItem={renderItem}
        onRowTouch={noteRow}
        isHeaderLate
        header={
          strip ? (
            <View onTouchStart={noteRow}>
              {strip}
              <View style={s.gap} />
            </View>
          ) : (
            !hasHeaderRow && <View style={s.space} />
          )
        }
        sticky={hasHeaderRow && props.renderHeader()}
        placeholder={<Loading />}
      />
    </View>
  );
}

function Loading() {
  const s = useStyles();
  return (
    <>
      <View style={s.loading}>
        <Text style={s.fontSubtitle14}>{t('loading')}</Text>
      </View>
      <PlaceholderRows />
    </>
  );
}

const useStyles = makeStyles((c) => ({
  tabs: { backgroundColor: c.card, borderBottomWidth: 1, borderBottomColor: c.line },
  gap: { height: 12, backgroundColor: c.page },
  space: { height: 16 },
  loading: { height: 50, alignItems: 'center', justifyContent: 'center' },
}));
