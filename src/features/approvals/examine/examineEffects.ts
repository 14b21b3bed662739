/*
 * Loads approvals and the documents they decide on into the shared state, and sends decisions.
 * getApplyList has to come first, because it marks which approval is open; the document loaders
 * run through look, which drops an answer if that mark has changed meanwhile. Failures of the
 * quotation loaders and of a decision are told to the user, the other loaders stay silent.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { getProvisionalOrderDetail as getQuotation } from '#/features/order/model/orderService';
import * as service from '#/features/results/commissionService';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import { decideFlow } from '../flow/decideFlow';
import { type Decision, type FlowInstance, opinionEnum } from '../flow/flowRecords';
import { goodsWithGifts, quotedGoods, quotedOrder } from './quotedOrder';

interface FlowQuery {
  payload: { keyWord: string; flowKey?: string };
  /** Gets the approval before the state has it. */
  callback?: (flow: FlowInstance | undefined) => void;
}

/** Loads an approval. Whatever is loaded after it belongs to it, until another one is asked for. */
export async function getApplyList({ payload, callback }: FlowQuery, tools: Effects): Promise<void> {
  // Must precede sameApproval, which remembers the id found in the state. The other way round it
  // would remember the previous approval, and the answer for a new one would be dropped.
  tools.put({ type: 'ExamineAndApproveCommision/begin', asked: payload.keyWord });
  const isOurs = sameApproval(tools);
  const { success, data } = await KivLoading.during(() => service.queryMyApplyList(payload));
  // The callback isn't called here either, by which useExamined knows that nothing was loaded.
  if (!success || !data || !isOurs()) return;
  const { flowInstanceInfo } = data;
  // useExamined starts the requests for the document in this callback, so they begin after the
  // mark is set and belong to this approval.
  callback?.(flowInstanceInfo);
  tools.put({ type: 'ExamineAndApproveCommision/setApplyListData', applyList: flowInstanceInfo ?? {} });
}

/** Whether the approval that is open now is still the same after an answer. */
function sameApproval({ select }: Effects): () => boolean {
  const now = () => select((state) => state.ExamineAndApproveCommision.asked);
  const asked = now();
  // Ids are compared, not visits: after opening "1", "2" and "1" again, a late answer from the
  // first visit still counts.
  return () => now() === asked;
}

interface Verdict {
  payload: Decision;
  callback: () => void;
  /** Whatever came of it. */
  finishCallback?: () => void;
}

/**
 * The callback runs only when the decision was accepted, which is how examineRules tells true from
 * false. finishCallback runs after success, failure and a thrown error alike.
 */
export async function toUpdateFlow({ payload, callback, finishCallback }: Verdict): Promise<void> {
  try {
    toast(t('dataSubmitting'), 1000);
    const answer = await KivLoading.during(() => decideFlow(payload, service.updateFlow));
    if (!answer.success) return sayFailure(answer, 'requestFailed', 1500);
    // Any opinion other than AGREE is announced as a rejection.
    toast(t(payload.opinion === opinionEnum.AGREE ? 'approvedAgree' : 'approvedReject'), 1500);
    callback();
  } finally {
    finishCallback?.();
  }
}

/** Asks for what an approval decides on; an answer counts as long as that approval is open. */
async function look<T>(
  ask: () => Promise<ServiceResult<T>>,
  tools: Effects,
  keep: (data: T) => void,
): Promise<ServiceResult<T> | undefined> {
  // Taken before the request goes out; taken afterwards it would compare the open approval with
  // itself.
  const isOurs = sameApproval(tools);
  const answer = await ask();
  // Undefined means outdated, so callers don't report a failure that belongs to an approval no
  // longer open.
  if (!isOurs()) return undefined;
  if (answer.success && answer.data) keep(answer.data);
  // A failed answer is returned as well, which leaves it to the caller whether to say so.
  return answer;
}

export async function toGetCommissionRuleApprove(
  { payload }: { payload: { ruleCode: string } },
  tools: Effects,
): Promise<void> {
  await look(
    () => service.queryCommissionRuleApprove(payload),
    tools,
    (approveRuleData) => tools.put({ type: 'ExamineAndApproveCommision/setApproveRuleData', approveRuleData }),
  );
}

export async function toGetCommissionPayApprove(
  { payload }: { payload: { instanceId: string; queryType: 2 } },
  tools: Effects,
): Promise<void> {
  await look(
    () => service.queryCommissionPayApprove(payload),
    tools,
    // An answer may come without the document, on which nobody can decide then.
    ({ data: approveHandoutData }) =>
      approveHandoutData && tools.put({ type: 'ExamineAndApproveCommision/setApproveHandoutData', approveHandoutData }),
  );
}

type OfQuotation = { payload: { tmpOrderCode: string } };

export async function toGetAuditDetail({ payload }: OfQuotation, tools: Effects): Promise<void> {
  await look(
    () => service.queryAuditDetail(payload),
    tools,
    (straightDownInfo) => tools.put({ type: 'ExamineAndApproveCommision/setStraightDownInfo', straightDownInfo }),
  );
}

export async function toGetDifferentBusinesses({ payload }: OfQuotation, tools: Effects): Promise<void> {
  await look(
    () => service.queryDifferentBusinesses(payload),
    tools,
    (differentBusinessesInfo) =>
      tools.put({ type: 'ExamineAndApproveCommision/setDifferentBusinessesInfo', differentBusinessesInfo }),
  );
}

type OfProcess = { payload: { processDTO: { processId: string; processType: number } } };

/** The quotation, and those of its goods that its coupon offer counts for. */
export async function getProvisionalOrderDetail({ payload }: OfProcess, tools: Effects): Promise<void> {
  const answer = await look(
    () => getQuotation(payload),
    tools,
    (quotation) => {
      // Both records come from one quotation. quotedOrder sets all its keys, even those without a
      // value, so isThere holds from here on.
      tools.put({ type: 'ExamineAndApproveCommision/setOrderInfo', orderInfo: quotedOrder(quotation) });
      tools.put({ type: 'ExamineAndApproveCommision/setProductList', productList: quotedGoods(quotation) });
    },
  );
  if (answer && !answer.success) sayFailure(answer, undefined, 2000);
}

/** The same for a deposit: all goods, each with its gifts. */
export async function getProvisionalOrderDetailForDelivery({ payload }: OfProcess, tools: Effects): Promise<void> {
  const answer = await look(
    () => getQuotation(payload),
    tools,
    (quotation) => {
      const { orderCode, realPrice } = quotedOrder(quotation);
      // Only these two fields are kept for a deposit; those about promotions and coupon offers
      // stay unset.
      tools.put({ type: 'ExamineAndApproveCommision/setOrderInfo', orderInfo: { orderCode, realPrice } });
      tools.put({ type: 'ExamineAndApproveCommision/setProductList', productList: goodsWithGifts(quotation) });
    },
  );
  if (answer && !answer.success) sayFailure(answer, undefined, 2000);
}
