/*
 * Draws the kept search words as a wrapping row of buttons under a heading, with a bin icon for
 * clearing them. It reads the words from the store but changes nothing there: a press on a word or
 * on the bin goes to the caller's callback, and the row changes only once the caller has changed
 * the store.
 */
import Trash2 from 'lucide-react-native/icons/trash-2';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { RowTouchable } from '#/components/button/RowTouchable';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';

interface Props {
  /**
   * Gets the word just as it is stored. WordSearch passes its own search function here, so a press
   * searches at once.
   */
  onChoose: (word: string) => void;
  onClear: () => void;
}

/** The last words that were searched for, to be searched for again. */
export function SearchHistory({ onChoose, onClear }: Props) {
  const s = useStyles();
  const colors = useColors();
  // Each word is also the key of its button, so two equal words would clash.
  const words = useSelect((state) => state.searchHistory.historyList);
  return (
    <View style={s.history}>
      <View style={s.head}>
        <Text role="heading" aria-level={2} style={s.title}>
          {t('searchHistory')}
        </Text>
        <KivTouchableOpacity aria-label={t('clearSearchHistory')} timeOut={500} style={s.clear} onPress={onClear}>
          <Picture source={Trash2} size={20} color={colors.text2} />
        </KivTouchableOpacity>
      </View>
      <View style={s.words}>
        {words.map((word) => (
          <RowTouchable key={word} hitSlop={6} style={s.word} onPress={() => onChoose(word)}>
            <Text numberOfLines={1} style={s.fontTitle14}>
              {word}
            </Text>
          </RowTouchable>
        ))}
      </View>
    </View>
  );
}

/**
 * A word's button grows to the full width at most; with its text held to one line, a long word is
 * cut short.
 */
const useStyles = makeStyles((c) => ({
  history: { paddingBottom: 16, backgroundColor: c.card },
  head: { height: 48, paddingLeft: 12, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  words: { paddingHorizontal: 12, flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  word: {
    height: 32,
    maxWidth: '100%',
    paddingHorizontal: 12,
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: c.field,
  },
}));
