import { sayFailure } from '#/components/dialog/sayFailure';
import { getAddress } from '#/features/customer/address/addressService';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import type { CartInfo, CartOwner } from '../cartRecords';
import { ask, type CartName } from './question';

export type CartAnswer = ServiceResult<CartInfo>;

/** The page that has asked says these itself. */
const silentCodes = ['80000101', '80000102', '2010239', '2010240'];

interface Load {
  cart: CartName;
  call: (request: object) => Promise<CartAnswer>;
  request: CartOwner;
  addressId?: string;
  /** Changes that have to be in it. */
  before: Promise<unknown>;
}

/** Asks for a cart, with the address that it goes to. False when it could not be had, or isn't wanted any more. */
export async function loadCart(load: Load, tools: Effects): Promise<CartInfo | false> {
  const { cart, call, request, addressId, before } = load;
  const question = ask(cart, request, tools);
  await before;
  const result = await call(request);
  if (!question.isCurrent()) return false;
  if (!result.success || question.take()) {
    const action = { result, pin: request.userPin, addressId };
    await tools.put({ type: `${cart}/dealCartInfo` as const, ...action });
  }
  return (result.success && result.data) || false;
}

export interface CartArrival {
  result: CartAnswer;
  pin?: string | null;
  /** Goes before the cart's own. */
  addressId?: string;
}

/** Shows a cart. Services that the checkout has found to be gone are marked in it. */
export function showCart(cart: CartName, data: Partial<CartInfo>, { put, select }: Effects): void {
  const { serviceProductData } = select((s) => s[cart]);
  const unusableProducts = [...(data.unusableProducts ?? []), ...(serviceProductData ?? [])];
  void put({
    type: `${cart}/SortCartInfos` as const,
    cartInfos: serviceProductData ? { ...data, unusableProducts } : data,
  });
  if (serviceProductData) put({ type: `${cart}/setServiceProductData` as const, serviceProductData: null });
}

/** Shows the cart that an answer holds, and finds its address. Gives the code of a failure that nothing is said of. */
export async function dealWithCart(
  cart: CartName,
  { result, pin, addressId }: CartArrival,
  tools: Effects,
): Promise<string | undefined> {
  const { success, data, code, resCodeToMessage } = result;
  if (!success) {
    if (silentCodes.includes(String(code))) return String(code);
    sayFailure({ resCodeToMessage }, 'operationFailed', 5000);
    return undefined;
  }
  if (!data) return undefined;
  showCart(cart, data, tools);
  await findAddress(cart, pin, addressId || data.addressId, tools);
  return undefined;
}

async function findAddress(
  cart: CartName,
  pin: string | null | undefined,
  addressId: string | null | undefined,
  { put, select }: Effects,
): Promise<void> {
  if (!addressId || !pin) return;
  const { owner, cartInfos } = select((s) => s[cart]);
  const { success, data } = await getAddress({ pin, addressId });
  const now = select((s) => s[cart]);
  const [address] = data?.addressList ?? [];
  // The customer, their cart or its address may be another by now.
  if (!success || !address || now.owner !== owner || now.cartInfos.addressId !== cartInfos.addressId) return;
  if (select((s) => s.Common.currentCpin) !== pin) return;
  put({ type: `${cart}/setCheckAddress` as const, checkAddress: address });
  put({ type: 'address/setUseAddress', address });
}
