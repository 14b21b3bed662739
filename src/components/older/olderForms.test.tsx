/*
 * Covers the older form parts: radio group, stepper, wheel and text field. The tests step through
 * a series of updates and events on one mounted component, so each expectation builds on the state
 * left by the one before. Buttons are found by their Chinese labels, and a button that is absent
 * counts as one that can't be used.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { expect, test, vi } from 'vitest';
import { KivFormInput } from './KivFormInput';
import { KivRadioButton } from './KivRadioButton';
import { KivSelect } from './KivSelect';
import { Stepper } from './Stepper';

test('a radio group begins with its default, and then says what its owner does', () => {
  const onChange = vi.fn();
  const group = (more: Partial<ComponentProps<typeof KivRadioButton>>) => (
    <KivRadioButton
      radioData={[
        { label: '自提', value: 0 },
        { label: '送货', value: 1 },
      ]}
      onChange={onChange}
      {...more}
    />
  );
  // One boolean for each row, in the order of `radioData`.
  const chosen = () => screen.getAllByRole('radio').map((row) => row.getAttribute('aria-checked') === 'true');
  const { rerender } = render(group({ defaultValue: 0 }));
  expect(chosen()).toEqual([true, false]);
  fireEvent.click(screen.getByText('送货'));
  expect(chosen()).toEqual([false, true]);
  // An update with neither `selected` nor `defaultValue` clears the choice that was made by hand.
  rerender(group({}));
  expect(chosen()).toEqual([false, false]);
  // The strings '0' and '1' match the numeric values 0 and 1. The second click hits a disabled
  // row, so `onChange` keeps its single call, which carried '1' as a string.
  rerender(group({ selected: '0', disabled: '1' }));
  fireEvent.click(screen.getByText('送货'));
  expect([chosen(), onChange.mock.calls]).toEqual([[true, false], [['1']]]);
});

// The count goes from 5 to 6, where `max` removes the plus button. The same default again keeps 6,
// no default starts at 0, and a step down gives -1 because there is no `min`. Hence the reports 6
// and -1.
test('a stepper counts within its bounds and begins anew with another default', () => {
  const report = vi.fn();
  const stepper = (defaultValue?: number) => (
    <Stepper defaultValue={defaultValue} max={6} addCallback={report} subCallback={report} />
  );
  const { rerender } = render(stepper(5));
  fireEvent.click(screen.getByRole('button', { name: '增加数量' }));
  expect(screen.queryByRole('button', { name: '增加数量' })).toBeNull();
  rerender(stepper(5));
  expect(screen.queryByText('6')).not.toBeNull();
  rerender(stepper());
  fireEvent.click(screen.getByRole('button', { name: '减少数量' }));
  expect([screen.queryByText('-1') !== null, report.mock.calls]).toEqual([true, [[6], [-1]]]);
});

// Without options nothing is drawn at all. The second click on the same option isn't reported; the
// first gives the option and its index, counted from 0.
test('a wheel in the page tells its new option once', () => {
  const choose = vi.fn();
  const { container, rerender } = render(<KivSelect renderData={[]} />);
  expect(container.childElementCount).toBe(0);
  rerender(<KivSelect renderData={['上午', '下午']} selectCallback={choose} />);
  fireEvent.click(screen.getByText('下午'));
  fireEvent.click(screen.getByText('下午'));
  expect(choose.mock.calls).toEqual([['下午', 1]]);
});

test('an older field can be emptied while it is in use', () => {
  const onClear = vi.fn();
  const field = (value: string, editable = true) => (
    <KivFormInput value={value} editable={editable} autoFocus onClear={onClear} />
  );
  const canClear = () => screen.queryByRole('button', { name: '清空' }) !== null;
  const { rerender } = render(field('林', false));
  // The order counts. The field gets its focus while it isn't editable, and that focus takes
  // effect once it is; after the blur, a new value from the owner brings the button back.
  const steps: Array<[string, () => void, boolean]> = [
    ['closed', () => fireEvent.focus(screen.getByRole('textbox')), false],
    ['opened', () => rerender(field('林')), true],
    ['left', () => fireEvent.blur(screen.getByRole('textbox')), false],
    ['filled in', () => rerender(field('林晓')), true],
    ['emptied', () => rerender(field('')), false],
  ];
  for (const [name, step, isThere] of steps) {
    step();
    // The name is compared too, so that a failure tells which step it was.
    expect([name, canClear()]).toEqual([name, isThere]);
  }
  // Clearing hides the button at once, although the owner's value is still there.
  rerender(field('林'));
  fireEvent.click(screen.getByRole('button', { name: '清空' }));
  expect([canClear(), onClear.mock.calls.length]).toEqual([false, 1]);
});
