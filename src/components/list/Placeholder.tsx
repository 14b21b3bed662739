import { type StyleProp, View, type ViewStyle } from 'react-native';
import { makeStyles } from '../styles';

/** One grey block in the place and shape of what is loading. */
export function PlaceholderBlock({ style }: { style?: StyleProp<ViewStyle> }) {
  const s = useStyles();
  return <View style={[s.block, style]} />;
}

/** Rows in the shape of a product or order list while its first page loads. */
export function PlaceholderRows({ count = 8 }: { count?: number }) {
  const s = useStyles();
  return (
    <View aria-busy style={s.rows}>
      {Array.from({ length: count }, (_, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows are alike and never move
        <View key={row} style={s.line}>
          <PlaceholderBlock style={s.img72} />
          <View style={s.words}>
            <PlaceholderBlock style={s.title} />
            <PlaceholderBlock style={s.caption} />
            <PlaceholderBlock style={s.price} />
          </View>
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  block: { backgroundColor: c.line, borderRadius: 4 },
  rows: { overflow: 'hidden', backgroundColor: c.card },
  line: { flexDirection: 'row', gap: 12, padding: 12 },
  words: { flex: 1, height: 72, justifyContent: 'space-between', paddingVertical: 2 },
  title: { width: '88%', height: 18 },
  caption: { width: '48%', height: 12 },
  price: { width: '33%', height: 18 },
}));
