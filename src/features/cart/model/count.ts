import { saleTypeOf } from '#/features/session/common/saleTypes';
import { hasNoAnswer } from '#/net/result';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import type { CartOwner } from '../records';
import { getQueryCartNum as queryCartNum } from './cartService';
import { cartRequest, ownerOf } from './question';
import { ownCart } from './sharedCart';

/** Cart of the education discount, which no kind of sale stands for. */
const EDUCATION = 4;

/** The newest count: an answer to an older one changes nothing. */
const newest = newestOnly();

interface Count {
  /** What was added or deleted. */
  params?: Partial<CartOwner>;
}

async function count({ params }: Count, tools: Effects): Promise<void> {
  const { put, select } = tools;
  const isEducation = Number(params?.cartType) === EDUCATION;
  const requestOfNow = () => {
    const { currentCpin: userPin, businessType } = select((s) => s.Common);
    return cartRequest({ userPin, cartType: isEducation ? EDUCATION : saleTypeOf(businessType) }, { select });
  };
  const request = requestOfNow();
  if (!select((s) => s.Common.userInfo.pin) || !request.userPin) return;
  const isNewest = newest.begin();
  const countedFor = ownerOf(request);
  const nothing = { type: 'ProductCart/setQueryNum', queryCartNum: 0, cartId: null, countedFor } as const;
  // What another customer has is nothing to this one.
  if (select((s) => s.ProductCart.countedFor) !== countedFor) put(nothing);
  const answer = await ownCart(queryCartNum, tools)(request);
  const { success, data } = answer;
  if (!isNewest() || ownerOf(requestOfNow()) !== countedFor) return;
  if (success && data)
    put({ type: 'ProductCart/setQueryNum', queryCartNum: data.quantity, cartId: data.cartId, countedFor });
  else if (!hasNoAnswer(answer)) put(nothing);
}

/** Until it has ended, the model may hold an older number. */
let counting: Promise<void> = Promise.resolve();

/** Counts what the customer has in the cart. */
export function getQueryCartNum(action: Count, tools: Effects): Promise<void> {
  counting = count(action, tools);
  return counting;
}

/** The pieces in a cart that something is about to be added to. */
export async function piecesIn(owner: CartOwner, tools: Effects): Promise<number> {
  await counting;
  const { countedFor, queryCartNum: known } = tools.select((s) => s.ProductCart);
  if (countedFor === ownerOf(owner)) return known;
  const { data } = await ownCart(queryCartNum, tools)(owner);
  return data?.quantity ?? 0;
}
