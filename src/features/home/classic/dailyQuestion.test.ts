import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import * as jump from '#/features/miniapp/jumpToMiniAppFunc';
import { dailyQuestion, offerDailyQuestion } from './dailyQuestion';

test('offers the question of the day once, and never over another page', async () => {
  freshApp();
  const open = vi.spyOn(jump, 'jumpToMiniAppFunc').mockImplementation(() => {});
  const getTask = vi.spyOn(dailyQuestion, 'getTask').mockResolvedValue({});
  await offerDailyQuestion(() => true);
  getTask.mockResolvedValue({ taskCode: '7' });
  await offerDailyQuestion(() => false);
  expect(open).not.toHaveBeenCalled();

  await Promise.all([offerDailyQuestion(() => true), offerDailyQuestion(() => true)]);
  await offerDailyQuestion(() => true);
  expect(open).toHaveBeenCalledOnce();
  expect(getTask).toHaveBeenCalledTimes(3);
});
