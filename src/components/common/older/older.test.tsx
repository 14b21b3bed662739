/*
 * Renders the checkbox, button and action sheet of the older set and checks that the props of the
 * latest render decide their state. Clicks only reach the callbacks; a rerender with other props
 * then brings the change.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { Checkbox } from './Checkbox';
import { KivActionSheet } from './KivActionSheet';
import { KivButton } from './KivButton';

test('a checkbox asks for its change and waits for it', () => {
  const onChange = vi.fn();
  const { rerender } = render(<Checkbox checkText="需要安装" active={false} onChange={onChange} />);
  const box = screen.getByRole('checkbox', { name: '需要安装' });
  fireEvent.click(box);
  // `[[]]` stands for one call without arguments. The box stays unchecked because `active` is
  // still false.
  expect([onChange.mock.calls, box.getAttribute('aria-checked')]).toEqual([[[]], 'false']);
  rerender(<Checkbox checked checkText="需要安装" />);
  expect(box.getAttribute('aria-checked')).toBe('true');
});

test('a button takes presses only while it is enabled', () => {
  const onPress = vi.fn();
  const { rerender } = render(<KivButton title="确定" disabled onPress={onPress} />);
  // If this click on the disabled button counted, the total below would be 2.
  fireEvent.click(screen.getByText('确定'));
  rerender(<KivButton title="确定" onPress={onPress} />);
  fireEvent.click(screen.getByText('确定'));
  expect(onPress).toHaveBeenCalledOnce();
});

test('every update slides a sheet in or out, its own buttons never do', async () => {
  const confirm = vi.fn();
  const sheet = (visibleChange?: boolean) => (
    <KivActionSheet
      visibleChange={visibleChange}
      slideInDuration={0}
      slideOutDuration={0}
      confirmCallback={confirm}
      contentView={<Text>送货上门</Text>}
    />
  );
  const { container, rerender } = render(sheet());
  const place = () => (container.firstElementChild as HTMLElement).style.transform;
  const below = place();
  // The first digit must not be 0, so a sheet that starts at its open place fails here.
  expect(below).toMatch(/translateY\([1-9]/);
  rerender(sheet(true));
  await vi.waitFor(() => expect(place()).toBe('translateY(0px)'));
  fireEvent.click(screen.getByText('确定'));
  expect([confirm.mock.calls.length, place()]).toEqual([1, 'translateY(0px)']);
  // Leaving `visibleChange` undefined closes the sheet too.
  rerender(sheet());
  await vi.waitFor(() => expect(place()).toBe(below));
});
