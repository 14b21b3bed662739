/*
 * Lays out pairs of label and value, one below the other or, when wide, two to a row. Null,
 * undefined and an empty string drop the pair, while 0 is kept as a real value.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/common/styles';

/** What has no value is left out. */
export type Fact = readonly [label: string, value: string | number | null | undefined];

/** What is worth knowing about something, each value behind what it is called. */
export function Facts({ facts, isWide }: { facts: readonly Fact[]; isWide?: boolean }) {
  const s = useStyles();
  // The label is also the React key, so it must be unique within one list.
  return (
    <View style={isWide ? s.columns : undefined}>
      {facts.map(([label, value]) =>
        value || value === 0 ? (
          <View key={label} style={[s.fact, isWide && s.half]}>
            <Text style={s.label}>{label}</Text>
            <Text selectable style={s.value}>
              {value}
            </Text>
          </View>
        ) : null,
      )}
    </View>
  );
}

/**
 * The fixed label width lines the values up; two halves of 50% fill a row before the next pair
 * wraps.
 */
const useStyles = makeStyles((c) => ({
  columns: { flexDirection: 'row', flexWrap: 'wrap' },
  fact: { flexDirection: 'row', gap: 12, paddingVertical: 4 },
  half: { width: '50%', paddingRight: 12 },
  label: { width: 70, fontSize: 14, lineHeight: 20, color: c.text2 },
  value: { flex: 1, fontSize: 14, lineHeight: 20, color: c.text },
}));
