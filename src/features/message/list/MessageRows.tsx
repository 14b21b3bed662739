/*
 * Lays messages out in one or two columns on top of a list that knows only rows. The messages are
 * cut into lines of as many as there are columns, and each line becomes one item of KivList.
 * Loading state, refresh, paging and the empty view pass through to it unchanged. Until messages
 * arrive, placeholder cards follow the same column count.
 */
import { type ReactNode, useCallback, useMemo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { KivList } from '#/components/common/KivList';
import type { KivListProps } from '#/components/common/listParts';
import { PlaceholderBlock } from '#/components/common/Placeholder';
import { makeStyles } from '#/components/common/styles';
import type { Message } from '../records';

/**
 * Window width from which two columns are used: 899 gives one, 900 gives two.
 */
const TWO_COLUMNS = 900;

interface Props extends Pick<KivListProps<Message>, 'loadingState' | 'onLoadMore' | 'onRefresh' | 'refreshing'> {
  messages: readonly Message[];
  /** Keep it the same between renders. */
  renderMessage: (message: Message) => ReactNode;
  empty: ReactNode;
}

const idOf = ({ id }: Message) => String(id);

/** Messages in cards, side by side where there is room. */
export function MessageRows({ messages, renderMessage, ...list }: Props) {
  const s = useStyles();
  const columns = useWindowDimensions().width < TWO_COLUMNS ? 1 : 2;
  // Five messages in two columns make Math.ceil(2.5) = 3 lines: 0 and 1, 2 and 3, then 4 alone. No
  // messages make no lines, which leaves the list's data empty.
  const lines = useMemo(
    () =>
      Array.from({ length: Math.ceil(messages.length / columns) }, (_, line) =>
        messages.slice(line * columns, (line + 1) * columns),
      ),
    [messages, columns],
  );
  // An empty cell fills up a short last line, so that a single card keeps the width of one column
  // instead of stretching across both.
  const renderLine = useCallback(
    (line: readonly Message[]) => (
      <View style={[s.line, columns > 1 && s.wide]}>
        {line.map((message) => (
          <View key={idOf(message)} style={s.cell}>
            {renderMessage(message)}
          </View>
        ))}
        {line.length < columns && <View style={s.cell} />}
      </View>
    ),
    [columns, renderMessage, s],
  );
  // A line goes by the id of its first message, so a change of the column count regroups the
  // messages and changes most keys.
  return (
    <KivList
      {...list}
      data={lines}
      keyExtractor={([first]) => (first ? idOf(first) : '')}
      renderItem={renderLine}
      placeholder={<WaitingRows columns={columns} />}
    />
  );
}

/**
 * Serves twice: as the keys of six lines and, cut to the column count, as the keys of the cards in
 * a line.
 */
const WAITING = ['a', 'b', 'c', 'd', 'e', 'f'];

/** Blocks in the place of the messages that are on their way. */
function WaitingRows({ columns }: { columns: number }) {
  const s = useStyles();
  return (
    <View aria-busy>
      {WAITING.map((line) => (
        <View key={line} style={[s.line, columns > 1 && s.wide]}>
          {WAITING.slice(0, columns).map((card) => (
            <View key={card} style={s.waiting}>
              <PlaceholderBlock style={s.waitingGroup} />
              <PlaceholderBlock style={s.waitingTitle} />
              <PlaceholderBlock style={s.waitingGroup} />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * A minWidth of 0 lets a cell shrink below the width of its content, so long texts cannot upset
 * the equal columns.
 */
const useStyles = makeStyles((c) => ({
  line: { flexDirection: 'row', gap: 12, paddingTop: 12, paddingHorizontal: 12 },
  wide: { gap: 16, paddingTop: 16, paddingHorizontal: 24 },
  cell: { flex: 1, minWidth: 0 },
  waiting: {
    flex: 1,
    height: 116,
    padding: 12,
    borderRadius: 8,
    backgroundColor: c.card,
    justifyContent: 'space-between',
  },
  waitingGroup: { width: '40%', height: 14 },
  waitingTitle: { width: '80%', height: 18 },
}));
