import { render, screen } from '@testing-library/react';
import { StyleSheet } from 'react-native';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { sizeWindow } from '#/../tests/windowSize';
import { OverlayHost } from '#/kit/Portal';
import { cStyles, px2dp } from './cStyles';
import { KivModal } from './KivModal';

it.each([
  [375, 390, 375],
  [414, 390, 414],
  [375, 1, 0],
])('on a window %i wide, %i is %i', (width, size, expected) => {
  sizeWindow({ width, height: 800 });
  expect(px2dp(size)).toBe(expected);
});

it('scales sizes, and leaves alone what spans the window or is no size', () => {
  sizeWindow({ width: 780, height: 800 });
  const box = { width: 780, height: 20, margin: 5, lineHeight: 10, paddingTop: 4, borderTopLeftRadius: 3, left: 7 };
  const sheet = cStyles({ box: { ...box }, half: { width: '50%', fontSize: 10 }, mt8: { marginTop: 1 } });
  expect(StyleSheet.flatten(sheet.box)).toEqual({ ...box, height: 40, paddingTop: 8, borderTopLeftRadius: 6 });
  expect(StyleSheet.flatten(sheet.half)).toEqual({ width: '50%', fontSize: 20 });
  expect(StyleSheet.flatten(sheet.mt8)).toEqual({ marginTop: 2 });
  expect(StyleSheet.flatten(sheet.mt12)).toEqual({ marginTop: 24 });
});

it('shows a dialog that its caller hides, with the last action as the main one', async () => {
  freshApp();
  const onPress = vi.fn();
  const actions = ['稍后', '查看', '提交'].map((title) => ({ title, onPress }));
  render(
    <>
      <KivModal visible title="" content="提交后不能修改" actions={actions} />
      <OverlayHost />
    </>,
  );
  screen.getByText('提示');
  const isRed = (title: string) => getComputedStyle(screen.getByText(title)).color === 'rgb(250, 44, 25)';
  expect(actions.map(({ title }) => isRed(title))).toEqual([true, true, false]);
  await press('提交');
  expect(onPress).toHaveBeenCalledTimes(1);
  screen.getByText('提交后不能修改');
});
