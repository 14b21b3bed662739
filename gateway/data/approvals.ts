/*
 * Gives a store its list of waiting approvals, made from one shared set of templates. Each
 * processKey is also a key of approvalForms, so a new kind of flow needs an entry in both.
 */
import type { Approval } from '#/features/home/newHome/tasks/taskService';

/**
 * Spread into the templates that come with advice to pass; the order price carries advice "0" and
 * no batch flag.
 */
const passable = { batchReviewFlag: 1, bpmAgentSuggestionCode: '1', bpmAgentSuggestionDesc: '建议通过' };

/** What the approvers of every store begin with; the ids of a store's own carry its number. */
const approvals: readonly Approval[] = [
  {
    processId: 'A1',
    processKey: 'samplePrice',
    processName: '样机调价申请',
    ...passable,
    bpmAgentResult: '降幅在权限内',
  },
  { processId: 'A2', processKey: 'stockTransfer', processName: '门店间调货申请' },
  {
    processId: 'A3',
    processKey: 'orderPrice',
    processName: '订单改价申请',
    bpmAgentSuggestionCode: '0',
    bpmAgentSuggestionDesc: '建议核对底价',
  },
  { processId: 'A4', processKey: 'customerReturn', processName: '顾客退货申请' },
  { processId: 'A5', processKey: 'clearance', processName: '样机出清申请', ...passable },
  { processId: 'A6', processKey: 'overtime', processName: '周末加班申请' },
];

/**
 * Store 1001 gets "1001-A1". The copies keep a change in one store's list away from the templates.
 */
export const approvalsOf = (shopId: number): Approval[] =>
  approvals.map((approval) => ({ ...approval, processId: `${shopId}-${approval.processId}` }));
