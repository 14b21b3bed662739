import { type ReactElement, type ReactNode, type Ref, useCallback } from 'react';
import type { KivListHandle } from '#/components/list/listParts';
import { useSelect } from '#/shell/store';
import { useSaleKind } from '../saleKind';
import type { ProductItem } from '../search/searchRecords';
import { ProductRows, RowsEnd } from './ProductRows';
import type { RowQueries } from './useRowQueries';

interface Props {
  rows: RowQueries;
  listRef: Ref<KivListHandle>;
  /** Keep it the same between renders. `addrPrefix` stands before the path of a picture. */
  renderItem: (item: ProductItem, addrPrefix: string) => ReactElement;
  sticky?: ReactNode;
  /** Nothing floats above the last row. */
  isFree?: boolean;
}

const renderFooter = (loadingState: number) => <RowsEnd loadingState={loadingState} />;

/** What a search has found so far, with all states of its list. */
export function FoundRows({ rows, renderItem, ...list }: Props) {
  const { list: model } = useSaleKind();
  const { productListInfo, loadingState, failed, refreshing, addrPrefix } = useSelect((state) => state[model]);
  const render = useCallback((item: ProductItem) => renderItem(item, addrPrefix), [renderItem, addrPrefix]);
  return (
    <ProductRows
      {...{ productListInfo, loadingState, failed, refreshing, renderFooter }}
      {...list}
      renderItem={render}
      isReplacing={rows.isReplacing}
      onRefresh={rows.onRefresh}
      onEndReached={rows.onEndReached}
    />
  );
}
