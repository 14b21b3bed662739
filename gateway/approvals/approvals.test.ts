/*
 * Plays approvals through the gateway's functions and reads the result back wherever staff would
 * meet it: lists, home, messages and the quotation's state. Helpers call a function as a given
 * person and cut the answer down to ids, a right or a state. Each test begins with `openStore` and
 * counts on applications that are waiting from the start, found by their type and not by a fixed
 * id.
 */
import { beforeEach, expect, it } from 'vitest';
import type { FlowDetail } from '#/features/approvals/flow/flowRecords';
import type { FlowPage } from '#/features/approvals/flow/workflowService';
import type { TodoTasks } from '#/features/home/newHome/tasks/taskService';
import type { GroupListAnswer } from '#/features/message/messageService';
import type { QuotationDetail, QuotationRow } from '#/features/order/quotationRecords';
import { quotationStateEnum } from '#/features/order/rules/quotationStates';
import { flowStatusEnum } from '#/shell/enums';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import { staff } from '../session/data/staff';
import type { Flow } from './data/approvalRecords';
import { allFlows, statusOf, waitsFor } from './data/approvals';

/**
 * MANAGER and OPERATIONS may both decide the store's step, HEAD the one of headquarters.
 */
const [SELLER, MANAGER, OPERATIONS, HEAD] = ['lin_xia', 'zhou_yuan', 'xu_nuo', 'shen_ruolan'];

beforeEach(() => openStore());

/**
 * `T` is merely asserted, nothing checks it at run time. An unknown function id gives undefined,
 * and reading `data` from that throws.
 */
async function ask<T>(pin: string | undefined, functionId: string, params: object = {}) {
  const call = { functionId, pin, tenant: 'F0', language: 'zh_CN' };
  return (await functions[functionId]?.(params, call)) as { success?: boolean; message?: string; data: T };
}
/**
 * Empty `keyWord` and `flowKey` filter nothing, and a page of 99 spares the tests from turning
 * pages.
 */
const search = { keyWord: '', flowKey: '', pageNum: 1, pageSize: 99 };
const listed = async (pin: string | undefined, list: string) =>
  ((await ask<FlowPage>(pin, `app.workFlow.${list}`, search)).data.list ?? []).map(({ instanceId }) => instanceId);
const onHome = async (pin: string | undefined) =>
  ((await ask<TodoTasks>(pin, 'app.homepage.getTodoTasksInfo')).data.approveList ?? []).map(
    ({ processId }) => processId,
  );
/**
 * An id that isn't found comes back without `data`, so this throws instead of giving false.
 */
const isAsked = async (pin: string | undefined, keyWord: string) =>
  (await ask<FlowDetail>(pin, 'app.workFlow.queryWorkFlowInfo', { keyWord })).data.flowInstanceInfo?.auth;

const quotationsIn = async (state: number) => {
  const query = { shopId: 1001, orderState: [state], pageDTO: { pageNum: 1, pageSize: 99 } };
  const { data } = await ask<{ provisionalOrderList: QuotationRow[] }>(
    SELLER,
    'app.ordering.provisOrder.queryForPage',
    query,
  );
  return data.provisionalOrderList;
};
const stateOf = async (orderCode: string) =>
  (await ask<QuotationDetail>(SELLER, 'app.ordering.provisionalOrder.getDetail', { orderCode })).data.orderState;

/**
 * Takes the first quotation in approval whose first flow is of this type. Empty strings stand for
 * none, so a test then fails further on and not here.
 */
async function waiting(flowType: number) {
  const all = await quotationsIn(quotationStateEnum.IN_APPROVAL);
  const found = all.find(({ flowInfoList }) => flowInfoList?.[0]?.flowType === flowType);
  return { code: found?.orderCode ?? '', id: found?.flowInfoList?.[0]?.flowIdStr ?? '' };
}
const { TO_SUBMIT, SUBMISSION_FAILED, IN_APPROVAL } = quotationStateEnum;

it('decides once, wherever the application was opened', async () => {
  const { code, id } = await waiting(0);
  expect([await isAsked(MANAGER, id), await isAsked(SELLER, id)]).toEqual([true, false]);
  // In this order: the manager's home, the manager's open list, the open list of operations, and
  // what the manager has decided. One decision has to turn all four round.
  const places = async () => [
    (await onHome(MANAGER)).includes(id),
    (await listed(MANAGER, 'findByMyApproves')).includes(id),
    (await listed(OPERATIONS, 'findByMyApproves')).includes(id),
    (await listed(MANAGER, 'findByMyEndApproves')).includes(id),
  ];
  expect(await places()).toEqual([true, true, true, false]);
  // The manager decides through another function than the lists belong to, and they must follow
  // all the same.
  expect(await ask(MANAGER, 'app.csuperv.acceptance.operation', { instanceId: id, operation: 1 })).toEqual({});
  expect(await places()).toEqual([false, false, false, true]);
  // An opinion other than 0 refuses. No step is open any more, so the colleague is turned away and
  // the quotation keeps the state that the first decision gave it.
  const refusal = { instanceId: id, comments: '', opinion: 1 };
  expect(await ask(OPERATIONS, 'app.workFlow.flowPassOrReject', refusal)).toMatchObject({ success: false });
  expect(await stateOf(code)).toBe(TO_SUBMIT);
});

it('asks headquarters after the store, and nobody after a refusal', async () => {
  const credit = await waiting(3);
  const decide = (pin: string | undefined, opinion: number) =>
    ask(pin, 'app.workFlow.flowPassOrReject', { instanceId: credit.id, comments: '额度已满', opinion });
  // Headquarters are second in line: while the store's step is open, their decision is not taken.
  expect(await decide(HEAD, 0)).toMatchObject({ success: false });
  await decide(MANAGER, 0);
  expect([await stateOf(credit.code), await isAsked(HEAD, credit.id)]).toEqual([IN_APPROVAL, true]);
  await decide(HEAD, 1);
  expect([await stateOf(credit.code), await isAsked(HEAD, credit.id)]).toEqual([SUBMISSION_FAILED, false]);
  // A page of one message: the refusal has to be the first in its list, with the approver's remark
  // in it.
  const query = { firstLevelCode: '01', secondLevelCode: 'approval_refused', page: 0, size: 1 };
  const { dataList } = (await ask(SELLER, 'app.message.list', query)) as GroupListAnswer;
  expect(dataList).toMatchObject([{ title: '赊销申请已驳回', content: `${credit.code} 额度已满`, beRead: false }]);
});

// Each row has the type of flow, the fields between goods and amount payable, and the message
// before and after the manager agrees. Type 3 is still being decided afterwards, because
// headquarters come next.
it.each([
  [0, ['申请立减', '成交价', '底价'], '建议核对底价', '已通过'],
  [1, ['返券金额'], '等待审批', '已通过'],
  [3, ['申请立减', '成交价', '底价', '返券金额'], '等待审批', '审批中'],
  [4, ['优惠'], '等待审批', '已通过'],
])('tells what is asked for, and in a message what came of it: %i', async (flowType, asked, before, after) => {
  const { id: instanceId } = await waiting(flowType);
  const { fields } = (await ask<Pick<Flow, 'fields'>>(MANAGER, 'app.csuperv.process.detail', { instanceId })).data;
  expect(fields.map(([name]) => name)).toEqual(['报价单', '商品', ...asked, '应付金额']);

  const told = async () => {
    const query = { firstLevelCode: '01', secondLevelCode: 'approval_notice', page: 0, size: 99 };
    const { dataList } = (await ask(MANAGER, 'app.message.list', query)) as GroupListAnswer;
    return dataList?.find(({ extras }) => extras?.includes(instanceId))?.content;
  };
  expect(await told()).toBe(before);
  await ask(MANAGER, 'app.workFlow.flowPassOrReject', { instanceId, comments: '', opinion: 0 });
  expect(await told()).toBe(after);
});

it.each(['T1', 'T3', 'T4'])('has somebody in %s to decide on what a colleague asks for', (tenant) => {
  const open = allFlows().filter(
    (flow) => flow.tenant === tenant && flow.by === 'he_jianing' && statusOf(flow) === flowStatusEnum.checking,
  );
  // Without this, an empty list would let the next expectation pass with nothing looked at.
  expect(open).not.toEqual([]);
  expect(open.filter((flow) => !staff.some(({ pin }) => waitsFor(pin, flow)))).toEqual([]);
});

it('finds an application by its name in every language', async () => {
  const found = async (keyWord: string) => {
    const { data } = await ask<FlowPage>(MANAGER, 'app.workFlow.findByMyApproves', { ...search, keyWord });
    return data.list?.map(({ instanceName }) => instanceName);
  };
  // Simplified, traditional and English words must all lead to the same single application. The
  // store's forms hold a second open one, but its leader asked for that, and nobody decides on
  // their own.
  for (const name of ['周末加班', '週末加班', 'overtime']) expect(await found(name)).toEqual(['周末加班申请']);
});

it('takes back what a cancelled quotation has asked for', async () => {
  // The id has to be taken before the cancellation, as `waiting` looks among quotations in
  // approval alone.
  const { code, id } = await waiting(4);
  await ask(SELLER, 'app.ordering.provisOrder.cancel', { orderId: code });
  expect([await isAsked(MANAGER, id), (await onHome(MANAGER)).includes(id)]).toEqual([false, false]);
});
