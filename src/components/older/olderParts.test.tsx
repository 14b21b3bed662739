/*
 * Covers the carousel, the tab bar, the scrolling strip of tabs and the closable tag. The carousel
 * test runs on fake timers and moves them with `pass`, and it plays the browser by firing scroll
 * events itself. The others work with clicks and with updates from the owner.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { KivCarousel } from './KivCarousel';
import { KivScrollBar } from './KivScrollBar';
import { cutTitle, KivShowTag } from './KivShowTag';
import { KivTabBar, type TabButton } from './KivTabBar';

/** In steps, between which it draws. */
function pass(ms: number): void {
  // Goes by whole steps of 50, so 300 ms takes 6 of them and a remainder is rounded up. Each `act`
  // lets React draw before the next timers fire.
  for (let passed = 0; passed < ms; passed += 50) act(() => vi.advanceTimersByTime(50));
}

test('slides take turns for ever, also when moved by hand', () => {
  vi.useFakeTimers();
  const onPress = vi.fn();
  render(
    <KivCarousel autoplay width={100} onPress={onPress}>
      {['洗衣机', '冰箱', '电视'].map((name) => (
        <Text key={name}>{name}</Text>
      ))}
    </KivCarousel>,
  );
  /** The one page that can be reached. */
  const shown = () => {
    // The press reports the index of its slide, which is how the test learns which one is on show.
    fireEvent.click(screen.getByRole('button'));
    return onPress.mock.lastCall?.[0];
  };
  const strip = screen.getAllByText('洗衣机')[0]?.closest('[style*="overflow"], [class*="r-overflowX"]') as HTMLElement;
  /** As a browser tells of it: positions only, also those that the carousel goes to by itself. */
  const tell = () => {
    fireEvent.scroll(strip);
    pass(300);
  };
  // Told twice: once for the move by hand, once for the place that the carousel then goes to.
  const scroll = (x: number) => {
    strip.scrollLeft = x;
    tell();
    tell();
  };
  expect(shown()).toBe(0);
  // 2700 ms here and 300 ms in `tell` make 3000 ms for a turn. Four turns from slide 0 pass the
  // end once: 1, 2, 0, 1.
  const turns = Array.from({ length: 4 }, () => {
    pass(2700);
    tell();
    return shown();
  });
  expect(turns).toEqual([1, 2, 0, 1]);

  const place = strip.scrollLeft;
  // A shift of 8 on a width of 100 is too small to change the slide, so the strip goes back to its
  // place.
  scroll(place + 8);
  expect([shown(), strip.scrollLeft]).toEqual([1, place]);
  // 370 is nearest to 4 widths. From slide 1 that leads to 5, which is slide 2 of three, and the
  // strip settles on the equal place one width further.
  scroll(place + 370);
  expect([shown(), strip.scrollLeft]).toEqual([2, place + 100]);
  pass(5200);
  expect(shown()).toBe(2);
  pass(800);
  expect(shown()).toBe(0);
});

// The `null` child holds the place of the middle button; without it the last pane would belong to
// the wrong one. The typed text must survive while its pane is hidden, and the click alone must
// not bring up the other pane.
test('a pane comes with its button, keeps its state, and stays until its owner selects another', () => {
  const onPress = vi.fn();
  const bar = (first: TabButton, last: TabButton) => (
    <KivTabBar tabButtons={[first, { title: '消息' }, last]} width={300} height={200}>
      <input aria-label="搜索" />
      {null}
      <Text>订单</Text>
    </KivTabBar>
  );
  const { rerender } = render(bar({ title: '首页', onPress }, { title: '我的' }));
  expect([screen.queryByLabelText('搜索'), screen.queryByText('订单')]).toEqual([null, null]);
  rerender(bar({ title: '首页', isSelected: true, onPress }, { title: '我的' }));
  fireEvent.change(screen.getByLabelText('搜索'), { target: { value: '冰箱' } });
  fireEvent.click(screen.getByRole('tab', { name: '我的' }));
  expect(screen.queryByText('订单')).toBeNull();
  rerender(bar({ title: '首页', onPress }, { title: '我的', isSelected: true, dotText: '3' }));
  expect([screen.getByLabelText<HTMLInputElement>('搜索').value, screen.queryByText('订单') !== null]).toEqual([
    '冰箱',
    true,
  ]);
});

// A name may be a string or an element, and both kinds report their place.
test('tabs of a strip are counted from 1', () => {
  const click = vi.fn();
  render(<KivScrollBar tabData={[{ name: '全部' }, { name: <Text>待付款</Text> }]} clickCallback={click} />);
  fireEvent.click(screen.getByText('待付款'));
  fireEvent.click(screen.getByText('全部'));
  expect(click.mock.calls).toEqual([[2], [1]]);
});

// Ten characters fit and eleven are cut. In the last row 𠮷 takes two UTF-16 units, the tenth and
// eleventh, so a cut after ten would split it; it is dropped whole and nine characters remain.
test.each([
  ['一二三四五六七八九十', '一二三四五六七八九十'],
  ['一二三四五六七八九十百', '一二三四五六七八九十...'],
  ['一二三四五六七八九𠮷百', '一二三四五六七八九...'],
])('a tag says of "%s" "%s"', (title, shown) => {
  expect(cutTitle(title, 10)).toBe(shown);
});

// The title 0 must be drawn although it is falsy. Pressing down on the tag hides the cross, and
// the next update with `iconVisible` brings it back. After the cross is pressed, a further update
// doesn't revive the tag, and each callback has had the index 7 once.
test('a tag that may be closed goes for good, and a touch beside its cross keeps it', async () => {
  const hear = { onPress: vi.fn(), onRemoveIcon: vi.fn(), onClose: vi.fn() };
  const tag = (more: Partial<ComponentProps<typeof KivShowTag<number>>> = {}) => (
    <KivShowTag title={0} index={7} {...hear} {...more} />
  );
  const { rerender } = render(tag({ iconVisible: true }));
  fireEvent.mouseDown(screen.getByText('0'));
  await vi.waitFor(() => expect(screen.queryByRole('button', { name: '关闭' })).toBeNull());
  fireEvent.mouseUp(screen.getByText('0'));
  fireEvent.click(screen.getByText('0'));
  rerender(tag({ iconVisible: true }));
  fireEvent.click(screen.getByRole('button', { name: '关闭' }));
  rerender(tag());
  expect(screen.queryByText('0')).toBeNull();
  expect(Object.values(hear).map(({ mock }) => mock.calls)).toEqual([[[7]], [[7]], [[7]]]);
});
