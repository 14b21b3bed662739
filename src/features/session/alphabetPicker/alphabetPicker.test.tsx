/*
 * Checks under which letter a name is filed, how names are grouped, and that the picker takes one
 * choice only. The first two tests call the functions behind the list directly; the last one
 * renders the page and presses two rows.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Actions } from '#/shell/Actions';
import { type FirstLetterOverrides, resolveFirstLetter, sectionsOf } from '../firstLetter';
import AlphabetPicker from './AlphabetPicker';

// For 长沙市 the longer key 长沙 beats 长 and gives C; where its value is CS, which is no single letter,
// the Z of 长 is expected instead.
test.each<[string, FirstLetterOverrides | undefined, string]>([
  ['重庆市', undefined, 'C'],
  ['重庆市', { 重庆: 'Z' }, 'Z'],
  ['重庆市', { 重庆: 'z' }, 'Z'],
  ['长沙市', { 长: 'Z', 长沙: 'C' }, 'C'],
  ['长沙市', { 长: 'Z', 长沙: 'CS' }, 'Z'],
  ['apple', undefined, 'A'],
  ['3 号仓', undefined, '#'],
  ['', undefined, '#'],
  ['安徽', undefined, 'A'],
  ['辽宁', undefined, 'L'],
  ...['柳州', '龙岩', '洛阳', '刘'].map((name): [string, undefined, string] => [name, undefined, 'L']),
  ...['日照', '荣成', '瑞安'].map((name): [string, undefined, string] => [name, undefined, 'R']),
  ['新疆', undefined, 'X'],
  ['浙江', undefined, 'Z'],
])('%s with %o stands under %s', (name, overrides, letter) => {
  expect(resolveFirstLetter(name, overrides)).toBe(letter);
});

test('names without a letter stand last, each group in the order of the list', () => {
  // The codes are the positions in this list, so '0' is the name 7 and '4' the null one.
  const entries = ['7', '浙江', '北京', '保定', null].map((name, i) => ({ code: String(i), name }));
  const groups = sectionsOf(entries, 'no record').map(({ group, data }) => [group, ...data.map(({ code }) => code)]);
  expect(groups).toEqual([
    ['B', '2', '3'],
    ['Z', '1'],
    ['#', '0', '4'],
  ]);
});

test('the first of two rows pressed at once is chosen, and one page closes', () => {
  freshApp();
  // With pop replaced, the page stays mounted and the second row can still be pressed.
  const pop = vi.spyOn(Actions, 'pop').mockReturnValue(undefined);
  const select = vi.fn();
  const dataList = ['北京', '上海'].map((name) => ({ code: name, name }));
  render(<AlphabetPicker dataList={dataList} onSelect={select} />);
  fireEvent.click(screen.getByText('上海'));
  fireEvent.click(screen.getByText('北京'));
  expect([select.mock.calls, pop.mock.calls.length]).toEqual([[[dataList[1]]], 1]);
});
