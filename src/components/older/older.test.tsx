/*
 * Checks how a checkbox, a button, a sheet, a drawer and a panel share control with their owner.
 * Each test renders a component, plays the owner through `rerender`, and looks at what is on the
 * page or which callbacks ran. Several of them depend on an update taking effect even when its
 * properties are the same as before.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { pressBack } from '#/../web/backKey';
import { Checkbox } from './Checkbox';
import { KivActionPanel } from './KivActionPanel';
import { KivActionSheet } from './KivActionSheet';
import { KivButton } from './KivButton';
import { KivDrawer } from './KivDrawer';

// `[[]]` means one call without arguments: the box doesn't pass its next state. It still says
// "false" after the click and changes when the owner sends `checked`.
test('a checkbox asks for its change and waits for it', () => {
  const onChange = vi.fn();
  const { rerender } = render(<Checkbox checkText="需要安装" active={false} onChange={onChange} />);
  const box = screen.getByRole('checkbox', { name: '需要安装' });
  fireEvent.click(box);
  expect([onChange.mock.calls, box.getAttribute('aria-checked')]).toEqual([[[]], 'false']);
  rerender(<Checkbox checked checkText="需要安装" />);
  expect(box.getAttribute('aria-checked')).toBe('true');
});

// One call in total proves both halves: the first click was swallowed, the second came through.
test('a button takes presses only while it is enabled', () => {
  const onPress = vi.fn();
  const { rerender } = render(<KivButton title="确定" disabled onPress={onPress} />);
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
  // The slide shows up as the transform of the outermost element.
  const place = () => (container.firstElementChild as HTMLElement).style.transform;
  const below = place();
  // Anything but 0 as the first digit means that the sheet starts below its place.
  expect(below).toMatch(/translateY\([1-9]/);
  rerender(sheet(true));
  await vi.waitFor(() => expect(place()).toBe('translateY(0px)'));
  fireEvent.click(screen.getByText('确定'));
  // Confirming runs the callback and leaves the sheet where it is; the update without
  // `visibleChange` takes it down.
  expect([confirm.mock.calls.length, place()]).toEqual([1, 'translateY(0px)']);
  rerender(sheet());
  await vi.waitFor(() => expect(place()).toBe(below));
});

// The drawer closes by itself while `visible` is still true. Sending the very same properties
// again must therefore open it, which a comparison with the previous ones would miss.
test('a drawer closes by a press beside it only where it may, and opens with the next update that says so', async () => {
  const drawer = (canPressBlankClose: boolean, visible = true) => (
    <KivDrawer visible={visible} duration={1} canPressBlankClose={canPressBlankClose} container={<Text>筛选</Text>} />
  );
  const { rerender } = render(drawer(false));
  const pressMask = () => fireEvent.click(screen.getByTestId('drawerMask'));
  pressMask();
  rerender(drawer(true));
  pressMask();
  await vi.waitFor(() => expect(screen.queryByText('筛选')).toBeNull());
  rerender(drawer(true));
  await screen.findByText('筛选');
  rerender(drawer(true, false));
  await vi.waitFor(() => expect(screen.queryByText('筛选')).toBeNull());
});

// `visible` at the first render shows nothing yet; the next update does. With `onPressMaskClose`
// but no `onClose`, a press on the mask leaves the panel open.
test('an older sheet hides with the back key, unless its owner wants it, and with a press that its owner hears', () => {
  const hear = vi.fn();
  const sheet = (more: ComponentProps<typeof KivActionPanel>) => <KivActionPanel visible title="发票" {...more} />;
  const { rerender } = render(sheet({}));
  const isShown = () => screen.queryByText('发票') !== null;
  const back = () => act(pressBack);
  expect(isShown()).toBe(false);
  rerender(sheet({ onPressMaskClose: true }));
  fireEvent.click(screen.getByTestId('panelMask'));
  expect(isShown()).toBe(true);
  back();
  expect(isShown()).toBe(false);
  // Now the owner handles the back key, so the panel stays and one call is counted. The press on
  // the mask hides it, and that press and the last back key bring the count to 3.
  rerender(sheet({ onHardwareBack: hear, onClose: hear, onPressMaskClose: true }));
  back();
  expect([isShown(), hear.mock.calls.length]).toEqual([true, 1]);
  fireEvent.click(screen.getByTestId('panelMask'));
  back();
  expect([isShown(), hear.mock.calls.length]).toEqual([false, 3]);
});
