/*
 * Drives `Quantity` through an owner that stores each reported number and passes it back as
 * `defaultValue`. The tests compare what the field shows, what the handle tells and what has been
 * reported.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { createRef, useState } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Quantity, type QuantityHandle } from './Quantity';

const counted = vi.fn();
const full = vi.fn();
const handle = createRef<QuantityHandle>();

function Owner({ begin, max }: { begin: number; max?: number }) {
  const [quantity, setQuantity] = useState(begin);
  const count = (next: number) => {
    counted(next);
    setQuantity(next);
  };
  return <Quantity ref={handle} defaultValue={quantity} maxValue={max} plusFull={full} onChangeText={count} />;
}

/**
 * Gives null where there is no field, which is what the second test expects at a quantity of 0.
 */
const field = () => screen.queryByRole<HTMLInputElement>('textbox');
/**
 * Leaves the focus in the field, so that a test can look at the state before the blur.
 */
function type(text: string): void {
  const input = field() as HTMLInputElement;
  fireEvent.focus(input);
  fireEvent.change(input, { target: { value: text } });
}
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

beforeEach(() => {
  freshApp();
  vi.clearAllMocks();
});

// Typed text, text shown, quantity. With a maximum of 5, '8' stays visible while typing, yet the
// handle already says 5 and the blur reports 5.
it.each([
  ['8', '8', 5],
  ['0012', '12', 12],
  ['1.5', '15', 15],
  ['0', '', 0],
])('typed "%s" shows "%s" and counts as %i once the field is left', (typed, shown, quantity) => {
  render(<Owner begin={1} max={typed === '8' ? 5 : undefined} />);
  type(typed);
  expect([field()?.value, handle.current?.shown(), counted.mock.calls]).toEqual([shown, quantity, []]);
  fireEvent.blur(field() as HTMLInputElement);
  expect(counted.mock.calls).toEqual([[quantity]]);
});

// Plus at the maximum of 1 calls only `full`. Minus then counts 0 and takes the field and its own
// button away, and plus brings them back with 1.
it('has only a plus at nothing, and says when there is no more', () => {
  render(<Owner begin={1} max={1} />);
  press('增加数量');
  expect([full.mock.calls.length, counted.mock.calls]).toEqual([1, []]);
  press('减少数量');
  expect([field(), screen.getAllByRole('button').length]).toEqual([null, 1]);
  press('增加数量');
  expect([field()?.value, counted.mock.calls]).toEqual(['1', [[0], [1]]]);
});
