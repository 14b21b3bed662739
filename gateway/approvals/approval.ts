/*
 * Answers the workflow calls: lists of applications, a single one, the kinds there are, and
 * decisions. Flows are read through `allFlows` and `flowById`, and `shown` turns them into the
 * records that go out, with the right to decide worked out for whoever calls. A decision runs
 * through `decideOn`: first the gaps, then `decide`, which writes the outcome, and at last the
 * document behind the flow, once no step is open any more.
 */
import type { FlowInstance, FlowNode } from '#/features/approvals/flow/flowRecords';
import type { FlowKind, FlowPage, FlowSearch } from '#/features/approvals/flow/workflowService';
import { flowStatusEnum } from '#/shell/enums';
import { settleUpgrade, upgradeByNumber } from '../circleFriends/data/circleUpgrades';
import { settleContract } from '../comfort/data/contracts';
import { settleServiceRefund } from '../comfort/data/serviceRefunds';
import { pageFrom1 } from '../core/pageFrom';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { inEnglish } from '../core/words/english';
import { inBothWays } from '../core/words/hongKong';
import { settleRefund } from '../deposit/data/deposits';
import { settlePrestoreRefund } from '../deposit/data/prestores';
import { carrierPapers, educationPapers } from '../documents/data/papers';
import { settleApproval } from '../order/data/orderQuotations';
import { type Approver, approvalKinds } from './data/approvalKinds';
import type { Flow } from './data/approvalRecords';
import { allFlows, approverOf, decide, flowById, nameOf, stateNameOf, statusOf, waitsFor } from './data/approvals';

const { accept, reject, checking } = flowStatusEnum;

export const stepNames: Readonly<Record<Approver, string>> = { store: '店长', head: '总部' };

/**
 * The application itself is the first node and counts as accepted. While the flow is open,
 * undecided steps follow under the name of somebody who may decide, the reader first. Once it is
 * over they are left out, so a withdrawn flow shows just the steps decided before.
 */
function nodesOf(flow: Flow, reader?: string): FlowNode[] {
  const asked: FlowNode = {
    nodeName: '发起申请',
    result: accept,
    operateName: nameOf(flow.by),
    operateTime: flow.startTime,
    remark: flow.reason,
  };
  const isOver = statusOf(flow) !== checking;
  const steps = flow.steps
    .filter(({ outcome }) => outcome || !isOver)
    .map(({ approver, outcome }): FlowNode => {
      const nodeName = stepNames[approver];
      if (!outcome) return { nodeName, resultName: '审批中', operateName: approverOf(flow, approver, reader) };
      const { isAgreed, by, at, remark } = outcome;
      return {
        nodeName,
        result: isAgreed ? accept : reject,
        resultName: isAgreed ? '已同意' : '已驳回',
        operateName: nameOf(by),
        operateTime: at,
        remark,
      };
    });
  return [asked, ...steps];
}

/**
 * `auth` depends on the caller: it is true just for those who may decide the step that is open
 * now.
 */
function shown(flow: Flow, { pin }: Call): FlowInstance {
  const { instanceId, flowKey, document, shopId, by, startTime, keys } = flow;
  return {
    instanceId,
    flowKey,
    flowKeyUniqueId: document,
    startOrgCode: String(shopId),
    instanceName: approvalKinds[flowKey]?.name,
    startTime,
    startUserName: nameOf(by),
    startPin: by,
    flowStatus: statusOf(flow),
    flowStatusName: stateNameOf(flow),
    nodeChangeResults: nodesOf(flow, pin),
    dataMap: keys && JSON.stringify(keys),
    auth: waitsFor(pin, flow),
  };
}

/** To look in. The name of its kind stands there in every language. */
function wordsOf({ flowKey, by, document }: Flow): string {
  const { name = '' } = approvalKinds[flowKey] ?? {};
  // Line breaks between the parts keep a word from matching across the end of one and the start of
  // the next.
  return [inBothWays(name), inEnglish(name), inBothWays(nameOf(by)), by, document].join('\n').toLowerCase();
}

/** A page of the flows that somebody has to do with in one way. */
const listing =
  (isListed: (flow: Flow, pin: string) => boolean) =>
  ({ keyWord, flowKey, pageNum, pageSize }: FlowSearch, call: Call): Answer => {
    const { pin = '', tenant } = call;
    // Both sides are in lower case. An empty word is part of every text, so it filters nothing.
    const word = keyWord.toLowerCase();
    const found = allFlows().filter(
      (flow) =>
        flow.tenant === tenant &&
        isListed(flow, pin) &&
        (!flowKey || flow.flowKey === flowKey) &&
        wordsOf(flow).includes(word),
    );
    // Pages are cut after the filter, so `pages` counts the caller's own matches alone.
    const { content, totalPages: pages } = pageFrom1(found, pageNum, pageSize);
    return { data: { list: content.map((flow) => shown(flow, call)), pages } satisfies FlowPage };
  };

/**
 * Five kinds share this: the decision goes to the quotation and to the contract under the same
 * document number.
 */
function ofQuotation({ document }: Flow, isAgreed: boolean): void {
  settleApproval(document, isAgreed);
  settleContract(document, isAgreed);
}

/** What becomes of the document once all have agreed, or one has refused. */
const consequences: Readonly<Record<string, (flow: Flow, isAgreed: boolean) => void>> = {
  storeDirectDiscountFlow: ofQuotation,
  fullRebateFlow: ofQuotation,
  CreditSalesOrder: ofQuotation,
  DiffDiscountLimitUse: ofQuotation,
  deliveryDepositFlow: ofQuotation,
  // These kinds settle one document each. A kind without an entry, such as `overtime`, ends with
  // its status and nothing else happens.
  dailyDepositRefundFlow: ({ document }, isAgreed) => settleRefund(document, isAgreed),
  preUnuseReverseOrderFlow: ({ document }, isAgreed) => settlePrestoreRefund(document, isAgreed),
  serviceRefundFlow: ({ document }, isAgreed) => settleServiceRefund(document, isAgreed),
  operatorIssueCouponFlow: ({ document }, isAgreed) => carrierPapers.settle(document, isAgreed),
  appleEducationOfferFlow: ({ document }, isAgreed) => educationPapers.settle(document, isAgreed),
  friendsUpgradeFlow: ({ document }, isAgreed) => settleUpgrade(document, isAgreed),
};

/** What has to be there before anybody agrees. */
const gaps: Readonly<Record<string, (flow: Flow) => string | undefined>> = {
  // An upgrade that can't be found counts as a gap, too.
  friendsUpgradeFlow: ({ document }) =>
    upgradeByNumber(document)?.servicer ? undefined : '请先到“审批”中指定服务人员',
};

/** Says what is missing before somebody who is asked can agree, or nothing. */
export const gapIn = (flow: Flow, pin = ''): string | undefined =>
  waitsFor(pin, flow) ? gaps[flow.flowKey]?.(flow) : undefined;

/** Decides on an application, wherever it was opened. */
export function decideOn(instanceId: string, isAgreed: boolean, remark: string, { pin = '' }: Call): Answer {
  // Gaps hold back an agreement alone; an incomplete application can still be refused.
  const flow = isAgreed ? flowById(instanceId) : undefined;
  const gap = flow && gapIn(flow, pin);
  if (gap) return { success: false, message: gap };
  const result = decide(instanceId, { isAgreed, remark, by: pin });
  if ('refusal' in result) return { success: false, message: result.refusal };
  const status = statusOf(result.flow);
  // The status is read after the outcome is kept. A credit sale has two steps: with one agreed it
  // is still checking, so nothing is settled. The second agreement settles it as accepted, and a
  // refusal at either step settles it at once as refused.
  if (status !== checking) consequences[result.flow.flowKey]?.(result.flow, status === accept);
  return {};
}

/** Applications: found, read and decided. */
export const approvalFunctions: GatewayFunctions = {
  'app.workFlow.queryWorkFlowInfo'({ keyWord }: { keyWord: string }, call) {
    // A flow of another tenant gets the same answer as one that doesn't exist.
    const flow = flowById(keyWord);
    return flow?.tenant === call.tenant
      ? { data: { flowInstanceInfo: shown(flow, call) } }
      : { success: false, message: '没有找到该审批' };
  },
  'app.workFlow.findByMyApproves': listing((flow, pin) => waitsFor(pin, flow)),
  'app.workFlow.findByMyEndApproves': listing(({ steps }, pin) => steps.some(({ outcome }) => outcome?.by === pin)),
  'app.workFlow.findByMyApplys': listing(({ by }, pin) => by === pin),
  'app.workFlow.queryWorkFlowConfig': () => ({
    data: Object.entries(approvalKinds).map(([flowKey, { name }]): FlowKind => ({ flowKey, flowName: name })),
  }),
  'app.workFlow.flowPassOrReject': (
    { instanceId, comments, opinion }: { instanceId: string; comments: string; opinion: number },
    call,
  ) => decideOn(instanceId, Number(opinion) === 0, comments, call),
};
