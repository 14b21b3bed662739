/*
 * Draws a labelled row of chips that act as radio buttons. It keeps no choice of its own: a press
 * reports the code, and the mark moves when the caller passes a new `selected`. Chip widths follow
 * the panel width in the store.
 */
import { Text, View } from 'react-native';
import { optionStyles } from '#/components/form/optionStyles';
import { makeStyles } from '#/components/styles';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useSelect } from '#/shell/store';

interface Props {
  label: string;
  /** Texts by code. */
  texts: readonly string[];
  /** The codes on offer. */
  codes: readonly number[];
  /**
   * A code that is not on offer leaves all chips unmarked.
   */
  selected: number;
  /**
   * Called for a press on the chosen chip as well.
   */
  onSelect: (code: number) => void;
}

/**
 * Wider panels don't widen the form beyond this; the sections around the row use the same limit.
 */
export const WIDEST_FORM = 560;

/** One out of a few, side by side. */
export function ChoiceRow({ label, texts, codes, selected, onSelect }: Props) {
  const s = useStyles();
  const { width } = useSelect((state) => state.commonModelStyles);
  if (!codes.length) return null;
  // Three chips fit a line: 64 covers 24 of padding and 24 of gaps, with 16 to spare. A width of
  // 364 gives chips of 100.
  const chipWidth = (Math.min(width, WIDEST_FORM) - 64) / 3;
  return (
    <View style={s.row}>
      <Text style={s.label}>{label}</Text>
      <View role="radiogroup" aria-label={label} style={s.chips}>
        {codes.map((code) => {
          const isSelected = code === selected;
          return (
            <VexaTouchable
              key={code}
              role="radio"
              aria-checked={isSelected}
              hitSlop={4}
              style={[s.option, isSelected && s.chosen, { width: chipWidth }]}
              onPress={() => onSelect(code)}
            >
              <Text numberOfLines={1} style={[s.fontTitle14, isSelected && s.chosenText]}>
                {texts[code]}
              </Text>
            </VexaTouchable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * `option` must follow the spread, or the shared style would replace the height of 36.
 */
const useStyles = makeStyles((c) => ({
  row: { paddingHorizontal: 12, paddingVertical: 12, gap: 8 },
  label: { fontSize: 16, lineHeight: 24, color: c.text2 },
  chips: { flexDirection: 'row', gap: 12 },
  ...optionStyles(c),
  option: { ...optionStyles(c).option, height: 36 },
  chosenText: { color: c.deep, fontWeight: '600' },
}));
