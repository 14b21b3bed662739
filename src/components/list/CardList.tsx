import { type ReactNode, useCallback, useMemo } from 'react';
import { View } from 'react-native';
import { makeStyles } from '../styles';
import { useColumns } from '../useColumns';
import { KivList } from './KivList';
import type { KivListProps } from './listParts';
import { PlaceholderBlock } from './Placeholder';

interface Props<T> extends Omit<KivListProps<T>, 'placeholder'> {
  /** What a card looks like while it is on its way. */
  waitingCard?: ReactNode;
  /** So many stand side by side; by default as many as the window has room for. */
  columns?: number;
}

/** The cards that stand side by side. Those of the last drawing stay the same where nothing has changed in them. */
export function useLines<T extends object>(cards: readonly T[], columns: number): ReadonlyArray<readonly T[]> {
  const known = useMemo(() => ({ columns, lines: new WeakMap<T, readonly T[]>() }), [columns]);
  return useMemo(
    () =>
      Array.from({ length: Math.ceil(cards.length / known.columns) }, (_, line) => {
        const now = cards.slice(line * known.columns, (line + 1) * known.columns);
        const [first] = now;
        const before = first && known.lines.get(first);
        if (before?.length === now.length && now.every((card, i) => card === before[i])) return before;
        if (first) known.lines.set(first, now);
        return now;
      }),
    [cards, known],
  );
}

/** A `KivList` of cards, side by side where there is room. */
export function CardList<T extends object>(props: Props<T>) {
  const { data, keyExtractor, renderItem, waitingCard, columns: wanted, ...list } = props;
  const s = useStyles();
  const room = useColumns();
  const columns = wanted ?? room;
  const lines = useLines(data, columns);
  const renderLine = useCallback(
    (line: readonly T[], at: number) => (
      <View style={[s.line, columns > 1 && s.wide]}>
        {line.map((card, i) => (
          <View key={keyExtractor(card, at * columns + i)} style={s.cell}>
            {renderItem(card, at * columns + i)}
          </View>
        ))}
        {line.length < columns && <View style={s.cell} />}
      </View>
    ),
    [columns, keyExtractor, renderItem, s],
  );
  return (
    <KivList
      {...list}
      data={lines}
      keyExtractor={([first], at) => (first ? keyExtractor(first, at * columns) : '')}
      renderItem={renderLine}
      placeholder={<Waiting columns={columns}>{waitingCard ?? <WaitingWords />}</Waiting>}
    />
  );
}

const WAITING = ['a', 'b', 'c', 'd', 'e', 'f'];

/** Blocks in the place of the cards that are on their way. */
function Waiting({ columns, children }: { columns: number; children: ReactNode }) {
  const s = useStyles();
  return (
    <View aria-busy>
      {WAITING.map((line) => (
        <View key={line} style={[s.line, columns > 1 && s.wide]}>
          {WAITING.slice(0, columns).map((card) => (
            <View key={card} style={s.waiting}>
              {children}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

function WaitingWords() {
  const s = useStyles();
  return (
    <>
      <PlaceholderBlock style={s.caption} />
      <PlaceholderBlock style={s.title} />
      <PlaceholderBlock style={s.caption} />
    </>
  );
}

const useStyles = makeStyles((c) => ({
  line: { flexDirection: 'row', gap: 12, paddingTop: 12, paddingHorizontal: 12 },
  wide: { gap: 16, paddingTop: 16, paddingHorizontal: 24 },
  cell: { flex: 1, minWidth: 0 },
  waiting: { flex: 1, padding: 12, gap: 20, borderRadius: 8, backgroundColor: c.card },
  caption: { width: '40%', height: 14 },
  title: { width: '80%', height: 18 },
}));
