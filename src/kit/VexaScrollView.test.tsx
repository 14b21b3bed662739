/*
 * Drives the scroll view with mouse, wheel and key events on a fake clock and checks the texts
 * around its content. `draw` renders it and returns its ref and a way to change its props. `pull`
 * presses and moves without letting go and `release` ends the drag, so a test can look at the
 * state between the two. Time moves only when a test advances it, which makes the waiting times
 * exact.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { VexaScrollView, type VexaScrollViewHandle, type VexaScrollViewProps } from './VexaScrollView';

/**
 * The threshold of a pull: `bodySize - 20` is too short, and exactly `bodySize` is enough.
 */
const { bodySize } = VexaScrollView;

beforeEach(() => {
  vi.useFakeTimers();
});

function draw(props: VexaScrollViewProps) {
  const ref = createRef<VexaScrollViewHandle>();
  // Each update starts from the first props again, so a prop given in one `update` is gone in the
  // next unless it is repeated.
  const list = (more: VexaScrollViewProps = {}) => (
    <VexaScrollView ref={ref} {...props} {...more}>
      <Text>商品</Text>
    </VexaScrollView>
  );
  const { rerender } = render(list());
  return { ref, update: (more: VexaScrollViewProps) => rerender(list(more)) };
}

/**
 * The press starts at 0, so the pointer's position equals the distance pulled.
 */
const pull = (distance: number) => {
  const row = screen.getByText('商品');
  fireEvent.mouseDown(row, { clientY: 0 });
  fireEvent.mouseMove(row, { clientY: distance });
};
const release = () => fireEvent.mouseUp(screen.getByText('商品'));

test('a short pull does nothing, a full one refreshes until the caller is done', () => {
  const onRefresh = vi.fn();
  const { update } = draw({ onRefresh });
  pull(bodySize - 20);
  expect(screen.getByText('下拉刷新')).toBeTruthy();
  release();
  expect(onRefresh).not.toHaveBeenCalled();

  pull(bodySize);
  expect(screen.getByText('松手刷新')).toBeTruthy();
  // Moving back before letting go withdraws the refresh, and the same drag can still reach the
  // threshold again.
  fireEvent.mouseMove(screen.getByText('商品'), { clientY: 40 });
  expect(screen.getByText('下拉刷新')).toBeTruthy();
  fireEvent.mouseMove(screen.getByText('商品'), { clientY: bodySize });
  release();
  expect(onRefresh).toHaveBeenCalledOnce();
  expect(screen.getByText('刷新中')).toBeTruthy();

  update({ refreshing: true });
  // The caller is done after only 100 ms. The refreshing text still stands then, and the finished
  // one is there after 400 ms more, 500 in all.
  act(() => void vi.advanceTimersByTime(100));
  update({ refreshing: false });
  expect(screen.getByText('刷新中')).toBeTruthy();
  act(() => void vi.advanceTimersByTime(400));
  expect(screen.getByText('刷新完成')).toBeTruthy();
});

test('a refresh that starts while the last one is running out keeps its own time', () => {
  const onRefresh = vi.fn();
  const { ref, update } = draw({ onRefresh, refreshing: true });
  // Being drawn with `refreshing` already set calls `onRefresh` without any pull.
  expect(onRefresh).toHaveBeenCalledOnce();
  act(() => void vi.advanceTimersByTime(100));
  update({ refreshing: false });
  // Starts the second refresh within the time that the first is still shown. If the first one's
  // timer lived on, the finished text would appear during the 2000 ms below.
  act(() => ref.current?.autoRefresh());
  update({ refreshing: true });
  expect(onRefresh).toHaveBeenCalledTimes(2);
  act(() => void vi.advanceTimersByTime(2000));
  expect(screen.getByText('刷新中')).toBeTruthy();
});

test('without onRefresh a full pull is done at once', () => {
  // `onLoadMore` alone brings the view that can be pulled, so there is a header even with nothing
  // to refresh.
  draw({ onLoadMore: vi.fn() });
  pull(bodySize);
  release();
  expect(screen.getByText('刷新完成')).toBeTruthy();
});

test('the end of the content loads more, until everything is loaded', () => {
  const onLoadMore = vi.fn();
  const { update } = draw({ onLoadMore, showLoadMore: true, paddingToBottom: 132 });
  const drag = () => {
    pull(20);
    release();
  };
  // Nothing reports the first loading as over, and the second drag still calls `onLoadMore` again.
  drag();
  drag();
  expect(onLoadMore).toHaveBeenCalledTimes(2);
  expect(screen.getByText('加载中')).toBeTruthy();
  expect(screen.getByRole('progressbar')).toBeTruthy();
  update({ loadFinished: true });
  drag();
  expect(onLoadMore).toHaveBeenCalledTimes(2);
  expect(screen.getByText('没有更多数据了')).toBeTruthy();
  update({ loadFinished: false });
  // Taking back `loadFinished` doesn't bring back the indicator of the earlier loading.
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test.each([
  ['the wheel', () => fireEvent.wheel(screen.getByText('商品'), { deltaY: 100 })],
  ['a key', () => fireEvent.keyDown(screen.getByText('商品'), { key: 'PageDown' })],
])('%s loads more at the end too, once for each burst', (_, scroll) => {
  const onLoadMore = vi.fn();
  draw({ onLoadMore, showLoadMore: true });
  // Some time passes after rendering before the first event. The two events then come with no time
  // between them and count as one burst, which is checked 200 ms later.
  act(() => void vi.advanceTimersByTime(100));
  scroll();
  scroll();
  act(() => void vi.advanceTimersByTime(200));
  expect(onLoadMore).toHaveBeenCalledOnce();
});

test('without callbacks it is the plain scroll view', () => {
  const { ref } = draw({});
  // Without `onRefresh` the call has nothing to start, and no header may appear.
  act(() => ref.current?.autoRefresh());
  expect(screen.queryByText(/刷新/)).toBeNull();
});
