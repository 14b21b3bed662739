/*
 * Runs one scenario against both password dialogs: typing, a check in progress, an error message,
 * then hiding and showing again. The steps build on each other, as each starts from the digits the
 * last one left.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { VexaPasswordDialog } from '../VexaPasswordDialog';
import { VexaPasswordDialog2 } from '../VexaPasswordDialog2';

const submit = vi.fn();
// Both runs share one mock, so the calls of the first must not count in the second.
beforeEach(() => submit.mockClear());

/**
 * The dialog's frame is given the same label, hence the selector.
 */
const field = () => screen.getByLabelText<HTMLInputElement>('请输入支付密码', { selector: 'input' });
const type = (value: string) => fireEvent.change(field(), { target: { value } });

test.each([
  ['the first pair', VexaPasswordDialog.ShortPasswordDialog],
  ['the second pair', VexaPasswordDialog2.ShortPasswordDialog2],
])('six digits are handed over, and go with the dialog or with another message (%s)', (_, Dialog) => {
  const dialog = (props: { show?: boolean; errorMessage?: string; inLoading?: boolean }) => (
    <Dialog show onSubmitPassword={submit} {...props} />
  );
  const { rerender } = render(dialog({}));
  // Each entry replaces the whole text; only the two with exactly six digits are submitted.
  for (const text of ['12345', '12 456', '123456', '1234567', '12345', '123450']) type(text);
  expect(submit.mock.calls.flat()).toEqual(['123456', '123450']);
  expect([field().type, field().value]).toEqual(['password', '123450']);

  rerender(dialog({ inLoading: true }));
  expect([field().readOnly, field().value]).toEqual([true, '123450']);
  rerender(dialog({ errorMessage: '支付密码不正确' }));
  expect([screen.queryByText('支付密码不正确') === null, field().value]).toEqual([false, '']);

  type('12');
  // The same message again is no change, so the new digits stay.
  rerender(dialog({ errorMessage: '支付密码不正确' }));
  expect(field().value).toBe('12');
  rerender(dialog({ show: false }));
  rerender(dialog({}));
  expect(field().value).toBe('');
});
