/*
 * Offers the question of the day to managers in tenant F0 and notes that they have answered. Both
 * calls go through ownQuestion, so an answered question vanishes from the query until the date
 * changes.
 */
import type { Call, GatewayFunctions } from '../core/types';
import { postOf } from '../session/data/staff';
import { answerQuestion, questionFor } from './data/dailyQuestions';

/** Managers are asked about their store. */
function ownQuestion({ pin, tenant }: Call) {
  const isAsked = tenant === 'F0' && postOf(pin, tenant)?.role === 'manager';
  return isAsked ? questionFor(`${pin} ${tenant}`) : undefined;
}

export const dailyQuestionFunctions: GatewayFunctions = {
  'app.daily.survey.task.query': (_, call) => ({ data: ownQuestion(call) ?? {} }),
  'app.daily.survey.task.answer'({ taskCode, choice }: { taskCode: string; choice: string }, call) {
    const question = ownQuestion(call);
    // The taskCode is the current date, so one fetched before midnight no longer matches
    // afterwards.
    if (question?.taskCode !== taskCode) return { success: false, message: '今日已作答' };
    if (!choice) return { success: false, message: '请选择一项' };
    answerQuestion(`${call.pin} ${call.tenant}`);
    return {};
  },
};
