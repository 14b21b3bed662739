/*
 * Renders the form inputs and drives them by role and accessible name, as a user would find them.
 * Where an input gets its value from a parent, `Field` and `Stepper` hold that state and feed each
 * change back; without this the typed text would not stay in a controlled field. The helpers look
 * the text box up anew on each call and expect exactly one on the screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { KivToast } from '../dialog/KivToast';
import { Kiv_Stepper } from './Kiv_Stepper';
import { KivFormInput } from './KivFormInput';
import { KivInputItem, type KivInputItemProps } from './KivInputItem';

const label = '手机号';

function Field({ first = '', ...props }: KivInputItemProps & { first?: string }) {
  const [text, setText] = useState(first);
  return (
    <KivInputItem clear {...props} value={text} onChange={setText} clearClick={() => setText('')}>
      {label}
    </KivInputItem>
  );
}

const field = () => screen.getByRole<HTMLInputElement>('textbox');
const selected = () => field().value.slice(field().selectionStart ?? 0, field().selectionEnd ?? 0);
/**
 * One call sets the whole text at once, as pasting does, and not key by key.
 */
const type = (value: string) => fireEvent.change(field(), { target: { value } });

test('a phone number is written in groups, and the field has room for all of it', () => {
  render(<Field type="phone" maxLength={11} />);
  type('13800132046');
  expect(field().value).toBe('138 0013 2046');
  expect(field().maxLength).toBe(13);
});

test('the clear control is there only while a filled field has the focus', () => {
  render(<Field first="林知夏" />);
  const clear = () => screen.queryByRole('button', { name: '清空' });
  expect(clear()).toBeNull();
  fireEvent.focus(field());
  fireEvent.click(clear() as HTMLElement);
  expect(field().value).toBe('');
  expect(clear()).toBeNull();
});

test('a field without a value starts with its default text, one with a null value empty', () => {
  const { unmount } = render(<KivInputItem defaultValue="8" />);
  expect(field().value).toBe('8');
  // Two text boxes on the screen would make `getByRole` throw.
  unmount();
  render(<KivInputItem defaultValue="8" value={null} />);
  expect(field().value).toBe('');
});

test('a field that is selected on focus keeps what is typed at once', () => {
  // Faked timers let the test run whatever the focus has scheduled after the typing, when a late
  // selection would mark the fresh 2.
  vi.useFakeTimers();
  render(<Field first="199" selectTextOnFocus />);
  act(() => field().focus());
  expect(selected()).toBe('199');
  fireEvent.input(field(), { target: { value: '2' } });
  vi.runAllTimers();
  expect(selected()).toBe('');
});

function Stepper({ onBlur, onChangeValue }: { onBlur?: (n: number) => void; onChangeValue?: (n: number) => void }) {
  // One below `max`, so that of three presses on plus just the first can count: 200, 200, 200.
  // Three on minus then lead to 197.
  const [num, setNum] = useState(199);
  const blur = (quantity: number) => {
    setNum(quantity);
    onBlur?.(quantity);
  };
  return (
    <Kiv_Stepper
      num={num}
      min={1}
      max={200}
      msgText="超出数量"
      onAdd={setNum}
      onSub={setNum}
      onBlur={blur}
      onChangeValue={onChangeValue}
    />
  );
}

const button = (name: string) => screen.getByRole('button', { name });

test('quick presses each count, and stop at the largest quantity', () => {
  render(<Stepper />);
  for (let press = 0; press < 3; press++) fireEvent.click(button('增加数量'));
  expect(field().value).toBe('200');
  for (let press = 0; press < 3; press++) fireEvent.click(button('减少数量'));
  expect(field().value).toBe('197');
});

test('each press counts while the field keeps the focus', () => {
  render(<Stepper />);
  fireEvent.focus(field());
  // 12, three up and one down make 14. No blur is fired in between, so the presses themselves must
  // take up the typed text.
  type('12');
  for (const name of ['增加数量', '增加数量', '增加数量', '减少数量']) fireEvent.click(button(name));
  expect(field().value).toBe('14');
});

// The columns are what is typed, what is left after the blur, and what `onChangeValue` has
// reported. An empty text and 0 end at the minimum of 1 and are not reported, though `onBlur`
// still gets the 1; 500 is cut to 200 and is the one row that shows the toast.
test.each([
  ['12', 12, [12]],
  ['', 1, []],
  ['0', 1, []],
  ['3x', 3, [3]],
  ['500', 200, [200]],
])('typing "%s" leaves a quantity of %i', (typed, left, reported) => {
  const toast = vi.spyOn(KivToast, 'showString').mockReturnValue(undefined);
  const onBlur = vi.fn();
  const onChangeValue = vi.fn();
  render(<Stepper onBlur={onBlur} onChangeValue={onChangeValue} />);
  fireEvent.focus(field());
  type(typed);
  fireEvent.blur(field());
  expect(onBlur.mock.calls).toEqual([[left]]);
  expect(onChangeValue.mock.calls.flat()).toEqual(reported);
  expect(field().value).toBe(`${left}`);
  expect(toast.mock.calls).toEqual(typed === '500' ? [['超出数量']] : []);
});

test("a form field's text takes the size that is meant for it", () => {
  render(<KivFormInput textStyle={{ fontSize: 20, flex: 1 }} />);
  expect(field().style.fontSize).toBe('20px');
});
