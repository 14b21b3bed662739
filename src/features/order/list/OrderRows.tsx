/*
 * Fits an order list of any kind into CardList, adding the waiting card, the empty picture and the
 * foot. The caller supplies the rows, a key and a renderer, and reloading and paging go back to it
 * through callbacks. The loading state is passed to both the list and the foot, so they agree on
 * it.
 */
import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import { emptyIcon1, emptyIcon5 } from '#/components/images/icons';
import { CardList } from '#/components/list/CardList';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import type { KivListHandle } from '#/components/list/listParts';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import type { ListLoadingStateEnum } from '#/shell/enums';
import { ListFoot } from './ListFoot';

interface Props<T> {
  orders: readonly T[];
  /**
   * Has to be unique within the list, since it becomes the key of the row.
   */
  keyOf: (order: T) => string;
  /** Keep it the same between renders. */
  renderOrder: (order: T) => ReactNode;
  orderListLoadingState: number;
  refreshing: boolean;
  onRefresh: () => void;
  /**
   * Serves two ends: loading more at the bottom, and trying again from the foot after a failure.
   */
  onEndReached: () => void;
  /** Why there may be none. */
  isNarrowed?: boolean;
  /**
   * Used when nothing narrows the list. A narrowed list, or one without this text, says
   * 'ordersNotFound' instead.
   */
  noneText?: MessageKey;
  /** Stands in place of the rows when there are none, if that takes other words. */
  empty?: ReactNode;
  ref?: Ref<KivListHandle>;
}

/** The orders of a list, in cards. */
export function OrderRows<T extends object>(props: Props<T>) {
  const { orders, orderListLoadingState, isNarrowed, onEndReached } = props;
  // A given empty replaces picture and text together. The foot needs at least one row; an empty
  // list gets a bare View, so no loading or retry line stands below the empty picture.
  return (
    <CardList
      ref={props.ref}
      data={orders}
      keyExtractor={props.keyOf}
      renderItem={props.renderOrder}
      loadingState={orderListLoadingState as ListLoadingStateEnum}
      onLoadMore={onEndReached}
      onRefresh={props.onRefresh}
      refreshing={props.refreshing}
      waitingCard={<WaitingOrder />}
      empty={
        props.empty ?? (
          <ListEmptyImage
            type={isNarrowed ? emptyIcon5 : emptyIcon1}
            text={t(isNarrowed || !props.noneText ? 'ordersNotFound' : props.noneText)}
          />
        )
      }
      footer={
        orders.length > 0 ? <ListFoot orderListLoadingState={orderListLoadingState} onRetry={onEndReached} /> : <View />
      }
    />
  );
}

/** Blocks in the place of an order that is on its way. */
function WaitingOrder() {
  // Roughly the shape of a card, a line above a 72-wide picture with two lines beside it, so the
  // page shifts less when the rows arrive.
  const s = useStyles();
  return (
    <>
      <PlaceholderBlock style={s.number} />
      <View style={s.goods}>
        <PlaceholderBlock style={s.img72} />
        <View style={s.words}>
          <PlaceholderBlock style={s.name} />
          <PlaceholderBlock style={s.number} />
        </View>
      </View>
    </>
  );
}

/**
 * The widths are shares of the space around them: 40% of the card for the upper line, but 40% of
 * the column beside the picture for the lower one.
 */
const useStyles = makeStyles(() => ({
  number: { width: '40%', height: 16 },
  goods: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 12 },
  name: { width: '80%', height: 20 },
}));
