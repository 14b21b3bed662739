/*
 * Lists pairs of label and value in a card, one below the other, and skips pairs whose value is
 * empty. Plain strings become selectable text, while elements are put in as they are.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/common/styles';

/**
 * Labels serve as keys, so each may occur only once. A number has to come as a string: 0 would be
 * skipped, and React Native takes bare text only inside a Text.
 */
interface Props {
  /** What has no value is left out. */
  facts: ReadonlyArray<readonly [label: string, value: ReactNode]>;
}

/** What else there is to know about an order. */
export function Facts({ facts }: Props) {
  const s = useStyles();
  return (
    <View style={s.card}>
      {facts.map(([label, value]) =>
        value ? (
          <View key={label} style={s.fact}>
            <Text style={s.label}>{label}</Text>
            {typeof value === 'string' ? (
              <Text selectable style={s.value}>
                {value}
              </Text>
            ) : (
              value
            )}
          </View>
        ) : null,
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { paddingVertical: 8, paddingHorizontal: 12, borderRadius: 8, backgroundColor: c.card },
  fact: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { width: 104, fontSize: 14, lineHeight: 20, color: c.text2 },
  value: { flex: 1, fontSize: 14, lineHeight: 20, color: c.text },
}));
