import { useState } from 'react';
import type { TextInputSubmitEditingEvent } from 'react-native';
import type { SearchEvent } from '../form/SearchBox';

/** What a search needs of `useRecords`. */
interface SearchedList<Q> {
  query: Q;
  note: (change: Partial<Q>) => void;
  ask: (change: Partial<Q>) => unknown;
  renew: () => void;
}

interface Options {
  /** What the list begins with. */
  firstText?: string;
  /** What stays in the field of what is typed. */
  accept?: (typed: string, before: string) => string;
  /** Whether a submitted word is searched for; says itself why not. */
  mayAsk?: (word: string) => boolean;
  /** An emptied field waits for the search key, too. Otherwise everything shows again at once. */
  waitsEmptied?: boolean;
  /** A typed word goes along with no other question, such as that of another tab. */
  staysBehind?: boolean;
}

/**
 * The search field above the records of `useRecords`. A typed word counts once it is submitted, or with the next tab,
 * pull or return. `queryOf` says what it is in the list's question.
 */
export function useListSearch<Q extends object>(
  list: SearchedList<Q>,
  queryOf: (word: string) => Partial<Q>,
  { firstText = '', accept = (typed) => typed, mayAsk = () => true, waitsEmptied, staysBehind }: Options = {},
) {
  const [text, setText] = useState(firstText);

  function type(typed: string): void {
    const next = accept(typed, text);
    const change = queryOf(next.trim());
    setText(next);
    if (!staysBehind) list.note(change);
    if (next || waitsEmptied) return;
    const isOther = (Object.keys(change) as Array<keyof Q>).some((key) => change[key] !== list.query[key]);
    if (isOther) void list.ask(change);
    else list.renew();
  }
  function submit(typed = text): void {
    const word = typed.trim();
    setText(typed);
    if (mayAsk(word)) void list.ask(queryOf(word));
  }
  return {
    text,
    setText,
    type,
    submit,
    /** For the bar of `PageContainer`, or a `SearchBox`. */
    box: {
      searchValue: text,
      searchFunc(event: SearchEvent): void {
        if (event.type === 'input') type(event.context);
        else if (event.type === 'onSubmitEditing') submit(event.context);
      },
    },
    /** For a `SearchField`. */
    field: {
      value: text,
      onChangeText: type,
      onSubmitEditing: ({ nativeEvent }: TextInputSubmitEditingEvent) => submit(nativeEvent.text),
    },
  };
}
