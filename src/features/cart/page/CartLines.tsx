/*
 * Turns the cart in the store into a flat list of rows and shows it with states for loading,
 * failure and emptiness. The lines, merchant groups and unusable products go through cartRows, and
 * keepEqual compares the outcome with the rows drawn before. Without a customer the list gives way
 * to an invitation to authorize one. Reloading is left to the load function of the screen.
 */
import { useMemo, useRef, useState } from 'react';
import { KivList } from '#/components/list/KivList';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { useCommonStyles } from '#/components/styles';
import { authorizeCustomer } from '#/features/product/list/cart/customerSale';
import { useSaleKind } from '#/features/product/saleKind';
import { t } from '#/i18n/i18n';
import { ListLoadingStateEnum } from '#/shell/enums';
import { keepEqual } from '../model/keepEqual';
import { CartRowView } from './CartRowView';
import { type CartRow, cartRows } from './cartRows';
import type { Selection } from './selection';
import { useCart } from './useCart';
import type { CartScreen } from './useCartScreen';

const { loading, error, complete } = ListLoadingStateEnum;
/**
 * The status "nobody" has no entry because it returns early, before the lookup.
 */
const loadingStates = { loading, failed: error, loaded: complete };

/**
 * This and draw stand outside the component so that they remain the same functions from render to
 * render.
 */
const keyOf = ({ key }: CartRow) => key;
const draw = (row: CartRow) => <CartRowView row={row} />;

interface Props extends Pick<CartScreen, 'status' | 'load'> {
  /** Why there may be nothing in it. */
  emptyText: string;
  /** While lines are chosen for deletion: those that are. */
  selection?: Selection;
}

/** Everything in the cart. */
export function CartLines({ status, load, emptyText, selection }: Props) {
  const s = useCommonStyles();
  const kind = useSaleKind();
  const lines = useCart((cart) => cart.unusableSortProductList);
  const groups = useCart((cart) => cart.merchantProductGroups);
  const gaps = useCart((cart) => cart.cartInfos.unusableProducts);
  // Rows that are as they were aren't drawn again.
  const drawn = useRef<readonly CartRow[]>([]);
  const rows = useMemo(() => {
    // The previous rows are read from the ref and replaced in the same step, so the next
    // comparison is made against what was last handed to the list.
    drawn.current = keepEqual(drawn.current, cartRows({ lines, groups, gaps, selection, isByCategory: kind.isQuick }));
    return drawn.current;
  }, [lines, groups, gaps, selection, kind.isQuick]);
  const reload = () => void load();
  const [isPulled, setPulled] = useState(false);
  // The pull indicator has its own flag, so other loads don't show it. It is cleared in finally,
  // thus after a failed load too.
  const refresh = () => {
    setPulled(true);
    void load().finally(() => setPulled(false));
  };
  if (status === 'nobody') {
    const action = { title: t('authorizeCustomer'), onPress: () => authorizeCustomer(kind) };
    return <ListEmptyImage text={t('cartNeedsCustomer')} action={action} />;
  }
  // The loading state is passed just while there are no rows; a filled cart stays visible while it
  // loads again.
  return (
    <KivList
      data={rows}
      keyExtractor={keyOf}
      renderItem={draw}
      loadingState={rows.length ? undefined : loadingStates[status]}
      onRefresh={refresh}
      refreshing={isPulled}
      empty={<ListEmptyImage text={emptyText} action={{ title: t('refresh'), onPress: reload }} />}
      contentContainerStyle={s.pb12}
    />
  );
}
