/*
 * Drives `useRecords` with a `load` whose promises stay open until a test resolves them, so
 * answers can come late, out of order or as failures. `open` mounts the hook, which asks for page
 * 0 at once: that is request 0 in `asked`. The tests then call the hook's functions, answer the
 * requests and compare what the list shows with what it has asked for.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { ListLoadingStateEnum } from '#/shell/enums';
import type { PageAnswer } from './recordPages';
import { useRecords } from './useRecords';

interface Row {
  id: string;
  used?: boolean;
}
type Answer = PageAnswer<Row>;

beforeEach(() => void freshApp());

const rows = (...ids: string[]): Row[] => ids.map((id) => ({ id }));
const page = (content: Row[], totalPages = 3): Answer => ({ success: true, data: { content, totalPages } });

/** A list whose answers come when the test lets them. */
function open() {
  const asked: { word: string; page: number; answer: (answer: Answer) => Promise<void> }[] = [];
  const load = ({ word }: { word: string }, at: number) =>
    new Promise<Answer>((resolve) => {
      // Resolving inside an async `act` lets the hook's state settle before the test goes on.
      asked.push({ word, page: at, answer: (answer) => act(async () => resolve(answer)) });
    });
  const { result } = renderHook(() => useRecords({ load, first: { word: '' }, keyOf: ({ id }: Row) => id }));
  return {
    asked,
    list: result,
    ids: () => result.current.records.map(({ id }) => id).join(''),
    // The default is worked out at each call, so it means the newest request at that moment.
    answer: (answer: Answer, at = asked.length - 1) => asked[at]?.answer(answer),
  };
}

// Request 0 is the opening one, request 1 the one for `b`. Once 1 has begun, 0 is no longer the
// newest, so its late rows are dropped.
it('shows what was asked for last, whichever answer comes last', async () => {
  const { list, ids, answer } = open();
  act(() => void list.current.ask({ word: 'b' }));
  await answer(page(rows('b')), 1);
  await answer(page(rows('a')), 0);
  expect([ids(), list.current.query.word]).toEqual(['b', 'b']);
});

it('adds pages, none of their records twice, until the last is there', async () => {
  const { list, ids, asked, answer } = open();
  await answer(page(rows('a', 'b'), 2));
  expect(list.current.loadingState).toBe(ListLoadingStateEnum.end);
  act(() => list.current.onLoadMore());
  await answer(page(rows('b', 'c'), 2));
  expect([ids(), asked.at(-1)?.page, list.current.loadingState]).toEqual(['abc', 1, ListLoadingStateEnum.complete]);
});

it('loads the page of a changed record again, and keeps those before it', async () => {
  const { list, asked, answer } = open();
  await answer(page(rows('a', 'b')));
  act(() => list.current.onLoadMore());
  await answer(page(rows('c', 'd')));
  // The second round shows that the page starts still hold after page 1 was put in place: `c` has
  // index 2 and belongs to page 1 both times.
  for (let time = 0; time < 2; time++) {
    act(() => void list.current.reload({ id: 'c' }));
    await answer(page([{ id: 'c', used: true }, { id: 'd' }]));
    expect(asked.at(-1)?.page).toBe(1);
  }
  expect(list.current.records).toEqual([{ id: 'a' }, { id: 'b' }, { id: 'c', used: true }, { id: 'd' }]);
});

it('keeps its rows when a page fails, and asks for that page again', async () => {
  const { list, ids, asked, answer } = open();
  await answer(page(rows('a')));
  act(() => list.current.onLoadMore());
  await answer({ success: false });
  expect([ids(), list.current.loadingState]).toEqual(['a', ListLoadingStateEnum.error]);
  // Repeats the failed request for page 1, which `fail` has kept.
  act(() => list.current.onLoadMore());
  await answer(page(rows('b')));
  expect([ids(), asked.map((one) => one.page)]).toEqual(['ab', [0, 1, 1]]);
});

it('shows what has changed on other pages, and keeps its rows until all of it is there', async () => {
  const { list, ids, asked, answer } = open();
  await answer(page(rows('a', 'b')));
  act(() => list.current.onLoadMore());
  await answer(page(rows('c', 'd')));
  // What was typed is gone again.
  for (const word of ['x', '']) list.current.note({ word });
  // With nothing typed left over, this goes through `loadAnew` and not `onRefresh`. Two loaded
  // pages are asked for again, which makes 4 requests; `n` in front pushes `d` off the second
  // page.
  act(() => list.current.renew());
  await answer(page(rows('n', 'a')));
  expect([ids(), list.current.refreshing]).toEqual(['abcd', false]);
  await answer(page(rows('b', 'c')));
  expect([ids(), asked.length]).toEqual(['nabc', 4]);
});

it('loads the next page along with those that are loaded anew', async () => {
  const { list, ids, asked, answer } = open();
  await answer(page(rows('a', 'b')));
  act(() => list.current.renew());
  // Sends nothing itself: it raises the count of pages being renewed from 1 to 2, so page 1
  // follows page 0 in the same run.
  act(() => list.current.onLoadMore());
  await answer(page(rows('a', 'n')));
  await answer(page(rows('c', 'd')));
  expect([ids(), asked.map((one) => one.page)]).toEqual(['ancd', [0, 0, 1]]);
});

it('takes typed words along with the next pull', async () => {
  const { list, asked, answer } = open();
  await answer(page(rows('a')));
  act(() => list.current.note({ word: 'b' }));
  // Loading more stays with the question already asked and leaves `b` waiting for the pull.
  act(() => list.current.onLoadMore());
  await answer(page(rows('c')));
  act(() => list.current.onRefresh());
  expect(asked.map(({ word }) => word)).toEqual(['', '', 'b']);
});
