import { useMemo, useRef } from 'react';
import { Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { Contact } from '#/components/list/Contact';
import { KivDefaultImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { type AlphabetEntry, type FirstLetterOverrides, sectionsOf } from '../firstLetter';
import { LetterBar } from './LetterBar';

interface AlphabetPickerProps {
  title?: string;
  dataList?: readonly AlphabetEntry[];
  /** The code of the current entry. */
  currentValue?: string;
  /** With it, what is chosen stands above the list. */
  currentLabel?: string;
  /** What that is called; the title, unless given. */
  selectionLabel?: string;
  onSelect?: (entry: AlphabetEntry) => void;
  firstLetterOverrides?: FirstLetterOverrides;
}

/** The same on every screen, as the list reckons with it. */
const ROW = 50;
const NONE: readonly AlphabetEntry[] = [];

/** One out of many names, which stand under their first letters. */
export default function AlphabetPicker(props: AlphabetPickerProps) {
  const { title = t('pleaseSelect'), dataList = NONE, currentValue, currentLabel, selectionLabel = title } = props;
  const { onSelect, firstLetterOverrides } = props;
  const s = useStyles();
  const sections = useMemo(() => sectionsOf(dataList, firstLetterOverrides), [dataList, firstLetterOverrides]);
  const isChosen = useRef(false);
  function choose(entry: AlphabetEntry): void {
    // A second row pressed at once would also close the page below.
    if (isChosen.current) return;
    isChosen.current = true;
    onSelect?.(entry);
    Actions.pop();
  }
  return (
    <PageContainer title={title} style={s.bgColorWhite}>
      {currentLabel ? (
        <View style={s.current}>
          <Text style={s.label}>{selectionLabel}</Text>
          <Text style={s.name}>{currentLabel}</Text>
        </View>
      ) : null}
      {sections.length ? (
        <Contact
          sections={sections}
          initialNumToRender={20}
          ItemHeight={ROW}
          isJumpAnimated
          renderLetters={(letters, jumpTo) => <LetterBar letters={letters} onJump={jumpTo} />}
          renderItem={({ item }) => (
            <RowTouchable
              aria-selected={item.code === currentValue}
              style={[s.entry, { height: ROW }]}
              onPress={() => choose(item)}
            >
              <Text numberOfLines={1} style={s.name}>
                {item.name}
              </Text>
            </RowTouchable>
          )}
        />
      ) : (
        <KivDefaultImage />
      )}
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  current: { gap: 4, paddingVertical: 12, paddingHorizontal: 16 },
  label: { fontSize: 12, lineHeight: 18, color: c.text2 },
  entry: { justifyContent: 'center', paddingLeft: 16, paddingRight: 44 },
  name: { fontSize: 16, lineHeight: 24, color: c.text },
}));
