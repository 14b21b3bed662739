/*
 * Checks that the terms reach the web view, that agreeing happens once and before the page closes,
 * and that the button depends on onConfirm.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Actions } from '#/shell/Actions';
import { RecycleAgreementPage } from './RecycleAgreementPage';

/**
 * Both callbacks write here, so the order between them can be compared.
 */
const calls: string[] = [];
beforeEach(() => {
  freshApp();
  calls.length = 0;
  vi.spyOn(Actions, 'pop').mockImplementation(() => void calls.push('pop'));
});

it('is agreed to once, then closes', () => {
  vi.useFakeTimers();
  const { rerender } = render(
    <RecycleAgreementPage htmlContent="<p>条款</p>" onConfirm={() => calls.push('agreed')} />,
  );
  expect(screen.getByTitle('document').getAttribute('srcdoc')).toContain('<body><p>条款</p></body>');
  const button = screen.getByRole('button', { name: '同意' });
  fireEvent.click(button);
  // A quick second press must lead neither to another agreement nor to another pop.
  fireEvent.click(button);
  // Lets anything delayed happen before the calls are compared.
  vi.runAllTimers();
  expect(calls).toEqual(['agreed', 'pop']);
  rerender(<RecycleAgreementPage />);
  expect(screen.queryByRole('button', { name: '同意' })).toBeNull();
  vi.useRealTimers();
});
