/*
 * Answers the home screen's to-do list, the details of one approval and the decision on it. Counts
 * come from the tasks and opinions of the caller's store, approvals from the flows that wait for
 * the caller's pin within their tenant. List and details share the same advice fields, and a
 * decision is handed on to decideOn.
 */
import type { Approval, TodoTasks } from '#/features/home/newHome/tasks/taskService';
import { flowStatusEnum } from '#/shell/enums';
import { decideOn, gapIn } from '../approvals/approval';
import { approvalKinds } from '../approvals/data/approvalKinds';
import type { Flow } from '../approvals/data/approvalRecords';
import { allFlows, flowById, nameOf, statusOf, waitsFor } from '../approvals/data/approvals';
import type { GatewayFunctions } from '../core/types';
import { opinionsOf } from '../miniapp/data/opinions';
import { openTasksOf } from '../miniapp/data/storeTasks';
import { storeOf } from '../session/storeOf';

const PASS = 1;

/** With what the approval agent thinks of it. */
function advised({ instanceId, flowKey }: Flow): Approval {
  // A flow key without a known kind gives neither name nor advice. Advice that leaves isPassable
  // undefined adds no suggestion, as only true and false are told apart.
  const { name, advice } = approvalKinds[flowKey] ?? {};
  return {
    processId: instanceId,
    processKey: flowKey,
    processName: name,
    ...(advice?.isPassable && {
      batchReviewFlag: 1,
      bpmAgentSuggestionCode: '1',
      bpmAgentSuggestionDesc: '建议通过',
      bpmAgentResult: advice.because,
    }),
    ...(advice?.isPassable === false && { bpmAgentSuggestionCode: '0', bpmAgentSuggestionDesc: advice.look }),
  };
}

/** What waits for the staff member on the configurable home. */
export const homeTasksFunctions: GatewayFunctions = {
  'app.homepage.getTodoTasksInfo'(_, call) {
    // A caller without a store gives NaN here, which equals no store id.
    const tasks = openTasksOf(Number(storeOf(call)?.id));
    // The two pending counts add up to taskCount: of 5 tasks with 2 to correct, 3 are to be
    // initiated.
    const toCorrect = tasks.filter(({ correction }) => correction).length;
    const data: TodoTasks = {
      taskCount: tasks.length,
      opinionTaskCount: opinionsOf(storeOf(call)?.id ?? 0).filter(({ done }) => !done).length,
      taskPendingInitiationCount: tasks.length - toCorrect,
      taskPendingCorrectionCount: toCorrect,
      approveList: allFlows()
        .filter((flow) => flow.tenant === call.tenant && waitsFor(call.pin, flow))
        .map(advised),
    };
    return { data };
  },
  'app.csuperv.process.detail'({ instanceId }: { instanceId: string }, call) {
    const flow = flowById(instanceId);
    // An unknown id, a flow of another tenant and a withdrawn one get the same answer, so it
    // doesn't tell which of them it was.
    if (!flow || flow.tenant !== call.tenant || flow.isWithdrawn) return { success: false, message: '此审批已撤回' };
    const { by, reason, fields, steps } = flow;
    // The latest outcome, searched from the end; undefined while no step has one, and then no
    // decision is sent.
    const last = steps.findLast(({ outcome }) => outcome)?.outcome;
    // Who has decided their own step sees that, though others are still asked.
    const isDecided = statusOf(flow) !== flowStatusEnum.checking || last?.by === call.pin;
    return {
      data: {
        ...advised(flow),
        applicant: nameOf(by),
        reason,
        fields,
        decision: isDecided && last ? { isPassed: last.isAgreed, by: nameOf(last.by), remark: last.remark } : undefined,
        gap: isDecided ? undefined : gapIn(flow, call.pin),
        isDecidedElsewhere: !isDecided && !waitsFor(call.pin, flow),
      },
    };
  },
  'app.csuperv.acceptance.operation': (
    { instanceId, operation, remark = '' }: { instanceId: string; operation: number; remark?: string },
    call,
  ) => decideOn(instanceId, Number(operation) === PASS, remark, call),
};
