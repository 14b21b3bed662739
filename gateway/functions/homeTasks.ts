import type { TodoTasks } from '#/features/home/newHome/tasks/taskService';
import { approvalsOf } from '../data/approvals';
import { postOf } from '../data/staff';
import { openTasksOf } from '../data/storeTasks';
import { stored } from '../store';
import type { Call, GatewayFunctions } from '../types';
import { storeOf } from './productStore';
import { chosenStores } from './session';

/** Ids of the approvals that someone has passed. */
const passed = stored<string[]>('passedApprovals', () => []);

/** All approvers of a store have the same ones before them. */
function openApprovals({ pin, tenant }: Call) {
  const post = postOf(pin, tenant);
  if (post?.role !== 'manager' && post?.role !== 'operations') return [];
  const { shopId = 0 } = chosenStores.value[`${pin} ${tenant}`] ?? post;
  return approvalsOf(shopId).filter(({ processId = '' }) => !passed.value.includes(processId));
}

/** What waits for the staff member on the configurable home. */
export const homeTasksFunctions: GatewayFunctions = {
  'app.homepage.getTodoTasksInfo'(_, call) {
    const tasks = openTasksOf(Number(storeOf(call)?.id));
    const toCorrect = tasks.filter(({ correction }) => correction).length;
    const data: TodoTasks = {
      taskCount: tasks.length,
      opinionTaskCount: 1,
      taskPendingInitiationCount: tasks.length - toCorrect,
      taskPendingCorrectionCount: toCorrect,
      approveList: openApprovals(call),
    };
    return { data };
  },
  'app.csuperv.acceptance.operation'({ instanceId }: { instanceId: string }, call) {
    if (!openApprovals(call).some(({ processId }) => processId === instanceId)) {
      return { success: false, message: '此审批已由同事处理' };
    }
    passed.change((ids) => ids.push(instanceId));
    return {};
  },
};
