import { type ReactElement, useRef } from 'react';
import {
  ScrollView,
  SectionList,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { makeStyles } from '../styles';

const ALPHABET = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ#'];
const HEADER = 30;
const LINE = 1;
/** So many screens are drawn, with the one that is seen in their middle. */
const WINDOWS = 3;

export interface ContactSection<T> {
  /** The letter under which the rows stand. */
  group?: string;
  data: readonly T[];
}

export interface ContactProps<T> {
  sections?: ReadonlyArray<ContactSection<T>>;
  renderItem: (row: { item: T; index: number }) => ReactElement;
  /** The column holds the whole alphabet instead of the sections' letters. */
  renderAllPy?: boolean;
  ListHeaderComponent?: ReactElement;
  ListHeaderComponentHeight?: number;
  ItemHeight?: number;
  /** What the rows of the first section are higher than the others. */
  index0Height?: number;
  /** What stays in view above a section's first row after a jump to it. */
  viewOffset?: number;
  /** Stands between rows in place of the line. */
  borderBottom?: ReactElement;
  borderStyle?: StyleProp<ViewStyle>;
  /** Draws the letters in place of the column. */
  renderLetters?: (letters: readonly string[], jumpTo: (letter: string) => void) => ReactElement;
  /** The rows between pass by on the way to a letter, for lists that are short enough to draw them all. */
  isJumpAnimated?: boolean;
  leftContentStyle?: StyleProp<ViewStyle>;
  pyContentStyle?: StyleProp<ViewStyle>;
  pyStyles?: StyleProp<TextStyle>;
  initialNumToRender?: number;
  maxToRenderPerBatch?: number;
}

interface Place {
  length: number;
  offset: number;
  index: number;
}

/** Where everything stands, by the list's own count: each section is its header, its rows and its foot. */
function placesOf<T>(props: ContactProps<T>): Place[] {
  const { sections = [], ItemHeight = 50, index0Height = 0, ListHeaderComponentHeight = 0 } = props;
  const heights = sections.flatMap(({ data }, section) => {
    const row = ItemHeight + (section === 0 ? index0Height : 0);
    return [HEADER, ...data.map((_, i) => row + (i < data.length - 1 ? LINE : 0)), LINE];
  });
  let offset = ListHeaderComponentHeight;
  return heights.map((length, index) => {
    const place = { length, offset, index };
    offset += length;
    return place;
  });
}

/** Rows under letters, and a column of these letters to jump by, over their right edge. */
export function Contact<T>(props: ContactProps<T>) {
  const { sections = [], renderAllPy, viewOffset, initialNumToRender, maxToRenderPerBatch } = props;
  const { renderLetters, isJumpAnimated = false } = props;
  const s = useStyles();
  const list = useRef<SectionList<T, ContactSection<T>>>(null);
  const places = placesOf(props);
  const line = () => props.borderBottom ?? <View style={[s.line, fixed.line, props.borderStyle]} />;

  const scrollToLocation = (letter: string) => {
    const sectionIndex = sections.findLastIndex(({ group }) => group === letter);
    if (sectionIndex < 0) return;
    // Counted from the section's header, which stands right above its first row.
    list.current?.scrollToLocation({
      sectionIndex,
      itemIndex: 0,
      animated: isJumpAnimated,
      viewOffset: (viewOffset || HEADER) - HEADER,
    });
  };

  const letters = renderAllPy ? ALPHABET : sections.map(({ group = '' }) => group.toUpperCase());
  return (
    <View style={[s.flex1, s.row]}>
      <View style={[s.flex1, props.leftContentStyle]}>
        <SectionList<T, ContactSection<T>>
          ref={list}
          sections={sections}
          keyExtractor={(_, index) => String(index)}
          renderItem={props.renderItem}
          renderSectionHeader={({ section }) => (
            <View style={[s.header, fixed.header]}>
              <Text role="heading" style={s.letter}>
                {section.group ?? ''}
              </Text>
            </View>
          )}
          getItemLayout={(_, index) => places[index] ?? { length: 0, offset: 0, index }}
          ListHeaderComponent={props.ListHeaderComponent}
          ItemSeparatorComponent={line}
          renderSectionFooter={line}
          stickySectionHeadersEnabled
          showsVerticalScrollIndicator={!renderLetters}
          windowSize={WINDOWS}
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="handled"
          {...(initialNumToRender ? { initialNumToRender } : null)}
          {...(maxToRenderPerBatch ? { maxToRenderPerBatch } : null)}
        />
      </View>
      {renderLetters ? (
        renderLetters(letters, scrollToLocation)
      ) : (
        <View style={[s.column, props.pyContentStyle]}>
          <ScrollView showsVerticalScrollIndicator={false}>
            {letters.map((letter, i) => (
              <VexaTouchable
                // biome-ignore lint/suspicious/noArrayIndexKey: a letter may stand there twice
                key={i}
                style={s.jump}
                onPress={() => scrollToLocation(letter)}
              >
                <Text style={[s.jumpLetter, props.pyStyles]}>{letter}</Text>
              </VexaTouchable>
            ))}
          </ScrollView>
        </View>
      )}
    </View>
  );
}

/** What the places are reckoned from is the same on every screen. */
const fixed = StyleSheet.create({ header: { height: HEADER }, line: { height: LINE } });

const useStyles = makeStyles((c) => ({
  header: { paddingLeft: 15, justifyContent: 'center', backgroundColor: c.page },
  letter: { fontSize: 14, color: c.text2 },
  line: { backgroundColor: c.line },
  column: { position: 'absolute', top: 0, bottom: 0, right: 0, width: 20, paddingTop: 10, paddingLeft: 6 },
  jump: { paddingTop: 6, alignItems: 'center' },
  jumpLetter: { fontSize: 10, fontWeight: '600', color: c.text2, textAlign: 'center' },
}));
