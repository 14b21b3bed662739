/*
 * Checks when a typed word becomes part of what a list requests. play mounts the list and its
 * search together, carries out steps one by one and returns the requests they caused; a table runs
 * it with different options. The last test calls the field's own handlers instead, to have two
 * events within one render.
 */
import { act, renderHook } from '@testing-library/react';
import type { TextInputSubmitEditingEvent } from 'react-native';
import { beforeEach, expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { useListSearch } from './useListSearch';
import { useRecords } from './useRecords';

beforeEach(() => void freshApp());

interface Query {
  word: string;
  tab: number;
}

/** What a list asks for while its search field and its tabs are used, each page with its word and tab. */
async function play(options: Parameters<typeof useListSearch>[2], ...steps: Array<string | number>): Promise<string[]> {
  // Word and tab are joined, so 'ab0' is the word ab on tab 0 and '1' is an empty word on tab 1.
  const asked: string[] = [];
  const load = async ({ word, tab }: Query) => {
    asked.push(`${word}${tab}`);
    return { success: true, data: { content: [{}], totalPages: 1 } };
  };
  const { result } = renderHook(() => {
    const list = useRecords({ load, first: { word: '', tab: 0 } });
    return { list, search: useListSearch(list, (word) => ({ word }), options) };
  });
  // Lets the opening request finish before the first step; it is cut off from the result at the
  // end.
  await act(async () => {});
  for (const step of steps) {
    await act(async () => {
      // Read anew for each step, since the functions of an earlier render may hold an older word.
      const { list, search } = result.current;
      // A number chooses a tab and 'submit' presses the search key. Anything else is the whole
      // content of the field, not letters added to it.
      if (typeof step === 'number') void list.ask({ tab: step });
      else if (step === 'submit') search.submit();
      else search.type(step);
    });
  }
  return asked.slice(1);
}

// Each row has the end of the test's name, the options, the steps and the exact requests expected,
// so one request too many fails as well. With waitsEmptied, clearing a submitted 'a' requests
// nothing until tab 1 is chosen, which gives 'a0', '1'; without it, clearing requests '0' at once.
it.each<[string, Parameters<typeof useListSearch>[2], Array<string | number>, string[]]>([
  ['counts once it is submitted', {}, [' a', ' ab ', 'submit'], ['ab0']],
  ['goes along with another tab', {}, ['a', 1], ['a1']],
  ['once emptied shows everything', {}, ['a', 'submit', ''], ['a0', '0']],
  ['that was only typed and taken back goes nowhere', { waitsEmptied: true }, ['a', '', 1], ['1']],
  [
    'once emptied may wait, and then counts for the next tab',
    { waitsEmptied: true },
    ['a', 'submit', '', 1],
    ['a0', '1'],
  ],
  ['may stay behind', { staysBehind: true }, ['a', 1, 'submit'], ['1', 'a1']],
  ['may be refused', { mayAsk: Boolean, waitsEmptied: true }, ['submit', 'a', 'submit'], ['a0']],
  ['may be cleaned', { accept: (typed, before) => (typed === 'a!' ? before : typed) }, ['a', 'a!', 'submit'], ['a0']],
])('a word %s', async (_, options, steps, asked) => {
  expect(await play(options, ...steps)).toEqual(asked);
});

it('a word is searched for whole when its last letter comes together with the search key', async () => {
  const asked: string[] = [];
  const load = async ({ word }: { word: string }) => {
    asked.push(word);
    return { success: true, data: { content: [{}], totalPages: 1 } };
  };
  const { result } = renderHook(() => useListSearch(useRecords({ load, first: { word: '' } }), (word) => ({ word })));
  await act(async () => {
    // A device reports both before the field is drawn anew.
    const { onChangeText, onSubmitEditing } = result.current.field;
    onChangeText('冰箱');
    onSubmitEditing({ nativeEvent: { text: '冰箱' } } as TextInputSubmitEditingEvent);
  });
  // The opening request with an empty word comes first in the array, so only the last one is
  // compared.
  expect([asked.at(-1), result.current.text]).toEqual(['冰箱', '冰箱']);
});
