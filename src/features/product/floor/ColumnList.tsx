/*
 * Cuts a flat list into rows of as many products as there are columns and hands the rows to
 * KivList. Callers go on thinking in single products: their keyExtractor and renderItem get the
 * item and its place in the flat list.
 */
import { useCallback } from 'react';
import { View } from 'react-native';
import { useLines } from '#/components/list/CardList';
import { KivList } from '#/components/list/KivList';
import type { KivListProps } from '#/components/list/listParts';
import { useCommonStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';

interface Props<T> extends KivListProps<T> {
  /** A finger has come down on a product. */
  onRowTouch?: () => void;
}

/** A list of products, two beside each other where there is room. */
export function ColumnList<T extends object>({ data, keyExtractor, renderItem, onRowTouch, ...list }: Props<T>) {
  const s = useCommonStyles();
  const columns = useColumns();
  const rows = useLines(data, columns);
  // The flat place is at * columns + place: with two columns, the second product of row 3 is 3 * 2
  // + 1 = 7. Widths are shares of the full row, so a lone last product keeps to its half.
  const renderRow = useCallback(
    (row: readonly T[], at: number) => (
      <View style={s.row} onTouchStart={onRowTouch}>
        {row.map((item, place) => (
          <View key={keyExtractor(item, at * columns + place)} style={{ width: `${100 / columns}%` }}>
            {renderItem(item, at * columns + place)}
          </View>
        ))}
      </View>
    ),
    [s, columns, keyExtractor, renderItem, onRowTouch],
  );
  // A row goes by the key of its first product, so rows must not be empty.
  const keyOf = (row: readonly T[], at: number) => keyExtractor(row[0] as T, at * columns);
  return <KivList {...list} data={rows} keyExtractor={keyOf} renderItem={renderRow} />;
}
