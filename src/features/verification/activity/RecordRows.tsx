/*
 * Lays records out in lines of as many cards as `useColumns` allows and gives those lines to
 * `KivList`. The list therefore counts lines, not records, while loading state and the call for
 * more pass through from `list`. An end text appears once loading is complete.
 */
import { type ReactNode, useCallback, useMemo } from 'react';
import { Text, View } from 'react-native';
import { KivList } from '#/components/common/KivList';
import { ListEmptyImage } from '#/components/common/ListEmptyImage';
import type { PictureSource } from '#/components/common/Picture';
import { makeStyles } from '#/components/common/styles';
import { useColumns } from '#/features/order/list/useColumns';
import { type MessageKey, t } from '#/i18n/i18n';
import { ListLoadingStateEnum } from '#/shell/enums';

interface Props<R> {
  /**
   * Pass a new array when records change: the lines are memoized on it, so a change in place would
   * not show.
   */
  list: { records: readonly R[]; loadingState: ListLoadingStateEnum; onLoadMore: () => void };
  /** Keep it the same between renders. */
  renderRecord: (record: R) => ReactNode;
  /** Without it the list can't be pulled down. */
  pull?: { refreshing: boolean; onRefresh: () => void };
  header?: ReactNode;
  empty: { type: PictureSource; text: string };
  /** Stands below the last record. */
  endText?: MessageKey;
}

/** Records in cards, side by side where there is room. Two may be alike, so their places tell them apart. */
export function RecordRows<R>({ list, renderRecord, pull, header, empty, endText }: Props<R>) {
  const s = useStyles();
  const columns = useColumns();
  const { records, loadingState } = list;
  // The last line is filled up with undefined. Five records in two columns make ceil(5 / 2) = 3
  // lines, the third holding `records[4]` and undefined.
  const lines = useMemo(
    () =>
      Array.from({ length: Math.ceil(records.length / columns) }, (_, line) =>
        Array.from({ length: columns }, (_, at) => records[line * columns + at]),
      ),
    [records, columns],
  );
  // An empty place keeps its `flex1` box; without it a single last card would stretch over the
  // whole line. A line's length equals the number of columns, so the wider gaps go with two or
  // more.
  const renderLine = useCallback(
    (line: ReadonlyArray<R | undefined>) => (
      <View style={[s.line, line.length > 1 && s.wide]}>
        {line.map((record, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: see above
          <View key={at} style={s.flex1}>
            {record && renderRecord(record)}
          </View>
        ))}
      </View>
    ),
    [renderRecord, s],
  );
  // Without `pull` the spread adds no props at all.
  return (
    <KivList
      data={lines}
      keyExtractor={(_, at) => String(at)}
      renderItem={renderLine}
      loadingState={loadingState}
      onLoadMore={list.onLoadMore}
      {...pull}
      header={header}
      empty={<ListEmptyImage {...empty} />}
      footer={
        endText && loadingState === ListLoadingStateEnum.complete ? (
          <Text style={[s.fontSubtitle12, s.textCenter, s.end]}>{t(endText)}</Text>
        ) : undefined
      }
    />
  );
}

const useStyles = makeStyles(() => ({
  line: { flexDirection: 'row', gap: 12, paddingTop: 12, paddingHorizontal: 12 },
  wide: { gap: 16, paddingTop: 16, paddingHorizontal: 24 },
  end: { paddingVertical: 16 },
}));
