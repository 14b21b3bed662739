/*
 * Draws questions as chips in a row that scrolls sideways, and hands the text of a pressed chip to
 * `onAsk`.
 */
import { ScrollView, Text } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';

interface Props {
  /**
   * A text is also the key of its chip, so the same question must not stand here twice.
   */
  questions: readonly string[];
  /**
   * Greys the texts and stops the presses, while the row keeps its place.
   */
  disabled: boolean;
  onAsk: (question: string) => void;
}

/** Questions that a press asks. */
export function Suggestions({ questions, disabled, onAsk }: Props) {
  const s = useStyles();
  if (!questions.length) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={s.chips}
      contentContainerStyle={s.row}
    >
      {questions.map((question) => (
        <KivTouchableOpacity key={question} disabled={disabled} style={s.chip} onPress={() => onAsk(question)}>
          <Text style={[s.fontTitle14, disabled && s.off]}>{question}</Text>
        </KivTouchableOpacity>
      ))}
    </ScrollView>
  );
}

/**
 * Without `flexGrow: 0` the scroll view would take spare height in a column.
 */
const useStyles = makeStyles((c) => ({
  chips: { flexGrow: 0 },
  row: { gap: 8, paddingHorizontal: 12 },
  chip: { height: 32, justifyContent: 'center', paddingHorizontal: 12, borderRadius: 4, backgroundColor: c.card },
  off: { color: c.off },
}));
