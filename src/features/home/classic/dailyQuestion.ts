/*
 * Opens the mini-app with the question of the day when there is a task and home is still in front.
 * The check in `firstShowDailyQuestiontHandler` wraps the task query, and its `markAsShown` is
 * called only when both conditions hold.
 */
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { taskType } from '#/features/permissions/permissions';
import { daily_questions_uuid, ma_from_page_enum } from '#/shell/miniApps';
import { dispatch } from '#/shell/store';
import { oneAtATime } from '#/shell/useAlone';
import { firstShowDailyQuestiontHandler } from '../homeNavigation';

/** What waits for an answer today. */
async function getTask(): Promise<object> {
  let task = {};
  const callBack = (found: object) => {
    task = found;
  };
  // The task comes through `callBack`, not as a result; if that is not called, the empty object
  // stands for no task.
  await dispatch({ type: 'DailyQuestion/getDailyTask', payload: {}, callBack });
  return task;
}

const alone = oneAtATime();

/** Offers the question of the day, once a day and never over what was opened meanwhile. */
export const offerDailyQuestion = (isHomeOnTop: () => boolean): Promise<void> =>
  alone(() =>
    firstShowDailyQuestiontHandler(async (markAsShown) => {
      // Home is checked after the query, since another page may open while it runs. Returning here
      // leaves the question unmarked, so a later call can offer it.
      if (Object.keys(await getTask()).length === 0 || !isHomeOnTop()) return;
      await markAsShown();
      const question = {
        uuid: daily_questions_uuid,
        fromPage: ma_from_page_enum.HomeView,
        uriParams: { storeEvaluationType: taskType.single },
        jumpToHalfMiniApp: true,
      };
      jumpToMiniAppFunc(question, null, false);
    }),
  );
