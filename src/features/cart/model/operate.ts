import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import type { CartInfo, CartOwner } from '../records';
import { showCart } from './loadCart';
import { ask, type CartName, cartRequest } from './question';

export type CartAnswer = ServiceResult<CartInfo>;

interface Operation<P> {
  cart: CartName;
  /** The service's operation. */
  call: (request: P) => Promise<CartAnswer>;
  params: P;
  tools: Effects;
  /** Has to end before this one goes out. */
  before?: Promise<unknown>;
  succeed?: (answer: CartAnswer) => void;
  fail?: () => void;
}

/** Changes a cart while the user waits, and shows what has become of it. Gives the answer after a success only. */
export async function operate<P extends CartOwner>(operation: Operation<P>): Promise<CartAnswer | undefined> {
  const { cart, call, params, tools, before, succeed, fail } = operation;
  const request = cartRequest(params, tools);
  const question = ask(cart, request, tools);
  const answer = await KivLoading.during(async () => {
    await before;
    return call(request);
  });
  if (!answer.success) {
    toast(answer.resCodeToMessage || t('operationFailed'), 5000);
    fail?.();
    return undefined;
  }
  succeed?.(answer);
  if (question.take()) showCart(cart, answer.data ?? {}, tools);
  return answer;
}
