/*
 * Checks feedback from both ends: the first test goes through the rendered form and looks at the
 * request that leaves, the second dispatches the save directly and looks at the dialog.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { KivDialog } from '#/components/dialog/KivDialog';
import Feedback from './Feedback';

it('keeps a blank that is typed before the next word, and sends none at the ends', async () => {
  const types = { data: [{ code: '1', name: '使用建议' }] };
  const app = freshApp({ answers: { 'app.feedback.type.query': types, 'app.feedback.save': {} } });
  render(<Feedback />);
  await press('使用建议');
  const field = screen.getByRole<HTMLTextAreaElement>('textbox');
  const type = (value: string) => fireEvent.change(field, { target: { value } });

  // Blanks alone trim to nothing, so the button stays disabled. If this press did send something,
  // the list compared at the end would hold two entries.
  type('   ');
  expect(screen.getByText('0/300')).toBeTruthy();
  await press('提交');
  type(' scan ');
  expect(field.value).toBe(' scan ');
  type(' scan faster ');
  expect(screen.getByText('11/300')).toBeTruthy();
  await press('提交');

  const sent = () => app.calls.filter(({ functionId }) => functionId === 'app.feedback.save');
  await vi.waitFor(() =>
    expect(sent().map(({ params }) => params)).toEqual([{ type: '1', description: 'scan faster' }]),
  );
});

it('says that feedback may have arrived whose answer got lost', async () => {
  const tell = vi.spyOn(KivDialog, 'showCommonOnlyConfirm').mockReturnValue();
  // Throws in place of an answer, which leaves open whether the feedback was saved. The dialog
  // therefore has to say that it may have been submitted.
  const lost = () => {
    throw new Error('no connection');
  };
  const { dispatch } = freshApp({ answers: { 'app.feedback.save': lost } });
  await dispatch({ type: 'PersonalCenter/feedbackSave', payload: { type: '1', description: 'scan' } });
  expect(tell.mock.lastCall?.[0].content).toMatch('可能已提交');
});
