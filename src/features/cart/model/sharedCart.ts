import { CARTTYPEEnum } from '#/features/permissions/permissions';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import type { CartOwner } from '../cartRecords';
import { cartService } from './cartService';
import { cartRequest, ownerOf } from './question';

type Owner = Partial<CartOwner>;
type Service = Pick<typeof cartService, 'deleteCart'>;

/** The carts that are being emptied: a second request could come late and take the next customer's goods along. */
const running = new Map<string, Promise<ServiceResult>>();

function empty(request: Owner, service: Service): Promise<ServiceResult> {
  const owner = ownerOf(request);
  const emptying = running.get(owner) ?? service.deleteCart(request).finally(() => running.delete(owner));
  running.set(owner, emptying);
  return emptying;
}

/** The carts that were emptied for a customer before they were used, by their `serving`. */
const emptied = new WeakMap<object, Map<string, Promise<ServiceResult>>>();

/** Why the cart of a stranger still holds what the one before has left in it; nothing when it doesn't. */
async function hindrance(request: Owner, service: Service, { select }: Effects): Promise<ServiceResult | undefined> {
  const { isPublicPin, currentCpin, serving } = select((s) => s.Common);
  if (!isPublicPin || request.userPin !== currentCpin) return undefined;
  const carts = emptied.get(serving) ?? new Map<string, Promise<ServiceResult>>();
  emptied.set(serving, carts);
  const owner = ownerOf(request);
  const emptying = carts.get(owner) ?? empty({ cartType: request.cartType, userPin: request.userPin }, service);
  carts.set(owner, emptying);
  const answer = await emptying;
  if (answer.success) return undefined;
  // The next request tries again.
  if (carts.get(owner) === emptying) carts.delete(owner);
  return answer;
}

/**
 * Walk-in customers share one account. Whatever reads or fills a cart of theirs goes out once nothing of an earlier
 * customer is left in it.
 */
export const ownCart =
  <P extends Owner, T>(
    call: (request: P) => Promise<ServiceResult<T>>,
    tools: Effects,
    service: Service = cartService,
  ) =>
  async (request: P): Promise<ServiceResult<T>> =>
    ((await hindrance(request, service, tools)) as ServiceResult<T> | undefined) ?? call(request);

interface Leaving {
  params: CartOwner;
  /** What stood for the customer. */
  serving?: object;
}

/** A walk-in customer has gone. If this doesn't arrive, the next one's begin makes up for it. */
export async function emptySharedCart({ params, serving }: Leaving, tools: Effects): Promise<void> {
  const deposit = { ...params, cartType: CARTTYPEEnum.deliveryDeposit };
  const hasDeposit = serving && emptied.get(serving)?.has(ownerOf(deposit));
  const carts = [cartRequest(params, tools), ...(hasDeposit ? [deposit] : [])];
  await Promise.all(carts.map((cart) => empty(cart, cartService)));
}
