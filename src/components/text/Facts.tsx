import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { isChinese } from '#/i18n/i18n';
import { makeStyles } from '../styles';

/** What has no value is left out. */
export type Fact = readonly [label: string, value: ReactNode];

interface Props {
  facts: ReadonlyArray<Fact | false>;
  /** Two stand side by side. */
  isWide?: boolean;
  /** The values stand at the far edge, which leaves room for longer labels. */
  areSpread?: boolean;
}

/** What is worth knowing about something, each value behind what it is called. */
export function Facts({ facts, isWide, areSpread }: Props) {
  const s = useStyles();
  return (
    <View style={isWide && s.columns}>
      {facts.map((fact) => {
        if (!fact || !(fact[1] || fact[1] === 0)) return null;
        const [label, value] = fact;
        return (
          <View key={label} style={[s.fact, areSpread && s.spread, isWide && s.half]}>
            <Text style={areSpread ? [s.fontSubtitle14, s.near] : [s.label, !isChinese() && s.long]}>{label}</Text>
            {typeof value === 'object' ? (
              value
            ) : (
              <Text selectable style={[s.value, areSpread && s.far]}>
                {value}
              </Text>
            )}
          </View>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  columns: { flexDirection: 'row', flexWrap: 'wrap' },
  fact: { flexDirection: 'row', gap: 12, paddingVertical: 4 },
  spread: { gap: 16, paddingVertical: 10, justifyContent: 'space-between' },
  half: { width: '50%', paddingRight: 12 },
  label: { width: 70, fontSize: 14, lineHeight: 20, color: c.text2 },
  long: { width: 104 },
  value: { flex: 1, fontSize: 14, lineHeight: 20, color: c.text },
  near: { maxWidth: '40%' },
  far: { textAlign: 'right' },
}));
