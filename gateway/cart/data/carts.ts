import { dropSettlement } from '../../checkout/data/settlements';
import { stored } from '../../core/store';
import { begunCarts } from './cartsBegun';

export interface KeptService {
  id: string;
  skuId: string;
}

/** What someone has put into their cart: a product, a discount pack, or a set that is sold as one. */
export interface KeptLine {
  id: string;
  /** 1: product, 2: discount pack, 4: set. */
  itemType: 1 | 2 | 4;
  /** Of a pack its own number. */
  skuId: string;
  num: number;
  isTicked: boolean;
  deliveryType?: number;
  services: KeptService[];
  /** The goods of a pack. */
  members?: { skuId: string; services: KeptService[] }[];
  /** The promotion chosen by hand; -300: none. */
  promotionId?: string;
  /** The single-item discount chosen by hand; -300: none. */
  singleId?: string;
  hasNoCashGift?: boolean;
  /** Negotiated. */
  price?: number;
  /** Paid ahead for all pieces, in a sale that was a deposit. */
  depositPrice?: number;
}

export interface KeptCart {
  id: string;
  userPin: string;
  cartType: string;
  shopId: number;
  addressId?: string;
  /** Province, city, county and town, joined by "-". */
  locationId: string;
  /** Chosen gifts, by promotion and, where it is of one line, the line. */
  gifts: Record<string, string[]>;
  lines: KeptLine[];
  /** The contract whose goods it holds, and how many of each it allowed when they were put there. */
  contract?: { code: string; open: Record<string, number> };
  /** Answers name the merchants: someone has asked for them. */
  namesMerchants?: boolean;
}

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
