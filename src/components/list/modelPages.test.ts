/*
 * Checks in which order modelPages lets requests and answers change a list. Each test opens a
 * small model of its own, starts requests with ask or renew, and settles those of ask in the order
 * it wants. It then compares the visible rows, the state and sometimes the pages that were really
 * requested.
 */
import { beforeEach, expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { ListLoadingStateEnum } from '#/shell/enums';
import { type ModelList, modelPages } from './modelPages';
import type { PageAnswer } from './recordPages';

interface Search {
  word: string;
  page: number;
}
/**
 * Ids are single letters, so a string such as 'ab' stands for two rows and the rows can be joined
 * back into one.
 */
type Row = { id: string };
const { end, complete, loading, error } = ListLoadingStateEnum;

// The void keeps the result of freshApp from Vitest, which would take a returned function for a
// cleanup.
beforeEach(() => void freshApp());

/** A list whose answers come when the test lets them: `ask` gives the one to its request. */
function open() {
  const empty: ModelList<Row, Search> = {
    records: [],
    searchRequest: { word: '', page: 0 },
    loadingState: end,
    totalPages: 0,
    refreshing: false,
  };
  const model = { list: empty };
  const pagesAsked: number[] = [];
  const load = modelPages<Row, Search>(({ id }) => id);
  return {
    pagesAsked,
    set(change: Partial<ModelList<Row, Search>>) {
      model.list = { ...model.list, ...change };
    },
    reset() {
      // Brings back the first records array. While waiting, modelPages puts in a new empty array,
      // and by that difference it notices the reset.
      model.list = empty;
    },
    request: () => model.list.searchRequest,
    shown() {
      const { records, loadingState, refreshing } = model.list;
      return [records.map(({ id }) => id).join(''), loadingState, refreshing];
    },
    /** Loads its pages anew, each with these rows. */
    renew: (...pages: string[]) =>
      load.renew({
        questions: pages.map((_, page) => ({ word: '', page })),
        // Answers without waiting for the test. An empty string stands for a page that fails;
        // three pages in total mean that two renewed ones still leave more to follow.
        async load({ page }) {
          pagesAsked.push(page);
          const rows = pages[page];
          if (rows === '') return { success: false };
          return { success: true, data: { content: rows?.split('').map((id) => ({ id })), totalPages: 3 } };
        },
        now: () => model.list,
        show(list) {
          model.list = list;
        },
      }),
    ask(word: string, page = 0) {
      let give = (_: PageAnswer<Row>) => {};
      const answer = new Promise<PageAnswer<Row>>((resolve) => {
        give = resolve;
      });
      // Runs up to its first await before ask returns, so the list already shows that it is
      // loading. If modelPages turns the request down, load isn't called and the answer given
      // later reaches nobody.
      const done = load({
        searchRequest: { word, page },
        page,
        load() {
          pagesAsked.push(page);
          return answer;
        },
        now: () => model.list,
        show(list) {
          model.list = list;
        },
      });
      // Undefined makes the request fail, while an empty string is a page without rows. The answer
      // must be given before done is awaited, or the wait would never end.
      return async (ids: string | undefined, totalPages = 3): Promise<void> => {
        const content = ids?.split('').map((id) => ({ id }));
        give(content ? { success: true, data: { content, totalPages } } : { success: false });
        await done;
      };
    },
  };
}

it('shows what was asked for last, whichever answer comes last', async () => {
  const list = open();
  const [first, second] = [list.ask('a'), list.ask('b')];
  await second('b');
  await first('a');
  expect([list.shown(), list.request()]).toEqual([['b', end, false], { word: 'b', page: 0 }]);
});

it('adds pages one after the other, none of their records twice', async () => {
  const list = open();
  await list.ask('')('ab');
  const second = list.ask('', 1);
  // Page 1 is still under way, so this request is dropped and x never shows. Then 'bc' adds only
  // c, as b is known, and page 1 of 2 completes the list.
  await list.ask('', 2)('x');
  await second('bc', 2);
  expect(list.shown()).toEqual(['abc', complete, false]);
});

it('loads its pages anew before the next one, and keeps its rows when it is pulled then', async () => {
  const list = open();
  await list.ask('')('ab');
  const renewed = list.renew('an', 'bc');
  await list.ask('', 1)('x');
  await renewed;
  expect(list.shown()).toEqual(['anbc', end, false]);
  // The renewal began with the same question, word '' and page 0, so the rows stay while this
  // loads.
  list.ask('');
  expect(list.shown()).toEqual(['anbc', loading, false]);
});

it('keeps its rows when a page fails, and asks for the same page again', async () => {
  const list = open();
  await list.ask('')('ab');
  await list.ask('', 1)(undefined);
  // The request still names page 0, because only a page that came replaces it.
  expect([list.shown(), list.request().page]).toEqual([['ab', error, false], 0]);
  await list.ask('', 1)('c');
  expect(list.shown()).toEqual(['abc', end, false]);
});

it('asks anew for what failed before it asks for the next page', async () => {
  const list = open();
  await list.ask('')('ab');
  await list.ask('', 1)('cd');
  list.set({ refreshing: true });
  await list.ask('')(undefined);
  expect(list.shown()).toEqual(['abcd', error, false]);
  // Asking for page 2 repeats the failed page 0 instead, with its old answer. After the failed
  // renewal the same call repeats that, so page 2 is missing from the pages asked.
  await list.ask('', 2)('x');
  await list.renew('', 'cd');
  await list.ask('', 2)('x');
  expect([list.shown(), list.pagesAsked]).toEqual([
    ['abcd', error, false],
    [0, 1, 0, 0, 0, 0],
  ]);
});

it('shows no rows of another question', async () => {
  const list = open();
  await list.ask('a')('a');
  // Another word empties the rows as soon as it is asked for, so its failure has none to keep.
  await list.ask('b')(undefined);
  expect([list.shown(), list.request().word]).toEqual([['', error, false], 'b']);
});

it('shows nothing that was asked for before the model was reset', async () => {
  const list = open();
  const first = list.ask('');
  list.reset();
  await first('a');
  expect(list.shown()).toEqual(['', end, false]);
  const renewed = list.renew('a');
  list.reset();
  await renewed;
  expect(list.shown()).toEqual(['', end, false]);
});
