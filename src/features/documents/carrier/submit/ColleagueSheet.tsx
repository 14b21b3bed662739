/*
 * Lets the user search for a colleague and hands the pick back as a form choice, or undefined when
 * it is taken back. PickSheet does the listing and paging; this component supplies the query, the
 * key and text of a row, and the last searched words as suggestions. Those words are read when the
 * sheet mounts and replaced after a search.
 */
import { useEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { makeStyles } from '#/components/styles';
import { PickSheet } from '#/features/points/PickSheet';
import type { Colleague } from '#/features/points/pointsRecords';
import { queryStaffPage } from '#/features/points/pointsService';
import { keepWord, lastWords } from '#/features/product/search/lastWords';
import { t } from '#/i18n/i18n';
import { getStore } from '#/shell/store';
import { type Choice, colleagueChoice } from './choices';

const MOST_WORDS = 5;

interface Props {
  title: string;
  value?: Choice<Colleague>;
  onConfirm: (choice: Choice<Colleague> | undefined) => void;
  onClose: () => void;
}

/**
 * The same key that the form's choice has, so a row and the colleague already chosen compare
 * alike.
 */
const keyOf = (colleague: Colleague) => colleagueChoice(colleague).key;

/** Chooses a colleague of the store, with the words that were searched for last. */
export function ColleagueSheet({ title, value, onConfirm, onClose }: Props) {
  const s = useStyles();
  // Built once, from the pin of the signed-in user, so each user has words of their own and the
  // key stays the same while the sheet is open.
  const [key] = useState(() => `operatorStaff_${getStore().getState().Common.userInfo.pin}`);
  const [words, setWords] = useState<readonly string[]>([]);
  // `void` keeps the promise from being returned, as React would take a returned value for the
  // cleanup of the effect.
  useEffect(() => void lastWords(key).then(setWords), [key]);
  /** Who is chosen already is looked for, until another search. */
  const known = useRef(value?.record);
  return (
    <PickSheet
      title={title}
      load={({ word }, page) => queryStaffPage({ word, vexaErp: word ? known.current?.vexaErp : '' }, page)}
      keyOf={keyOf}
      textOf={(colleague) => ({ name: colleagueChoice(colleague).name, note: colleague.vexaErp || colleague.pin })}
      value={value?.record}
      isOptional
      searchPlaceholder={t('pointsSearchEmployee')}
      firstWord={value?.record.name}
      suggestions={(search) =>
        words.length > 0 && (
          <View style={s.words}>
            {words.map((word) => (
              <RowTouchable key={word} hitSlop={6} style={s.word} onPress={() => search(word)}>
                <Text numberOfLines={1} style={s.fontTitle14}>
                  {word}
                </Text>
              </RowTouchable>
            ))}
          </View>
        )
      }
      onSearch={(word) => {
        // As long as the ref is set, `load` sends the chosen colleague's `vexaErp` with a word.
        // Without this reset a new word would still be tied to the old colleague.
        known.current = undefined;
        // The updated list comes back from `keepWord` and replaces the one on show.
        void keepWord(key, word, MOST_WORDS).then(setWords);
      }}
      emptyText={t('pointsNoEmployees')}
      onConfirm={(colleague) => onConfirm(colleague && colleagueChoice(colleague))}
      onClose={onClose}
    />
  );
}

const useStyles = makeStyles((c) => ({
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingHorizontal: 12, paddingBottom: 12 },
  word: {
    height: 32,
    maxWidth: '100%',
    paddingHorizontal: 12,
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: c.field,
  },
}));
