import { type ReactElement, type ReactNode, type Ref, useCallback, useMemo } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { KivList } from '#/components/common/KivList';
import { ListEmptyImage } from '#/components/common/ListEmptyImage';
import { type KivListHandle, ListEnd } from '#/components/common/listParts';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { ListLoadingStateEnum as loadingStates } from '#/shell/enums';
import { useSelect } from '#/shell/store';
import type { ProductListState } from '../search/productListModel';
import type { ProductItem } from '../search/records';

/** From here on products stand in two columns. */
const TWO_COLUMNS = 900;

interface Props extends Pick<ProductListState, 'productListInfo' | 'loadingState' | 'failed' | 'refreshing'> {
  listRef: Ref<KivListHandle>;
  /** Other rows are on their way. */
  isReplacing: boolean;
  /** Keep it the same between renders. */
  renderItem: (item: ProductItem) => ReactElement;
  renderFooter: (loadingState: number, refreshing: boolean) => ReactNode;
  onRefresh: () => void;
  onEndReached: () => void;
  onRowTouch?: () => void;
  header?: ReactNode;
  sticky?: ReactNode;
  placeholder?: ReactNode;
  /** Nothing floats above the last row. */
  isFree?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
}

function inRows(products: readonly ProductItem[], columns: number): ReadonlyArray<readonly ProductItem[]> {
  const rows: ProductItem[][] = [];
  for (let i = 0; i < products.length; i += columns) rows.push(products.slice(i, i + columns));
  return rows;
}

const keyOf = (row: readonly ProductItem[], index: number) => `${row[0]?.skuId}${index}`;

/** The products of a search with all states of their list. */
export function ProductRows(props: Props) {
  const { productListInfo, loadingState, failed, refreshing, renderItem, onRowTouch, onRefresh, onEndReached } = props;
  const s = useStyles();
  const columns = useSelect(({ commonModelStyles }) => commonModelStyles.width) < TWO_COLUMNS ? 1 : 2;
  const rows = useMemo(() => inRows(productListInfo, columns), [productListInfo, columns]);
  const renderRow = useCallback(
    (row: readonly ProductItem[]) => (
      <View style={s.row} onTouchStart={onRowTouch}>
        {row.map((item) => (
          // Of samples and clearance goods there may be several of one sku.
          <View key={`${item.skuId} ${item.sampleCode}`} style={{ width: `${100 / columns}%` }}>
            {renderItem(item)}
          </View>
        ))}
      </View>
    ),
    [s, columns, renderItem, onRowTouch],
  );
  const state = failed ? loadingStates.error : (loadingState as loadingStates);
  return (
    <KivList
      ref={props.listRef}
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderRow}
      loadingState={state}
      onLoadMore={onEndReached}
      onRefresh={onRefresh}
      refreshing={refreshing}
      header={props.header}
      sticky={props.sticky}
      footer={
        rows.length > 0 && (
          <>
            {failed ? (
              <ListEnd data={rows} loadingState={state} onLoadMore={onEndReached} />
            ) : (
              props.renderFooter(loadingState, refreshing)
            )}
            {!props.isFree && <View style={s.foot} />}
          </>
        )
      }
      placeholder={props.placeholder}
      empty={
        <ListEmptyImage
          type={ListEmptyImage.ImgType[5]}
          text={t('noProductsFound')}
          position={ListEmptyImage.Position.top}
          style={s.empty}
        />
      }
      contentContainerStyle={[props.contentStyle, props.isReplacing && rows.length > 0 && s.replaced]}
    />
  );
}

const texts = {
  [loadingStates.complete]: 'productListAllShowDes',
  [loadingStates.loading]: 'loadingEllipsis',
} as const;

/** Says below the rows that more is on its way, or that this was all. */
export function RowsEnd({ loadingState }: { loadingState: number }) {
  const s = useStyles();
  const key = texts[loadingState as keyof typeof texts];
  return key ? <Text style={s.end}>{t(key)}</Text> : null;
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row' },
  // The last row can be pulled out from under the customer's card.
  foot: { height: 116 },
  empty: { paddingTop: 90 },
  replaced: { opacity: 0.5 },
  end: { height: 50, fontSize: 12, lineHeight: 50, textAlign: 'center', color: c.text2 },
}));
