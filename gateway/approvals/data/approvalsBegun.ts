/*
 * Builds the flows that are there when the demo begins, from the records that other modules start
 * with. Each source gives an application, a start time and, where it is settled, an ending;
 * `begunFlow` makes these into a flow that is open, decided or withdrawn. All flows end in one map
 * by id, in which a later flow replaces an earlier one of the same id. Nothing is drawn at random:
 * the minute of the start time picks who has decided.
 */
import dayjs from 'dayjs';
import { REFUND_STATUS_ENUM } from '#/features/comfort/enums';
import { quotationStateEnum as STATE } from '#/features/order/rules/quotationStates';
import { applicationForUpgrade, type BegunUpgrade, begunUpgrades } from '../../circleFriends/data/circleUpgradesBegun';
import { begunRefundsWithOrders } from '../../comfort/data/serviceOrdersBegun';
import { applicationForServiceRefund } from '../../comfort/data/serviceRefundForms';
import { timeBefore } from '../../core/demoStart';
import { applicationForRefund, begunDeposits } from '../../deposit/data/depositsBegun';
import { applicationForPrestore, begunPrestores } from '../../deposit/data/prestoresBegun';
import {
  applicationForCarrier,
  applicationForEducation,
  begunCarrierPapers,
  begunEducationPapers,
  type PaperState,
} from '../../documents/data/papersBegun';
import { quotations, TIME } from '../../order/data/orderBook';
import type { Quotation } from '../../order/data/orderRecords';
import { declarationsOf } from '../../results/data/commissionDeclarations';
import { type Store, stores } from '../../session/data/company';
import { staff } from '../../session/data/staff';
import { approvalForms } from './approvalForms';
import { type Application, colleague, type Flow, flowOf, isAsked } from './approvalRecords';
import { applicationForPlan, applicationForTransfer } from './goodsMoves';
import { begunPlans, begunTransfers } from './goodsMovesBegun';
import { applicationFor } from './quotationApprovals';
import { quotationApprovals } from './quotationFlows';

type Ending = { isAgreed: boolean; remark?: string } | 'withdrawn';

/** Approvers take so many minutes. */
const AFTER = 25;

/** An application from before the demo began, with what became of it. */
function begunFlow(application: Application, startTime: string, ending?: Ending): Flow {
  const flow = flowOf(application, startTime);
  // Without an ending the flow stays as `flowOf` made it, with all steps open.
  if (!ending) return flow;
  if (ending === 'withdrawn') return { ...flow, isWithdrawn: true };
  // All steps get the same verdict, 25 minutes apart: asked for at 10:00, the store answers at
  // 10:25 and headquarters at 10:50.
  const steps = flow.steps.map(({ approver }, at) => {
    const asked = staff.filter(({ pin }) => isAsked(pin, flow, approver));
    // With two people asked, a start at minute 17 gives 17 % 2 = 1, the second of them. With
    // nobody asked the remainder is NaN, which finds nothing, and `colleague` steps in.
    const { pin: by } = asked[dayjs(startTime).minute() % asked.length] ?? colleague;
    const time = dayjs(startTime)
      .add(AFTER * (at + 1), 'minute')
      .format(TIME);
    return { approver, outcome: { ...ending, by, at: time } };
  });
  // After a refusal nobody else is asked.
  return { ...flow, steps: ending.isAgreed ? steps : steps.slice(0, 1) };
}

/** The same once the store has agreed, and headquarters are asked. */
function flowAtHead(application: Application, startTime: string): Flow {
  const flow = begunFlow(application, startTime, { isAgreed: true });
  // Index 0 is the store's step and keeps its outcome; later steps lose theirs and are open again.
  // A kind with a single step would come out as fully agreed, so this needs a flow of two.
  return { ...flow, steps: flow.steps.map((step, at) => (at ? { approver: step.approver } : step)) };
}

/**
 * Quotations in other states are past their approval and count as agreed, unless they are still in
 * it.
 */
const endings: Readonly<Record<number, Ending>> = {
  [STATE.CANCELLED]: 'withdrawn',
  [STATE.SUBMISSION_FAILED]: { isAgreed: false, remark: '低于底价，请重新报价' },
};

/**
 * Open quotations of this store that need two approvers already have the store's agreement and
 * wait for headquarters.
 */
const QUICK_STORE = 1002;

function flowOfQuotation(quotation: Quotation): Flow[] {
  const { approval, state, createTime } = quotation;
  if (!approval) return [];
  const ending = state === STATE.IN_APPROVAL ? undefined : (endings[state] ?? { isAgreed: true });
  const { reason } = quotationApprovals[approval];
  // The reason of this kind of approval takes the place of the quotation's own remark.
  const application = applicationFor({ ...quotation, remark: reason }, approval);
  const flow = begunFlow(application, createTime, ending);
  const isAtHead = !ending && quotation.shopId === QUICK_STORE && flow.steps.length > 1;
  return [isAtHead ? flowAtHead(application, createTime) : flow];
}

const leads = ['manager', 'operations', 'shopkeeper'];

function flowsOfStore(store: Store): Flow[] {
  const { id: shopId, tenantId: tenant } = store;
  // Somebody with two posts in the same store is listed twice, once for each role.
  const own = staff.flatMap(({ pin, posts }) =>
    posts.filter((post) => post.shopId === shopId).map(({ role }) => ({ pin, role })),
  );
  // A store without a sales associate or a leader among the staff still needs somebody who asks,
  // so `colleague` does.
  const seller = own.find(({ role }) => role === 'guide')?.pin ?? colleague.pin;
  const leader = own.find(({ role }) => leads.includes(role))?.pin ?? colleague.pin;
  // Forms may bring an ending, declarations are passed on without one and so are all open.
  return [
    ...approvalForms.map(({ ago, isOfLeader, ending, ...form }) =>
      begunFlow({ ...form, tenant, shopId, by: isOfLeader ? leader : seller }, timeBefore(ago), ending),
    ),
    ...declarationsOf(store).map(({ ago, ...declaration }) =>
      begunFlow({ ...declaration, by: seller }, timeBefore(ago)),
    ),
  ];
}

const flowsOfMoves = (): Flow[] => [
  ...begunTransfers().map(({ move, ending }) => begunFlow(applicationForTransfer(move), move.at, ending)),
  ...begunPlans().map(({ move, ending }) => begunFlow(applicationForPlan(move), move.at, ending)),
];

const flowsOfRefunds = (): Flow[] =>
  [...begunDeposits().values()].flatMap((deposit) => {
    const { refund } = deposit;
    // A refund that is not decided yet leaves this undefined, and its flow open. Deposits without
    // a refund give no flow.
    const ending = refund?.decision && { isAgreed: refund.decision.isGranted };
    return refund ? [begunFlow(applicationForRefund(deposit), refund.askedAt, ending)] : [];
  });

/**
 * An item may have been refunded several times, so both levels are flattened to one flow for each
 * refund.
 */
const flowsOfPrestores = (): Flow[] =>
  [...begunPrestores().values()].flatMap((prestore) =>
    prestore.items.flatMap(({ refunds = [] }) =>
      refunds.map((refund) =>
        begunFlow(
          applicationForPrestore(prestore, refund),
          refund.askedAt,
          refund.decision && { isAgreed: refund.decision.isGranted },
        ),
      ),
    ),
  );

/**
 * Just the pending state leaves a flow open; any other is read as agreed.
 */
const flowsOfServiceRefunds = (): Flow[] =>
  begunRefundsWithOrders().map(({ refund, order }) =>
    begunFlow(
      applicationForServiceRefund(refund, order),
      refund.createTime,
      refund.state === REFUND_STATUS_ENUM.PENDING_REVIEW ? undefined : { isAgreed: true },
    ),
  );

/**
 * The record names each `PaperState`, so a new state doesn't pass the type check until somebody
 * says how it ends, even if that is undefined.
 */
const endingsOfPapers: Readonly<Record<PaperState, Ending | undefined>> = {
  asked: undefined,
  granted: { isAgreed: true },
  refused: { isAgreed: false, remark: '照片不清晰，请补拍后重新申请' },
  voided: 'withdrawn',
};

const flowsOfPapers = (): Flow[] => [
  ...[...begunCarrierPapers().values()].map((paper) =>
    begunFlow(applicationForCarrier(paper), paper.createTime, endingsOfPapers[paper.state]),
  ),
  ...[...begunEducationPapers().values()].map((paper) =>
    begunFlow(applicationForEducation(paper), paper.createTime, endingsOfPapers[paper.state]),
  ),
];

/**
 * Progress without an entry leaves the flow open. `atHead` is no ending either: it has its own
 * branch in `flowsOfUpgrades`.
 */
const endingsOfUpgrades: Readonly<Partial<Record<BegunUpgrade['progress'], Ending>>> = {
  granted: { isAgreed: true },
  refused: { isAgreed: false, remark: '本季名额已满，下季再申请' },
  withdrawn: 'withdrawn',
};

const flowsOfUpgrades = (): Flow[] =>
  [...begunUpgrades().values()].flatMap((upgrade) => {
    const { recommendation, progress } = upgrade;
    // An upgrade comes before approvers once its recommendation is agreed to, and that moment is
    // the start of the flow. Before that, or after a no, there is none.
    if (!recommendation?.isAgreed) return [];
    const application = applicationForUpgrade(upgrade);
    return progress === 'atHead'
      ? flowAtHead(application, recommendation.at)
      : begunFlow(application, recommendation.at, endingsOfUpgrades[progress]);
  });

/** What was on its way when the demo began, by the ids of the flows. */
export const begunFlows = (): ReadonlyMap<string, Flow> =>
  new Map(
    [
      ...stores.flatMap(flowsOfStore),
      ...flowsOfMoves(),
      ...flowsOfRefunds(),
      ...flowsOfPrestores(),
      ...flowsOfServiceRefunds(),
      ...flowsOfPapers(),
      ...flowsOfUpgrades(),
      ...quotations.all().flatMap(flowOfQuotation),
    ].map((flow) => [flow.instanceId, flow]),
  );
