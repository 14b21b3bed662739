/*
 * Counts a staff member's open tasks and lets approvers open and decide what waits in their store.
 * An approval is open while `decisions` has no entry for it: the operation handler writes that
 * entry, and the counters and the check before a decision read it, so a decided approval drops out
 * of both at once. The detail handler searches the unfiltered list instead, and falls back to a
 * quotation in approval, for which it builds a record on the spot.
 */
import type { TodoTasks } from '#/features/home/newHome/tasks/taskService';
import { quotationStateEnum } from '#/features/order/rules/quotationStates';
import { approvalForms } from '../data/approvalForms';
import { approvalsOf } from '../data/approvals';
import { opinionsOf } from '../data/opinions';
import { quotationByCode } from '../data/orderQuotations';
import { postOf, staffByPin } from '../data/staff';
import { openTasksOf } from '../data/storeTasks';
import { workplaceOf } from '../data/workplaces';
import { stored } from '../store';
import type { Call, GatewayFunctions } from '../types';
import { storeOf } from './productStore';

const PASS = 1;

/** What approvers have decided, by the id of the approval. */
const decisions = stored<Record<string, { isPassed: boolean; by: string }>>('approvalDecisions', () => ({}));

/** All approvers of a store have the same ones before them. */
function approvalsFor({ pin, tenant }: Call) {
  // Other roles get an empty list, which is also what keeps them from deciding anything further
  // down.
  const post = postOf(pin, tenant);
  if (post?.role !== 'manager' && post?.role !== 'operations') return [];
  return approvalsOf(workplaceOf(pin, tenant).shopId ?? 0);
}

/**
 * The key counts, not its value, so a refusal closes an approval just as a yes does.
 */
const openApprovals = (call: Call) =>
  approvalsFor(call).filter(({ processId = '' }) => !Object.hasOwn(decisions.value, processId));

/** A quotation that needs a yes. Its sellers follow it; headquarters decide. */
function approvalOfQuotation(instanceId = '') {
  // The code is what follows the last hyphen: 'a-b-123' gives '123', and an id without a hyphen is
  // used whole.
  const quotation = quotationByCode(instanceId.split('-').at(-1));
  if (quotation?.state !== quotationStateEnum.IN_APPROVAL) return undefined;
  return {
    processId: instanceId,
    processName: '订单改价申请',
    applicant: staffByPin(quotation.staffPin)?.name ?? '',
    reason: '顾客议价',
    fields: [
      ['报价单', quotation.code],
      ['商品', quotation.lines.map(({ name }) => name).join('、')],
      ['应付金额', `¥${quotation.toPay.toFixed(2)}`],
    ],
    isDecidedElsewhere: true,
  };
}

/** What waits for the staff member on the configurable home. */
export const homeTasksFunctions: GatewayFunctions = {
  'app.homepage.getTodoTasksInfo'(_, call) {
    const tasks = openTasksOf(Number(storeOf(call)?.id));
    // Each task falls into one of two groups: 5 tasks of which 2 carry a correction leave 3 to be
    // initiated.
    const toCorrect = tasks.filter(({ correction }) => correction).length;
    const data: TodoTasks = {
      taskCount: tasks.length,
      opinionTaskCount: opinionsOf(storeOf(call)?.id ?? 0).filter(({ done }) => !done).length,
      taskPendingInitiationCount: tasks.length - toCorrect,
      taskPendingCorrectionCount: toCorrect,
      approveList: openApprovals(call),
    };
    return { data };
  },
  'app.csuperv.process.detail'({ instanceId }: { instanceId: string }, call) {
    const approval = approvalsFor(call).find(({ processId }) => processId === instanceId);
    if (!approval) {
      const data = approvalOfQuotation(instanceId);
      return data ? { data } : { success: false, message: '此审批已撤回' };
    }
    // Fields of the form win over those of the approval; `decision` stays undefined until someone
    // has decided.
    return {
      data: { ...approval, ...approvalForms[approval.processKey ?? ''], decision: decisions.value[instanceId] },
    };
  },
  'app.csuperv.acceptance.operation'({ instanceId, operation }: { instanceId: string; operation: number }, call) {
    // The first decision stands. Unknown ids and staff who may not approve end here too, with the
    // same message.
    if (!openApprovals(call).some(({ processId }) => processId === instanceId)) {
      return { success: false, message: '此审批已由同事处理' };
    }
    // The text '1' passes like the number; every other value is kept as a refusal.
    const decision = { isPassed: Number(operation) === PASS, by: staffByPin(call.pin)?.name ?? '' };
    decisions.change((all) => {
      all[instanceId] = decision;
    });
    return {};
  },
};
