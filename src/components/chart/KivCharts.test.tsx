import { act, render } from '@testing-library/react';
import { createRef, useEffect, useImperativeHandle } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import type { ChartPageProps } from './ChartPage';
import { KivCharts, type KivChartsHandle } from './KivCharts';

const { page } = vi.hoisted(() => ({ page: { posts: [] as string[], load: () => {} } }));
vi.mock('./ChartPage', () => ({
  ChartPage({ onLoad, ref }: ChartPageProps) {
    useImperativeHandle(ref, () => ({ post: (text) => void page.posts.push(text) }));
    // Without a dependency list this runs after each render, so `page.load` is the latest `onLoad`
    // and begins with data `[2]`, not `[1]`.
    useEffect(() => {
      page.load = onLoad;
    });
    return null;
  },
}));

beforeEach(() => {
  page.posts = [];
});

it('begins with the options of that moment, and tells the page only what changes', async () => {
  // The check inside the callback proves that it runs before the first post.
  const finishedEchats = vi.fn(() => expect(page.posts).toEqual([]));
  const ref = createRef<KivChartsHandle>();
  const chart = (data: number[]) => (
    <KivCharts ref={ref} width={300} options={{ series: [{ data }] }} finishedEchats={finishedEchats} />
  );
  const { rerender } = render(chart([1]));
  await act(() => import('./ChartPage'));
  rerender(chart([2]));
  // Nothing has begun yet, so this is dropped and leaves no post.
  ref.current?.hideToolTip();
  act(() => page.load());
  expect(finishedEchats).toHaveBeenCalledOnce();
  expect(page.posts.map((text) => JSON.parse(text))).toEqual([
    { height: 300, width: 300, options: { series: [{ data: [2] }] } },
  ]);
  // Equal options give the same JSON, so only `[3]` adds a post.
  rerender(chart([2]));
  rerender(chart([3]));
  // Changes are posted after an animation frame and a timeout, hence the wait.
  await vi.waitFor(() => expect(page.posts).toHaveLength(2));
  ref.current?.hideToolTip();
  expect(page.posts.slice(1)).toEqual(['{"series":[{"data":[3]}]}', 'hideTip']);
});
