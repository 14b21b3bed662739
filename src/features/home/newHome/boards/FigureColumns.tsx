import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { makeStyles } from '#/components/common/styles';

interface Props {
  items: ReadonlyArray<{ label: string; value: string; onPress?: () => void }>;
  isDivided?: boolean;
}

/** Figures side by side, each under what it counts. */
export function FigureColumns({ items, isDivided }: Props) {
  const s = useStyles();
  return (
    <View style={s.row}>
      {items.map(({ label, value, onPress }, place) => {
        const content = (
          <>
            <Text numberOfLines={1} style={s.fontSubtitle12}>
              {label}
            </Text>
            <Text numberOfLines={1} adjustsFontSizeToFit style={s.value}>
              {value}
            </Text>
          </>
        );
        const style = [s.column, isDivided && place > 0 && s.divided];
        return onPress ? (
          <KivTouchableOpacity key={label} style={style} onPress={onPress}>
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

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', paddingHorizontal: 12, paddingVertical: 14 },
  column: { flex: 1, minHeight: 50, gap: 2 },
  divided: { paddingLeft: 12, borderLeftWidth: 1, borderLeftColor: c.line },
  value: { fontSize: 22, lineHeight: 30, fontWeight: '600', color: c.text },
}));
