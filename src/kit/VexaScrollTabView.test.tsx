/*
 * Tests the tabbed pager with three pages, steering it by a press on a tab, by scroll events and
 * by the `page` prop. The tests then read back which tab is selected, which pages have been built
 * and what `onChangeTab` was told.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { type ScrollTabViewProps, VexaScrollTabView } from './VexaScrollTabView';

const { ScrollTabView } = VexaScrollTabView;
const names = ['报价单', '销售单', '门店订单'];

/**
 * `tabLabel` isn't used here; the pager reads it from the element's props as the tab's title.
 */
function Page({ name }: { name: string; tabLabel: string }) {
  return <Text>{`${name}列表`}</Text>;
}

const view = (props: ScrollTabViewProps) => (
  <ScrollTabView {...props}>
    {names.map((name) => (
      <Page key={name} name={name} tabLabel={name} />
    ))}
  </ScrollTabView>
);
const chosen = () => screen.getByRole('tab', { selected: true }).textContent;
/**
 * Finds hidden pages as well, because a search by text ignores visibility. The tabs' titles lack
 * 列表 and don't match.
 */
const built = () => screen.getAllByText(/列表/).map((page) => page.textContent);

// The press goes from the first tab to the third, so without `preLoad` the second page stays
// unbuilt.
test.each([
  [false, ['报价单列表'], ['报价单列表', '门店订单列表']],
  [true, names.map((name) => `${name}列表`), names.map((name) => `${name}列表`)],
])('with preLoad %s pages are built when they are needed', (preLoad, before, after) => {
  const onChangeTab = vi.fn();
  render(view({ preLoad, onChangeTab }));
  expect(built()).toEqual(before);
  fireEvent.click(screen.getByRole('tab', { name: '门店订单' }));
  expect(built()).toEqual(after);
  expect(chosen()).toBe('门店订单');
  expect(onChangeTab.mock.calls).toEqual([[{ i: 2, from: 0 }]]);
});

test('a swipe brings the next page along and chooses it when it stands', () => {
  const onChangeTab = vi.fn();
  render(view({ onChangeTab }));
  const area = screen.getAllByRole('tabpanel')[0]?.parentElement?.parentElement?.parentElement as HTMLElement;
  const swipeTo = (scrollLeft: number) => {
    area.scrollLeft = scrollLeft;
    fireEvent.scroll(area);
  };
  vi.useFakeTimers();
  // The change at 390 fits a page 390 wide. At 200 the place is then about 0.51, which rounds up
  // to page 1: that page is built, but not yet chosen.
  swipeTo(200);
  expect([chosen(), built().length]).toEqual(['报价单', 2]);
  // Moves the clock on, as scroll events that follow each other too closely are throttled.
  vi.setSystemTime(Date.now() + 100);
  swipeTo(390);
  expect(chosen()).toBe('销售单');
  expect(onChangeTab.mock.calls).toEqual([[{ i: 1, from: 0 }]]);
});

test('a screen steers the pages without hearing of it', () => {
  const onChangeTab = vi.fn();
  const { rerender } = render(view({ page: 0, onChangeTab }));
  rerender(view({ page: 1, onChangeTab }));
  expect(chosen()).toBe('销售单');
  // A new `page` sets the current page directly and doesn't pass through `goToPage`, where
  // `onChangeTab` is called.
  expect(onChangeTab).not.toHaveBeenCalled();
});
