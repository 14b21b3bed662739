/*
 * Draws a row of chips that scrolls sideways and marks the one whose flag is chosen. It keeps no
 * choice of its own: a press hands the flag to the caller, and the mark moves once a new chosen
 * value comes back.
 */
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { makeStyles } from '../styles';
import { useColumns } from '../useColumns';

interface Props<T> {
  /**
   * Names serve as React keys, so no two entries may share one.
   */
  entries: ReadonlyArray<{ name: string; flag: T }>;
  chosen: T;
  onChoose: (flag: T) => void;
}

/** What a list can be narrowed to, of which one is chosen. */
export function StatusChips<T>({ entries, chosen, onChoose }: Props<T>) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  return (
    <View style={s.statusBar}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={[s.chips, isWide && s.ph24]}>
        {entries.map(({ name, flag }) => {
          // Compared by identity: a flag that is an object must be the very same object as chosen,
          // not an equal copy.
          const isOn = flag === chosen;
          return (
            <KivTouchableOpacity
              key={name}
              aria-pressed={isOn}
              isNeedTimeOut={false}
              hitSlop={6}
              style={[s.chip, isOn && s.chipOn]}
              onPress={() => onChoose(flag)}
            >
              <Text style={[s.chipWord, isOn && s.chipWordOn]}>{name}</Text>
            </KivTouchableOpacity>
          );
        })}
      </ScrollView>
    </View>
  );
}

/**
 * The chosen chip differs in colours alone, so no chip changes its size or place when the choice
 * moves.
 */
const useStyles = makeStyles((c) => ({
  statusBar: { backgroundColor: c.card },
  chips: { gap: 8, paddingHorizontal: 12, paddingTop: 6, paddingBottom: 12 },
  chip: { height: 32, paddingHorizontal: 12, justifyContent: 'center', borderRadius: 4, backgroundColor: c.field },
  chipOn: { backgroundColor: c.chosen },
  chipWord: { fontSize: 14, lineHeight: 20, color: c.text },
  chipWordOn: { color: c.onChosen },
}));
