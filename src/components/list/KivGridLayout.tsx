import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface Props<T> {
  data: readonly T[];
  col: number;
  rowSpace?: number;
  colSpace?: number;
  renderItem: (item: T) => ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Lays items out in rows of `col`. The items bring their own sizes. */
export function KivGridLayout<T>({ data, col, rowSpace = 0, colSpace = 0, renderItem, style }: Props<T>) {
  const rows = Array.from({ length: Math.ceil(data.length / col) }, (_, row) => data.slice(row * col, (row + 1) * col));
  return (
    <View style={[{ gap: rowSpace }, style]}>
      {rows.map((items, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the place in the grid is what tells them apart
        <View key={row} style={{ flexDirection: 'row', gap: colSpace }}>
          {items.map((item, column) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: as above
            <View key={column}>{renderItem(item)}</View>
          ))}
        </View>
      ))}
    </View>
  );
}
