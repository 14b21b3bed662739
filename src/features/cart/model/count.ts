import { hasNoAnswer, type ServiceResult } from '#/net/result';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import type { CartOwner } from '../cartRecords';
import { type Counted, getQueryCartNum as queryCartNum } from './cartService';
import { cartRequest, cartTypeOf, ownerOf, type SaleCartName } from './question';
import { ownCart } from './sharedCart';

/** Cart of the education discount, which no kind of sale stands for. */
const EDUCATION = 4;

interface Count {
  /** What was added or deleted. */
  params?: Partial<CartOwner>;
}

export interface CartCount {
  /** Asks what is in a cart; the model doesn't hear of it. */
  query: (owner: Partial<CartOwner>, tools: Effects) => Promise<ServiceResult<Counted>>;
  /** Counts what the customer has in the cart. */
  getQueryCartNum: (action: Count, tools: Effects) => Promise<void>;
  /** The cart as it is, asked for where the last count doesn't tell. Nothing when nobody can tell. */
  findCart: (action: { params: CartOwner }, tools: Effects) => Promise<Counted | undefined>;
  /** The pieces in a cart that something is about to be added to. Nothing when nobody can tell. */
  piecesIn: (owner: CartOwner, tools: Effects) => Promise<number | undefined>;
}

export function cartCount(cart: SaleCartName): CartCount {
  /** The newest count: an answer to an older one changes nothing. */
  const newest = newestOnly();
  /** The newest count has no answer, or none yet: what the model holds may be of before it. */
  let isUnsure = false;
  /** Until it has ended, the model may hold an older number. */
  let counting: Promise<void> = Promise.resolve();

  const query: CartCount['query'] = (owner, { select }) =>
    queryCartNum({
      ...owner,
      // Deposits are counted for the guide who asks.
      ...(cart === 'DeliveryProductCart' && { shopGuidePin: select((s) => s.Common.userInfo.pin) }),
    });
  const queryOwn = (owner: Partial<CartOwner>, tools: Effects) =>
    ownCart((request: Partial<CartOwner>) => query(request, tools), tools)(owner);

  /** Without what was counted, there is nothing in it. */
  const show = (countedFor: string, counted: Counted | undefined, { put }: Effects) =>
    put({
      type: `${cart}/setQueryNum` as const,
      queryCartNum: counted?.quantity ?? 0,
      cartId: counted?.cartId ?? null,
      countedFor,
    });

  async function count({ params }: Count, tools: Effects): Promise<void> {
    const { select } = tools;
    const isEducation = Number(params?.cartType) === EDUCATION;
    const requestOfNow = () => {
      const userPin = select((s) => s.Common.currentCpin);
      return cartRequest({ userPin, cartType: isEducation ? EDUCATION : cartTypeOf(cart, tools) }, tools);
    };
    const request = requestOfNow();
    if (!select((s) => s.Common.userInfo.pin) || !request.userPin) return;
    const isNewest = newest.begin();
    isUnsure = true;
    const countedFor = ownerOf(request);
    // What another customer has is nothing to this one.
    if (select((s) => s[cart].countedFor) !== countedFor) show(countedFor, undefined, tools);
    const answer = await queryOwn(request, tools);
    const { success, data } = answer;
    if (!isNewest() || ownerOf(requestOfNow()) !== countedFor) return;
    isUnsure = !success;
    if (!hasNoAnswer(answer)) show(countedFor, success ? data : undefined, tools);
  }

  return {
    query,
    getQueryCartNum(action, tools) {
      counting = count(action, tools);
      return counting;
    },
    async findCart({ params }, tools) {
      const request = cartRequest(params, tools);
      const { countedFor, queryCartNum: quantity, queryCartId: cartId } = tools.select((s) => s[cart]);
      // Where nothing was counted, something may have come since, or the count failed.
      if (countedFor === ownerOf(request) && quantity > 0 && cartId) return { quantity, cartId };
      const { success, data } = await queryOwn(request, tools);
      return success ? data : undefined;
    },
    async piecesIn(owner, tools) {
      await counting;
      const { countedFor, queryCartNum: known } = tools.select((s) => s[cart]);
      if (countedFor === ownerOf(owner) && !isUnsure) return known;
      const isNewest = newest.begin();
      const { success, data } = await queryOwn(owner, tools);
      if (!success) return undefined;
      if (isNewest() && owner.userPin === tools.select((s) => s.Common.currentCpin)) {
        isUnsure = false;
        show(ownerOf(owner), data, tools);
      }
      return data?.quantity ?? 0;
    },
  };
}
