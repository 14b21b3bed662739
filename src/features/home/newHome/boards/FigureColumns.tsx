/*
 * Lays out labels and their values as columns of one row, for the boards to fill. The caller
 * formats the values and says whether they are still loading; labels stand from the start, and
 * only the value gives way to a placeholder.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';

interface Props {
  /**
   * The label is also the React key, so no two items of a row may share it.
   */
  items: ReadonlyArray<{ label: string; value: string; onPress?: () => void }>;
  isLoading: boolean;
  isDivided?: boolean;
}

/** Figures side by side, each under what it counts. */
export function FigureColumns({ items, isLoading, isDivided }: Props) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  return (
    <View style={s.row}>
      {items.map(({ label, value, onPress }, place) => {
        const content = (
          <>
            <Text numberOfLines={1} style={s.fontSubtitle12}>
              {label}
            </Text>
            <View style={s.figure}>
              {isLoading ? (
                <PlaceholderBlock style={s.block} />
              ) : (
                <Text numberOfLines={1} adjustsFontSizeToFit style={[s.value, isWide && s.valueWide]}>
                  {value}
                </Text>
              )}
            </View>
          </>
        );
        // The line belongs to the left edge of a column and the first has none: three items give
        // two lines.
        const style = [s.column, isDivided && place > 0 && s.divided];
        // A column without a handler is a plain View, which leaves the press to a touchable around
        // the whole row.
        return onPress ? (
          <KivTouchableOpacity key={label} activeOpacity={0.7} style={style} onPress={onPress}>
            {content}
          </KivTouchableOpacity>
        ) : (
          <View key={label} style={style}>
            {content}
          </View>
        );
      })}
    </View>
  );
}

/**
 * The fixed height of a figure holds the placeholder of 20 as well as a text line of 30 or 32, so
 * the row doesn't jump when values arrive.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 12, paddingVertical: 12 },
  // Long labels take room from short ones; in equal columns they would be cut.
  column: { flexGrow: 1, flexShrink: 1, gap: 2 },
  divided: { paddingLeft: 12, borderLeftWidth: 1, borderLeftColor: c.line },
  figure: { height: 32, justifyContent: 'center' },
  block: { width: 56, height: 20 },
  value: { fontSize: 22, lineHeight: 30, fontWeight: '600', fontVariant: ['tabular-nums'], color: c.text },
  valueWide: { fontSize: 24, lineHeight: 32 },
}));
