/*
 * Presses a thumb on an answer twice, once with a service that takes the opinion and once with one
 * that refuses it, and checks what is sent, what the chat hears and when a toast appears.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import type { AnswerOpinion } from '../chat/messages';
import { AnswerFeedback } from './AnswerFeedback';

// Columns are the opinion before, the button, the flags sent and the opinion after. In the third
// row "thumbsDown" gives way to "thumbsUp" in one press, without passing through ''.
it.each<[AnswerOpinion, string, object, AnswerOpinion]>([
  ['', '有帮助', { up: 1, down: 0 }, 'thumbsUp'],
  ['thumbsUp', '有帮助', { up: 0, down: 0 }, ''],
  ['thumbsDown', '有帮助', { up: 1, down: 0 }, 'thumbsUp'],
  ['', '没帮助', { up: 0, down: 1 }, 'thumbsDown'],
  ['thumbsDown', '没帮助', { up: 0, down: 0 }, ''],
])('an answer judged "%s" is pressed "%s"', async (state, name, sent, next) => {
  vi.spyOn(KivToast, 'showString').mockReturnValue();
  let isTaken = true;
  const app = freshApp({ answers: { 'app.mirek.feedback': () => ({ data: isTaken }) } });
  const onFeedback = vi.fn();
  const message = { id: 'm', type: 'ai', content: 'a', isThinking: false, traceId: 't', state } as const;
  render(<AnswerFeedback message={message} onFeedback={onFeedback} />);
  fireEvent.click(screen.getByRole('button', { name }));
  await vi.waitFor(() => expect(onFeedback).toHaveBeenCalledExactlyOnceWith('m', next));
  expect(app.calls[0]?.params).toEqual({ traceId: 't', reqId: 'm', ...sent });
  // The message still holds its old state, so this press sends the same again; refused, it must
  // bring a toast and no second onFeedback.
  isTaken = false;
  fireEvent.click(screen.getByRole('button', { name }));
  await vi.waitFor(() => expect(KivToast.showString).toHaveBeenCalled());
  expect(onFeedback).toHaveBeenCalledOnce();
});
