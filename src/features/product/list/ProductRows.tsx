import type { ReactElement, ReactNode, Ref } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { type KivListHandle, ListEnd } from '#/components/list/listParts';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { ListLoadingStateEnum as loadingStates } from '#/shell/enums';
import { ColumnList } from '../floor/ColumnList';
import { NOT_ASKED, type ProductListState } from '../search/productListModel';
import type { ProductItem } from '../search/searchRecords';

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
  isHeaderLate?: boolean;
  sticky?: ReactNode;
  placeholder?: ReactNode;
  /** Nothing floats above the last row. */
  isFree?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
}

/** Of samples and clearance goods there may be several of one sku. */
const keyOf = ({ skuId, sampleCode }: ProductItem) => `${skuId} ${sampleCode}`;

/** The products of a search with all states of their list. */
export function ProductRows(props: Props) {
  const { productListInfo, loadingState, failed, refreshing, onRefresh, onEndReached } = props;
  const s = useStyles();
  const hasRows = productListInfo.length > 0;
  // The first question waits for its code; until then, nothing says that there are no goods.
  const asked = loadingState === NOT_ASKED ? loadingStates.loading : (loadingState as loadingStates);
  const state = failed ? loadingStates.error : asked;
  return (
    <ColumnList
      ref={props.listRef}
      data={productListInfo}
      keyExtractor={keyOf}
      renderItem={props.renderItem}
      onRowTouch={props.onRowTouch}
      loadingState={state}
      onLoadMore={onEndReached}
      onRefresh={onRefresh}
      refreshing={refreshing}
      header={props.header}
      isHeaderLate={props.isHeaderLate}
      sticky={props.sticky}
      footer={
        hasRows && (
          <>
            {failed ? (
              <ListEnd data={productListInfo} loadingState={state} onLoadMore={onEndReached} />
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
      contentContainerStyle={[props.contentStyle, props.isReplacing && hasRows && s.replaced]}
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
  // The last row can be pulled out from under the customer's card.
  foot: { height: 116 },
  empty: { paddingTop: 90 },
  replaced: { opacity: 0.5 },
  end: { height: 50, fontSize: 12, lineHeight: 50, textAlign: 'center', color: c.text2 },
}));
