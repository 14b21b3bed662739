/*
 * Drives the area picker through its radios and tabs, and reads back the areas on show and the
 * choice handed to onChange. The lists come from one small table of areas. By default the loaders
 * answer within the press, so a test can click down the levels without waiting; tests about late
 * answers collect the callbacks and release them by hand.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import type { Area } from './areaRecords';
import { KivAreaSelect, type KivAreaSelectProps } from './KivAreaSelect';

/**
 * Keyed by the id of the area above. One branch goes all the way down, 1, 11, 111, 1111; county
 * 112 has an empty list, which ends a choice early.
 */
const lists: Record<string, readonly Area[]> = {
  province: [
    { areaId: 1, name: '浙江省' },
    { areaId: 2, name: '上海市' },
  ],
  1: [{ areaId: 11, name: '杭州市' }],
  2: [{ areaId: 21, name: '浦东' }],
  11: [
    { areaId: 111, name: '西湖区' },
    { areaId: 112, name: '滨江区' },
  ],
  111: [{ areaId: 1111, name: '文新街道' }],
  112: [],
};
const onChange = vi.fn();
const at = (areaId: string | number) => lists[areaId] ?? [];
const loaded: KivAreaSelectProps = {
  async: true,
  availableRegions: lists.province,
  getCity: (province, receive) => receive(at(province)),
  getCounties: (_, city, receive) => receive(at(city)),
  getTowns: (_, __, county, receive) => receive(at(county)),
  onChange,
};
/**
 * The lists that belong to province 1, city 11 and county 111, as a page would hold them for an
 * earlier choice.
 */
const saved = { city: lists[1], counties: lists[11], towns: lists[111] };

beforeEach(() => {
  freshApp();
  // The mock is shared by the whole module, so calls left from one test would spoil the counts of
  // the next.
  onChange.mockClear();
});

const choose = (...names: string[]) => {
  for (const name of names) fireEvent.click(screen.getByRole('radio', { name }));
};
/** "浙江省1 杭州市11 0 0". */
const choice = () =>
  onChange.mock.calls.at(-1)?.[0].map((area: { name: string; value: string }) => area.name + area.value);
const shown = () => screen.getAllByRole('radio').map((area) => area.textContent);

// Each row gives props, the names to press and the choice expected. In the last row the saved
// county 111 reopens the counties; pressing 112 replaces it and leaves the town at "0".
it.each<[string, Partial<KivAreaSelectProps>, string[], string[]]>([
  [
    'down to the town',
    {},
    ['浙江省', '杭州市', '西湖区', '文新街道'],
    ['浙江省1', '杭州市11', '西湖区111', '文新街道1111'],
  ],
  ['a county without towns', {}, ['浙江省', '杭州市', '滨江区'], ['浙江省1', '杭州市11', '滨江区112', '0']],
  ['two levels', { cols: 2 }, ['浙江省', '杭州市'], ['浙江省1', '杭州市11']],
  ['one level', { cols: 1 }, ['上海市'], ['上海市2']],
  ['areas that bring no others', { async: false }, ['上海市'], ['上海市2', '0', '0', '0']],
  // The street of the earlier choice must not end up in another county.
  [
    'in place of an earlier choice',
    { ...saved, savedRegionArr: [1, 11, 111, '0'] },
    ['滨江区'],
    ['浙江省1', '杭州市11', '滨江区112', '0'],
  ],
])('hands over %s', (_, props, names, expected) => {
  render(<KivAreaSelect {...loaded} {...props} />);
  choose(...names);
  // The count of 1 shows that the levels on the way down hand over nothing.
  expect([onChange.mock.calls.length, choice()]).toEqual([1, expected]);
});

// Rows give the saved ids, the areas then on show and the marked one. An id missing from its list
// stops the descent: with 2 and 21 the cities on hand are those of province 1, so the provinces
// stay open with 2 marked.
it.each<[readonly (string | number)[], string[], string | undefined]>([
  [['0', '0', '0', '0'], ['浙江省', '上海市'], undefined],
  [['1', '11', '0', '0'], ['西湖区', '滨江区'], undefined],
  [['1', '11', '112', '0'], ['西湖区', '滨江区'], '滨江区'],
  [['1', '11', '111', '1111'], ['文新街道'], '文新街道'],
  [['9', '11', '111', '1111'], ['浙江省', '上海市'], undefined],
  // Another page has loaded the lists since, for another province or city.
  [['2', '21', '211', '2111'], ['浙江省', '上海市'], '上海市'],
  [['1', '11', '121', '1211'], ['杭州市'], '杭州市'],
])('opens the earlier choice %j', (savedRegionArr, areas, marked) => {
  render(<KivAreaSelect {...loaded} {...saved} savedRegionArr={savedRegionArr} />);
  expect(shown()).toEqual(areas);
  expect(screen.queryByRole('radio', { checked: true })?.textContent).toBe(marked);
});

it('shows the cities of the province that was pressed last', () => {
  const answers: Array<() => void> = [];
  render(<KivAreaSelect {...loaded} getCity={(id, receive) => answers.push(() => receive(at(id)))} />);
  choose('浙江省', '上海市');
  // The answers arrive in reverse: the second press is served first, and the late answer to the
  // first must not replace it.
  act(() => answers[1]?.());
  act(() => answers[0]?.());
  expect(shown()).toEqual(['浦东']);
});

it('hands over nothing once it has closed', () => {
  const answers: Array<() => void> = [];
  const getTowns: KivAreaSelectProps['getTowns'] = (_, __, county, receive) => answers.push(() => receive(at(county)));
  const { unmount } = render(<KivAreaSelect {...loaded} getTowns={getTowns} />);
  // County 112 has no towns, so its answer would complete the choice if the panel were still
  // there.
  choose('浙江省', '杭州市', '滨江区');
  unmount();
  answers[0]?.();
  expect(onChange).not.toHaveBeenCalled();
});

it('goes back to a level by its tab, and forgets those below', () => {
  render(<KivAreaSelect {...loaded} />);
  choose('浙江省', '杭州市', '西湖区');
  // The city's tab reopens the list it was chosen from, and the county below is dropped.
  fireEvent.click(screen.getByRole('button', { name: '杭州市' }));
  expect(shown()).toEqual(['杭州市']);
  choose('杭州市', '滨江区');
  expect(choice()).toEqual(['浙江省1', '杭州市11', '滨江区112', '0']);
});

it('reads an earlier choice again each time that it is told to', () => {
  const changeInit = vi.fn();
  const props = { ...loaded, ...saved, changeInit };
  const { rerender } = render(<KivAreaSelect {...props} />);
  rerender(<KivAreaSelect {...props} savedRegionArr={[1, 11, '0', '0']} isNeedInit />);
  // Two calls: one after the first render, one after isNeedInit became true.
  expect([shown(), changeInit.mock.calls.length]).toEqual([['西湖区', '滨江区'], 2]);
  choose('西湖区');
  // isNeedInit is still true here, so nothing is read again and the pressed county keeps its towns
  // open.
  rerender(<KivAreaSelect {...props} savedRegionArr={[1, 11, '0', '0']} isNeedInit />);
  expect(shown()).toEqual(['文新街道']);
  rerender(<KivAreaSelect {...props} isNeedInit={false} />);
  // After going back to false, the flag counts as new, and the changed ids are read for the third
  // call.
  rerender(<KivAreaSelect {...props} savedRegionArr={[1, '0', '0', '0']} isNeedInit />);
  expect([shown(), changeInit.mock.calls.length]).toEqual([['杭州市'], 3]);
});
