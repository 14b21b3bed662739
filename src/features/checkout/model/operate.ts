import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { deliveryDepositTypes } from '#/features/cart/settle/orderTypes';
import { getExternalOrderCode, handleSettleParmasBySmartComfort } from '#/features/cart/settle/smartComfort';
import { handleSettleParmasByIdentity } from '#/features/session/identityRules';
import { hasNoAnswer, type ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';

/** A request as the kind of sale and the chosen identity want it. Deposits on later deliveries are alike for all. */
export function settleParams<P extends { settleType?: number }>(params: P, { select }: Pick<Effects, 'select'>) {
  if (deliveryDepositTypes.includes(params.settleType ?? 0)) return params;
  const sale = select((s) => s.Common);
  const externalOrderCode = getExternalOrderCode(sale);
  const request = externalOrderCode ? { ...params, externalOrderCode } : params;
  return handleSettleParmasByIdentity(handleSettleParmasBySmartComfort(request, sale.salesScene));
}

/** Says the first of the texts that came with an answer. */
export function sayTip(tipsMsg: Readonly<Record<string, string>> | null | undefined): void {
  const [tip] = Object.values(tipsMsg ?? {});
  if (tip) toast(tip);
}

const underWay = new Set<Promise<unknown>>();

/** Does work that an order has to wait for. The page can be used meanwhile. */
async function followed<T>(work: () => Promise<T>): Promise<T> {
  const running = work();
  underWay.add(running);
  try {
    return await running;
  } finally {
    underWay.delete(running);
  }
}

let covers = 0;

async function cover<T>(work: () => Promise<T>): Promise<T> {
  if (!covers) KivLoading.show({ preventPress: true });
  covers += 1;
  try {
    return await work();
  } finally {
    covers -= 1;
    if (!covers) KivLoading.hide();
  }
}

/** Covers the screen until all work that was begun under it has ended. */
export const covered = <T>(work: () => Promise<T>): Promise<T> => cover(() => followed(work));

/** Resolves once nothing that has to do with the settlement is under way. */
export async function allDone(): Promise<void> {
  if (!underWay.size) return;
  await cover(async () => {
    while (underWay.size) await Promise.allSettled(underWay);
  });
}

/** Tells whether the checkout that is open now is still open. */
export function sameCheckout({ select }: Effects): () => boolean {
  const visit = select((s) => s.orderCheck.visit);
  return () => select((s) => s.orderCheck.visit) === visit;
}

interface Operation<T> {
  call: () => Promise<ServiceResult<T>>;
  tools: Effects;
  succeed: (data: T) => unknown;
  /** Says what went wrong, unless told otherwise. */
  fail?: (answer: ServiceResult<T>) => unknown;
  /** Stands for the data of an answer that has none. Without it, such an answer counts as a failure. */
  noData?: T;
  /** It changes the settlement: when its answer is lost, nobody knows what an order would cost. */
  isSave?: boolean;
  /** The page can be used meanwhile. */
  isBehind?: boolean;
  /** Runs in every case. */
  finishCallback?: () => void;
}

/** Does one thing, as a rule while the user waits. An answer for a checkout that has closed changes nothing. */
export async function operate<T>(operation: Operation<T>): Promise<void> {
  const { call, tools, succeed, fail, noData, isSave, isBehind, finishCallback } = operation;
  const isOpen = sameCheckout(tools);
  try {
    const answer = await (isBehind ? followed : covered)(call);
    if (!isOpen()) return;
    const data = answer.data ?? noData;
    if (answer.success && data) {
      await succeed(data);
      return;
    }
    if (isSave && (answer.success || hasNoAnswer(answer)))
      tools.put({ type: 'orderCheck/setOutdated', isOutdated: true });
    if (fail) await fail(answer);
    else sayFailure(answer, 'systemErrorPleaseTryAgainLater');
  } finally {
    finishCallback?.();
  }
}
