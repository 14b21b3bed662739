/*
 * Renders the list with few or many rows and watches when it asks for a page, how many rows it
 * mounts and how it scrolls. Layout is faked before each test, because the test DOM measures
 * nothing by itself.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { ListLoadingStateEnum } from '#/shell/enums';
import { KivList } from './KivList';
import type { KivListProps } from './listParts';

const { end, complete, loading, error } = ListLoadingStateEnum;
const rows = (count: number) => Array.from({ length: count }, (_, row) => `第${row}行`);

const list = (props: Partial<KivListProps<string>>) => (
  <KivList data={[]} keyExtractor={(row) => row} renderItem={(row) => <p>{row}</p>} {...props} />
);

beforeEach(() => {
  // A window of 600 that shows all there is.
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(600);
  const size = { width: 390, height: 600 };
  // Every observed element is told the same size. The answer comes in a microtask, after observe
  // has returned, as a real observer also answers later.
  vi.stubGlobal(
    'ResizeObserver',
    class {
      constructor(private readonly tell: (entries: object[]) => void) {}
      observe(target: HTMLElement) {
        queueMicrotask(() => this.tell([{ target, contentRect: size }]));
      }
      unobserve() {}
      disconnect() {}
    },
  );
});

test('the next page is asked for once, and only while more may follow', () => {
  const onLoadMore = vi.fn();
  // Kept in a variable so that the second render passes the very same array.
  const data = rows(10);
  const { rerender } = render(list({ data, onLoadMore, loadingState: end }));
  rerender(list({ data, onLoadMore, loadingState: end }));
  expect(onLoadMore).toHaveBeenCalledTimes(1);
  rerender(list({ data: rows(20), onLoadMore, loadingState: loading }));
  expect(onLoadMore).toHaveBeenCalledTimes(1);
  // Calling rows again makes a new array with equal content, and new data makes the browser list
  // look again whether a page is due.
  rerender(list({ data: rows(20), onLoadMore, loadingState: end }));
  expect(onLoadMore).toHaveBeenCalledTimes(2);
  rerender(list({ data: rows(30), onLoadMore, loadingState: complete }));
  expect(onLoadMore).toHaveBeenCalledTimes(2);
});

test.each([0, 10])('with %i rows a failed page can be loaded again', (count) => {
  vi.useFakeTimers();
  const onLoadMore = vi.fn();
  render(list({ data: rows(count), onLoadMore, loadingState: error }));
  // getByRole throws on more than one match, so the empty notice and the list's end may not both
  // offer the button.
  fireEvent.click(screen.getByRole('button', { name: /重新加载/ }));
  vi.runAllTimers();
  expect(onLoadMore).toHaveBeenCalledTimes(1);
  expect(screen.queryAllByRole('listitem')).toHaveLength(count);
});

test('only the rows near the window are there', async () => {
  const { rerender } = render(list({ data: rows(20_000) }));
  // The browser list first mounts the window's longer side divided by 40, rounded up: a side of
  // 600 gives 15 rows.
  expect(screen.getAllByRole('listitem', { hidden: true }).length).toBeLessThan(30);
  rerender(list({ data: ['第19999行'] }));
  expect((await screen.findByRole('listitem', { hidden: true })).textContent).toBe('第19999行');
});

test.each([undefined, () => {}])('what keeps rows in their place is no way to the top', (onRefresh) => {
  render(list({ data: rows(100), onRefresh }));
  let area = screen.getAllByRole('listitem', { hidden: true })[0] as HTMLElement;
  // Climbs to the nearest ancestor that scrolls, the element whose scrollTo the browser list
  // replaces.
  while (!/auto|scroll/.test(getComputedStyle(area).overflowY)) area = area.parentElement as HTMLElement;
  area.scroll = vi.fn();
  area.scrollTo({ top: 500, behavior: 'instant' });
  expect(area.scroll).toHaveBeenLastCalledWith({ top: 500, behavior: 'instant' });
});
