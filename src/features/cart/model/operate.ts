import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { hasNoAnswer } from '#/net/result';
import type { Effects } from '#/shell/store';
import type { CartOwner } from '../cartRecords';
import { cartServices } from './cartService';
import { keepEqual } from './keepEqual';
import { type CartAnswer, showCart } from './loadCart';
import { ask, type CartName, cartInfoRequest, cartRequest } from './question';

interface Operation<P> {
  cart: CartName;
  /** The service's operation. */
  call: (request: P) => Promise<CartAnswer>;
  params: P;
  tools: Effects;
  /** Has to end before this one goes out. */
  before?: Promise<unknown>;
  succeed?: (answer: CartAnswer) => void;
  fail?: (answer: CartAnswer) => void;
  /** Codes of refusals that the page words itself. */
  saidByPage?: readonly string[];
}

/** Where only the answer got lost, the cart itself shows whether it was changed. */
async function lookAgain(
  cart: CartName,
  { cartType, userPin }: CartOwner,
  lost: CartAnswer,
  { put, select }: Effects,
): Promise<CartAnswer> {
  const found = await cartServices[cart].getCartInfo(cartInfoRequest({ cartType, userPin }, { select }));
  if (!found.success || !found.data) {
    put({ type: `${cart}/setUnclear` as const });
    return { ...lost, resCodeToMessage: t('networkError') };
  }
  const shown = select((s) => s[cart].cartInfos);
  return keepEqual(shown, found.data) === shown ? lost : found;
}

/** Changes a cart while the user waits, and shows what has become of it. Gives the answer after a success only. */
export async function operate<P extends CartOwner>(operation: Operation<P>): Promise<CartAnswer | undefined> {
  const { cart, call, params, tools, before, succeed, fail, saidByPage = [] } = operation;
  const request = cartRequest(params, tools);
  const question = ask(cart, request, tools);
  const answer = await KivLoading.during(async () => {
    await before;
    const answer = await call(request);
    return hasNoAnswer(answer) ? KivLoading.during(() => lookAgain(cart, request, answer, tools)) : answer;
  });
  if (!answer.success) {
    if (!saidByPage.includes(String(answer.code))) sayFailure(answer, 'operationFailed', 5000);
    fail?.(answer);
    return undefined;
  }
  succeed?.(answer);
  if (question.take()) showCart(cart, answer.data ?? {}, tools);
  return answer;
}
