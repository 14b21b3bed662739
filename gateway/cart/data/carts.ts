import { dropSettlement } from '../../checkout/data/settlements';
import { stored } from '../../core/store';
import { begunCarts } from './cartsBegun';
import type { KeptCart } from './keptCart';

/** One cart for each customer and kind of sale, whoever serves them. */
const carts = stored<Record<string, KeptCart>>('carts', begunCarts);
const FIRST_ID = 880_000;
const serials = stored('cartSerials', () => ({ last: FIRST_ID }));

export const nextId = (): string => serials.change((numbers) => String(++numbers.last));

export interface Owner {
  userPin?: string | null;
  cartType?: number | string | null;
}

const keyOf = ({ userPin, cartType }: Owner) => `${userPin} ${cartType ?? 0}`;

export const cartOf = (owner: Owner): KeptCart | undefined => carts.value[keyOf(owner)];

export const cartById = (id: unknown): KeptCart | undefined =>
  Object.values(carts.value).find((cart) => cart.id === String(id));

const FRANCHISE = 10;

/** Nothing that was chosen for its goods stays, nor where they were to go: the next customer of a till has the same cart. */
export function emptyCart(cart: KeptCart): void {
  Object.assign(cart, { lines: [], gifts: {}, addressId: undefined, locationId: '' } satisfies Partial<KeptCart>);
  const { userPin, cartType } = cart;
  for (const settleType of [Number(cartType), FRANCHISE]) dropSettlement({ userPin, settleType });
}

/** Changes a cart; a customer without one gets it now. */
export function changeCart<R>(owner: Owner, shopId: number, edit: (cart: KeptCart) => R): R {
  return carts.change((all) => {
    const key = keyOf(owner);
    const cart = all[key] ?? {
      id: nextId(),
      userPin: String(owner.userPin),
      cartType: String(owner.cartType ?? 0),
      shopId,
      locationId: '',
      gifts: {},
      lines: [],
    };
    all[key] = cart;
    const hadGoods = cart.lines.length > 0;
    const result = edit(cart);
    if (hadGoods && !cart.lines.length) emptyCart(cart);
    return result;
  });
}
