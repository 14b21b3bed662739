/*
 * Sets a customer's cart aside under a shop, lists what was set aside and deletes it again. An
 * entry keeps the cart's id and the customer's details, not the goods; the list reads the cart
 * anew through `cartInfoOf`, so goods and prices are those of the moment. Entries older than
 * `DAYS` are passed over when listing, while deleting one also empties its cart.
 */
import dayjs from 'dayjs';
import type { CartLine, ParkedCart, ParkedCartEntry } from '#/features/cart/cartRecords';
import type { Call, GatewayFunctions } from '../core/types';
import { worded } from '../core/words/worded';
import { customerOf, isInName, isPhone, maskedPhone } from '../customer/data/customers';
import { PICTURES } from '../product/data/goods';
import { storeOf } from '../session/storeOf';
import { refused } from './cartAdd';
import { cartInfoOf } from './cartInfo';
import { cartById, changeCart } from './data/carts';
import { allParked, dropParked, type KeptParked, park } from './data/cartsParked';
import type { KeptCart } from './data/keptCart';

/**
 * From year to second with leading zeros, so that comparing two such strings as text also compares
 * the times.
 */
const TIME = 'YYYY-MM-DD HH:mm:ss';
const DAYS = 7;

type Goods = NonNullable<ParkedCartEntry['skuList']>[number];

/**
 * The price is the one shown in the cart, after any change. A pack or set becomes a single entry
 * with the picture of its first member.
 */
const goodsOf = ({ product, suit, vsSuit }: CartLine): Goods[] => {
  if (product)
    return [{ ...product, price: product.showPrice }].map(({ skuId, name, imgUrl, num, price }) => ({
      skuId,
      name,
      imgUrl,
      num,
      price,
    }));
  const set = suit ?? vsSuit;
  const imgUrl = set?.productSets?.[0]?.imgUrl;
  return set ? [{ skuId: set.suitId, name: set.name, imgUrl, num: set.num, price: set.landedprice }] : [];
};

const isTicked = ({ product, suit, vsSuit }: CartLine) => Boolean((product ?? suit ?? vsSuit)?.checkType);

/** What its price is for; all goods where the customer has chosen none of them yet. */
function goodsIn(all: readonly CartLine[]): Goods[] {
  // Lines under a shared promotion are taken out of their group first, as the group itself has
  // neither goods nor a tick of its own here.
  const lines = all.flatMap((line) => line.manSuit?.productInfoVOList ?? [line]);
  const ticked = lines.filter(isTicked);
  return (ticked.length ? ticked : lines).flatMap(goodsOf);
}

/** It holds the customer's cart as it is now. */
function entryOf({ shopId: _, ...one }: KeptParked, cart: KeptCart | undefined): ParkedCartEntry {
  // If the cart is gone, the entry is still listed, with no goods and no total.
  const info = cart && cartInfoOf(cart);
  return {
    ...one,
    skuList: goodsIn(info?.productInfos ?? []),
    imgPrefix: PICTURES,
    totalPrice: info?.totalPrice,
    expireTime: dayjs(one.createTime).add(DAYS, 'day').format(TIME),
  };
}

interface ListQuery {
  cartType?: number | string;
  customerName?: string;
  customerPhone?: string;
  customerPin?: string;
}

/**
 * An empty filter lets every entry through. The phone is compared with the customer's record,
 * because the entry may hold a masked one.
 */
const fits = (one: KeptParked, { customerName = '', customerPhone, customerPin }: ListQuery) =>
  isInName(one, customerName) &&
  (!customerPin || one.customerPin === customerPin) &&
  (!customerPhone || customerOf(one.customerPin)?.phone === customerPhone);

/** The ids are numbers, longer than a script can count. */
const withLongIds = (entries: readonly ParkedCartEntry[], call: Call) =>
  new Response(
    JSON.stringify({ success: true, code: '200', data: worded(entries, call) }).replace(/"id":"(\d+)"/g, '"id":$1'),
    {
      headers: { 'Content-Type': 'application/json' },
    },
  );

export const cartParkedFunctions: GatewayFunctions = {
  'app.cart.addCartIntent'(request: ParkedCart, call) {
    const { customerPin = '', customerPhone = '', cartId, cartType } = request;
    const cart = cartById(cartId);
    // The cart must have lines and belong to the customer named in the request.
    if (!cart?.lines.length || cart.userPin !== customerPin) return refused('购物车中没有商品，无法挂单');
    const shopId = storeOf(call)?.id ?? 0;
    // The type is kept as a string, as the list compares it. A number that `isPhone` accepts is
    // masked, with 0086 standing in for an empty area code; anything else is kept as entered.
    park({
      shopId,
      cartId: cart.id,
      cartType: String(cartType),
      customerName: request.customerName,
      customerPhone: isPhone(request.areaCode || '0086', customerPhone) ? maskedPhone(customerPhone) : customerPhone,
      customerPin,
      customerImg: request.customerImg,
      areaCode: request.areaCode,
      remark: request.remark,
      createTime: dayjs().format(TIME),
    });
    return { data: true };
  },
  'app.cart.cartIntent.getCartIntentList'(query: ListQuery, call) {
    const shopId = storeOf(call)?.id;
    // The same span gives `expireTime`, so an entry leaves the list at the very second it is said
    // to expire.
    const oldest = dayjs().subtract(DAYS, 'day').format(TIME);
    const found = allParked().filter(
      (one) =>
        one.shopId === shopId &&
        one.createTime > oldest &&
        one.cartType === String(query.cartType ?? 0) &&
        fits(one, query),
    );
    // This is a finished response instead of a `data` object, since the quotes can be taken off
    // the ids only in the written JSON: "id":"123" becomes "id":123.
    return withLongIds(
      found.map((one) => entryOf(one, cartById(one.cartId))),
      call,
    );
  },
  /** The goods go with it. */
  'app.cart.cartIntent.deleteCartIntent'({ id }: { id: string | number }) {
    // Ids go out as numbers but are kept as strings, hence the conversion.
    const entry = allParked().find((one) => one.id === String(id));
    if (!entry) return refused('挂单已不存在');
    const cart = cartById(entry.cartId);
    // The entry is dropped even if its cart no longer exists.
    if (cart)
      changeCart(cart, cart.shopId, (kept) => {
        kept.lines = [];
      });
    dropParked((one) => one === entry);
    return { data: true };
  },
};
