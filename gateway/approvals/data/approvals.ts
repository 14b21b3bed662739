import dayjs from 'dayjs';
import { flowStatusEnum } from '#/shell/enums';
import { stored } from '../../core/store';
import { TIME } from '../../order/data/orderBook';
import { staff, staffByPin } from '../../session/data/staff';
import type { Approver } from './approvalKinds';
import { type Application, colleague, type Flow, flowOf, isAsked, type Outcome } from './approvalRecords';
import { begunFlows } from './approvalsBegun';

const { accept, reject, cancel, checking } = flowStatusEnum;

const begun = stored('approvalsBegun', begunFlows);
/** What was asked for or decided since, in the one book that home, messages, mini-app and lists read. */
const book = stored<Record<string, Flow>>('approvals', () => ({}));

const keep = (flow: Flow): Flow =>
  book.change((all) => {
    all[flow.instanceId] = flow;
    return flow;
  });

/** The newest first. */
export const allFlows = (): Flow[] =>
  [...new Map([...begun.value, ...Object.entries(book.value)]).values()].sort((a, b) =>
    a.startTime < b.startTime ? 1 : -1,
  );

export const flowById = (instanceId: unknown): Flow | undefined =>
  book.value[String(instanceId)] ?? begun.value.get(String(instanceId));

/** Puts an application before those who decide on it, and gives the id of its flow. */
export const fileApplication = (application: Application): string =>
  keep(flowOf(application, dayjs().format(TIME))).instanceId;

/** One of `flowStatusEnum`. */
export function statusOf({ steps, isWithdrawn }: Flow): string {
  if (isWithdrawn) return cancel;
  if (steps.some(({ outcome }) => outcome?.isAgreed === false)) return reject;
  return steps.every(({ outcome }) => outcome) ? accept : checking;
}

const stateNames: Readonly<Record<string, string>> = {
  [accept]: '已通过',
  [reject]: '已驳回',
  [cancel]: '已撤回',
  [checking]: '审批中',
};
export const stateNameOf = (flow: Flow): string => stateNames[statusOf(flow)] ?? '';

const nextStep = (flow: Flow) => (statusOf(flow) === checking ? flow.steps.find(({ outcome }) => !outcome) : undefined);

export function waitsFor(pin: string | undefined, flow: Flow): boolean {
  const next = nextStep(flow);
  return next !== undefined && isAsked(pin, flow, next.approver);
}

/** Whether somebody was asked, or is. */
export const hasReached = (pin: string, flow: Flow): boolean =>
  waitsFor(pin, flow) || flow.steps.some(({ approver, outcome }) => outcome && isAsked(pin, flow, approver));

/** Where several may decide, one of them stands for all: whoever reads it, if they may. */
export function approverOf(flow: Flow, approver: Approver, reader?: string): string {
  const asked = staff.filter(({ pin }) => isAsked(pin, flow, approver));
  return (asked.find(({ pin }) => pin === reader) ?? asked[0] ?? colleague).name;
}

export const nameOf = (pin: string): string => staffByPin(pin)?.name ?? (pin === colleague.pin ? colleague.name : '');

/** Says why it can't be decided, or gives the flow as it is now. */
export function decide(instanceId: string, verdict: Omit<Outcome, 'at'>): { flow: Flow } | { refusal: string } {
  const flow = flowById(instanceId);
  if (!flow || flow.isWithdrawn) return { refusal: '此审批已撤回' };
  const next = nextStep(flow);
  if (next && flow.by === verdict.by) return { refusal: '不能审批自己的申请' };
  if (!next || !isAsked(verdict.by, flow, next.approver)) return { refusal: '此审批已由同事处理' };
  const outcome = { ...verdict, at: dayjs().format(TIME) };
  return { flow: keep({ ...flow, steps: flow.steps.map((step) => (step === next ? { ...step, outcome } : step)) }) };
}

/** Takes back what nobody has to decide on any more. */
export function withdraw(instanceId: string): void {
  const flow = flowById(instanceId);
  if (flow && nextStep(flow)) keep({ ...flow, isWithdrawn: true });
}
