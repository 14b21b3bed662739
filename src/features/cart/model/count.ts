import { saleTypeOf } from '#/features/session/common/saleTypes';
import type { Effects } from '#/shell/store';
import type { CartOwner } from '../records';
import { getQueryCartNum as queryCartNum } from './cartService';
import { cartRequest, ownerOf } from './question';

/** Cart of the education discount, which no kind of sale stands for. */
const EDUCATION = 4;

/** The newest count: an answer to an older one changes nothing. */
let newest: symbol | undefined;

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
  const query = Symbol('count');
  newest = query;
  const countedFor = ownerOf(request);
  const nothing = { type: 'ProductCart/setQueryNum', queryCartNum: 0, cartId: null, countedFor } as const;
  // What another customer has is nothing to this one.
  if (select((s) => s.ProductCart.countedFor) !== countedFor) put(nothing);
  const { success, data } = await queryCartNum(request);
  if (newest !== query || ownerOf(requestOfNow()) !== countedFor) return;
  if (success && data)
    put({ type: 'ProductCart/setQueryNum', queryCartNum: data.quantity, cartId: data.cartId, countedFor });
  else put(nothing);
}
