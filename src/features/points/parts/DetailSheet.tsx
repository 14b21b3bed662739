/*
 * Lays out a record's facts as rows in a tall, scrolling sheet, with title, button and callbacks
 * passed straight on to Sheet. Callers can write `condition && fact` in the list, since false
 * entries are filtered out before the rows are numbered.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Sheet } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';

export interface Fact {
  /**
   * Also serves as the row's React key, so it must be unique within one sheet.
   */
  label: string;
  /**
   * A string is wrapped in a Text here; anything else is drawn as it comes and must bring its own.
   */
  value: ReactNode;
  /** Stands at the right of both. */
  mark?: ReactNode;
}

interface Props {
  title: string;
  /** What isn't there is left out. */
  facts: ReadonlyArray<Fact | false>;
  button: string;
  onPress: () => void;
  onClose: () => void;
}

/** All that is known of a record, one thing below the other. */
export function DetailSheet({ facts, ...sheet }: Props) {
  const s = useStyles();
  return (
    <Sheet {...sheet} isTall>
      <ScrollView style={s.flex1} contentContainerStyle={s.facts}>
        {facts
          .filter((fact) => fact !== false)
          .map(({ label, value, mark }, at) => (
            <View key={label} style={[s.fact, at > 0 && s.next]}>
              <View style={s.words}>
                <Text style={s.fontSubtitle14}>{label}</Text>
                {typeof value === 'string' ? <Text style={s.fontTitle16}>{value}</Text> : value}
              </View>
              {mark}
            </View>
          ))}
      </ScrollView>
    </Sheet>
  );
}

/**
 * The left padding is on the container but the right one on each row, so the dividing lines start
 * at the text and run to the right edge.
 */
const useStyles = makeStyles((c) => ({
  facts: { paddingLeft: 16, paddingBottom: 16 },
  fact: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingRight: 16,
  },
  next: { borderTopWidth: 1, borderTopColor: c.line },
  words: { flex: 1, gap: 4 },
}));
