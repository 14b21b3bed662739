/*
 * Runs the offer against a scripted task query and a stubbed mini-app opener, and counts both
 * requests and openings.
 */
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import * as jump from '#/features/miniapp/jumpToMiniAppFunc';
import { offerDailyQuestion } from './dailyQuestion';

const TASK = 'app.daily.survey.task.query';

test('offers the question of the day once to each account, and never over another page', async () => {
  const open = vi.spyOn(jump, 'jumpToMiniAppFunc').mockImplementation(() => {});
  // Days without a task, one that can't be asked for, and then one with a task.
  const answers = [{ data: {} }, { data: [] }, {}, { success: false, message: 'busy' }, { data: { taskCode: '7' } }];
  // The last answer is not shifted out, so the fifth request and every later one find task 7.
  const { dispatch, calls } = freshApp({
    answers: { [TASK]: () => (answers.length > 1 ? answers.shift() : answers[0]) ?? {} },
  });
  const signIn = (pin: string) => dispatch({ type: 'Common/updateState', payload: { userInfo: { pin } } });
  signIn('lin_xia');
  for (const _ of [1, 2, 3, 4]) await offerDailyQuestion(() => true);
  // This fifth request does find a task, but home is covered: nothing opens, and the question is
  // kept for the next call.
  await offerDailyQuestion(() => false);
  expect(open).not.toHaveBeenCalled();

  await Promise.all([offerDailyQuestion(() => true), offerDailyQuestion(() => true)]);
  await offerDailyQuestion(() => true);
  expect(open).toHaveBeenCalledOnce();
  // Four without a task, one under another page and one shared by the pair; the call after the
  // pair asks nothing.
  expect(calls).toHaveLength(6);
  signIn('zhou_yuan');
  await offerDailyQuestion(() => true);
  expect(open).toHaveBeenCalledTimes(2);
});
