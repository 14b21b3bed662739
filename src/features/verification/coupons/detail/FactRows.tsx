/*
 * Turns pairs of label and value into rows. Callers can write a condition in the list, as false is
 * skipped just like a missing or empty value.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/common/styles';

type Fact = readonly [label: string, value?: string | null];

/** Labels and values; what has no value is left out. */
export function FactRows({ facts }: { facts: ReadonlyArray<Fact | false> }) {
  const s = useStyles();
  return facts.map((fact) => {
    if (fact === false || !fact[1]) return null;
    const [label, value] = fact;
    // Labels serve as keys, so they must differ within one list. The text '0' is not empty and is
    // shown.
    return (
      <View key={label} style={s.row}>
        <Text style={s.fontSubtitle14}>{label}</Text>
        <Text selectable style={s.value}>
          {value}
        </Text>
      </View>
    );
  });
}

const useStyles = makeStyles((c) => ({
  row: { paddingVertical: 10, flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  value: { flexShrink: 1, fontSize: 14, lineHeight: 20, textAlign: 'right', color: c.text },
}));
