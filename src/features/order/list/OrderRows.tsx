import { type ReactNode, type Ref, useCallback, useMemo } from 'react';
import { View } from 'react-native';
import { KivList } from '#/components/common/KivList';
import { ListEmptyImage } from '#/components/common/ListEmptyImage';
import type { KivListHandle } from '#/components/common/listParts';
import { PlaceholderBlock } from '#/components/common/Placeholder';
import { makeStyles } from '#/components/common/styles';
import { emptyIcon1, emptyIcon5 } from '#/components/images/icons';
import { type MessageKey, t } from '#/i18n/i18n';
import type { ListLoadingStateEnum } from '#/shell/enums';
import { ListFoot } from './ListFoot';
import { useColumns } from './useColumns';

interface Props<T> {
  orders: readonly T[];
  keyOf: (order: T) => string;
  /** Keep it the same between renders. */
  renderOrder: (order: T) => ReactNode;
  orderListLoadingState: number;
  refreshing: boolean;
  onRefresh: () => void;
  onEndReached: () => void;
  /** Why there may be none. */
  isNarrowed?: boolean;
  noneText?: MessageKey;
  /** Stands in place of the rows when there are none, if that takes other words. */
  empty?: ReactNode;
  ref?: Ref<KivListHandle>;
}

/** The rows that stand side by side. Those of the last drawing stay the same where nothing has changed in them. */
function useLines<T extends object>(orders: readonly T[], columns: number): ReadonlyArray<readonly T[]> {
  const known = useMemo(() => ({ columns, lines: new WeakMap<T, readonly T[]>() }), [columns]);
  return useMemo(
    () =>
      Array.from({ length: Math.ceil(orders.length / known.columns) }, (_, line) => {
        const now = orders.slice(line * known.columns, (line + 1) * known.columns);
        const [first] = now;
        const before = first && known.lines.get(first);
        if (before?.length === now.length && now.every((order, i) => order === before[i])) return before;
        if (first) known.lines.set(first, now);
        return now;
      }),
    [orders, known],
  );
}

/** Orders in cards, side by side where there is room. */
export function OrderRows<T extends object>(props: Props<T>) {
  const { orders, keyOf, renderOrder, orderListLoadingState, isNarrowed, onEndReached } = props;
  const s = useStyles();
  const columns = useColumns();
  const lines = useLines(orders, columns);
  const renderLine = useCallback(
    (line: readonly T[]) => (
      <View style={[s.line, columns > 1 && s.wide]}>
        {line.map((order) => (
          <View key={keyOf(order)} style={s.flex1}>
            {renderOrder(order)}
          </View>
        ))}
        {line.length < columns && <View style={s.flex1} />}
      </View>
    ),
    [columns, keyOf, renderOrder, s],
  );
  return (
    <KivList
      ref={props.ref}
      data={lines}
      keyExtractor={([first]) => (first ? keyOf(first) : '')}
      renderItem={renderLine}
      loadingState={orderListLoadingState as ListLoadingStateEnum}
      onLoadMore={onEndReached}
      onRefresh={props.onRefresh}
      refreshing={props.refreshing}
      placeholder={<Waiting columns={columns} />}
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

const WAITING = ['a', 'b', 'c', 'd', 'e'];

/** Blocks in the place of the cards that are on their way. */
function Waiting({ columns }: { columns: number }) {
  const s = useStyles();
  return (
    <View aria-busy>
      {WAITING.map((line) => (
        <View key={line} style={[s.line, columns > 1 && s.wide]}>
          {WAITING.slice(0, columns).map((card) => (
            <View key={card} style={s.waiting}>
              <PlaceholderBlock style={s.waitingNumber} />
              <View style={s.waitingGoods}>
                <PlaceholderBlock style={s.img72} />
                <View style={s.waitingWords}>
                  <PlaceholderBlock style={s.waitingName} />
                  <PlaceholderBlock style={s.waitingNumber} />
                </View>
              </View>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  line: { flexDirection: 'row', gap: 12, paddingTop: 12, paddingHorizontal: 12 },
  wide: { gap: 16, paddingTop: 16, paddingHorizontal: 24 },
  waiting: { flex: 1, height: 152, padding: 12, gap: 20, borderRadius: 8, backgroundColor: c.card },
  waitingNumber: { width: '40%', height: 16 },
  waitingGoods: { flexDirection: 'row', gap: 12 },
  waitingWords: { flex: 1, gap: 12 },
  waitingName: { width: '80%', height: 20 },
}));
