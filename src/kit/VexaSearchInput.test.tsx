/*
 * Tests the search field inside `Field`, which keeps the text as an owner would and records
 * changes and submissions in two mocks.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, it, vi } from 'vitest';
import { VexaSearchInput } from './VexaSearchInput';

const changed = vi.fn();
/**
 * Receives the text that `Field` holds at that moment, not an event.
 */
const submitted = vi.fn();

function Field({ start }: { start: string }) {
  const [value, setValue] = useState(start);
  const change = (text: string) => {
    changed(text);
    setValue(text);
  };
  return <VexaSearchInput value={value} onChangeText={change} onSubmitEditing={() => submitted(value)} />;
}

const field = () => screen.getByRole<HTMLInputElement>('searchbox');
/**
 * The mark is the only button, so null means that emptying isn't offered.
 */
const mark = () => screen.queryByRole('button');

it('offers to empty the field while there is text', () => {
  render(<Field start="" />);
  expect(mark()).toBeNull();
  fireEvent.change(field(), { target: { value: '电' } });
  fireEvent.click(mark() as HTMLElement);
  expect(field().value).toBe('');
  expect(mark()).toBeNull();
  // Emptying arrives through `onChangeText` as an empty text, just like typing.
  expect(changed.mock.calls.flat()).toEqual(['电', '']);
});

it('begins with the mark when it begins with a text, and hands on what is submitted', () => {
  render(<Field start="冰箱" />);
  expect(mark()).not.toBeNull();
  fireEvent.keyDown(field(), { key: 'Enter' });
  expect(submitted).toHaveBeenCalledWith('冰箱');
});
