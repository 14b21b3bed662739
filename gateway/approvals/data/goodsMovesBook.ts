/*
 * Keeps the transfers and plans of all stores, those from before the demo apart from those filed
 * since, and files an application for each new one. The decision itself isn't kept on a move: it
 * is read each time from the approval flow, which is found by store and number.
 */
import dayjs from 'dayjs';
import { flowStatusEnum } from '#/shell/enums';
import { stored } from '../../core/store';
import { nextNumber, TIME } from '../../order/data/orderBook';
import { flowId } from './approvalRecords';
import { fileApplication, flowById, statusOf } from './approvals';
import { applicationForPlan, applicationForTransfer, type GoodsMove, type Plan, type Transfer } from './goodsMoves';
import { begunPlans, begunTransfers } from './goodsMovesBegun';

/**
 * The endings are dropped here, since outcomeOf reads how a move stands from its flow.
 */
const begun = stored('goodsMovesBegun', () => ({
  transfers: begunTransfers().map(({ move }) => move),
  plans: begunPlans().map(({ move }) => move),
}));
const filed = stored('goodsMoves', () => ({ transfers: [] as Transfer[], plans: [] as Plan[] }));

/** The newest first. */
export const allTransfers = (): readonly Transfer[] => [...filed.value.transfers, ...begun.value.transfers];
export const allPlans = (): readonly Plan[] => [...filed.value.plans, ...begun.value.plans];

type New<M> = Omit<M, 'number' | 'at'>;
/**
 * Begun moves have three digits after the shop, as in DH1001013, while these have at least four: a
 * next number of 7 gives DH10011007.
 */
const numbered = (prefix: string, shopId: number) => ({
  number: `${prefix}${shopId}${1000 + nextNumber()}`,
  at: dayjs().format(TIME),
});

/**
 * The same move, number included, goes to the book and to the approvals; with two different
 * numbers outcomeOf would find no flow. Adding it at the front keeps the newest first.
 */
export function fileTransfer(transfer: New<Transfer>): void {
  const move = { ...transfer, ...numbered('DH', transfer.shopId) };
  filed.change(({ transfers }) => transfers.unshift(move));
  fileApplication(applicationForTransfer(move));
}
export function filePlan(plan: New<Plan>): void {
  const move = { ...plan, ...numbered('NB', plan.shopId) };
  filed.change(({ plans }) => plans.unshift(move));
  fileApplication(applicationForPlan(move));
}

/**
 * Must build the same id as the application got, from the store and the number as document.
 */
export const flowOfMove = ({ shopId, number }: Pick<GoodsMove, 'shopId' | 'number'>): string =>
  flowId({ shopId, document: number });

const { accept, reject, cancel } = flowStatusEnum;

/** How an application stands, and what was said when it was decided. */
export function outcomeOf(move: GoodsMove) {
  // Without a flow, or with a status other than the three named, a move counts as pending. The
  // remark is that of the last step with an outcome, so later steps still waiting don't hide it.
  const flow = flowById(flowOfMove(move));
  const status = flow && statusOf(flow);
  return {
    state:
      status === accept ? 'approved' : status === reject ? 'rejected' : status === cancel ? 'withdrawn' : 'pending',
    remark: flow?.steps.findLast(({ outcome }) => outcome)?.outcome?.remark,
  } as const;
}
