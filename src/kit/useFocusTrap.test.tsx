/*
 * Checks the device's hook, imported by its full file name, against a field that has the focus.
 */
import { render, screen } from '@testing-library/react';
import { TextInput } from 'react-native';
import { expect, it } from 'vitest';
import { useFocusTrap } from './useFocusTrap.ts';

function Panel() {
  // The hook for devices never reads the reference, so null will do.
  useFocusTrap({ current: null });
  return null;
}

it('leaves the field that a panel of a device opens over', () => {
  const { rerender } = render(<TextInput />);
  screen.getByRole('textbox').focus();
  rerender(
    <>
      <TextInput />
      <Panel />
    </>,
  );
  expect(document.activeElement).toBe(document.body);
});
