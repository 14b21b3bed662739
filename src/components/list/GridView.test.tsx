/*
 * Draws grids of made-up menus and checks how rows are filled up, what a press reports and which
 * name is shown.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { GridView } from './GridView';

const menus = (count: number) => Array.from({ length: count }, (_, id) => ({ powerName: `菜单${id}` }));

// Seven menus need two rows of five, so 10 - 7 = 3 cells stay blank. No menus draw nothing unless
// empty data is allowed, and then one row of five blanks.
test.each([
  [7, undefined, 3],
  [10, undefined, 0],
  [0, undefined, 0],
  [0, true, 5],
])('%i menus in rows of five (may be empty: %s) leave %i blank cells', (count, dataCanEmpty, blanks) => {
  // Returning undefined for a menu leaves its cell to the grid, which draws it as a button.
  const drawn = vi.fn((record: object) => ('space_id' in record ? <Text>blank</Text> : undefined));
  render(<GridView data={menus(count)} column={5} dataCanEmpty={dataCanEmpty} renderItem={drawn} />);
  expect(screen.queryAllByRole('button')).toHaveLength(count);
  expect(screen.queryAllByText('blank')).toHaveLength(blanks);
});

test('a press hands over the menu and its place in the row', () => {
  vi.useFakeTimers();
  const onPress = vi.fn();
  const data = menus(9);
  render(<GridView data={data} column={5} onPress={onPress} />);
  fireEvent.click(screen.getByRole('button', { name: '菜单7' }));
  vi.runAllTimers();
  // Item 7 stands in the second row, at place 7 - 5 = 2.
  expect(onPress.mock.calls).toEqual([[data[7], 2]]);
});

test('a name without a translation is shown as the server sent it', () => {
  render(
    <GridView
      column={2}
      data={[
        { powerName: '退货', moduleNameKey: 'noSuchKey' },
        { powerName: 'x', moduleNameKey: 'search' },
      ]}
    />,
  );
  expect(screen.getAllByRole('button').map((cell) => cell.textContent)).toEqual(['退货', '搜索']);
});
