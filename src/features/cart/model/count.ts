import { saleTypeOf } from '#/features/session/common/saleTypes';
import { hasNoAnswer } from '#/net/result';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import type { CartOwner } from '../records';
import { getQueryCartNum as queryCartNum } from './cartService';
import { cartRequest, ownerOf } from './question';

/** Cart of the education discount, which no kind of sale stands for. */
const EDUCATION = 4;

/** The newest count: an answer to an older one changes nothing. */
const newest = newestOnly();

/** Counts what the customer has in the cart. `params`: what was added or deleted. */
export async function getQueryCartNum(
  { params }: { params?: Partial<CartOwner> },
  { put, select }: Effects,
): Promise<void> {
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
  const answer = await queryCartNum(request);
  const { success, data } = answer;
  if (!isNewest() || ownerOf(requestOfNow()) !== countedFor) return;
  if (success && data)
    put({ type: 'ProductCart/setQueryNum', queryCartNum: data.quantity, cartId: data.cartId, countedFor });
  else if (!hasNoAnswer(answer)) put(nothing);
}
