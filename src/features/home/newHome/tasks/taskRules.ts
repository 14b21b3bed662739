import type { HomeTemplate } from '#/shell/Global';
import type { Approval, TodoTasks } from './taskService';

export const hasValue = (count: TodoTasks['taskCount']): boolean =>
  count !== undefined && count !== null && count !== '';

/** Who looks after the store's tasks sees how many there are. */
export const hasCounts = (template: HomeTemplate | ''): boolean => template === 'manager' || template === 'operate';

/** Whether there is anything to do. */
export const isNeeded = (template: HomeTemplate | '', { approveList, taskCount, opinionTaskCount }: TodoTasks) =>
  Boolean(approveList?.length) || (hasCounts(template) && (hasValue(taskCount) || hasValue(opinionTaskCount)));

/** Whether it can be passed with one press: it is allowed, and the approval agent suggests it. */
export const canPassAtOnce = ({ batchReviewFlag, bpmAgentSuggestionCode }: Approval): boolean =>
  batchReviewFlag === 1 && bpmAgentSuggestionCode === '1';
