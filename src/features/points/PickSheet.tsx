/*
 * Lets the user pick one record from a paged list that can be searched. `useRecords` fetches the
 * pages through `load`, `useListSearch` turns the words of the search box and of the suggestions
 * into new queries on that list, and a pressed row is kept in `chosen`. The choice stays inside
 * the sheet until the button hands it to `onConfirm`; closing the sheet in another way tells the
 * caller nothing about it.
 */
import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { SearchBox } from '#/components/form/SearchBox';
import { checkedIcon, emptyIcon3 } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { KivList } from '#/components/list/KivList';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import type { PageAnswer } from '#/components/list/recordPages';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { Sheet } from '#/components/sheet/Sheet';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface Props<R> {
  title: string;
  load: (query: { word: string }, page: number) => Promise<PageAnswer<R>>;
  /**
   * Has to be unique within the list, since it is the key of the row and also decides which row is
   * marked as chosen.
   */
  keyOf: (record: R) => string;
  /** What a row says, and smaller below it. */
  textOf: (record: R) => { name: string; note?: string };
  value?: R;
  /** Without it nothing is searched for. */
  searchPlaceholder?: string;
  /** Is searched for at first. */
  firstWord?: string;
  /** Stands below the search; `search` looks for another word. */
  suggestions?: (search: (word: string) => void) => ReactNode;
  /**
   * Gets the words that are not empty, even one that `mayAsk` then turns down because the list
   * already shows its records.
   */
  onSearch?: (word: string) => void;
  emptyText: string;
  /** A press on what is chosen takes it back, and nothing is a choice, too. */
  isOptional?: boolean;
  /** Of the sheet; by default all the room there is. */
  height?: number;
  onConfirm: (record: R | undefined) => void;
  onClose: () => void;
}

/** One out of many records, in a `SheetPanel`. */
export function PickSheet<R extends object>(props: Props<R>) {
  const {
    title,
    load,
    keyOf,
    textOf,
    value,
    searchPlaceholder,
    firstWord = '',
    isOptional,
    onConfirm,
    onClose,
  } = props;
  const s = useStyles();
  const { actionText } = useColors();
  // `value` is only the starting choice: if the prop changes while the sheet is mounted, the mark
  // does not move.
  const [chosen, setChosen] = useState(value);
  // The first query and the search box both start from `firstWord`, so the text in the box matches
  // the records below it.
  const list = useRecords({ load, first: { word: firstWord }, keyOf });

  const search = useListSearch(list, (word) => ({ word }), {
    firstText: firstWord,
    // Stops a query that would repeat the current one. With `firstWord` 'A', asking for 'B' while
    // 'A' is shown goes through, a second 'B' does not, but 'A' is let through even while 'A' is
    // the current word. An empty word passes only if the current word is not empty.
    mayAsk(word) {
      if (word) props.onSearch?.(word);
      // The first word may have found the chosen record alone.
      return word !== list.query.word || (word !== '' && word === firstWord);
    },
  });
  const renderRecord = (record: R) => {
    // Compared by key and not by identity, because a record that is loaded again is a different
    // object from the one that was chosen or passed in as `value`.
    const isChosen = chosen !== undefined && keyOf(record) === keyOf(chosen);
    const { name, note } = textOf(record);
    return (
      <KivTouchableOpacity
        role="radio"
        aria-checked={isChosen}
        isNeedTimeOut={false}
        style={[s.row, note !== undefined && s.tall]}
        onPress={() => setChosen(isChosen && isOptional ? undefined : record)}
      >
        <View style={s.flex1}>
          <Text numberOfLines={1} style={[s.fontTitle16, isChosen && s.chosen]}>
            {name}
          </Text>
          {note !== undefined && <Text style={s.fontSubtitle12}>{note}</Text>}
        </View>
        {isChosen && <Picture source={checkedIcon} size={20} color={actionText} />}
      </KivTouchableOpacity>
    );
  };
  return (
    <Sheet
      title={title}
      isTall
      height={props.height}
      button={t('confirm')}
      disabled={!chosen && !isOptional}
      onPress={() => {
        // `chosen` can be undefined here only with `isOptional`, as the button is disabled
        // otherwise. The caller gets the record before it is asked to close.
        onConfirm(chosen);
        onClose();
      }}
      onClose={onClose}
    >
      {searchPlaceholder && (
        <View style={s.search}>
          <SearchBox {...search.box} searchPlaceholder={searchPlaceholder} />
        </View>
      )}
      {props.suggestions?.(search.submit)}
      <KivList
        data={list.records}
        keyExtractor={keyOf}
        renderItem={renderRecord}
        loadingState={list.loadingState}
        onLoadMore={list.onLoadMore}
        empty={<ListEmptyImage type={emptyIcon3} text={props.emptyText} />}
      />
    </Sheet>
  );
}

const useStyles = makeStyles((c) => ({
  search: { height: 52, flexDirection: 'row', paddingHorizontal: 12 },
  row: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: 12,
    paddingRight: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  tall: { height: 76 },
  chosen: { fontWeight: '600', color: c.actionText },
}));
