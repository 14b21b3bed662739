/*
 * Renders the page frames into a DOM and checks three things: the space at the end of the body,
 * who gets a press on the back button, and what the search box reports. `freshApp` runs before
 * each test. The back test runs the same steps on the portrait and the landscape frame, so both
 * have to keep the same contract.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Actions } from '#/shell/Actions';
import { dispatch } from '#/shell/store';
import { PageContainer } from './PageContainer';
import { PageContainerLandscape } from './PageContainerLandscape';

beforeEach(() => void freshApp());

test.each([
  ['needs its own room', {}, '34px'],
  ['scrolls', { needScroll: true }, '34px'],
  ['stands above the tab bar', { hasBottomTabBar: true }, '0px'],
])('a page that %s ends with the right space', (_, props, space) => {
  render(
    <PageContainer {...props}>
      <Text>正文</Text>
    </PageContainer>,
  );
  // Sent after the first draw, so a page that is already mounted has to follow the store: 34
  // becomes `34px`, or `0px` above a tab bar.
  act(() => dispatch({ type: 'commonModelStyles/updateState', payload: { bottomBarHeight: 34 } }));
  expect(getComputedStyle(screen.getByText('正文').parentElement as HTMLElement).paddingBottom).toBe(space);
});

test.each([PageContainer, PageContainerLandscape])('back leaves the page, unless the page takes it', (Frame) => {
  vi.useFakeTimers();
  const pop = vi.spyOn(Actions, 'pop').mockReturnValue(undefined);
  const leftFunc = vi.fn();
  const back = () => {
    fireEvent.click(screen.getByRole('button', { name: '返回' }));
    act(() => void vi.runAllTimers());
  };
  const { rerender } = render(<Frame title="购物车" />);
  back();
  // The same page now has a `leftFunc`, so the second press must reach it and leave `pop` at one
  // call.
  rerender(<Frame title="购物车" leftFunc={leftFunc} />);
  back();
  expect([pop.mock.calls.length, leftFunc.mock.calls.length]).toEqual([1, 1]);
});

test('the search box tells what happens to its text', () => {
  const searchFunc = vi.fn();
  render(<PageContainer searchFunc={searchFunc} searchPlaceholder="商品名称" />);
  const box = screen.getByRole('searchbox', { name: '商品名称' });
  fireEvent.focus(box);
  fireEvent.change(box, { target: { value: '洗衣机' } });
  fireEvent.keyDown(box, { key: 'Enter' });
  fireEvent.click(screen.getByRole('button', { name: '清空' }));
  // `flat` joins the argument lists in call order, so a missing, extra or misplaced report fails.
  // Clearing counts as input of an empty text.
  expect(searchFunc.mock.calls.flat()).toEqual([
    { type: 'onFocus', context: '' },
    { type: 'input', context: '洗衣机' },
    { type: 'onSubmitEditing', context: '洗衣机' },
    { type: 'input', context: '' },
  ]);
});
